/*
 * Works out how strongly the refill favours some colours, from the player's history and the
 * levelPosition of the level. For takes the first source that answers: direct help or a recent
 * purchase, then a large stock of diamonds, which ends the help, then the strategy table for its
 * group, then the common table. Find reads both tables in the same way, and null from it passes
 * the question on.
 */
namespace MatchGame.Common;

/// <summary>What is known of the player when a level is set up.</summary>
public readonly record struct PlayerHistory(int Level, int Fails = 0)
{
    /// <summary>See <see cref="LevelPerks.ColorHelp"/>.</summary>
    public float ColorHelp { get; init; }

    /// <summary>
    /// Zero or less counts as no purchase; after one in level 50, levels 50 and 51 are helped.
    /// </summary>
    public int LastPurchaseLevel { get; init; }
    public int Diamonds { get; init; }
    public bool InStrategyGroup { get; init; }
}

/// <summary>How much likelier the favoured colours are made for a player: 1 is no help at all.</summary>
public static class AssistRates
{
    private const float AfterPurchase = 4, NoHelp = 1;
    private const int LevelsAfterPurchase = 1, ManyDiamonds = 2800, Last = int.MaxValue;

    /// <summary>
    /// For levels of one difficulty up to a number: the first attempt that is helped, and the rates from there on.
    /// </summary>
    private sealed record Rule(int Position, int UpToLevel, int FirstAttempt, float[] Rates);

    /// <summary>
    /// Find takes the first rule that fits, so within a Position the rules must stay in rising
    /// order of UpToLevel, with Last at the end.
    /// </summary>
    private static readonly Rule[] _levelRules =
    [
        new(0, 15, 2, [2, 5, 10]), new(0, 40, 3, [3, 5, 10]), new(0, 150, 2, [3, 5, 10]), new(0, 268, 2, [2, 3, 5, 10]),
        new(0, Last, 2, [2, 3, 4, 5, 10]),
        new(1, 15, 2, [2, 5, 10]), new(1, 150, 3, [3, 5, 10]), new(1, 268, 3, [2, 3, 4, 10]),
        new(1, 700, 3, [2, 3, 4, 5, 10]),
        new(1, Last, 3, [2, 3, 4, 5, 8, 10]),
        new(2, 15, 2, [2, 5, 10]), new(2, 150, 3, [3, 5, 10]), new(2, 268, 3, [2, 3, 4, 10]),
        new(2, 700, 3, [2, 3, 4, 5, 10]),
        new(2, Last, 3, [2, 3, 4, 5, 8, 10]),
    ];

    /// <summary>
    /// A rate of 1 here is an answer too: it gives no help and keeps the common table from being
    /// asked.
    /// </summary>
    private static readonly Rule[] _levelStrategyFailRules =
    [
        new(0, 20, 2, [2, 3.5f, 6]), new(0, 40, 2, [1.5f, 3.5f, 4, 6]), new(0, 70, 2, [2, 3.5f, 4, 5]),
        new(0, 150, 2, [1.5f, 2, 3.5f, 4, 5]), new(0, Last, 2, [1, 1.5f, 2, 3, 3.5f, 4, 5]),
        new(1, 20, 2, [2, 2.5f, 4]), new(1, 70, 2, [1.5f, 2.5f, 4, 4.5f]),
        new(1, 150, 2, [1, 2.5f, 3.5f, 3.5f, 4.5f]), new(1, Last, 2, [1, 1, 1.5f, 2, 3, 4, 4.5f]),
        new(2, 20, 2, [2, 2.5f, 3]), new(2, 40, 2, [1.5f, 1.8f, 3, 4.5f]), new(2, 70, 2, [1, 1.8f, 3, 4.5f]),
        new(2, 150, 2, [1, 1.5f, 2.5f, 3.5f, 4.5f]), new(2, Last, 2, [1, 1, 1, 2, 3, 3.5f, 4.5f]),
    ];

    public static float For(PlayerHistory player, int levelPosition)
    {
        var hasJustBought = player.LastPurchaseLevel > 0
            && player.Level - player.LastPurchaseLevel is >= 0 and <= LevelsAfterPurchase;
        var help = Math.Max(player.ColorHelp, hasJustBought ? AfterPurchase : 0);
        if (help > 0) return help;
        if (player.Diamonds >= ManyDiamonds) return NoHelp;
        var byStrategy = player.InStrategyGroup ? Find(_levelStrategyFailRules, player, levelPosition) : null;
        return byStrategy ?? Find(_levelRules, player, levelPosition) ?? NoHelp;
    }

    /// <summary>
    /// With two fails in level 30 at position 0, the attempt is 3: the common rule up to 40 starts
    /// there and gives 3, while the strategy rule starts at 2 and gives its second rate, 3.5. Null
    /// means that no rule fits or the attempt is too early.
    /// </summary>
    private static float? Find(Rule[] rules, PlayerHistory player, int levelPosition)
    {
        var attempt = player.Fails + 1;
        var rule = Array.Find(rules, rule => rule.Position == levelPosition && player.Level <= rule.UpToLevel);
        return attempt >= rule?.FirstAttempt ? rule.Rates.SafeGet(attempt - rule.FirstAttempt) : null;
    }
}
