namespace MatchGame.Common;

/// <summary>The match-3 game's event bus by name.</summary>
public sealed class StringEventManager : TSingleton<StringEventManager>, IDisposable
{
    private readonly TEventDispatcher<object?> m_eventDispatcher = new();

    private StringEventManager() { }

    public void AddEventListener(string eventID, Action<object?, object?> function) =>
        m_eventDispatcher.AddEventListener(eventID, function);

    public void RemoveEventListener(string eventID, Action<object?, object?> function) =>
        m_eventDispatcher.RemoveEventListener(eventID, function);

    public void DispatchEvent(string eventID, object? dispatcher = null, object? param = null) =>
        m_eventDispatcher.DispatchEvent(eventID, dispatcher, param);

    public void Dispose() => m_eventDispatcher.Dispose();
}

/// <summary>The names that travel on <see cref="StringEventManager"/>.</summary>
public static class EventDefine
{
    public const string
        UpdateGamePage = "UpdateGamePage",
        CloseNativeAd = "CloseNativeAd",
        GameSceneActive = "GameSceneActive",
        CurtainShowEvent = "CurtainShowEvent",
        ADVideoComplete = "AD::ADVideoComplete",
        ADShow = "AD::ADShow",
        ADClose = "AD::ADClose",
        OfflineTimesNoticeEvent = "NormalEvent::OfflineTimesNoticeEvent";
}
