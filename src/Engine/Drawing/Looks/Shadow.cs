/*
 * Tints and shifts a copy of each quad in the list, not only of its face, so what is already added
 * there casts a shadow too.
 */
namespace Engine;

/// <summary>Repeats the picture in one colour behind itself.</summary>
public sealed class Shadow : QuadEffect
{
    private readonly List<Quad> copies = [];
    private Color color = Color.Black.Fade(.5f);
    private Vector2 distance = new(0, -2);

    public Color ShadowColor { get => color; set => Set(ref color, value); }

    public Vector2 ShadowDistance { get => distance; set => Set(ref distance, value); }

    public override void Edit(QuadList quads)
    {
        copies.Clear();
        foreach (var quad in quads.Quads)
            copies.Add(quad with { A = Move(quad.A), B = Move(quad.B), C = Move(quad.C), D = Move(quad.D) });
        quads.PutHindmost(copies);
    }

    /// <summary>
    /// Multiplies the alphas: a half-clear corner under the default .5 gets .25.
    /// </summary>
    private Corner Move(Corner corner) =>
        corner with { Position = corner.Position + distance, Color = color.Fade(color.A * corner.Color.A) };
}
