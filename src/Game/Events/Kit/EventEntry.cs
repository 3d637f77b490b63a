namespace LumoGame;

/// <summary>An event's button on the home hub. After a won level it shows what the event has gained.</summary>
public abstract class EventEntry<T> : Component where T : EventEntry<T>
{
    private static readonly PerGame<T?> instance = new();

    public static T? Instance => instance.Value.OrNone();

    protected override void OnCreated() => instance.Value = (T)this;
}
