/*
 * Settles which experiment group, and so which rewarded unit, this session uses before the
 * caller's continuation runs. PrepareRewardGroup either continues at once or waits for the remote
 * values, after which ResolveRewardGroup picks the group and locks its unit. It also notes whether
 * the fetch succeeded, which TryEnterRewardExperiment later needs.
 */
using static LumoGame.ABExperimentManager;

namespace LumoGame;

// An experiment chooses the rewarded unit of the run, so the provider waits a little for the remote values.
public sealed partial class AdManager
{
    private const float RewardConfigTimeoutSeconds = 8;

    private string rewardGroup = DefaultGroup;
    private bool rewardFetchSucceeded, rewardEnterAttempted;

    private static bool IsKnownRewardGroup(string group) =>
        group is DefaultGroup or ControlGroup or ExpGroup1 or ExpGroup2;

    private static bool IsRewardMultiUnitGroup(string group) => group == ExpGroup2;

    private static string GetRewardModeLabel(string group) =>
        group switch { ExpGroup1 => "new_single", ExpGroup2 => "Soar3.3_multi", _ => "old_single" };

    /// <summary>
    /// Only ExpGroup1 gets the new unit; ExpGroup2 shares the old one with the default and control
    /// groups.
    /// </summary>
    private static string GetAndroidRewardAdUnitIdForGroup(string group) =>
        group == ExpGroup1 ? AdsTuKey.AndroidNewSingleRewardAdUnitId : AdsTuKey.AndroidOldSingleRewardAdUnitId;

    /// <summary>
    /// Without the experiment, ResolveRewardGroup is skipped: the default group stays and no unit
    /// is locked here.
    /// </summary>
    private void PrepareRewardGroup(Action then)
    {
        if (ABExperimentManager.Instance.HasExperiment(ExperimentKeyRewardAdUnit)) Run(WaitForRewardConfig(then));
        else then();
    }

    private IEnumerator<Wait> WaitForRewardConfig(Action then)
    {
        var (remote, clock) = (FBRemoteConfigManager.Instance, Node.App.Clock);
        var deadline = clock.RealNow + RewardConfigTimeoutSeconds;
        while (!remote.HasRemoteConfigFetchCompleted && clock.RealNow < deadline) yield return Wait.Frame;
        if (!remote.HasRemoteConfigFetchCompleted)
            MultiCallAdLog.Warning("The remote values are late; group v0 is used.");
        // A fetch that completed but failed is treated like one that timed out: both lead to the
        // default group.
        ResolveRewardGroup(remote is { HasRemoteConfigFetchCompleted: true, WasRemoteConfigFetchSuccessful: true });
        then();
    }

    private void ResolveRewardGroup(bool fetchSucceeded)
    {
        var group = fetchSucceeded ? ABExperimentManager.Instance.GetGroup(ExperimentKeyRewardAdUnit) : DefaultGroup;
        if (!IsKnownRewardGroup(group)) MultiCallAdLog.Warning($"The remote group '{group}' is unknown; v0 is used.");
        // Falling back before the unit is chosen keeps an unknown remote name out of rewardGroup
        // and out of the lock below.
        rewardGroup = IsKnownRewardGroup(group) ? group : DefaultGroup;
        rewardFetchSucceeded = fetchSucceeded;
        var locked = AdsTuKey.TryLockAndroidRewardAdUnitForSession(GetAndroidRewardAdUnitIdForGroup(rewardGroup));
        var multiUnit = IsRewardMultiUnitGroup(rewardGroup) && FBRemoteConfigManager.Instance.IsADStrategyEnabled();
        MultiCallAdLog.Debug($"Reward group resolved. fetched={fetchSucceeded}, group={rewardGroup}, "
            + $"mode={GetRewardModeLabel(rewardGroup)}, multiUnit={multiUnit}, locked={locked}");
    }

    private void TryEnterRewardExperiment()
    {
        // Enters at most once a run, and only if the group came from fetched values, so players on
        // the fallback are not entered here.
        if (!rewardFetchSucceeded || rewardEnterAttempted) return;
        rewardEnterAttempted = true;
        ABExperimentManager.Instance.TryEnterRewardAdUnit();
    }
}
