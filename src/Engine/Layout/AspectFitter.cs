/*
 * Derives one side of its node from the other, or both from the parent, whenever a layout pass
 * calls Fit for an axis. The two single-side modes act only in the pass of the axis they set. The
 * parent modes set both sides in either pass, and do nothing without a parent.
 */
namespace Engine;

public enum AspectFit { WidthGivesHeight, HeightGivesWidth, InsideParent, AroundParent }

/// <summary>Keeps its node's width ÷ height.</summary>
public sealed class AspectFitter : LayoutFitter
{
    private float ratio = 1;
    private AspectFit mode;

    /// <summary>Width ÷ height.</summary>
    public float Ratio { get => ratio; set => Set(ref ratio, Math.Max(.001f, value)); }

    public AspectFit Mode { get => mode; set => Set(ref mode, value); }

    protected internal override void Fit(Axis axis)
    {
        if (mode == AspectFit.WidthGivesHeight)
        {
            if (axis == Axis.Vertical) Node.Height = Node.Width / ratio;
        }
        else if (mode == AspectFit.HeightGivesWidth)
        {
            if (axis == Axis.Horizontal) Node.Width = Node.Height * ratio;
        }
        else if (Node.Parent is { } parent)
        {
            // Stretched anchors let the node hear of every change of its parent's size.
            Node.SetAnchors(Vector2.Zero, Vector2.One);
            Node.AnchoredPosition = Vector2.Zero;
            var byWidth = parent.Size with { Y = parent.Width / ratio };
            // The comparison on the left comes first. Ratio 1 in a 200 by 100 parent makes byWidth
            // 200 by 200, which is too high: inside takes 100 by 100, around keeps 200 by 200.
            Node.Size = byWidth.Y <= parent.Height == (mode == AspectFit.InsideParent)
                ? byWidth
                : new Vector2(parent.Height * ratio, parent.Height);
        }
    }
}
