/*
 * Samples the held pointer, compares it with an earlier point and reports left or right to a
 * single callback. OnUpdate sets that point on a press and calls Sample once more than offsetTime
 * has built up. Direction sorts the movement, and currentVector keeps a direction from being
 * reported again until it changes or the pointer is released.
 */
namespace LumoGame;

/// <summary>Tells swipes to the left (1) and to the right (-1).</summary>
[StandsReady]
public sealed class SwipeListener : Component
{
    public enum SlideVector { None, Up, Down, Left, Right }

    public bool executeMultipleTimes;
    public float offsetTime = .1f;
    public float slidingDistance = 80;

    private Vector2 touchFirst;
    private SlideVector currentVector;
    private float timer;
    private Action<int>? slideDirectionAction;

    public void SetSlideListener(Action<int> slideDirection) => slideDirectionAction = slideDirection;

    protected override void OnUpdate()
    {
        var input = Node.App.Input;
        var position = InputManager.Instance.mousePosition;
        if (input.PointerPressed) touchFirst = position;
        else if (input.PointerReleased) currentVector = SlideVector.None;
        else if (input.PointerHeld && (timer += Node.App.Clock.Delta) > offsetTime) Sample(position);
    }

    private void Sample(Vector2 position)
    {
        var direction = Direction(touchFirst - position);
        if (direction != SlideVector.None)
        {
            // Returning here leaves the point and the timer as they are, so the next frame samples
            // again from the same point.
            if (direction == currentVector && !executeMultipleTimes) return;
            if (direction == SlideVector.Left) slideDirectionAction?.Invoke(1);
            else if (direction == SlideVector.Right) slideDirectionAction?.Invoke(-1);
            // Up and Down are remembered though nobody is told, so left, up, left within one touch
            // reports 1 twice.
            currentVector = direction;
        }
        touchFirst = position;
        timer = 0;
    }

    private SlideVector Direction(Vector2 way)
    {
        // The way is the earlier point minus the present one, so 100 to the left gives (100, 0):
        // both values are 100, past 80, hence Left. 100 upwards gives (0, -100): across is -100
        // and along 100, hence Up.
        var (across, along, d) = (way.X + way.Y, way.X - way.Y, slidingDistance);
        return across > d && along > -d ? SlideVector.Left
            : across < -d && along < -d ? SlideVector.Right
            : across < -d && along > d ? SlideVector.Up
            : across > d && along < -d ? SlideVector.Down
            : SlideVector.None;
    }
}
