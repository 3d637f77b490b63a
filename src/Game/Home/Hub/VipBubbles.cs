/*
 * Makes the two subscription bubbles grow after a second's delay and then pulse without end
 * between full size and .93 of it.
 */
namespace LumoGame;

/// <summary>The two bubbles beside an entry that tell of a subscription's coins.</summary>
[StandsReady]
public sealed class VipBubbles : Component
{
    private const float Delay = 1, GrowTime = .2f, PulseTime = .6f, PulseScale = .93f;

    public Node vipSliverCountTips = null!, vipSliverActiveTips = null!;

    public void ShowVipBubbleTipAnim()
    {
        vipSliverCountTips.KillTweens();
        vipSliverCountTips.Scale = 0;
        After(Delay, () =>
        {
            Pulse(vipSliverActiveTips);
            Pulse(vipSliverCountTips);
        });
    }

    private static void Pulse(Node bubble)
    {
        // Checked when the delay is over, so a bubble hidden in the meantime is left alone.
        // Killing the old tweens keeps a repeated call from stacking two pulses.
        if (!bubble.Active) return;
        bubble.KillTweens();
        bubble.ScaleTo(1, GrowTime)
            .OnComplete(() => bubble.ScaleTo(PulseScale, PulseTime).Loop(mode: LoopMode.BackAndForth));
    }
}
