namespace LumoGame;

/// <summary>
/// What the features change about a try at a level. They fill it in when the try begins; the board only reads it, and
/// knows none of them.
/// </summary>
public sealed class LevelPerks
{
    /// <summary>Every colour bomb is a super bomb.</summary>
    public bool SuperBombs { get; set; }

    /// <summary>Moves that a level gets on top of its own.</summary>
    public int Moves { get; set; }

    /// <summary>How much likelier the refill makes the favoured colours; the strongest help counts.</summary>
    public float ColorHelp { get; set => field = Math.Max(field, value); }

    /// <summary>How hard the level is, whatever the player's streaks and wealth ask for.</summary>
    public LevelStrategyDifficulty? Difficulty { get; set; }

    /// <summary>The name of the picture behind the board; none for one of the chapter's.</summary>
    public string? Background { get; set; }
}
