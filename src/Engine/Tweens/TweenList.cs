/*
 * Plays tweens frame by frame, from Add until they end. Advance and the private Kill walk one
 * shared list, and the callback's answer tells whether a tween stays. Adopt takes a tween out and
 * marks it nested, so this list no longer steps it.
 */
namespace Engine;

/// <summary>Every tween of the running game that plays by itself.</summary>
public sealed class TweenList
{
    private readonly App app;
    private readonly WalkList<Tween> tweens = new();
    /// <summary>
    /// Made once, so that Advance needs no new delegate each frame.
    /// </summary>
    private readonly Func<Tween, bool> step;

    internal TweenList(App app)
    {
        this.app = app;
        step = Step;
    }

    public int Count => tweens.Count;

    internal T Add<T>(T tween) where T : Tween
    {
        tweens.Add(tween);
        return tween;
    }

    internal void Adopt(Tween tween)
    {
        tween.Nested = true;
        tweens.Remove(tween);
    }

    internal void Advance() => tweens.Walk(step);

    private bool Step(Tween tween)
    {
        if (!tween.Alive) return false;
        if (tween.Owner is { } owner && Gone(tween, owner))
        {
            tween.Drop();
            return false;
        }
        // The frame that made a tween does not count towards its time.
        var seconds = tween.Waiting ? 0 : tween.Real ? app.Clock.RealDelta : app.Clock.Delta;
        tween.Waiting = false;
        // Judged by the position before this step: a tween still in its delay, or an endless one
        // with Rounds at -1, does not stir the pace.
        if (tween.Rounds >= 0 && tween.Position >= tween.StartDelay) app.Pace.Stir();
        try
        {
            tween.Advance(seconds);
        }
        catch (Exception e)
        {
            app.Report(null, e);
            tween.Drop();
        }
        // Asked again, since the step may have ended the tween.
        return tween.Alive;
    }

    /// <summary>
    /// Hiding counts only with EndsWithHiding; an owner that is no Node must then be a Component.
    /// </summary>
    private static bool Gone(Tween tween, EngineObject owner) =>
        owner.IsDestroyed || tween.EndsWithHiding
            && !(owner is Node node ? node.ActiveInTree : ((Component)owner).ActiveAndEnabled);

    /// <summary>Kills every tween that was made on the target. Sequences that merely move it go on.</summary>
    public int Kill(object target, bool complete = false) => Any(target) ? KillOn(target, complete) : 0;

    public int KillAll(bool complete = false) => Kill(static _ => true, complete);

    public bool Any(object target) =>
        tweens.Any(target, static (tween, target) => tween.Alive && Equals(tween.Target, target));

    /// <summary>
    /// Kept apart from its caller so that the closure is made only after Any has found a match.
    /// </summary>
    private int KillOn(object target, bool complete) => Kill(t => Equals(t.Target, target), complete);

    private int Kill(Func<Tween, bool> which, bool complete)
    {
        var count = 0;
        tweens.Walk(tween =>
        {
            if (!tween.Alive || !which(tween)) return tween.Alive;
            count++;
            tween.Kill(complete);
            return false;
        });
        return count;
    }
}
