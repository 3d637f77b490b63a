namespace Engine;

/// <summary>The lists of everything that wants a moment of each frame.</summary>
internal sealed class FrameLoop(App app)
{
    private readonly WalkList<Component> starting = new(), updating = new(), lateUpdating = new(), stepping = new();
    private readonly WalkList<Routine> routines = new();
    private readonly WalkList<OwnedTimer> timers = new();

    public void Enter(Component component)
    {
        if (!component.Started) starting.Add(component);
        var moments = MomentsOf.Type(component.GetType());
        if ((moments & Moments.Update) != 0) updating.Add(component);
        if ((moments & Moments.LateUpdate) != 0) lateUpdating.Add(component);
        if ((moments & Moments.FixedStep) != 0) stepping.Add(component);
    }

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

    public void Start() => starting.Drain(component =>
    {
        if (component.Started) return;
        component.Started = true;
        app.Guard(component, component.OnStarted);
    });

    public void FixedStep() => Each(stepping, static component => component.OnFixedStep());

    public void Update() => Each(updating, static component => component.OnUpdate());

    public void LateUpdate() => Each(lateUpdating, static component => component.OnLateUpdate());

    private void Each(WalkList<Component> list, Action<Component> moment) => list.Walk(component =>
    {
        if (!component.Started) return true;
        try
        {
            moment(component);
        }
        catch (Exception e)
        {
            app.Report(component, e);
        }
        return true;
    });

    public void Timers() => timers.Walk(timer =>
    {
        timer.Check(app.Clock);
        return timer.Pending;
    });

    public void Routines() => routines.Walk(routine =>
    {
        if (routine.Running && routine.Ready(app.Clock) && routine.Running) routine.Step();
        return routine.Running;
    });

    public void FrameEnd() => routines.Walk(routine =>
    {
        if (routine is { Running: true, WaitsForFrameEnd: true }) routine.Step();
        return routine.Running;
    });

    /// <summary>Whether something is under way that could change the picture by itself.</summary>
    public bool Busy => starting.Count + updating.Count + lateUpdating.Count + stepping.Count + routines.Count + timers.Count > 0;
}
