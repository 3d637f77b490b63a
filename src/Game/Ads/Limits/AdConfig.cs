using static LumoGame.AdsTuKey;

namespace LumoGame;

/// <summary>The limits of one placement of rewarded advertisements.</summary>
public sealed record AdConfig(string tag)
{
    public const int NoLimit = -1;

    private const int Never = 9999, Hour = 3600;

    public int DailyLimitCount { get; init; } = NoLimit;
    public int TotalLimitCount { get; init; } = NoLimit;

    /// <summary>The least seconds between two.</summary>
    public int TimeDiff { get; init; } = NoLimit;

    /// <summary>A stage is what the feature says it is: a chapter, or a round of an event.</summary>
    public int StageLimitCount { get; init; } = NoLimit;

    /// <summary>How many fill the placement's bar, if it has one; and how many do so the first time.</summary>
    public int AdProgressFullCount { get; init; } = NoLimit;

    public int FirstAdProgressFullCount { get; init; } = NoLimit;

    /// <summary>
    /// It opens above this level: for ad players above the second, for the others above the third if that is set.
    /// </summary>
    public int UnlockLevel { get; init; }

    public int AdUserUnlockLevel { get; init; }
    public int NonAdROASUnlockLevel { get; init; }

    /// <summary>It exists for ad players only.</summary>
    public bool IsLimitAdUser { get; init; }

    /// <summary>It closes for good with the first purchase.</summary>
    public bool IAPUserClose { get; init; }

    public static AdConfig[] AdConfigList =>
    [
        Tool(BoosterType.MagicWand, daily: 20),
        Tool(BoosterType.Bomb, daily: 3),
        Tool(BoosterType.Switch, daily: 6),
        Tool(BoosterType.Lollipop, daily: 6),
        ForAdPlayers(AD_level_get_double) with { AdProgressFullCount = 5 },
        Closed(AD_level_get_step) with { AdProgressFullCount = 8, FirstAdProgressFullCount = 4 },
        Closed(AD_level_get_step_super),
        UntilPurchase(AD_level_tool_pop) with { AdUserUnlockLevel = 10, NonAdROASUnlockLevel = 150 },
        new(AD_task_coin_back) { DailyLimitCount = 100, StageLimitCount = 1 },
        UntilPurchase(AD_new_gift_free) with { TotalLimitCount = 1, NonAdROASUnlockLevel = 20 },
        UntilPurchase(AD_new_gift_pro_free) with { TotalLimitCount = 1 },
        UntilPurchase(AD_gem_pack_free) with { TotalLimitCount = 3, TimeDiff = Hour, NonAdROASUnlockLevel = 20 },
        UntilPurchase(AD_coin_pack_free) with { TotalLimitCount = 3, TimeDiff = Hour, NonAdROASUnlockLevel = 20 },
        UntilPurchase(AD_piggy_bank_free) with { StageLimitCount = 1 },
        UntilPurchase(AD_fortune_boost_free) with { StageLimitCount = 1 },
        UntilPurchase(AD_comb_pack_free) with { StageLimitCount = 1 },
        new(AD_pass_crown_free) { StageLimitCount = 5 },
        ForAdPlayers(AD_coin_spin_free) with { DailyLimitCount = 1, AdProgressFullCount = 1 },
        new(AD_streak_retry) { StageLimitCount = 2 },
        new(AD_get_puzzle_free) { DailyLimitCount = 1 },
    ];

    public static string ToolTag(BoosterType type) => $"{AD_level_get_tool}_{type}";

    private static AdConfig Tool(BoosterType type, int daily) =>
        UntilPurchase(ToolTag(type)) with { DailyLimitCount = daily, UnlockLevel = 20, NonAdROASUnlockLevel = 150 };

    private static AdConfig UntilPurchase(string tag) => new(tag) { IAPUserClose = true };

    private static AdConfig ForAdPlayers(string tag) => new(tag) { IsLimitAdUser = true };

    private static AdConfig Closed(string tag) =>
        ForAdPlayers(tag) with { UnlockLevel = Never, AdUserUnlockLevel = Never };
}
