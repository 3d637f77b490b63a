namespace LumoGame;

public enum AdMemoryState { Empty, Loading, Loaded, Pending }

/// <summary>How far one unit's advertisement has come.</summary>
public sealed class AdUnitState
{
    private const float LoadingTimeoutSeconds = 600;

    private AdMemoryState memoryState;
    private double LoadStartTs;

    /// <summary>A load that has not answered for too long is Pending, and may be asked for again.</summary>
    public AdMemoryState MemoryState =>
        memoryState == AdMemoryState.Loading && Now - LoadStartTs > LoadingTimeoutSeconds
            ? AdMemoryState.Pending
            : memoryState;

    public bool NeedsLoad => MemoryState is AdMemoryState.Empty or AdMemoryState.Pending;

    public double Revenue { get; private set; }

    private static double Now => App.Current.Clock.RealNow;

    public void BeginLoad()
    {
        memoryState = AdMemoryState.Loading;
        LoadStartTs = Now;
    }

    public void Set(AdMemoryState state, double revenue)
    {
        memoryState = state;
        Revenue = revenue;
        if (state != AdMemoryState.Loading) LoadStartTs = 0;
    }

    public void Reset() => Set(AdMemoryState.Empty, revenue: 0);
}

public readonly record struct MultiCallAdCandidate(string AdUnitId, double Revenue)
{
    public static MultiCallAdCandidate None => new("", -1);

    public bool HasAd => AdUnitId.Length > 0;
}

/// <summary>A unit's row in a report.</summary>
public readonly record struct MultiCallRewardUnitState(string Label, string Status, double Revenue)
{
    public const string Ready = "ready";
}
