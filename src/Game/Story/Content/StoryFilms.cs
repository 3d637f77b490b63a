namespace LumoGame;

/// <summary>The films of the story: each is a skin and an animation of one name in one figure.</summary>
public static class StoryFilms
{
    private static FigureData? Data => App.Current.Figures.Find("art/story/films");

    /// <summary>Seconds; none when there is no such film.</summary>
    public static float? LengthOf(string film) => Data?.FindSkin(film) is null ? null : Data.FindAnimation(film)?.Duration;

    /// <summary>Starts a film on a figure; false when there is no such film.</summary>
    public static bool Play(Figure screen, string film, Action? ended = null)
    {
        if (LengthOf(film) is null) return false;
        screen.Data = Data;
        screen.Wears = [film];
        screen.ClearTracks();
        return screen.Play(film, ended: ended);
    }

    /// <summary>The whole screen at one second of a film.</summary>
    public static Sprite? Still(string? film, float second)
    {
        var screen = new Node("Still", active: false).Add<Figure>();
        var size = new Vector2(Screen.ReferenceWidth, Screen.ReferenceHeight);
        var found = film is not null && Play(screen, film);
        screen.Seek(second);
        var still = found ? screen.Still($"film {film} {second}", new Box(-size / 2, size)) : null;
        screen.Node.Destroy();
        return still;
    }
}
