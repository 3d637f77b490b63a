/*
 * Plays a stamp landing with a burst. OnEnabled hides both parts and schedules DoAnima, which
 * swells the stamp, settles it, and shows the burst for vfxDuration. Rest closes a run, whether it
 * completes or is cut short by disabling, and a sequence that is not null marks a run to be
 * cleaned up.
 */
namespace LumoGame;

/// <summary>A stamp that comes down with a burst whenever it is shown.</summary>
[StandsReady]
public sealed class StampAnimaUIComp : Component
{
    public Node? stamp, burstVfx;
    public Vector2 originScale = Vector2.One, ShowScale = new(1.28f), MaxScale = new(1.44f);
    public float show2MaxDuration = .1f, max2originDuration = .2f, startDelay, vfxDuration = 2;

    private Sequence? sequence;

    public void DoAnima()
    {
        if (!stamp.Alive() || !burstVfx.Alive()) return;
        sequence?.Kill();
        stamp.LocalScale = ShowScale;
        sequence = Motion.Sequence().OwnedBy(this)
            .Append(stamp.ScaleTo(MaxScale, show2MaxDuration))
            .Append(stamp.ScaleTo(originScale, max2originDuration))
            .Call(() => burstVfx.Active = true)
            .Wait(vfxDuration)
            .OnComplete(Rest);
    }

    protected override void OnEnabled()
    {
        if (!stamp.Alive() || !burstVfx.Alive()) return;
        burstVfx.Active = false;
        stamp.Scale = 0;
        this.WhileShownAfter(startDelay, DoAnima);
    }

    protected override void OnDisabled()
    {
        // Null means that the run is over or its delay has not passed, so there is nothing to
        // kill.
        if (sequence is null) return;
        sequence.Kill();
        Rest();
    }

    private void Rest()
    {
        sequence = null;
        if (stamp.Alive()) stamp.LocalScale = originScale;
        if (burstVfx.Alive()) burstVfx.Active = false;
    }
}
