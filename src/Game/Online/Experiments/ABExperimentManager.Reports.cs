/*
 * Queues groups, enter events and the app instance id, and sends them once TLog.adjustInited is
 * set. Each Submit method fills its queue and tries to send at once; OnUpdate tries again for
 * whatever is left, at most once a second.
 */
namespace LumoGame;

// What is to be reported waits here until analytics has started.
public sealed partial class ABExperimentManager
{
    private const float FlushCheckInterval = 1;

    /// <summary>
    /// Keyed by experiment: a newer group replaces one still waiting, whereas TryAdd keeps the
    /// first enter event.
    /// </summary>
    private readonly Dictionary<string, string> _pendingInitGroups = [], _pendingCurrentGroups = [],
        _pendingEnterEvents = [];
    private string? _pendingRemoteAppInstanceId;
    private bool _pendingRemoteInstanceIdBind;
    private double _nextFlushCheckTime;

    /// <summary>
    /// An id not yet asked for counts as work too, or OnUpdate would stop trying to bind it.
    /// </summary>
    private bool HasPendingAnalyticsWork => _pendingRemoteInstanceIdBind || _pendingRemoteAppInstanceId is not null
        || _pendingInitGroups.Count + _pendingCurrentGroups.Count + _pendingEnterEvents.Count > 0;

    protected override void OnUpdate()
    {
        var now = Node.App.Clock.RealNow;
        if (!HasPendingAnalyticsWork || now < _nextFlushCheckTime) return;
        _nextFlushCheckTime = now + FlushCheckInterval;
        if (_pendingRemoteInstanceIdBind) BindRemoteInstanceId();
        TryFlushPendingAnalytics();
    }

    private void SubmitUserInitGroup(string key, string group)
    {
        Store.SetString(GetLocalInitKey(key), _pendingInitGroups[key] = group);
        TryFlushPendingAnalytics();
    }

    private void SubmitUserCurrentGroup(string key, string group)
    {
        Store.SetString(GetLocalCurrentKey(key), _pendingCurrentGroups[key] = group);
        TryFlushPendingAnalytics();
    }

    private void SubmitEnterEvent(string key, string group)
    {
        _pendingEnterEvents.TryAdd(key, group);
        TryFlushPendingAnalytics();
    }

    private void SendEnterEvent(string key, string group)
    {
        // The event's name, such as "ab_exp_enter_task_cost", is also the store key of its mark.
        // The mark is set only on sending, so an event that still waits doesn't count as reported.
        var name = GetLocalEnterKey(key);
        if (Store.Has(name)) return;
        ABExperimentAnalyticsBridge.RecordEnterEvent(name, key, group);
        Store.SetInt(name, 1);
    }

    /// <summary>The id is asked for once a run, as soon as the platform has started.</summary>
    private void BindRemoteInstanceId()
    {
        // Raised first, so that returning early leaves it up for OnUpdate to try again. It is
        // lowered before the request, or the id would be asked for again while the answer is on
        // its way.
        _pendingRemoteInstanceIdBind = true;
        if (!FBRemoteConfigManager.Instance.isRemoteInitialized) return;
        _pendingRemoteInstanceIdBind = false;
        OutsideServices.Instance.RemoteValues.GetAppInstanceId()
            .Then(id =>
            {
                _pendingRemoteAppInstanceId = id;
                TryFlushPendingAnalytics();
            })
            .Catch(error => Tell($"No app instance id: {error.Message}"));
    }

    private void TryFlushPendingAnalytics()
    {
        if (!TLog.adjustInited) return;
        ABExperimentAnalyticsBridge.SetRemoteAppInstanceId(_pendingRemoteAppInstanceId ?? "");
        _pendingRemoteAppInstanceId = null;
        Flush(_pendingInitGroups, ABExperimentAnalyticsBridge.SetUserInitGroup);
        Flush(_pendingCurrentGroups, ABExperimentAnalyticsBridge.SetUserCurrentGroup);
        Flush(_pendingEnterEvents, SendEnterEvent);

        static void Flush(Dictionary<string, string> waiting, Action<string, string> send)
        {
            // The send action must not add to the queue it is fed from, since that would break the
            // enumeration.
            foreach (var (key, group) in waiting) send(key, group);
            waiting.Clear();
        }
    }
}
