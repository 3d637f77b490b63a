/*
 * Keeps one list for each moment of the frame and runs it when App calls. Nodes enter a component
 * when it becomes shown and take it out when it is hidden; routines and timers enter from the
 * component that owns them. A new component waits in the starting list, and the per-frame moments
 * pass it over until Start has begun it.
 */
namespace Engine;

/// <summary>The lists of everything that wants a moment of each frame.</summary>
internal sealed class FrameLoop(App app)
{
    private readonly WalkList<Component> starting = new(), updating = new(), lateUpdating = new(), stepping = new();
    private readonly WalkList<Routine> routines = new();
    private readonly WalkList<OwnedTimer> timers = new();

    // Made once, so that a frame in which nothing happens costs no memory.
    private readonly Func<Component, bool>
        step = Each(app, static component => component.OnFixedStep()),
        update = Each(app, static component => component.OnUpdate()),
        lateUpdate = Each(app, static component => component.OnLateUpdate());

    private readonly Action<Component> start = component =>
    {
        if (component.Started) return;
        // Set before the call, so OnStarted isn't run again even if it throws, or if it hides and
        // shows its own component.
        component.Started = true;
        app.Guard(component, component.OnStarted);
    };

    private readonly Func<OwnedTimer, bool> check = timer =>
    {
        timer.Check(app.Clock);
        return timer.Pending;
    };

    private readonly Func<Routine, bool> resume = routine =>
    {
        // Running is asked again because the routine may have ended while Ready was evaluated.
        if (routine.Running && routine.Ready(app.Clock) && routine.Running) routine.Step();
        return routine.Running;
    };

    public void Enter(Component component)
    {
        // A component that is shown again after its start goes back only to the lists of the
        // moments it overrides.
        if (!component.Started) starting.Add(component);
        var moments = MomentsOf.Type(component.GetType());
        if ((moments & Moments.Update) != 0) updating.Add(component);
        if ((moments & Moments.LateUpdate) != 0) lateUpdating.Add(component);
        if ((moments & Moments.FixedStep) != 0) stepping.Add(component);
    }

    /// <summary>
    /// Mirrors Enter and must test the same flags. One hidden before its start leaves the starting
    /// list and waits there anew when next shown.
    /// </summary>
    public void Leave(Component component)
    {
        if (!component.Started) starting.Remove(component);
        var moments = MomentsOf.Type(component.GetType());
        if ((moments & Moments.Update) != 0) updating.Remove(component);
        if ((moments & Moments.LateUpdate) != 0) lateUpdating.Remove(component);
        if ((moments & Moments.FixedStep) != 0) stepping.Remove(component);
    }

    public void Enter(Routine routine) => routines.Add(routine);

    public void Enter(OwnedTimer timer) => timers.Add(timer);

    public void Start() => starting.Drain(start);

    public void FixedStep() => stepping.Walk(step);

    public void Update() => updating.Walk(update);

    public void LateUpdate() => lateUpdating.Walk(lateUpdate);

    public void Timers() => timers.Walk(check);

    public void Routines() => routines.Walk(resume);

    /// <summary>
    /// Runs after the host has drawn, from App.EndFrame, and steps only routines that wait for this
    /// point.
    /// </summary>
    public void FrameEnd() => routines.Walk(static routine =>
    {
        if (routine is { Running: true, WaitsForFrameEnd: true }) routine.Step();
        return routine.Running;
    });

    private static Func<Component, bool> Each(App app, Action<Component> moment) => component =>
    {
        // A component added during the Update walk is skipped there; the second Start of the frame
        // begins it, so OnLateUpdate can come before its first OnUpdate.
        if (!component.Started) return true;
        try
        {
            moment(component);
        }
        catch (Exception e)
        {
            // A failing component is reported and stays listed, so it is called again next time
            // and the others go on.
            app.Report(component, e);
        }
        return true;
    };
}
