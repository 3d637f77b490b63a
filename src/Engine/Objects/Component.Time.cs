namespace Engine;

public abstract partial class Component
{
    private List<Routine>? routines;
    private List<OwnedTimer>? timers;

    /// <summary>
    /// Starts a routine; its first piece runs inside this call. It ends when the node is deactivated or destroyed.
    /// On an inactive node it is refused, and none comes back.
    /// </summary>
    public Routine? Run(IEnumerator<Wait> body)
    {
        if (IsDestroyed || !Node.ActiveInTree) return null;
        var routine = new Routine(this, body);
        (routines ??= []).Add(routine);
        Node.App.Loop.Enter(routine);
        routine.Step();
        return routine;
    }

    public Routine? Run(IEnumerable<Wait> body) => Run(body.GetEnumerator());

    public void StopRoutines()
    {
        while (routines is { Count: > 0 }) routines[^1].Stop();
    }

    /// <summary>Calls once after some seconds, also while the node is hidden.</summary>
    public OwnedTimer After(float seconds, Action call, bool realTime = false) =>
        Own(new OwnedTimer(this, seconds, call, 0, realTime));

    /// <summary>Calls again and again.</summary>
    public OwnedTimer Every(float seconds, Action call, bool realTime = false) =>
        Own(new OwnedTimer(this, seconds, call, seconds, realTime));

    public void StopTimers()
    {
        while (timers is { Count: > 0 }) timers[^1].Cancel();
    }

    private OwnedTimer Own(OwnedTimer timer)
    {
        (timers ??= []).Add(timer);
        Node.App.Loop.Enter(timer);
        return timer;
    }

    internal void Forget(Routine routine) => routines?.Remove(routine);

    internal void Forget(OwnedTimer timer) => timers?.Remove(timer);

    internal void EndOwned()
    {
        StopRoutines();
        StopTimers();
    }
}
