namespace MatchGame.Common;

/// <summary>Pictures in the colours of the candies.</summary>
public static class CandyArt
{
    /// <summary>The colour's row of tones.</summary>
    public static string Tone(this CandyColor color) => color.ToString().ToLowerInvariant();

    public static Sprite Of(CandyColor color) => App.Current.Sprites.Get("art/parts/candy-" + color.Tone());

    /// <summary>A drawing made in blue, in another colour.</summary>
    public static Sprite Dyed(this Sprite sprite, CandyColor color) =>
        App.Current.Sprites.Get($"{sprite.Name.Split(':')[0]}:{color.Tone()}");
}
