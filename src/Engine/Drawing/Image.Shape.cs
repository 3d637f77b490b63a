namespace Engine;

public partial class Image : ILayoutElement
{
    /// <summary>Taps count only where the picture is at least this opaque.</summary>
    public float TouchAlpha { get; set; }

    public virtual int LayoutRank => 0;

    public virtual float MinSize(Axis axis) => -1;

    /// <summary>The picture's natural size; one that is cut for stretching needs only room for its corners.</summary>
    public virtual float PreferredSize(Axis axis)
    {
        if (sprite is null) return -1;
        var (cuts, stretches) = (sprite.Border, kind == ImageKind.Sliced && sprite.Border != Vector4.Zero);
        return stretches ? axis == Axis.Horizontal ? cuts.X + cuts.Z : cuts.Y + cuts.W : sprite.Size.Along(axis);
    }

    public virtual float FlexibleSize(Axis axis) => -1;

    /// <summary>How opaque the picture is at a point of the node's space.</summary>
    public float AlphaAt(Vector2 point)
    {
        var rect = Node.Rect;
        return sprite is null || !rect.Contains(point) ? 0 : Node.App.Pictures.AlphaAt(sprite, (point - rect.Min) / rect.Size);
    }

    protected internal override bool Covers(Vector2 point) => base.Covers(point) && (TouchAlpha <= 0 || sprite is null || AlphaAt(point) >= TouchAlpha);
}
