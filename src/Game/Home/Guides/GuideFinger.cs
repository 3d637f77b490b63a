/*
 * Places the guide's hand for one request and plays its clip; only a drag also gets a looping
 * motion, which stays in a field so that Hide can stop it.
 */
namespace LumoGame;

/// <summary>The hand that shows a tap or a drag.</summary>
public sealed class GuideFinger : Component
{
    private const float Least = .01f;

    public Animator fingerAnimator = null!;

    private Sequence? drag;

    public void Show(NewPlayerGuideRequest guide)
    {
        // An earlier drag loop would go on moving the node, so it is killed before the new place
        // is set.
        Hide();
        if (guide.FingerMode == NewPlayerGuideFingerMode.None) return;
        var space = Node.Parent!;
        Node.Active = true;
        Node.Scale = Math.Max(guide.FingerScale, Least);
        // A living target wins over the screen position, and FingerOffset is then not added.
        Node.LocalPosition = guide.FingerTarget.Alive()
            ? guide.FingerTarget.BoundsIn(space).Center
            : space.FromScreen(guide.FingerStartScreenPosition) + guide.FingerOffset;
        fingerAnimator.RealTime = guide.UseUnscaledAnimation;
        fingerAnimator.Play(guide.FingerMode == NewPlayerGuideFingerMode.Click ? "ClickNoCircle" : "Idle");
        if (guide.FingerMode != NewPlayerGuideFingerMode.Drag) return;
        var (start, end) = (Node.LocalPosition, space.FromScreen(guide.FingerEndScreenPosition) + guide.FingerOffset);
        var rest = Math.Max(guide.FingerPauseDuration, 0);
        // Each round first puts the hand back at its start. With the request's default times it
        // lasts 0.25 + 0.9 + 0.25 = 1.4 seconds.
        drag = Motion.Sequence().OwnedBy(Node).Loop().RealTime(guide.UseUnscaledAnimation)
            .Call(() => Node.LocalPosition = start)
            .Wait(rest)
            .Append(Node.MoveTo(end, Math.Max(guide.FingerMoveDuration, Least), Space.Local).Ease(Ease.InOutSine))
            .Wait(rest);
    }

    public void Hide()
    {
        drag?.Kill();
        Node.Active = false;
    }
}
