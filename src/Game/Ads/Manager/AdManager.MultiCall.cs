/*
 * Picks the best ready unit from a controller and shows it through the common rewarded path.
 * ShowMultiCallRewardedAD gathers the caller's callbacks into one request, asks the controller for
 * a winner, and either shows that or gives up. The controller gets its readiness test and its
 * loader from InitMultiCallControllers.
 */
namespace LumoGame;

// Showing from several rewarded units. It stands ready, but is not switched on: nothing starts or feeds its controller.
public sealed partial class AdManager
{
    private MultiCallRewardController? rewardMultiCallController;

    public void ApplySoarConfigFromRemote()
    {
        var remote = FBRemoteConfigManager.Instance;
        var applied = AdsTuKey.ApplySoarConfig(remote.GetSoarConfigJson());
        // The round managers are rebuilt only when new units were really applied and a controller
        // exists.
        if (applied) rewardMultiCallController?.RebuildRoundManagers();
        MultiCallAdLog.Debug($"Remote units applied={applied}, switch={remote.GetSoarSwitch()}");
    }

    public void ApplyMultiCallB2BSettings() =>
        Provider.SetExtraParameter("disable_b2b_ad_unit_ids", AdsTuKey.MultiCallAdUnitIds);

    // The units' days are told apart at their next load, so coming back to the game needs nothing here.
    public static void OnMultiCallApplicationResume() { }

    public void ShowMultiCallRewardedAD(string pm, Action<string>? shown, Action<string>? click, Action<string>? close,
        Action<string, AdReward>? reward, Action<string, int>? fail)
    {
        var request =
            new RewardRequest(pm) { Shown = shown, Click = click, Close = close, Reward = reward, Fail = fail };
        var units = rewardMultiCallController;
        var winner = units?.GetHighestReadyAdUnit() ?? MultiCallAdCandidate.None;
        // With no winner, the single rewarded unit's id stands in, so the missed occasion is still
        // recorded under a unit.
        var unit = winner.HasAd ? winner.AdUnitId : AdsTuKey.GetRewardAdUnitIdS();
        units?.RecordShowState(pm, winner);
        gdgRecordShouldShow(unit, pm);
        if (winner.HasAd)
        {
            MultiCallAdLog.DebugShowRewardWinner(winner, pm);
            doShowRewardedAD(request, unit);
            return;
        }
        // Lets the controller check its units, tripped ones included, before this request is given
        // up.
        units?.CheckSabcStates(allowTrippedUnits: true, "should_show_no_ready");
        GiveUp(request, unit);
    }

    private void InitMultiCallControllers() =>
        rewardMultiCallController ??=
            new(this, unit => Provider.IsReady(ADType.Reward, unit), LoadRewardedAdForMultiCall);

    private void LoadRewardedAdForMultiCall(string adUnitId)
    {
        currentrequestPlacementId = "multicall_request";
        Request(ADType.Reward, adUnitId);
    }
}
