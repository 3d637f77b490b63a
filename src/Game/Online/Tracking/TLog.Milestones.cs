/*
 * Compares the player's revenue, advert count, level and purchases with the milestones of a
 * configuration file, and reports those reached to attribution. A RecordOn method is called with
 * or after a change; it gets the configuration, runs the fitting check over its milestones, and
 * each hit ends in Reach. Revenue and advert milestones have an extra list for the first day.
 * Thresholds already passed are met again on later calls, so Reach relies on RecordToAdjustOnce
 * against repeats.
 */
namespace LumoGame;

public static partial class TLog
{
    private const string MilestonesFile = "Common/UserAjustEventConfig.asset";

    private static readonly PerGame<UserAjustEventConfig?> _userAdjustEventConfig = new();

    /// <summary>
    /// The first day is number 1, although the lists for it are called Day0.
    /// </summary>
    public static bool IsActivateDay() => UserLTManager.Instance.LT == 1;

    /// <summary>None while the file is missing; the next call looks again.</summary>
    public static UserAjustEventConfig? GetUserAdjustEventConfig()
    {
        // Only a configuration that was read ends the search. A spoilt file gives null as a
        // missing one does, so it is read, and its error logged, again at each call.
        if (_userAdjustEventConfig.Value is { } known) return known;
        var name = AssetUtility.GetAsset(MilestonesFile);
        if (!App.Current.Files.Has(name)) DebugLogUtils.Log("Can not find UserArpEventConfig, path -> " + name);
        return _userAdjustEventConfig.Value = ServiceSettings.ReadFile<UserAjustEventConfig>(name);
    }

    public static void RecordOnUserArpValueChange()
    {
        if (GetUserAdjustEventConfig() is not { } config) return;
        var adverts = UserArpManager.Instance.GetCurrentArpValue(UserArpManager.ArpType.AD);
        var purchases = UserArpManager.Instance.GetCurrentArpValue(UserArpManager.ArpType.IAP);
        foreach (var milestone in Due(config.arpEvents, config.arpEventsDay0))
            CheckArpEvent(milestone, adverts, purchases);
    }

    public static void RecordOnUserAdIpuChange(int adCount)
    {
        if (GetUserAdjustEventConfig() is not { } config) return;
        foreach (var milestone in Due(config.adIpuEvents, config.adIpuEventsDay0)) CheckAdIpuEvent(milestone, adCount);
    }

    /// <summary>
    /// Levels and purchases have no list for the first day, so Due is not needed. Without a
    /// configuration nothing is checked.
    /// </summary>
    public static void RecordOnUserLevelChange(int level) =>
        GetUserAdjustEventConfig()?.levelEvents.ForEach(milestone => CheckLevelEvent(milestone, level));

    public static void RecordOnUserPurchase(string purchaseId) =>
        GetUserAdjustEventConfig()?.purchaseEvents.ForEach(milestone => CheckPurchaseEvent(milestone, purchaseId));

    /// <summary>
    /// Concat makes a joined view and leaves both lists alone; adding to the first would change the
    /// cached configuration for the rest of the game.
    /// </summary>
    private static IEnumerable<T> Due<T>(List<T> always, List<T> firstDay) =>
        IsActivateDay() ? always.Concat(firstDay) : always;

    private static void CheckArpEvent(UserArpEvent milestone, decimal adverts, decimal purchases)
    {
        // A kind of revenue that the milestone does not name counts as zero. With a target of 5,
        // adverts 3 and purchases 4, a milestone for both is reached, as 3 >= 5 - 4; one for
        // adverts alone is not, as 3 < 5.
        adverts = milestone.arpType.HasFlag(UserArpManager.ArpType.AD) ? adverts : 0;
        purchases = milestone.arpType.HasFlag(UserArpManager.ArpType.IAP) ? purchases : 0;
        // A difference can't overflow where the sum of two amounts could.
        if (adverts >= (decimal)milestone.targetArp - purchases) Reach(milestone);
    }

    private static void CheckAdIpuEvent(UserAdIpuEvent milestone, int adCount)
    {
        // A count that jumps past the target still reaches it.
        if (adCount >= milestone.targetCount) Reach(milestone);
    }

    private static void CheckLevelEvent(UserLevelEvent milestone, int level)
    {
        // Only the exact level counts: a target of 10 is met by a call with 10, not by one with
        // 11.
        if (level == milestone.targetLevel) Reach(milestone);
    }

    private static void CheckPurchaseEvent(UserPurchaseEvent milestone, string purchaseId)
    {
        // The configured id may be just a part of the purchase's id; upper and lower case must
        // match.
        if (purchaseId.Contains(milestone.purchaseId, StringComparison.Ordinal)) Reach(milestone);
    }

    private static void Reach(UserMilestone milestone)
    {
        DebugLogUtils.Log($"Milestone reached: {milestone.name}");
        // A milestone without an event token is logged but not reported.
        if (!string.IsNullOrWhiteSpace(milestone.adjustEventAndroid))
            RecordToAdjustOnce(milestone.adjustEventAndroid, milestone.name);
    }
}
