/*
 * Turns the wheel with Control held, or two fingers, into a new scale of the building. Both
 * remember which height of the building lies under the pointer and hand it to ApplyViewScale with
 * each step, so that spot stays put. The wheel only sets an aim, which OnUpdate approaches frame
 * by frame; fingers act directly. Both finish in EndViewScaleInput, which commits and saves the
 * scale if asked to.
 */
namespace LumoGame;

public sealed partial class MallZoom
{
    private const float WheelFactor = 1.13f, WheelPace = 20, RestTime = .2f;

    private readonly Pinch pinch = new();

    /// <summary>
    /// Where the wheel leads, and which height of the building stays at which height of the view meanwhile.
    /// </summary>
    private (float Scale, float Height, float At)? aim;

    /// <summary>
    /// The second one counts the seconds since the last turn of the wheel.
    /// </summary>
    private float pinchedHeight, rested;

    public bool IsPinching => pinch.Began;

    private bool TakesInput =>
        transition is not { Alive: true } && Panel.Opening.ShouldEnableDodOvavScrollRect()
            && !Panel.PendingDialogs.HasBlockingDodOvavDialog();

    public void OnPointerWheel(PointerEvent e)
    {
        // Without Control the wheel isn't meant for zooming and goes on to whatever lies above
        // this node.
        if (!Node.App.Input.Held(Key.Control))
            Node.App.Pointer.Send<IPointerWheel>(Node.Parent, static (above, wheel) => above.OnPointerWheel(wheel));
        else if (TakesInput)
        {
            // Builds on the scale aimed at, not the one reached so far, so quick turns add up: two
            // steps from .5 aim at about .64, within the limits.
            var scale = (aim?.Scale ?? Scale) * MathF.Pow(WheelFactor, e.Wheel);
            var at = e.In(Node).Y - Node.Rect.Min.Y;
            aim = (Math.Clamp(scale, OverviewScale, DefaultScale), HeightAt(at), at);
            rested = 0;
            Panel.Scroll.StopMotion();
        }
    }

    /// <summary>Ends what the player's fingers do.</summary>
    public void EndViewScaleInput(bool commitCurrentScale)
    {
        // With nothing under way there is nothing to commit, so a stray call saves nothing.
        if (aim is null && !pinch.Began) return;
        aim = null;
        pinch.End();
        if (!commitCurrentScale) return;
        CommitViewScale();
        SaveViewScale();
    }

    protected override void OnUpdate()
    {
        viewportHeight = Node.Height;
        FollowFingers(Node.App.Input.Touches);
        if (aim is not { } to) return;
        var seconds = Node.App.Clock.RealDelta;
        // Takes a share of the remaining way that depends on the time passed, so the pace is the
        // same at any frame rate: about 28% in a sixtieth of a second, 98% in .2 seconds.
        ApplyViewScale(float.Lerp(Scale, to.Scale, 1 - MathF.Exp(-seconds * WheelPace)), to.Height, to.At);
        if ((rested += seconds) >= RestTime) EndViewScaleInput(commitCurrentScale: true);
    }

    private void FollowFingers(IReadOnlyList<Touch> touches)
    {
        // Both fingers must start over the view, but a pinch that has begun may leave it.
        if (touches.Count != 2 || !TakesInput || !(pinch.Began || (IsOver(touches[0]) && IsOver(touches[1]))))
        {
            if (pinch.Began) EndViewScaleInput(commitCurrentScale: true);
            // Also forgets two fingers that never moved far enough, so the next pair is measured
            // afresh.
            pinch.End();
            return;
        }
        var at = Node.FromScreen((touches[0].Position + touches[1].Position) / 2).Y - Node.Rect.Min.Y;
        var began = pinch.Began;
        var growth = pinch.Follow(touches[0], touches[1]);
        if (!pinch.Began) return;
        // Taken once, in the frame in which the pinch begins; growth is still 1 there, so nothing
        // jumps.
        if (!began) pinchedHeight = HeightAt(at);
        ApplyViewScale(Scale * growth, pinchedHeight, at);
    }

    // A thumb may rest on the hub's bar.
    private bool IsOver(Touch finger) => Node.Rect.Contains(Node.FromScreen(finger.Position));

    /// <summary>Two fingers that move apart or together.</summary>
    private sealed class Pinch
    {
        /// <summary>By so many pixels their distance changes before it counts.</summary>
        private const float Start = 8;

        private (long, long)? fingers;
        private float distance;

        public bool Began { get; private set; }

        /// <summary>How many times further apart they are than a frame ago.</summary>
        public float Follow(Touch one, Touch other)
        {
            var now = Vector2.Distance(one.Position, other.Position);
            // Another pair of fingers starts over, as its distance has nothing to do with the last
            // one.
            if (fingers != (one.Id, other.Id))
            {
                fingers = (one.Id, other.Id);
                distance = now;
                Began = false;
            }
            // Until the pinch begins, distance stays the one at first touch. From 100 pixels, 107
            // does nothing, 108 begins with growth 1, and 120 in the next frame gives 120 / 108,
            // about 1.11.
            if (!Began && MathF.Abs(now - distance) < Start) return 1;
            var growth = Began ? now / Math.Max(distance, 1) : 1;
            Began = true;
            distance = now;
            return growth;
        }

        public void End()
        {
            fingers = null;
            Began = false;
        }
    }
}
