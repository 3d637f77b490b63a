namespace LumoGame;

/// <summary>
/// Events by name. Handlers run in the order in which they were added; one that is added or removed meanwhile counts
/// from the next time on.
/// </summary>
public class TEventDispatcher<T> : IDisposable
{
    private readonly Dictionary<string, Action<T, object?>> m_dicEvents = [];

    public void AddEventListener(string eventID, Action<T, object?> func) =>
        m_dicEvents[eventID] = m_dicEvents.GetValueOrDefault(eventID) + func;

    public void RemoveEventListener(string eventID, Action<T, object?> func)
    {
        if (!m_dicEvents.TryGetValue(eventID, out var handlers)) return;
        if (handlers - func is { } left) m_dicEvents[eventID] = left;
        else m_dicEvents.Remove(eventID);
    }

    public void DispatchEvent(string eventID, T dispatcher, object? targetEvent)
    {
        if (m_dicEvents.TryGetValue(eventID, out var handlers)) handlers(dispatcher, targetEvent);
    }

    public void Dispose()
    {
        m_dicEvents.Clear();
        GC.SuppressFinalize(this);
    }
}
