/*
 * Records each pair of event id and handler that it passes to GameEntry.Event, so that one owner's
 * subscriptions can be taken back together. Instances come from ReferencePool through Create.
 * UnSubscribeAll has to come before Clear, which only forgets the pairs and leaves the handlers
 * subscribed.
 */
namespace LumoGame;

/// <summary>
/// Remembers what one owner has subscribed to on the framework's events, so that it can be undone at once.
/// </summary>
[StandsReady]
public sealed class EventSubscriber : IReference
{
    private readonly List<(int Id, EventHandler<FrameworkEventArgs> Handler)> dicEventHandler = [];

    public object? Owner { get; private set; }

    public static EventSubscriber Create(object owner)
    {
        var subscriber = ReferencePool.Acquire<EventSubscriber>();
        subscriber.Owner = owner;
        return subscriber;
    }

    public void Subscribe(int id, EventHandler<FrameworkEventArgs>? handler)
    {
        if (handler is null) throw new FrameworkException("Event handler is invalid.");
        dicEventHandler.Add((id, handler));
        GameEntry.Event.Subscribe(id, handler);
    }

    public void UnSubscribe(int id, EventHandler<FrameworkEventArgs> handler)
    {
        // Only a pair recorded here can be undone, so this never reaches for a handler it didn't
        // subscribe.
        if (!dicEventHandler.Remove((id, handler)))
            throw new FrameworkException($"Event '{id}' not exists specified handler.");
        GameEntry.Event.Unsubscribe(id, handler);
    }

    public void UnSubscribeAll()
    {
        // Goes straight to the framework, since UnSubscribe would change the list while it is
        // being walked.
        foreach (var (id, handler) in dicEventHandler) GameEntry.Event.Unsubscribe(id, handler);
        dicEventHandler.Clear();
    }

    public void Clear()
    {
        dicEventHandler.Clear();
        Owner = null;
    }
}
