namespace Engine;

/// <summary>Surrounds a label's characters, and repeats that a little lower so that they seem to stand out.</summary>
public class Outline : QuadEffect
{
    private readonly List<Quad> behind = [];
    private Color color = Color.Parse("#4A2352");
    private float width = .09f, drop = .07f;

    public Color OutlineColor { get => color; set => Set(ref color, value); }

    /// <summary>On each side, as a share of the font size.</summary>
    public float OutlineWidth { get => width; set => Set(ref width, value); }

    /// <summary>How far down it is repeated, as a share of the font size.</summary>
    public float Drop { get => drop; set => Set(ref drop, value); }

    public override void Edit(QuadList quads)
    {
        if (color.A <= 0) return;
        behind.Clear();
        foreach (var quad in quads.Face)
            if (quad.Sprite?.Glyph is { } glyph)
                behind.Add(Around(quad, glyph.Box, glyph.Outlined(glyph.Size * width, glyph.Size * drop)));
        quads.PutBehindFace(behind);
    }

    /// <summary>Follows the character wherever other effects have moved and turned it.</summary>
    private Quad Around(in Quad quad, Box inner, Glyph outer)
    {
        var (corner, side, up) = (quad.A.Position, (quad.D.Position - quad.A.Position) / inner.Width,
            (quad.B.Position - quad.A.Position) / inner.Height);
        Vector2 At(float x, float y) => corner + side * (x - inner.X) + up * (y - inner.Y);
        var (min, max) = (outer.Box.Min, outer.Box.Max);
        Color On(Corner at) => color.Fade(color.A * at.Color.A);
        return new Quad(
            new Corner(At(min.X, min.Y), Vector2.Zero, On(quad.A)),
            new Corner(At(min.X, max.Y), Vector2.UnitY, On(quad.B)),
            new Corner(At(max.X, max.Y), Vector2.One, On(quad.C)),
            new Corner(At(max.X, min.Y), Vector2.UnitX, On(quad.D)), outer.Sprite);
    }
}
