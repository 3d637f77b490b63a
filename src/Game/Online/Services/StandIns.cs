namespace LumoGame;

/// <summary>The outside services that a local provider stands in for.</summary>
public enum Service
{
    Server, SignIn, RemoteValues, Notifications, WebPage, Store, RewardedAd, Interstitial, Banner, NativeAd
}

public enum ServiceState
{
    Working,

    /// <summary>It works, after <see cref="StandIns.SlowSeconds"/>.</summary>
    Slow,

    /// <summary>It answers with an error.</summary>
    Failing,

    /// <summary>It answers, but has nothing.</summary>
    Empty,

    /// <summary>It never answers.</summary>
    Silent,
}

/// <summary>The one way for a test or the console to give a local provider a bad day. It lasts for the run.</summary>
public static class StandIns
{
    public const float SlowSeconds = 4;

    private static readonly PerGame<Dictionary<Service, ServiceState>> states = new(() => [], lasting: true);

    public static ServiceState StateOf(Service service) => states.Value.GetValueOrDefault(service);

    public static void Set(Service service, ServiceState state) => states.Value[service] = state;

    /// <summary>All of them work again.</summary>
    public static void Reset() => states.Reset();

    /// <summary>
    /// How a provider answers: in a later frame, after its usual real seconds or slowly or never.
    /// It is told only Working, Failing or Empty.
    /// </summary>
    public static void Answer(Service service, Action<ServiceState> answer, float usualSeconds = 0)
    {
        var state = StateOf(service);
        if (state == ServiceState.Silent) return;
        if (state == ServiceState.Slow)
            ServiceClock.After(usualSeconds + SlowSeconds, () => answer(ServiceState.Working));
        else ServiceClock.After(usualSeconds, () => answer(state));
    }
}
