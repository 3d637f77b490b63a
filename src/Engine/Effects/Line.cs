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

    /// <summary>Leads it through points of the world.</summary>
    public void SetWorldPoints(params ReadOnlySpan<Vector2> world)
    {
        if (Points.Length != world.Length) Points = new Vector2[world.Length];
        for (var i = 0; i < world.Length; i++) Points[i] = Node.ToLocal(world[i]);
        Changed();
    }

    protected internal override void Paint(QuadList quads) => Paint(quads, Points);
}
