/*
 * Puts masks and groups into effect on the target. Open closes what does not hold the wanted scope
 * or belongs to another view, and Enter then opens the missing ones from the outside in. Each item
 * on the stack stands for one Save or SaveLayer, which Close restores together with the earlier
 * visible box. Flush precedes these changes so that quads still waiting are painted under the
 * state they were meant for.
 */
using SkiaSharp;

namespace Engine;

public abstract partial class Painter
{
    private readonly SKPaint layer = new(), shape = new() { BlendMode = SKBlendMode.DstIn },
        hole = new() { BlendMode = SKBlendMode.DstOut };
    private readonly Stack<(Scope Scope, Box Before, View View)> open = new();
    private Box visible;

    /// <summary>What of the target can be seen, in its pixels.</summary>
    private protected Box Visible => visible;

    /// <summary>Leaves and enters masks and groups until exactly those around the wanted one act.</summary>
    private void Open(Scope? scope, View? view)
    {
        while (open.TryPeek(out var top) && (!Scope.Holds(top.Scope, scope) || top.View != view)) Close();
        if (scope is not null && (open.Count == 0 || open.Peek().Scope != scope)) Enter(scope, view!);
    }

    private void Enter(Scope scope, View view)
    {
        Open(Scope.Acting(scope.Outer), view);
        Flush();
        // Pushed before visible is narrowed, so that Close can bring the wider box back.
        open.Push((scope, visible, view));
        if (scope.Mask is { } mask)
        {
            var inside = Cut(mask, view, scope.IsInverted ? SKClipOperation.Difference : SKClipOperation.Intersect);
            if (!scope.IsInverted) visible = visible.Overlap(inside);
            // The content gathers in a layer of its own, which Close cuts to the shape.
            if (mask.Shape is not null) Target.SaveLayer(ToRect(visible), null);
        }
        else BeginLayer(scope.Bounds, scope.Group!.Alpha);
    }

    private void Close()
    {
        var (scope, before, view) = open.Pop();
        if (scope.Mask?.Shape is { } graphic)
        {
            Flush();
            // The shape's alpha acts on the content at Restore: where it is a quarter, a normal
            // mask keeps 25% and an inverted one 75%.
            Target.SaveLayer(ToRect(visible), scope.IsInverted ? hole : shape);
            Paint(view.DrawnOf(graphic).Quads, 1);
            Flush();
            Target.Restore();
        }
        EndLayer();
        visible = before;
    }

    private void BeginLayer(Box bounds, float alpha)
    {
        Flush();
        // An alpha of 0.5 gives 127.5, which is rounded to 128.
        layer.Color = SKColors.White.WithAlpha((byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255));
        Target.SaveLayer(ToRect(visible.Overlap(bounds)), layer);
    }

    private void EndLayer()
    {
        Flush();
        Target.Restore();
    }

    /// <summary>
    /// Cuts the target to the mask's rectangle, or to what lies around it, and answers the rectangle.
    /// </summary>
    private Box Cut(Mask mask, View view, SKClipOperation operation)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        mask.Node.WorldCorners(corners);
        foreach (ref var corner in corners) corner = Vector2.Transform(corner, view.ToScreen * pass.Flip);
        var box = Box.Around(corners);
        // No Save here, because Enter opens a layer instead and Close restores just one.
        if (mask.Shape is not null) return box;
        Target.Save();
        if (mask.Node.WorldAngle == 0)
        {
            // Both edges are rounded by themselves, so 10.4 to 20.6 becomes 10 to 21 and masks
            // that share an edge still meet.
            box = new Box(Vector2.Round(box.Min), Vector2.Round(box.Max) - Vector2.Round(box.Min));
            Target.ClipRect(ToRect(box), operation);
            return box;
        }
        // A turned mask is clipped by its outline, while the box returned only surrounds it.
        using var builder = new SKPathBuilder();
        builder.AddPoly([Point(corners[0]), Point(corners[1]), Point(corners[2]), Point(corners[3])], true);
        using var path = builder.Detach();
        Target.ClipPath(path, operation, antialias: true);
        return box;
    }

    private static SKPoint Point(Vector2 at) => new(at.X, at.Y);

    private protected static SKRect ToRect(Box box) => new(box.Min.X, box.Min.Y, box.Max.X, box.Max.Y);
}
