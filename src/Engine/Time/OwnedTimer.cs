/*
 * Runs a call when the scaled or real time of the clock reaches the due time, once or again after
 * each period, as long as Check keeps being called.
 */
namespace Engine;

/// <summary>A call that a component has ordered for later. Hiding does not stop it, destruction does.</summary>
public sealed class OwnedTimer
{
    private readonly Component owner;
    private readonly Action call;
    private readonly float period;
    private readonly bool real;
    private double due;

    internal OwnedTimer(Component owner, float seconds, Action call, float period, bool real)
    {
        this.owner = owner;
        this.call = call;
        this.period = period;
        this.real = real;
        due = Now(owner.Node.App.Clock) + seconds;
    }

    public bool Pending { get; private set; } = true;

    public void Cancel()
    {
        if (!Pending) return;
        Pending = false;
        owner.Forget(this);
    }

    internal void Check(Clock clock)
    {
        if (!Pending || Now(clock) < due) return;
        // Counting on from due, not from now, keeps the rhythm: a late check calls once and the
        // next ones catch up. A single call is cancelled first, so it already finds Pending false.
        if (period > 0) due += period;
        else Cancel();
        owner.Node.App.Guard(owner, call);
    }

    private double Now(Clock clock) => real ? clock.RealNow : clock.Now;
}
