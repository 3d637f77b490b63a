/*
 * Passes string events on to one TEventDispatcher, which keeps the listeners. Both values of
 * DispatchEvent may be left out, so listeners have to accept null for either.
 */
namespace MatchGame.Common;

/// <summary>The match-3 game's event bus by name.</summary>
public sealed class StringEventManager : TSingleton<StringEventManager>, IDisposable
{
    private readonly TEventDispatcher<object?> m_eventDispatcher = new();

    /// <summary>
    /// Keeps outside code from making a second bus with new.
    /// </summary>
    private StringEventManager() { }

    public void AddEventListener(string eventID, Action<object?, object?> function) =>
        m_eventDispatcher.AddEventListener(eventID, function);

    public void RemoveEventListener(string eventID, Action<object?, object?> function) =>
        m_eventDispatcher.RemoveEventListener(eventID, function);

    public void DispatchEvent(string eventID, object? dispatcher = null, object? param = null) =>
        m_eventDispatcher.DispatchEvent(eventID, dispatcher, param);

    public void Dispose() => m_eventDispatcher.Dispose();
}
