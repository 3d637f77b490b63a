/*
 * Show makes the node invisible and tiny, waits for delayTime, then grows and fades it together;
 * by default it is opaque after .2 seconds and full-sized after .3.
 */
namespace LumoGame;

/// <summary>Pops in on request, growing along a curve while it fades in.</summary>
[StandsReady]
public sealed class ScaleAndFade : Component
{
    private const float AlmostNothing = .01f;

    public float delayTime, scaleTime = .3f, fadeTime = .2f;
    public Curve scaleCurve = Curve.EaseInOut;

    public void Show()
    {
        var group = Node.GetOrAdd<CanvasGroup>();
        // Set before the wait, so nothing shows during it.
        Node.Scale = AlmostNothing;
        group.Alpha = 0;
        Motion.Sequence().Wait(delayTime)
            .Append(Node.ScaleTo(1, scaleTime).Ease(scaleCurve))
            .Join(group.FadeTo(1, fadeTime).Ease(Ease.Linear))
            .OwnedBy(this);
    }
}
