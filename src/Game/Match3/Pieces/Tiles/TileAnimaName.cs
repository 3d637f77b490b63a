namespace MatchGame.Common;

/// <summary>The triggers that the motions of pieces listen to.</summary>
public static class TileAnimaName
{
    /// <summary>It was hit, or tapped in vain.</summary>
    public const string FallID = "Falling";

    public const string Landed = "FallingNew";

    /// <summary>Struck by lightning, it trembles until it goes off.</summary>
    public const string StartWait = "StartWait", EndWait = "EndWait";

    public const string Hint = "SuggestedMatch", EndHint = "Reset";
}
