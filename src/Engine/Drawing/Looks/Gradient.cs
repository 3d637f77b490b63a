namespace Engine;

/// <summary>
/// Colours a picture from its upper to its lower edge, and text from the top of its capitals to their foot.
/// </summary>
public class Gradient : QuadEffect
{
    private Color top = Color.White, bottom = Color.Black;

    public Color TopColor { get => top; set => Set(ref top, value); }

    public Color BottomColor { get => bottom; set => Set(ref bottom, value); }

    /// <summary>Runs once over everything, from the bottom colour at the left to the top colour at the right.</summary>
    public bool IsLeftToRight { get; set => Set(ref field, value); }

    /// <summary>Runs once over all lines of a text, not over each letter.</summary>
    public bool OverWholeText { get; set => Set(ref field, value); }

    public override void Edit(QuadList quads)
    {
        var (lowest, highest) = (float.MaxValue, float.MinValue);
        foreach (var quad in quads.Face)
        {
            if (quad.A.Position == quad.C.Position) continue;
            lowest = MathF.Min(lowest, MathF.Min(Along(quad.A), Along(quad.C)));
            highest = MathF.Max(highest, MathF.Max(Along(quad.A), Along(quad.C)));
        }
        foreach (ref var quad in quads.Face)
            if (!IsLeftToRight && !OverWholeText && quad.Sprite?.Glyph is { } glyph)
            {
                var capital = glyph.Size * TextLayout.CapitalHeight;
                var (lower, upper) = (At(glyph.Box.Y / capital), At(glyph.Box.Max.Y / capital));
                quad = quad.Colored(quad.A.Color * lower, quad.B.Color * upper, quad.C.Color * upper,
                    quad.D.Color * lower);
            }
            else if (highest > lowest)
            {
                Color On(Corner corner) => corner.Color * At((Along(corner) - lowest) / (highest - lowest));
                quad = quad.Colored(On(quad.A), On(quad.B), On(quad.C), On(quad.D));
            }
    }

    private float Along(Corner corner) => IsLeftToRight ? corner.Position.X : corner.Position.Y;

    // A glyph reaches beyond its capitals' height; going on beyond both ends keeps the colours in between true.
    private Color At(float height)
    {
        var color = Color.Mix(bottom, top, height);
        return new Color(Math.Clamp(color.R, 0, 1), Math.Clamp(color.G, 0, 1), Math.Clamp(color.B, 0, 1),
            Math.Clamp(color.A, 0, 1));
    }
}
