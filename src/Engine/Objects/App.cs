using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// One running game: its scenes, time, chance, input and stores. Several can run side by side, each on its own thread.
/// </summary>
public sealed partial class App : IDisposable
{
    [ThreadStatic] private static App? current;

    private readonly ConcurrentQueue<Action> posted = new();
    private float stepDebt;

    public App()
    {
        current = this;
        Loop = new FrameLoop(this);
        Tweens = new TweenList(this);
        Layout = new LayoutQueue(this);
    }

    /// <summary>The game that runs on this thread.</summary>
    public static App Current => current ?? throw new InvalidOperationException("No game runs on this thread.");

    public Clock Clock { get; } = new();

    public LogSink Log { get; init; } = new();

    /// <summary>Chance that the rules of the game use; a seed repeats a level.</summary>
    public RandomSource Rules { get; } = new(Environment.TickCount);

    /// <summary>Chance that is only seen.</summary>
    public RandomSource Looks { get; } = new(Environment.TickCount ^ 0x5bd1e995);

    public TweenList Tweens { get; }

    public LayoutQueue Layout { get; }

    /// <summary>Every node without a parent, in drawing order.</summary>
    public List<Node> Roots { get; } = [];

    /// <summary>Grows whenever a node or component enters, leaves, hides or changes its place in the tree.</summary>
    public int TreeVersion { get; internal set; }

    /// <summary>Whether the next picture would differ from the last.</summary>
    public bool NeedsRedraw { get; private set; } = true;

    /// <summary>Whoever draws this game, if anybody does.</summary>
    internal Painter? Painter { get; set; }

    internal FrameLoop Loop { get; }

    internal Dictionary<object, object?> Values { get; } = new(ReferenceEqualityComparer.Instance);

    internal Dictionary<object, object?> Lasting { get; } = new(ReferenceEqualityComparer.Instance);

    /// <summary>A frame begins: its time is known, and nothing of the input has been handled.</summary>
    public event Action? Began;

    /// <summary>Runs once a frame between the components' updates and the timers: forms and managers.</summary>
    public event Action? Updated;

    public event Action? LateUpdated;

    /// <summary>Makes this the game of the calling thread.</summary>
    public void Enter() => current = this;

    public void Redraw() => NeedsRedraw = true;

    public void Drawn() => NeedsRedraw = false;

    /// <summary>What is drawn, or its order, is no longer the same.</summary>
    internal void TreeChanged()
    {
        TreeVersion++;
        Redraw();
    }

    /// <summary>Hands a call from any thread to the next frame.</summary>
    public void Post(Action call) => posted.Enqueue(call);

    /// <summary>
    /// Lives through one frame, up to its layout. The host draws then, and calls <see cref="EndFrame"/>.
    /// </summary>
    public void Frame(float seconds)
    {
        Clock.Advance(seconds);
        if (Input.Any) Pace.NoteInput();
        Raise(Began);
        Input.BeginFrame();
        Pointer.Update();
        Loop.Start();
        for (stepDebt += Clock.Delta; stepDebt >= Clock.FixedStep; stepDebt -= Clock.FixedStep) Loop.FixedStep();
        Loop.Update();
        Raise(Updated);
        Loop.Timers();
        Loop.Routines();
        Tweens.Advance();
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var call); count--) Guard(null, call);
        // What was made in this frame is drawn in it, so it must not miss the last word.
        Loop.Start();
        Loop.LateUpdate();
        Raise(LateUpdated);
        Layout.RebuildAll();
    }

    public void EndFrame()
    {
        Loop.FrameEnd();
        Input.EndFrame();
        Save();
    }

    /// <summary>On a full disk the cache, which can be made again, gives way to the progress, which can't.</summary>
    private void Save()
    {
        // No saved moment may lie ahead of the latest date that the next start knows of.
        if (Store.HasChanged || Clock.HasJumped) Clock.Keep(Store);
        Store.Commit();
        if (Store.Trouble == SaveTrouble.DiskFull && Cache.GiveWay()) Store.Commit();
    }

    private void Raise(Action? moment)
    {
        if (moment is null) return;
        foreach (var call in Delegate.EnumerateInvocationList(moment)) Guard(null, call);
    }

    /// <summary>Runs a callback so that its failure is told and stops nothing else.</summary>
    public void Guard(Component? component, Action call) => Guard(component, call, static call => call());

    /// <summary>The same without a new delegate for every call.</summary>
    public void Guard<T>(Component? component, T argument, Action<T> call)
    {
        try
        {
            call(argument);
        }
        catch (Exception e)
        {
            Report(component, e);
        }
    }

    public void Report(Component? component, Exception e) =>
        Log.Write(LogLevel.Error,
            component is null ? e.Message : $"{component.Node.Path} ({component.GetType().Name}): {e.Message}", e);

    /// <summary>Tells every component that the window was minimised or came back.</summary>
    public void Pause(bool paused)
    {
        Tell(component => component.OnAppPaused(paused));
        // No frame follows a pause, and the game may be ended during it.
        Save();
    }

    public void Focus(bool focused)
    {
        Pace.Focused = focused;
        Tell(component => component.OnAppFocused(focused));
    }

    public void Quit() => Tell(component => component.OnAppQuit());

    private void Tell(Action<Component> moment)
    {
        foreach (var root in Roots.ToArray())
            foreach (var component in root.FindAll<Component>())
                if (component.ActiveAndEnabled) Guard(component, () => moment(component));
        Save();
    }

    /// <summary>Ends every object, tween and static value, so that the game can begin again in this window.</summary>
    public void Clear()
    {
        // What is destroyed may still call a manager into being.
        while (Roots.Count > 0) Roots[^1].Destroy();
        Tweens.KillAll();
        posted.Clear();
        Drop(Values);
        Clock.Scale = 1;
    }

    private static void Drop(Dictionary<object, object?> values)
    {
        foreach (var value in values.Values.OfType<IDisposable>().ToArray()) value.Dispose();
        values.Clear();
    }

    public void Dispose()
    {
        Enter();
        for (var i = Roots.Count - 1; i >= 0; i--)
            if (i < Roots.Count) Roots[i].Destroy();
        Drop(Values);
        Drop(Lasting);
        Store.Dispose();
        passingFolder?.Delete(recursive: true);
        passingFolder = null;
        current = null;
    }
}
