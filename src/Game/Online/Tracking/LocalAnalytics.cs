/*
 * Defines what the game asks of an analytics service, with a local provider that writes to
 * EventLog instead of sending anything. OutsideServices creates it by default, starts it and hands
 * its DistinctId to attribution.
 */
namespace LumoGame;

/// <summary>Hears what players do.</summary>
public interface IAnalyticsProvider
{
    string DistinctId { get; }

    void Start(AnalyticsSettings settings);

    void Track(string name, IReadOnlyDictionary<string, object?> values);

    /// <summary>With <paramref name="once"/>, a value that was set before stays.</summary>
    void SetUserProperty(string name, string value, bool once = false);
}

public sealed class LocalAnalytics : IAnalyticsProvider
{
    /// <summary>
    /// Names only, kept as long as this provider lives; the values go to the log.
    /// </summary>
    private readonly HashSet<string> properties = [];

    public string DistinctId => App.Current.DeviceId;

    public void Start(AnalyticsSettings settings) => EventLog.Add(EventChannel.Analytics, "start");

    public void Track(string name, IReadOnlyDictionary<string, object?> values) =>
        EventLog.Add(EventChannel.Analytics, name, values);

    public void SetUserProperty(string name, string value, bool once = false)
    {
        // Add comes first so that each name is remembered, even without once.
        if (properties.Add(name) || !once)
            EventLog.Add(EventChannel.UserProperty, name, new Dictionary<string, object?> { ["value"] = value });
    }
}
