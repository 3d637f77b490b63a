namespace LumoGame;

/// <summary>
/// What a feature does at home. Its class lies in the feature's folder; every hub finds it and makes one.
/// </summary>
public interface IHomeFeature
{
    void Join(HomeHooks home);
}

/// <summary>The moments of the hub in which features take part.</summary>
public sealed class HomeHooks(MainPageUI hub)
{
    private readonly List<(int Event, EventManager.EventDelegate Call)> listeners = [];

    public MainPageUI Hub => hub;

    public PopupQueue Popups { get; } = new();

    /// <summary>Before the panels are shown and the popups run.</summary>
    public Listeners Opened { get; } = new();

    public Listeners Closed { get; } = new();

    /// <summary>Before the entries are refreshed.</summary>
    public Listeners PanelsShown { get; } = new();

    /// <summary>The rewards of a won level begin to be handed out.</summary>
    public Listeners RewardsBegin { get; } = new();

    internal IEnumerable<IGrouping<int, EventManager.EventDelegate>> EventListeners =>
        listeners.GroupBy(entry => entry.Event, entry => entry.Call);

    /// <summary>Listens to the game's events for as long as the hub is open.</summary>
    public void Listen(int eventId, Action call) => listeners.Add((eventId, _ => call()));

    /// <summary>
    /// Tells at once of a time that runs out while the player is at home. In a level, or while popups run, its turn
    /// among them comes.
    /// </summary>
    public void TellEnd<T>(Action tell) where T : ITimed =>
        listeners.Add((Constant.Event.PeriodEnded, news => hub.After(0, () =>
        {
            if (news is [T] && !TileEntryManager.InTileGame && !Popups.IsHeld) GameEntry.UI.OpenInTurn(tell);
        })));
}
