namespace Engine;

/// <summary>Fills the shape of the graphic beside it with one colour.</summary>
public sealed class Silhouette : QuadEffect
{
    public Color FillColor { get; set => Set(ref field, value); } = Color.Black;

    public override void Edit(QuadList quads)
    {
        foreach (ref var quad in quads.Face) quad = quad.Filled(FillColor);
    }
}
