namespace MatchGame.Headless;

/// <summary>Chooses taps on a resting board as people do: mostly the best one in sight, and some blindly.</summary>
public sealed class MoveChooser(Random chance)
{
    /// <summary>The share of taps that are made blindly.</summary>
    public double ErrorRate { get; set; } = .25;

    /// <summary>The share of moves that are noticed; who notices none looks again and sees all.</summary>
    public double Sight { get; set; } = 1;

    /// <summary>None on a board without a move.</summary>
    public Cell? Choose(MatchGameScene scene)
    {
        var moves = new MoveJudge(scene).Moves();
        if (moves.Count == 0) return null;
        if (Sight < 1 && moves.FindAll(_ => chance.NextDouble() < Sight) is { Count: > 0 } noticed) moves = noticed;
        return (chance.NextDouble() < ErrorRate
            ? moves[chance.Next(moves.Count)]
            : moves.MaxBy(static move => move.Worth)).Tap;
    }
}
