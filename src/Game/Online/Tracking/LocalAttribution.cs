namespace LumoGame;

/// <summary>Knows where an install came from, and hears of its milestones.</summary>
public interface IAttributionProvider
{
    /// <summary>
    /// The callback hears of every change of the install's origin. What a sandbox is told counts nowhere.
    /// </summary>
    void Start(AttributionSettings settings, string distinctId, bool sandbox, Action<AttributionInfo> attributed);

    void TrackPurchase(string eventToken, IReadOnlyDictionary<string, object?> values);

    void Track(string eventToken);

    void TrackAdRevenue(IReadOnlyDictionary<string, object?> values);

    void ShareData(IReadOnlyDictionary<string, object?> options);
}

/// <summary>Takes every install for an organic one, until it is told otherwise.</summary>
public sealed class LocalAttribution : IAttributionProvider
{
    private const string Organic = "Organic", ToldKey = "local_attribution_told";

    private Action<AttributionInfo>? changed;

    public void Start(AttributionSettings settings, string distinctId, bool sandbox, Action<AttributionInfo> attributed)
    {
        changed = attributed;
        EventLog.Add(EventChannel.Attribution, "start", new Dictionary<string, object?>
        {
            ["ta_distinct_id"] = distinctId,
            ["environment"] = sandbox ? "sandbox" : "production",
        });
        if (!App.Current.Store.GetBool(ToldKey)) Attribute(new AttributionInfo { Network = Organic });
    }

    public void TrackPurchase(string eventToken, IReadOnlyDictionary<string, object?> values) =>
        EventLog.Add(EventChannel.Attribution, eventToken, values);

    /// <summary>Answers as a real service would that has learnt of a campaign.</summary>
    public void Attribute(AttributionInfo origin)
    {
        App.Current.Store.SetBool(ToldKey, true);
        changed?.Invoke(origin);
    }

    public void Track(string eventToken) => EventLog.Add(EventChannel.Attribution, eventToken);

    public void TrackAdRevenue(IReadOnlyDictionary<string, object?> values) =>
        EventLog.Add(EventChannel.Attribution, "ad_revenue", values);

    public void ShareData(IReadOnlyDictionary<string, object?> options) =>
        EventLog.Add(EventChannel.Consent, "data_sharing", options);
}
