/*
 * Moves the content while it is dragged, thrown, rolled or sprung back. Drag events shift it at
 * once and gather their way in dragWay, which OnLateUpdate turns into Velocity; after the release
 * Coast spends Velocity and wheelWay frame by frame. Overshoot measures how far the content is out
 * of place, and both paths use it to hold the ends.
 */
namespace Engine;

public partial class ScrollView
{
    /// <summary>What is smaller counts as nothing, in units of the viewport.</summary>
    private const float Least = .01f;

    private const float SlowestSpeed = 5, SpringTime = .1f, Softness = .55f, WheelPace = 16;

    /// <summary>
    /// dragFrom is the pointer's last place in the viewport's space, dragWay the way since the last
    /// late update, wheelWay what the wheel still has to go.
    /// </summary>
    private Vector2 dragFrom, dragWay, wheelWay;
    private bool dragged;

    public bool Dragging => dragged;

    public void OnDragTouched(PointerEvent e) => StopMotion();

    /// <summary>
    /// The larger part of the way picks the axis, so (6, -9) asks for vertical; false lets the
    /// pointer ask the next handler above.
    /// </summary>
    public bool TakesDrag(PointerEvent e)
    {
        var way = e.Position - e.PressPosition;
        return CanMove(MathF.Abs(way.X) > MathF.Abs(way.Y) ? Axis.Horizontal : Axis.Vertical);
    }

    public void OnDragBegan(PointerEvent e)
    {
        if (!Viewport.Alive()) return;
        dragged = true;
        // The way that made it a drag is not made up for, so that nothing jumps.
        var way =
            Vector2.Normalize(e.Position - e.PressPosition) * Pointer.DragStart * Canvas.PixelsPerUnit(Node.App.Screen);
        dragFrom = Viewport.FromScreen(e.PressPosition + way);
        dragWay = Vector2.Zero;
        DragBegan.Tell(e);
    }

    public void OnDragged(PointerEvent e)
    {
        if (!dragged || !Viewport.Alive()) return;
        var to = e.In(Viewport);
        var way = to - dragFrom;
        dragFrom = to;
        if (!CanMove(Axis.Horizontal)) way.X = 0;
        if (!CanMove(Axis.Vertical)) way.Y = 0;
        // Gathered before softening, so the throw takes the pointer's speed and not that of the
        // slowed content.
        dragWay += way;
        // Beyond an end the content follows ever more slowly.
        if (Limit == ScrollLimit.Elastic)
            way = new Vector2(Soften(way.X, Axis.Horizontal), Soften(way.Y, Axis.Vertical));
        Shift(way);
        if (Limit == ScrollLimit.Stop) Shift(Overshoot);
    }

    public void OnDragEnded(PointerEvent e)
    {
        // A view disabled during the drag has cleared this already, and DragEnded is then not
        // told.
        if (!dragged) return;
        dragged = false;
        if (!Inertia) Velocity = Vector2.Zero;
        DragEnded.Tell(e);
    }

    public void OnPointerWheel(PointerEvent e)
    {
        var axis = Vertical ? Axis.Vertical : Axis.Horizontal;
        // Steps add up here until Coast spends them; a view that can't move hands the wheel to the
        // nodes above.
        if (CanMove(axis)) wheelWay = wheelWay.With(axis, wheelWay.Along(axis) - e.Wheel * WheelStep);
        else Node.App.Pointer.Send<IPointerWheel>(Node.Parent, static (above, wheel) => above.OnPointerWheel(wheel));
    }

    protected internal override void OnLateUpdate()
    {
        var seconds = Node.App.Clock.RealDelta;
        if (seconds > 0)
        {
            if (dragged)
            {
                // At 60 frames a second a fifth of the new speed is blended in, so holding still
                // before the release lets the throw fade.
                Velocity = Vector2.Lerp(Velocity, dragWay / seconds, Math.Min(1, seconds * 12));
                dragWay = Vector2.Zero;
            }
            else Coast(seconds);
        }
        TellMoved();
    }

    private void Coast(float seconds)
    {
        if (wheelWay != Vector2.Zero)
        {
            var step = wheelWay * (1 - MathF.Exp(-seconds * WheelPace));
            wheelWay = wheelWay.Length() < .5f ? Vector2.Zero : wheelWay - step;
            Shift(step);
            if (Limit != ScrollLimit.None) Shift(Overshoot);
        }
        var beyond = Limit == ScrollLimit.None ? Vector2.Zero : Overshoot;
        if (Velocity == Vector2.Zero && beyond == Vector2.Zero) return;
        Velocity = new Vector2(Slow(Velocity.X, beyond.X, seconds), Slow(Velocity.Y, beyond.Y, seconds));
        Shift(Velocity * seconds);
        if (Limit == ScrollLimit.None) return;
        if (Limit == ScrollLimit.Stop) Shift(Overshoot);
        else Shift(beyond * (1 - MathF.Exp(-seconds / SpringTime)));
        beyond = Overshoot;
        // The spring only nears the end, so the last bit is closed in one step.
        if (Velocity == Vector2.Zero && beyond.Length() < .3f) Shift(beyond);
    }

    private float Slow(float speed, float beyond, float seconds)
    {
        if (!Inertia) return 0;
        speed *= MathF.Pow(Slowing, seconds);
        if (beyond != 0) speed *= MathF.Exp(-seconds * 2 / SpringTime);
        return MathF.Abs(speed) < SlowestSpeed ? 0 : speed;
    }

    private float Soften(float way, Axis axis)
    {
        var beyond = Overshoot.Along(axis);
        if (beyond == 0 || MathF.Sign(beyond) == MathF.Sign(way) || !Viewport.Alive()) return way;
        // With a viewport of 400 and 110 beyond the end, share is .5 and a way of 10 becomes
        // 1.375; from 220 on, nothing moves further out.
        var share = Math.Clamp(1 - MathF.Abs(beyond) / (Softness * Viewport.Size.Along(axis)), 0, 1);
        return way * Softness * share * share;
    }

    private bool CanMove(Axis axis) =>
        (axis == Axis.Horizontal ? Horizontal : Vertical) && (Limit == ScrollLimit.None || HiddenOn(axis) > Least);

    /// <summary>The way back to the nearest allowed place; zero inside the ends.</summary>
    private Vector2 Overshoot
    {
        get
        {
            if (!Ready(out var content, out var viewport)) return Vector2.Zero;
            var (whole, seen) = (content.BoundsIn(viewport), viewport.Rect);
            var (toLower, toUpper) = (seen.Min - whole.Min, seen.Max - whole.Max);
            return new Vector2(Horizontal ? Back(toLower.X, toUpper.X) : 0, Vertical ? Back(toLower.Y, toUpper.Y) : 0);
        }
    }

    /// <summary>A content larger than the view covers it; a smaller one stays inside.</summary>
    private static float Back(float toLower, float toUpper)
    {
        // A view from 0 to 100 and a content from 20 to 320 give -20 and -220, so the way back is
        // -20.
        var (least, most) = toLower > toUpper ? (toUpper, toLower) : (toLower, toUpper);
        return least > Least ? least : most < -Least ? most : 0;
    }

    private void TellMoved()
    {
        var position = Position;
        if (position == lastPosition) return;
        // lastPosition starts as NaN, which equals nothing, so the first pass only stores the
        // position.
        var first = float.IsNaN(lastPosition.X);
        lastPosition = position;
        if (!first) Moved.Tell(position);
    }
}
