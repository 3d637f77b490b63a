/*
 * Queues load requests and keeps the memory state of each unit. Enqueue refuses units that are not
 * eligible, already queued or not in need of a load. Once Start has been called, Dispatch runs
 * every tenth of a second and starts at most one load per pass through loadAction, without waiting
 * for earlier loads to finish. The owner of the queue must report each result with
 * NotifyLoadComplete.
 */
namespace LumoGame;

/// <summary>
/// The queue of loads: urgent ones go at the next pass, the others some seconds apart, never two at once.
/// </summary>
public sealed class MultiCallRewardLoaderMgr(Component owner, Action<string> loadAction, Func<string, bool> canLoadFunc)
{
    private const float LoadIntervalSeconds = 5, CheckIntervalSeconds = .1f;

    /// <summary>
    /// Urgent entries stand before all others, the newest first.
    /// </summary>
    private readonly List<(string AdUnitId, bool Urgent)> loadQueue = [];
    private readonly Dictionary<string, AdUnitState> unitStates = [];
    private OwnedTimer? passes;
    /// <summary>
    /// Lets the first load go without waiting for the interval.
    /// </summary>
    private double lastLoadTime = double.NegativeInfinity;

    public void Start()
    {
        if (passes is not null || !owner.Alive()) return;
        passes = owner.Every(CheckIntervalSeconds, Dispatch, realTime: true);
        Dispatch();
    }

    /// <summary>
    /// The queue and the unit states are kept, so Start carries on where this left off.
    /// </summary>
    public void Stop()
    {
        passes?.Cancel();
        passes = null;
    }

    public void Enqueue(string adUnitId, bool highPriority)
    {
        // A unit already queued keeps its place, even if it is now asked for with high priority.
        if (adUnitId is "") Tell("enqueue skipped: empty ad unit.");
        else if (!IsLoadAllowed(adUnitId)) Tell($"enqueue skipped by unit eligibility. adUnit={adUnitId}");
        else if (loadQueue.Exists(load => load.AdUnitId == adUnitId))
            Tell($"enqueue skipped: already queued. adUnit={adUnitId}");
        else if (GetOrCreateUnitState(adUnitId) is { NeedsLoad: false } state)
            Tell($"enqueue skipped: state={state.MemoryState}, adUnit={adUnitId}");
        else
        {
            loadQueue.Insert(highPriority ? 0 : loadQueue.Count, (adUnitId, highPriority));
            Tell($"enqueued {(highPriority ? "HIGH " : "")}{AdsTuKey.GetAdUnitLabel(adUnitId)}, "
                + $"queueCount={loadQueue.Count}");
        }
    }

    public bool RemoveQueued(string adUnitId) => loadQueue.RemoveAll(load => load.AdUnitId == adUnitId) > 0;

    public AdUnitState? GetUnitState(string adUnitId) => unitStates.GetValueOrDefault(adUnitId);

    public AdUnitState GetOrCreateUnitState(string adUnitId) =>
        GetUnitState(adUnitId) ?? (unitStates[adUnitId] = new());

    public void SetUnitState(string adUnitId, AdMemoryState state, double revenue) =>
        GetOrCreateUnitState(adUnitId).Set(state, revenue);

    public void NotifyLoadComplete(string adUnitId, bool success)
    {
        var state = GetOrCreateUnitState(adUnitId);
        // The revenue is passed back unchanged, on failure too.
        state.Set(success ? AdMemoryState.Loaded : AdMemoryState.Empty, state.Revenue);
        Tell($"load complete. adUnit={adUnitId}, success={success}, state={state.MemoryState}");
    }

    public bool IsLoadAllowed(string adUnitId) => canLoadFunc(adUnitId);

    private void Dispatch()
    {
        var now = owner.Node.App.Clock.RealNow;
        // Urgent loads skip the interval but also restart it: after one at second 10, a normal
        // load goes at 15 at the earliest.
        while (loadQueue is [var (id, urgent), ..] && (urgent || now - lastLoadTime >= LoadIntervalSeconds))
        {
            loadQueue.RemoveAt(0);
            if (!IsLoadAllowed(id))
            {
                Tell($"dispatch skipped by unit eligibility. adUnit={id}");
                // A refused unit doesn't use up the pass, whereas one that no longer needs a load
                // ends it.
                continue;
            }
            var state = GetOrCreateUnitState(id);
            if (state.NeedsLoad)
            {
                // Must come before loadAction, so that a result reported during that call isn't
                // overwritten.
                state.BeginLoad();
                lastLoadTime = now;
                Tell($"start load{(urgent ? " HIGH" : "")}. adUnit={id}, label={AdsTuKey.GetAdUnitLabel(id)}");
                loadAction(id);
            }
            else Tell($"skip unit after state changed. adUnit={id}, state={state.MemoryState}");
            return;
        }
    }

    private static void Tell(string text) => MultiCallAdLog.Debug("Reward loader " + text);
}
