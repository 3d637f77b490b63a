/*
 * Sends experiment groups to analytics as user properties, and the entering of an experiment as an
 * event to both analytics and the remote values service. It keeps no queue: ABExperimentManager
 * holds its reports back until analytics has started.
 */
namespace LumoGame;

/// <summary>Tells analytics which groups the player is in.</summary>
public static class ABExperimentAnalyticsBridge
{
    private const string LogTag = "[ABExperimentAnalytics]";

    public static void SetUserInitGroup(string key, string value)
    {
        // The group of "task_cost" goes out as "task_cost_init", apart from the current group,
        // which uses the bare key.
        if (key.Length > 0) Set(key + "_init", value, once: true);
    }

    public static void SetUserCurrentGroup(string key, string value)
    {
        if (key.Length > 0) Set(key, value);
    }

    public static void SetRemoteAppInstanceId(string id)
    {
        // The manager passes an empty id when none is waiting.
        if (id.Length > 0) Set("remote_app_instance_id", id);
    }

    public static void RecordEnterEvent(string eventName, string key, string group)
    {
        if (eventName.Length == 0 || key.Length == 0) return;
        var values = new Dictionary<string, object?> { [key] = group };
        OutsideServices.Instance.Analytics.Track(eventName, values);
        OutsideServices.Instance.RemoteValues.LogEvent(eventName, values);
        DebugLogUtils.Log($"{LogTag} {eventName}: {key}={group}");
    }

    private static void Set(string property, string value, bool once = false)
    {
        OutsideServices.Instance.Analytics.SetUserProperty(property, value, once);
        DebugLogUtils.Log($"{LogTag} {property}={value}");
    }
}
