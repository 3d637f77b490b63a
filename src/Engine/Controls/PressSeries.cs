namespace Engine;

/// <summary>
/// Presses at one place, each within a second of the one before. Whoever taps on like that has no eye for what comes up
/// under the pointer meanwhile. Moving the pointer ends a series, and so does a pause.
/// </summary>
internal sealed class PressSeries
{
    private const double Pause = 1;

    private Vector2 place;
    private Node? first;
    private double began, last = double.NegativeInfinity;

    /// <param name="reach">So far the pointer may wander and still be at the same place.</param>
    public void Move(Vector2 pointer, float reach)
    {
        if (Vector2.Distance(pointer, place) >= reach) last = double.NegativeInfinity;
    }

    /// <param name="aim">What the press was meant for, if that takes clicks.</param>
    public void Press(Vector2 pointer, Node? aim, double now)
    {
        if (now - last >= Pause)
        {
            place = pointer;
            first = aim;
            began = now;
        }
        last = now;
    }

    /// <summary>Whether a press would go on with a series that has begun elsewhere, or before that time.</summary>
    public bool IsOlderThan(Node node, double since, Vector2 pointer, float reach, double now) =>
        now - last < Pause && Vector2.Distance(pointer, place) < reach && (first != node || began < since);
}
