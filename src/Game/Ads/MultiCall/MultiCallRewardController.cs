/*
 * Directs the loading of rewarded units, from the first request to the reload after a show.
 * LoadInitial starts the queue in loaderMgr and a periodic check, and asks for S. When S loads,
 * its revenue sets the window and the priced units in it are queued. Failures of S are retried
 * after growing waits, those of priced units as their MultiCallRoundManager allows. Unit states
 * live in loaderMgr, which asks CanLoadAdUnit before it queues or starts anything.
 */
namespace LumoGame;

/// <summary>
/// Keeps rewarded advertisements of several units loaded, to show the one that pays most: always the plain unit S,
/// and, once the player has watched one, a window of priced units above what S earns.
/// </summary>
public sealed partial class MultiCallRewardController
{
    private const string UserWatchedAdPrefsKey = "_UserWatchedAd_";
    private const float SabcCheckIntervalSeconds = 180;
    /// <summary>
    /// Caps the exponent, so S waits at most 2^9 = 512 seconds.
    /// </summary>
    private const int LongestBackOff = 9;

    private readonly Component owner;
    private readonly Func<string, bool> isReadyFunc;
    private readonly MultiCallRewardLoaderMgr loaderMgr;
    /// <summary>
    /// One timer per unit at most; a new retry cancels the one before.
    /// </summary>
    private readonly Dictionary<string, OwnedTimer> retries = [];
    private Dictionary<string, MultiCallRoundManager> roundManagers = [];
    /// <summary>
    /// The second flag is set when S is consumed and makes its next load queue tripped units too.
    /// </summary>
    private bool initialLoadStarted, recoverTrippedUnitsAfterSReload;
    private int failuresOfS;

    public MultiCallRewardController(Component owner, Func<string, bool> isReadyFunc, Action<string> loadAction)
    {
        this.owner = owner;
        this.isReadyFunc = isReadyFunc;
        loaderMgr = new MultiCallRewardLoaderMgr(owner, loadAction, CanLoadAdUnit);
        RebuildRoundManagers();
    }

    private static string RewardS => AdsTuKey.GetRewardAdUnitIdS();

    private static bool HasUserWatchedAd => PrefsUtils.GetBool(UserWatchedAdPrefsKey);

    public static bool IsManagedUnit(string adUnitId) => adUnitId == RewardS || AdsTuKey.IsPricedRewardUnit(adUnitId);

    /// <summary>
    /// Failed rounds and rests are kept in the store and survive a rebuild, whereas a running round
    /// goes back to Idle. Distinct is needed because ToDictionary throws on a repeated id.
    /// </summary>
    public void RebuildRoundManagers() =>
        roundManagers = AdsTuKey.PricedAdUnits.Select(static unit => unit.AdUnitId).Distinct()
            .ToDictionary(static id => id, static id => new MultiCallRoundManager(id, ADType.Reward));

    /// <summary>
    /// Only the first call starts the loading; later ones just check the units again.
    /// </summary>
    public void EnsureInitialLoad(string trigger)
    {
        if (initialLoadStarted)
        {
            CheckSabcStates(allowTrippedUnits: false, trigger);
            return;
        }
        LoadInitial();
    }

    /// <summary>
    /// Each call adds another periodic check, so it should run once; EnsureInitialLoad keeps to
    /// that by the flag set here.
    /// </summary>
    public void LoadInitial()
    {
        initialLoadStarted = true;
        loaderMgr.Start();
        owner.Every(SabcCheckIntervalSeconds, () => CheckSabcStates(allowTrippedUnits: false, "timer_3min"),
            realTime: true);
        MultiCallAdLog.Debug($"Reward Soar3.2 initial load enqueue S. adUnit={RewardS}");
        EnqueueS();
    }

    public void CheckSabcStates(bool allowTrippedUnits, string trigger)
    {
        loaderMgr.Start();
        MultiCallAdLog.Debug($"Reward Soar3.2 check SABC states. trigger={trigger}, "
            + $"allowTrippedUnits={allowTrippedUnits}");
        EnqueueS();
        foreach (var id in Window) CheckActivePricedUnitState(id, allowTrippedUnits, trigger);
        RecordFillStatus(trigger);
    }

    public void OnAdLoaded(string adUnitId, AdInfo info)
    {
        if (!IsManagedUnit(adUnitId)) return;
        // The fixed revenue is what gets stored and compared between units; the raw one only
        // decides whether S has a usable value.
        AdsTuKey.FixAdRevenue(adUnitId, info.Revenue, out var revenue);
        CancelRetry(adUnitId);
        // The revenue must be stored before NotifyLoadComplete, which sets the state again with
        // the revenue it finds.
        loaderMgr.SetUnitState(adUnitId, AdMemoryState.Loaded, revenue);
        loaderMgr.NotifyLoadComplete(adUnitId, success: true);
        MultiCallAdLog.Debug($"Reward Soar3.2 ad loaded. {Describe(adUnitId)}, revenue={revenue}, "
            + $"rawRevenue={info.Revenue}");
        if (adUnitId != RewardS)
        {
            // One success clears the failed rounds as well, so a tripped unit takes part again.
            roundManagers.GetValueOrDefault(adUnitId)?.RecordSuccess("load_success");
            return;
        }
        failuresOfS = 0;
        // Revenue is for one view and floors are compared per thousand: 0.0042 becomes 4.2. NaN
        // yields an empty window.
        UpdateActiveWindow(SoarWindowCalculator.IsValidValue(info.Revenue) ? revenue * 1000 : double.NaN);
        if (!recoverTrippedUnitsAfterSReload) return;
        recoverTrippedUnitsAfterSReload = false;
        // Runs after the window update, so that the tripped units queued are those of the new
        // window. S has just loaded and is refused by the queue.
        CheckSabcStates(allowTrippedUnits: true, "s_reload_after_consumed");
    }

    public void OnAdLoadFailed(string adUnitId)
    {
        if (!IsManagedUnit(adUnitId)) return;
        // Frees the unit for another load. S then waits 2, 4, 8 seconds and so on; a priced unit
        // outside the window gets no retry and no failure counted.
        Forget(adUnitId);
        // Without a network, S would else be asked for at every pass of the queue.
        if (adUnitId == RewardS) Retry(adUnitId, 1 << Math.Min(++failuresOfS, LongestBackOff), EnqueueS);
        else if (!IsOutOfCurrentWindow(adUnitId)) HandlePricedLoadFailure(adUnitId);
    }

    /// <summary>
    /// Counts like a failed load: S backs off further, and a priced unit uses up an attempt of its
    /// round.
    /// </summary>
    public void OnAdDisplayFailed(string adUnitId) => OnAdLoadFailed(adUnitId);

    public void LoadAfterConsumed(string adUnitId, string trigger)
    {
        if (!IsManagedUnit(adUnitId)) return;
        // Must precede the checks below, which do nothing for priced units until this is stored.
        MarkUserWatchedRewardAd();
        Forget(adUnitId);
        if (adUnitId == RewardS)
        {
            // The tripped units wait for S, because its new revenue decides which of them are
            // still in the window.
            recoverTrippedUnitsAfterSReload = true;
            EnqueueS();
            return;
        }
        CheckActivePricedUnitState(adUnitId, allowTrippedUnits: false, trigger);
        RecordFillStatus(trigger);
        // A consumed priced unit leaves the window as it is, so tripped units can be queued right
        // away.
        CheckSabcStates(allowTrippedUnits: true, trigger);
    }

    /// <summary>From now on the priced units are loaded too, also in later runs.</summary>
    public void MarkUserWatchedRewardAd() => PrefsUtils.SetBool(UserWatchedAdPrefsKey, true);

    public void OnApplicationResume()
    {
        foreach (var rounds in roundManagers.Values) rounds.CheckAndResetIfNewDay();
    }

    /// <summary>
    /// The loader's gate, asked when a unit is queued and again when its turn comes, as the window
    /// or round may have changed between.
    /// </summary>
    public bool CanLoadAdUnit(string adUnitId)
    {
        if (adUnitId == RewardS) return true;
        if (!HasUserWatchedAd || IsOutOfCurrentWindow(adUnitId) || !roundManagers.TryGetValue(adUnitId, out var rounds))
            return false;
        // Ends a rest that has run out, which would otherwise still block the unit.
        rounds.UpdateState("loader_eligibility");
        // The fifth failed round leaves a unit both tripped and resting. It must pass here, or
        // allowTrippedUnits would have no effect; CheckActivePricedUnitState holds it back
        // otherwise.
        return rounds.IsCircuitBreakerTripped || rounds.State != MultiCallRoundState.RoundCooldown;
    }

    private void Forget(string adUnitId)
    {
        StateOf(adUnitId).Reset();
        loaderMgr.NotifyLoadComplete(adUnitId, success: false);
    }

    private AdUnitState StateOf(string adUnitId) => loaderMgr.GetOrCreateUnitState(adUnitId);

    private static string Describe(string adUnitId) => MultiCallAdLog.GetRoundUnitDescription(adUnitId);

    private void EnqueueS() => loaderMgr.Enqueue(RewardS, highPriority: true);

    // A running round is left to its own retry; the queue refuses what is loaded or outside the window.
    private void CheckActivePricedUnitState(string adUnitId, bool allowTrippedUnits, string trigger)
    {
        if (!HasUserWatchedAd || !roundManagers.TryGetValue(adUnitId, out var rounds)) return;
        // Queuing starts no round. A round begins only when a load fails, in
        // HandlePricedLoadFailure.
        var goes = rounds.CanStartNewRound(trigger) || (allowTrippedUnits && rounds.IsCircuitBreakerTripped);
        MultiCallAdLog.Debug($"Reward Soar3.2 priced check {(goes ? "enqueue" : "skipped")}. {Describe(adUnitId)}, "
            + $"trigger={trigger}, memoryState={StateOf(adUnitId).MemoryState}, roundState={rounds.GetStatusString()}");
        if (goes) loaderMgr.Enqueue(adUnitId, highPriority: false);
    }

    private void HandlePricedLoadFailure(string adUnitId)
    {
        const string Trigger = "load_failed";
        if (!roundManagers.TryGetValue(adUnitId, out var rounds)) return;
        // The first failure opens the round and is then counted as its first attempt. The waits
        // are 15, 30 and 60 seconds; the fourth failure returns 0 and no retry is set.
        if (rounds.CanStartNewRound(Trigger)) rounds.StartRound(Trigger);
        if (rounds.RecordFailure(Trigger) is not (> 0 and var wait)) return;
        MultiCallAdLog.RecordRetry(adUnitId, ADType.Reward, rounds.CurrentAttempt, $"round_retry_{wait}s");
        Retry(adUnitId, wait, () =>
        {
            // The round may have been canceled or reset during the wait.
            if (rounds.State == MultiCallRoundState.Running) loaderMgr.Enqueue(adUnitId, highPriority: false);
        });
    }

    private void Retry(string adUnitId, float seconds, Action retry)
    {
        CancelRetry(adUnitId);
        retries[adUnitId] = owner.After(seconds, retry);
    }

    private void CancelRetry(string adUnitId)
    {
        if (retries.Remove(adUnitId, out var retry)) retry.Cancel();
    }
}
