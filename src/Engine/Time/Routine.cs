/*
 * Runs an iterator in pieces, each ending at the wait it yields. Step runs one piece and keeps its
 * wait through Hold; Ready then tells when that wait is over, except for a frame's end, which
 * shows only in WaitsForFrameEnd. Stop, the iterator's end and an exception in it all end the
 * routine and dispose the iterator.
 */
namespace Engine;

/// <summary>Work of a component that is spread over frames.</summary>
public sealed class Routine
{
    private readonly IEnumerator<Wait> body;
    private readonly Component owner;
    private Wait wait;
    private double due;
    private int startFrame;
    /// <summary>
    /// An iterator can't be disposed while it runs, so a Stop from inside leaves that to Step.
    /// </summary>
    private bool stepping;

    internal Routine(Component owner, IEnumerator<Wait> body)
    {
        this.owner = owner;
        this.body = body;
    }

    public bool Running { get; private set; } = true;

    internal bool WaitsForFrameEnd => wait.Kind == WaitKind.FrameEnd;

    /// <summary>Stops it for good; from inside itself too, where the piece that runs still finishes.</summary>
    public void Stop()
    {
        if (!Running) return;
        Running = false;
        owner.Forget(this);
        if (!stepping) body.Dispose();
    }

    internal void Step()
    {
        stepping = true;
        // Stays false if the body throws, so a failed routine ends like a finished one.
        var more = false;
        try
        {
            more = body.MoveNext();
        }
        catch (Exception e)
        {
            owner.Node.App.Report(owner, e);
        }
        stepping = false;
        if (!Running) body.Dispose();
        else if (!more) Stop();
        else Hold(body.Current);
    }

    private void Hold(Wait next)
    {
        wait = next;
        var clock = owner.Node.App.Clock;
        startFrame = clock.Frame;
        due = next.Kind switch
        {
            WaitKind.Seconds => clock.Now + next.Time,
            WaitKind.RealSeconds => clock.RealNow + next.Time,
            _ => 0,
        };
    }

    /// <summary>
    /// Even a wait of 0 seconds lasts until a later frame. A null routine, tween or task counts as
    /// ended.
    /// </summary>
    internal bool Ready(Clock clock) => clock.Frame > startFrame && wait.Kind switch
    {
        WaitKind.Frame => true,
        WaitKind.Seconds => clock.Now >= due,
        WaitKind.RealSeconds => clock.RealNow >= due,
        WaitKind.Until => Holds((Func<bool>)wait.What!),
        WaitKind.Routine => wait.What is not Routine { Running: true },
        WaitKind.Tween => wait.What is not Tween { Alive: true },
        WaitKind.Task => wait.What is not Task { IsCompleted: false },
        _ => false,
    };

    private bool Holds(Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception e)
        {
            owner.Node.App.Report(owner, e);
            // A condition that threw is not asked again.
            Stop();
            return false;
        }
    }
}
