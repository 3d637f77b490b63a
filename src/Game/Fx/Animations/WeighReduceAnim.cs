/*
 * Hides a picture at the start, then pops it in after the delay, holds it briefly, and lifts it
 * while it fades.
 */
namespace LumoGame;

/// <summary>A picture that pops up after a while, then rises and fades.</summary>
[StandsReady]
public sealed class WeighReduceAnim : Component
{
    public Image weightReduce = null!;
    public float delay = .5f;

    public void ShowAnim()
    {
        var node = weightReduce.Node;
        // The target height is worked out here, from the position before the pop, not when the
        // rise begins.
        Motion.Sequence().OwnedBy(this)
            .Append(node.ScaleTo(1.2f, .3f))
            .Append(node.ScaleTo(1, .07f))
            .Wait(.3f)
            .Append(node.MoveYTo(node.LocalPosition.Y + 1, .8f, Space.Local))
            .Join(weightReduce.FadeTo(0, .8f));
    }

    protected override void OnStarted()
    {
        weightReduce.Color = Color.White;
        weightReduce.Node.Scale = 0;
        After(delay, ShowAnim);
    }
}
