namespace LumoGame;

/// <summary>A made-up opponent in a ranking, as it is saved.</summary>
public abstract class Rival
{
    public Language language;
    public int Score;

    /// <summary>How keen it is, against others of its kind.</summary>
    public float OriginRate = 1;

    /// <summary>The id of the row that tells how it plays.</summary>
    internal abstract int Kind { get; }

    internal abstract RankingLine Line { get; }
}
