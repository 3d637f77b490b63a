namespace LumoGame;

/// <summary>
/// An event's button on the home hub, beside a <see cref="HomeEntry"/>. After a won level it shows what was booked.
/// </summary>
public abstract class EventEntry<T> : Component, IHomeEntry where T : EventEntry<T>
{
    private static readonly PerGame<T?> instance = new();

    public static T? Instance => instance.Value.OrNone();

    protected HomeEntry View => Get<HomeEntry>()!;

    /// <summary>Whether the event has a button now.</summary>
    protected virtual bool IsShown => true;

    /// <summary>
    /// The events at which it refreshes, also while it is hidden. It always does when something timed has turned, or a
    /// film was seen or is not offered any more.
    /// </summary>
    protected virtual int[] RefreshedBy => [];

    private IEnumerable<int> Refreshers =>
        [.. RefreshedBy, Constant.Event.PeriodEnded, Constant.Event.RefreshRedDot];

    /// <summary>A show of this entry, which is over at once if the entry is not on the hub by then.</summary>
    public static GainShow Show(Action<T, Action> play) => done =>
    {
        if (Instance is { ActiveAndEnabled: true } entry) play(entry, done);
        else done();
    };

    public void Refresh()
    {
        Node.Active = IsShown;
        if (Node.Active) Fill();
    }

    /// <summary>Puts the event's state into the view.</summary>
    protected virtual void Fill() { }

    protected virtual void OnClick() { }

    protected override void OnCreated()
    {
        instance.Value = (T)this;
        if (Get<Button>() is { } button) button.Clicked.Add(OnClick);
        foreach (var id in Refreshers) EventManager.Instance.AddEventListener(id, OnEvent);
    }

    protected override void OnStarted() => Refresh();

    protected override void OnDestroyed()
    {
        foreach (var id in Refreshers) EventManager.Instance.RemoveEventListener(id, OnEvent);
    }

    private void OnEvent(object?[]? args) => Refresh();
}
