/*
 * Chooses the window of priced units from what S earns, and the advertisement to show from what is
 * loaded. Each load of S leads to UpdateActiveWindow, which drops the units that left the window
 * and checks those now in it. GetHighestReadyAdUnit compares the revenues kept by loaderMgr, and
 * IsReady confirms each with the provider through isReadyFunc. A unit found stale on the way is
 * reset and checked for loading again, so even the questions about readiness can change state.
 */
namespace LumoGame;

// Which priced units are worth loading, and which of the loaded ones is shown.
public sealed partial class MultiCallRewardController
{
    /// <summary>None until S has loaded once.</summary>
    private List<string>? activeAdUnitIds;

    /// <summary>No priced unit lies above what S earns.</summary>
    private bool preferReadyS;

    /// <summary>
    /// The revenue of S at its latest load times 1000, or NaN if the reported one was invalid.
    /// </summary>
    private double sEcpm;

    /// <summary>From the highest floor down.</summary>
    public IReadOnlyList<string> Window => activeAdUnitIds ?? [];

    /// <summary>
    /// S comes first, then the priced units in ladder order; the tie rule of GetHighestReadyAdUnit
    /// rests on this order.
    /// </summary>
    private static IEnumerable<string> AllUnits =>
        AdsTuKey.PricedAdUnits.Select(static unit => unit.AdUnitId).Prepend(RewardS);

    /// <summary>
    /// Before S has loaded the window is empty, so every priced unit counts as outside.
    /// </summary>
    public bool IsOutOfCurrentWindow(string adUnitId) => adUnitId != RewardS && !Window.Contains(adUnitId);

    /// <summary>Of equal revenues S wins, then the lower floor.</summary>
    public MultiCallAdCandidate GetHighestReadyAdUnit()
    {
        if (preferReadyS && IsReady(RewardS, "prefer_s_precheck")) return Candidate(RewardS);
        // MaxBy keeps the first of equal candidates. The scan also covers units outside the
        // window, so an advertisement loaded before the window moved can still win.
        return AllUnits.Where(id => IsReady(id, "winner_scan")).Select(Candidate)
            .DefaultIfEmpty(MultiCallAdCandidate.None).MaxBy(static candidate => candidate.Revenue);

        MultiCallAdCandidate Candidate(string id) => new(id, StateOf(id).Revenue);
    }

    /// <summary>
    /// Runs the full scan and may thus reset and queue stale units.
    /// </summary>
    public bool HasAnyReady() => GetHighestReadyAdUnit().HasAd;

    public double GetLoadedRevenue(string adUnitId) => loaderMgr.GetUnitState(adUnitId)?.Revenue ?? 0;

    public bool TryPrepareForShow(string adUnitId) => IsReady(adUnitId, "show_precheck");

    public void RecordShowState(string placement, MultiCallAdCandidate winner) =>
        MultiCallAdLog.RecordRewardShowState(placement, CollectAllUnitStates(), winner);

    public void RecordFillStatus(string trigger) =>
        MultiCallAdLog.RecordRewardFillStatus(CollectAllUnitStates(), trigger);

    public MultiCallRewardUnitState[] CollectAllUnitStates() =>
    [
        .. from id in AllUnits
           let label = id == RewardS ? "S" : AdsTuKey.GetAdUnitLabel(id)
           select new MultiCallRewardUnitState(label, StatusOf(id), GetLoadedRevenue(id)),
    ];

    private string StatusOf(string id)
    {
        // Ready needs both the stored state and the provider's word. Otherwise the round tells
        // more than the memory state, which is left for units without a round manager, such as S.
        var state = loaderMgr.GetUnitState(id)?.MemoryState;
        if (state == AdMemoryState.Loaded && isReadyFunc(id)) return MultiCallRewardUnitState.Ready;
        return roundManagers.GetValueOrDefault(id)?.GetStatusString() ?? state?.ToString() ?? "not_ready";
    }

    /// <summary>An advertisement that has expired with the provider is forgotten and loaded again.</summary>
    private bool IsReady(string adUnitId, string trigger)
    {
        if (loaderMgr.GetUnitState(adUnitId) is not { MemoryState: AdMemoryState.Loaded } state) return false;
        if (isReadyFunc(adUnitId)) return true;
        MultiCallAdLog.Debug($"Reward Soar3.2 repaired Loaded but SDK not ready unit. trigger={trigger}, "
            + $"{Describe(adUnitId)}, staleRevenue={state.Revenue}");
        // The reset must come first, because the queue refuses a unit that does not need a load.
        state.Reset();
        if (adUnitId == RewardS) EnqueueS();
        else CheckActivePricedUnitState(adUnitId, allowTrippedUnits: false, trigger);
        return false;
    }

    private void UpdateActiveWindow(double ecpm)
    {
        var (before, oldEcpm, ladder) = (activeAdUnitIds, sEcpm, AdsTuKey.PricedAdUnits);
        // With floors 2, 5, 8 and 12, an ecpm of 4 and positions 1 and 3, three units lie above,
        // and the window is 12, then 5.
        var window = SoarWindowCalculator.Select(ladder, ecpm, AdsTuKey.GetSoarWindowPositions(), out var above);
        // Set before the checks below, since CanLoadAdUnit refuses units outside the current
        // window.
        activeAdUnitIds = window;
        sEcpm = ecpm;
        // The count is also 0 for an invalid ecpm or an empty ladder, which say nothing about S
        // being best.
        preferReadyS = SoarWindowCalculator.IsValidValue(ecpm) && ladder.Length > 0 && above == 0;
        MultiCallAdLog.SetRewardWindowUnitIds(window);
        // A unit that leaves loses its queue place, its retry timer and its running round, but not
        // an advertisement already loaded.
        foreach (var id in before?.Except(window) ?? [])
        {
            var queued = loaderMgr.RemoveQueued(id);
            CancelRetry(id);
            roundManagers.GetValueOrDefault(id)?.CancelPendingRound();
            MultiCallAdLog.Debug($"Reward Soar3.3 removed old window unit. {Describe(id)}, removedQueued={queued}");
        }
        MultiCallAdLog.Debug($"Reward Soar3.3 window updated. sEcpm={ecpm}, available={above}, "
            + $"window={string.Join(',', window.Select(AdsTuKey.GetAdUnitLabel).DefaultIfEmpty("empty"))}");
        if (before is not null && !before.SequenceEqual(window))
            MultiCallAdLog.RecordMultiCallWindowShift(ADType.Reward, oldEcpm, ecpm);
        foreach (var id in window) CheckActivePricedUnitState(id, allowTrippedUnits: false, "window_update");
    }
}
