namespace Engine;

/// <summary>The attributes that say where an object's rectangle lies in its parent's.</summary>
internal sealed class LayoutPlace
{
    public static readonly string[] Words = ["at", "anchors", "pos", "size", "width", "height", "margin", "pivot"];

    private readonly LayoutPart part;

    public LayoutPlace(LayoutPart part) => this.part = part;

    public static bool Knows(string attribute) => Words.Contains(attribute);

    private bool Given => Words.Any(part.Attributes.ContainsKey);

    /// <summary>
    /// Hangs the rectangle's edge, corner or middle on the same one of the parent. A side without a size takes the
    /// natural one, and spans the parent where there is none. A nested template that has a size of its own keeps that.
    /// </summary>
    public void Apply(Node node, Vector2? natural)
    {
        // What has a place already keeps it, whatever picture it is given.
        if (!Given && (node.SizeDelta != Vector2.Zero || node.AnchorMin != node.AnchorMax)) return;
        var (point, wide, tall) = LayoutValues.Place(part["at"] ?? "");
        var own = part["template"] is not null && node.AnchorMin == node.AnchorMax ? node.SizeDelta : (Vector2?)null;
        var (width, height) = SizeGiven(own is null ? natural : null, wide, tall);
        if (!wide) width ??= own?.X;
        if (!tall) height ??= own?.Y;
        var anchors = part["anchors"] is { } text ? LayoutValues.Numbers(text, 4) : null;
        var margin = LayoutValues.Sides(part["margin"] ?? "0");
        var pos = LayoutValues.Pair(part["pos"] ?? "0");
        var pivot = part["pivot"] is { } given ? LayoutValues.Pair(given) : new Vector2(.5f);
        var x = Side(point.X, width, anchors?[0], anchors?[2], margin.Left, margin.Right, pivot.X);
        var y = Side(point.Y, height, anchors?[1], anchors?[3], margin.Bottom, margin.Top, pivot.Y);
        node.Pivot = pivot;
        node.SetAnchors(new Vector2(x.Min, y.Min), new Vector2(x.Max, y.Max));
        node.SizeDelta = new Vector2(x.Size, y.Size);
        node.AnchoredPosition = pos + new Vector2(x.Position, y.Position);
    }

    /// <summary>A picture keeps its shape when only one side is given.</summary>
    private (float? Width, float? Height) SizeGiven(Vector2? natural, bool wide, bool tall)
    {
        var size = part["size"] is { } text ? LayoutValues.Pair(text) : (Vector2?)null;
        var width = part["width"] is { } w ? LayoutValues.Float(w) : size?.X;
        var height = part["height"] is { } h ? LayoutValues.Float(h) : size?.Y;
        if (natural is not { X: > 0, Y: > 0 } own) return (width, height);
        float? across = height is { } high && !tall ? own.X * high / own.Y : own.X;
        float? up = width is { } broad && !wide ? own.Y * broad / own.X : own.Y;
        return (width ?? (wide ? null : across), height ?? (tall ? null : up));
    }

    private static (float Min, float Max, float Size, float Position) Side(float point, float? size, float? from,
        float? to, float low, float high, float pivot)
    {
        var min = from ?? (size is null ? 0 : point);
        var max = to ?? (size is null ? 1 : point);
        if (from is { } own) point = own;
        if (min != max) return (min, max, -low - high, low - (low + high) * pivot);
        var inward = point == 0 ? low : point == 1 ? -high : 0;
        return (min, max, size ?? 0, inward + (pivot - point) * (size ?? 0));
    }
}
