namespace Framework;

/// <summary>Tells what the managers have done. Listeners subscribe by the number of an event class.</summary>
public sealed class EventComponent : FrameworkComponent
{
    private readonly Dictionary<int, EventHandler<FrameworkEventArgs>> listeners = [];
    private readonly Queue<(object Sender, FrameworkEventArgs Args)> waiting = new();

    public void Subscribe(int id, EventHandler<FrameworkEventArgs> handler) =>
        listeners[id] = listeners.GetValueOrDefault(id) + handler;

    public void Unsubscribe(int id, EventHandler<FrameworkEventArgs> handler)
    {
        if (listeners.GetValueOrDefault(id) - handler is { } left) listeners[id] = left;
        else listeners.Remove(id);
    }

    public bool HasListeners(int id) => listeners.ContainsKey(id);

    /// <summary>Tells every listener before it returns; a listener's failure reaches the caller.</summary>
    public void FireNow(object sender, FrameworkEventArgs args)
    {
        try
        {
            listeners.GetValueOrDefault(args.Id)?.Invoke(sender, args);
        }
        finally
        {
            ReferencePool.Release(args);
        }
    }

    /// <summary>Tells in the next frame.</summary>
    public void Fire(object sender, FrameworkEventArgs args) => waiting.Enqueue((sender, args));

    protected internal override void Tick(float elapse, float realElapse)
    {
        for (var count = waiting.Count; count > 0 && waiting.TryDequeue(out var next); count--)
            Node.App.Guard(this, (Events: this, next),
                static call => call.Events.FireNow(call.next.Sender, call.next.Args));
    }
}
