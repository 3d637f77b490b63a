namespace Engine;

/// <summary>A band through given points.</summary>
public sealed class Line : Band
{
    /// <summary>In the node's space. Whoever edits them in place calls <see cref="Graphic.Changed"/>.</summary>
    public Vector2[] Points
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = [];

    protected internal override void Paint(QuadList quads) => Paint(quads, Points);
}
