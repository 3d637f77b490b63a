namespace LumoGame;

public partial class GuiForm
{
    private readonly Dictionary<(int Event, string Key), EventManager.EventDelegate> eventHash = [];

    /// <summary>
    /// Listens until the form closes. A second listener of the same event and key takes the first one's place.
    /// </summary>
    protected void AddEventListener(int eventId, EventManager.EventDelegate func, string key = "")
    {
        RemoveEventListener(eventId, key);
        eventHash[(eventId, key)] = func;
        EventManager.Instance.AddUIEventListener(this, eventId, func);
    }

    protected void RemoveEventListener(int eventId, string key = "")
    {
        if (eventHash.Remove((eventId, key), out var func))
            EventManager.Instance.RemoveUIEventListener(this, eventId, func);
    }

    protected void RemoveAllEventListeners()
    {
        foreach (var (listener, func) in eventHash)
            EventManager.Instance.RemoveUIEventListener(this, listener.Event, func);
        eventHash.Clear();
    }
}
