/*
 * Moves the node on a sine wave around the height it had when created, from a random phase at each
 * showing. A full wave takes twice the duration, 3.6 seconds by default.
 */
namespace LumoGame;

/// <summary>Bobs up and down around its place, each at its own time.</summary>
public sealed class Floating : LoopingMotion
{
    public float height = 6;
    public float duration = 1.8f;

    private float rest;

    /// <summary>
    /// Read only once, so that restarting halfway through a bob does not shift the middle.
    /// </summary>
    protected override void OnCreated() => rest = Node.AnchoredPosition.Y;

    protected override Tween Begin()
    {
        var phase = Node.App.Looks.Range(0f, MathF.Tau);
        return Motion.Shape(duration * 2,
            () => t => Node.AnchoredPosition =
                Node.AnchoredPosition with { Y = rest + height * MathF.Sin(phase + t * MathF.Tau) })
            .Ease(Ease.Linear).Loop().On(Node).OwnedBy(Node);
    }
}
