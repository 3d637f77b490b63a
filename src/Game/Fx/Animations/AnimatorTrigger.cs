/*
 * Runs a callback once the current clip's length and an extra delay have passed.
 */
namespace LumoGame;

/// <summary>Calls back when a clip has had its time.</summary>
[StandsReady]
public sealed class AnimatorTrigger : Component
{
    public Animator? animator;

    public void OnAnimaFinished(string aniName, float delay, Action? callback) => Run(Await(aniName, delay, callback));

    protected override void OnCreated()
    {
        if (!animator.Alive()) animator = Node.Find<Animator>();
    }

    private IEnumerable<Wait> Await(string aniName, float delay, Action? callback)
    {
        yield return Wait.FrameEnd;
        // The name only decides whether to wait one more frame. Whichever clip is current after
        // that is timed, and without one the delay alone counts.
        if (animator.Alive() && animator.Current != aniName) yield return Wait.Frame;
        yield return Wait.Seconds(delay
            + (animator.Alive() && animator.Current is { } clip ? animator.LengthOf(clip) : 0));
        callback?.Invoke();
    }
}
