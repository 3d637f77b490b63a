/*
 * Delivers numbered events to their listeners at once, within the caller's own call. Each number
 * has a list of entries in the order of registration, and an entry pairs a function with the form
 * that owns it, if any. The methods for adding and removing lead to the Impl methods, which find
 * entries through Matches. NotifyEvent walks a copy of the list from its end, and the Removed flag
 * tells that walk what has been taken out meanwhile.
 */
namespace LumoGame;

/// <summary>One listener's entry.</summary>
public sealed class EventEntity(EventManager.EventDelegate func, GuiForm? uiGui)
{
    public EventManager.EventDelegate func = func;
    public GuiForm? uiGui = uiGui;

    internal bool Removed;
}

/// <summary>The game's event bus by number. The last registered listener is called first.</summary>
public sealed class EventManager : Singleton<EventManager>
{
    private readonly Dictionary<int, List<EventEntity>> eventHash = [];

    public delegate void EventDelegate(object?[]? args);

    public void AddEventListener(int eventId, EventDelegate eventFunc) =>
        AddEventListenerImpl(eventId, eventFunc, null);

    /// <summary>
    /// Needs the same method of the same object as the registration; a lambda written out again is
    /// another delegate and isn't found.
    /// </summary>
    public void RemoveEventListener(int eventId, EventDelegate eventFunc) =>
        RemoveEventListenerImpl(eventId, eventFunc, null);

    /// <summary>A registration that belongs to a form, which drops it when it closes.</summary>
    public void AddUIEventListener(GuiForm uiGui, int eventId, EventDelegate eventFunc) =>
        AddEventListenerImpl(eventId, eventFunc, uiGui);

    public void RemoveUIEventListener(GuiForm uiGui, int eventId, EventDelegate eventFunc) =>
        RemoveEventListenerImpl(eventId, eventFunc, uiGui);

    public void AddEventListenerImpl(int eventId, EventDelegate eventFunc, GuiForm? uiGui)
    {
        if (!eventHash.TryGetValue(eventId, out var list)) eventHash[eventId] = list = [];
        // A formless registration is refused if the function is there under any owner, a form's
        // only if that same form has it. The refusal is logged and the first entry stays.
        if (IsHasEventDelegate(list, eventFunc, uiGui))
            Log.Error($"Event {eventId} has the listener {eventFunc.Target}.{eventFunc.Method.Name}"
                + $" of {(uiGui.Alive() ? uiGui.Name : "no form")} already.");
        else list.Add(new EventEntity(eventFunc, uiGui));
    }

    public bool RemoveEventListenerImpl(int eventId, EventDelegate eventFunc, GuiForm? uiGui) =>
        eventHash.TryGetValue(eventId, out var list) && RemoveEventDelegate(eventId, list, eventFunc, uiGui);

    public bool IsHasEventDelegate(List<EventEntity> eventlist, EventDelegate eventFunc, GuiForm? uiGui) =>
        eventlist.Exists(e => Matches(e, eventFunc, uiGui));

    public bool RemoveEventDelegate(int eventId, List<EventEntity> eventlist, EventDelegate eventFunc, GuiForm? uiGui)
    {
        var index = eventlist.FindLastIndex(e => Matches(e, eventFunc, uiGui));
        if (index < 0)
        {
            Log.Error($"－－－－－－－》要删除的事件监听不存在eventId= {eventId} ");
            return false;
        }
        eventlist[index].Removed = true;
        eventlist.RemoveAt(index);
        return true;
    }

    /// <summary>
    /// A list stays after its last entry is removed, so the key alone proves nothing.
    /// </summary>
    public bool HasListeners(int eventId) => eventHash.TryGetValue(eventId, out var list) && list.Count > 0;

    /// <summary>Calls the listeners that are there now; one that is removed meanwhile is left out.</summary>
    public void NotifyEvent(int eventId, params object?[]? args)
    {
        if (!eventHash.TryGetValue(eventId, out var list) || list.Count == 0) return;
        // Listeners added during the walk wait for the next event. An exception from one ends the
        // walk, so those registered before it aren't called.
        var present = list.ToArray();
        for (var i = present.Length - 1; i >= 0; i--)
            if (!present[i].Removed) present[i].func(args);
    }

    // Without a form every owner's registration fits, with one only its own.
    private static bool Matches(EventEntity entity, EventDelegate eventFunc, GuiForm? uiGui) =>
        entity.func == eventFunc && (!uiGui.Alive() || entity.uiGui == uiGui);
}
