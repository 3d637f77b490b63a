namespace Engine;

/// <summary>
/// Draws a line around the shape of the picture or figure beside it; letters have their <see cref="Outline"/>.
/// </summary>
public sealed class Contour : QuadEffect
{
    private const int Directions = 12;

    private readonly List<Quad> behind = [];

    public Color ContourColor { get; set => Set(ref field, value); } = Color.White;

    /// <summary>In the node's units.</summary>
    public float ContourWidth { get; set => Set(ref field, value); } = 2;

    public override void Edit(QuadList quads)
    {
        if (ContourWidth <= 0) return;
        behind.Clear();
        foreach (var quad in quads.Face)
            for (var i = 0; i < Directions; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / Directions);
                behind.Add(quad.Filled(ContourColor, solidOnly: true).Moved(new Vector2(cos, sin) * ContourWidth));
            }
        quads.PutBehindFace(behind);
    }
}
