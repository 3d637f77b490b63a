namespace Engine;

/// <summary>Taps that were meant for what was there before; they press no button.</summary>
public sealed partial class Pointer
{
    /// <summary>Nobody aims at something new faster than this.</summary>
    private const double ReactionTime = .25;

    /// <summary>Nobody reads what a tap would spend or settle faster than this.</summary>
    private const double ReadingTime = .5;

    private readonly PressSeries series = new();
    private double pressTime;

    private float Reach => DragStart * Canvas.PixelsPerUnit(app.Screen);

    /// <summary>Whether a tap on the middle of a node would count now, or be taken for a stray one.</summary>
    public bool Awaits(Node node) =>
        Taker<IPointerClick>(node) is not { } taker || taker.Get<Button>() is not { } button
        || IsMeantFor(button, node.ToScreen(node.Rect.Center), app.Clock.RealNow);

    private bool IsMeantFor(Button button, Vector2 pixel, double time) => time - button.NewSince >= ReadingTime
        && !(button.Settles && series.IsOlderThan(button.Node, button.NewSince, pixel, Reach, time));

    /// <summary>What is seen under the pointer and takes clicks, also when an unseen veil keeps them from it.</summary>
    private Node? Aim()
    {
        foreach (var node in All(now.Position))
        {
            if (Taker<IPointerClick>(node) is { } taker) return taker;
            if (node.Get<Graphic>() is { Alpha: > 0 }) return null;
        }
        return null;
    }

    private bool Strays(Node node)
    {
        if (node.Get<Button>() is not { } button) return false;
        return !IsMeantFor(button, now.PressPosition, pressTime) || (!button.Settles && IsSecondHalf(node));
    }

    /// <summary>
    /// The second half of a double tap, on a button that the first half has brought under the pointer.
    /// </summary>
    private bool IsSecondHalf(Node node) => node != lastClicked && app.Clock.RealNow - lastClick < ReactionTime
        && Vector2.Distance(now.Position, lastClickPlace) < Reach;
}
