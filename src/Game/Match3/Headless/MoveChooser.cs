namespace MatchGame.Headless;

/// <summary>Chooses taps on a resting board as people do: mostly the best one in sight, and some blindly.</summary>
public sealed class MoveChooser(Random chance)
{
    /// <summary>
    /// The share of blind taps; set so that the bot wins about as often as the aims of the levels say.
    /// </summary>
    public double ErrorRate { get; set; } = .25;

    /// <summary>None on a board without a move.</summary>
    public Cell? Choose(MatchGameScene scene)
    {
        var moves = new MoveJudge(scene).Moves();
        if (moves.Count == 0) return null;
        return (chance.NextDouble() < ErrorRate
            ? moves[chance.Next(moves.Count)]
            : moves.MaxBy(static move => move.Worth)).Tap;
    }
}
