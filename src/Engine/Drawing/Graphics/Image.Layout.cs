namespace Engine;

public partial class Image : ILayoutElement
{
    public virtual int LayoutRank => 0;

    public virtual float MinSize(Axis axis) => -1;

    /// <summary>The picture's natural size; one that is cut for stretching needs only room for its corners.</summary>
    public virtual float PreferredSize(Axis axis)
    {
        if (sprite is null) return -1;
        var cuts = sprite.Border;
        if (kind != ImageKind.Simple || cuts == Vector4.Zero) return sprite.Size.Along(axis);
        return axis == Axis.Horizontal ? cuts.X + cuts.Z : cuts.Y + cuts.W;
    }

    public virtual float FlexibleSize(Axis axis) => -1;
}
