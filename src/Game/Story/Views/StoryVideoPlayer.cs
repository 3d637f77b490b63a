namespace LumoGame;

/// <summary>Plays a film on the whole screen.</summary>
public sealed class StoryVideoPlayer : Component
{
    private const float FadeSeconds = .4f;

    public Figure videoImage = null!;

    public StorySounds Sounds { get; set; } = new();

    /// <summary>False when there is no such film.</summary>
    public bool Play(string film, bool fadesIn)
    {
        videoImage.KillTweens();
        if (!StoryFilms.Play(videoImage, film)) return false;
        (Node.Active, videoImage.Alpha) = (true, fadesIn ? 0 : 1);
        videoImage.FadeTo(1, FadeSeconds);
        return true;
    }

    public void FadeOut() => videoImage.FadeTo(0, FadeSeconds).OnComplete(Hide);

    public void Hide() => Node.Active = false;

    protected override void OnCreated() => videoImage.Marked += (_, sound) => Sounds.PlayEffect($"effects/{sound}");
}
