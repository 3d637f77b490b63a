namespace LumoGame;

/// <summary>Outlines made of shifted copies, for pictures as well as for texts.</summary>
public abstract class ModifiedShadow : QuadEffect
{
    private readonly List<Quad> copies = [];
    private Color color = Color.Black.Fade(.5f);
    private Vector2 distance = new(1, -1);

    [LayoutSetting] public Color effectColor { get => color; set => Set(ref color, value); }

    [LayoutSetting] public Vector2 effectDistance { get => distance; set => Set(ref distance, value); }

    /// <summary>Where the copies stand, as shares of the distance.</summary>
    protected abstract IEnumerable<Vector2> Offsets { get; }

    public override void Edit(QuadList quads)
    {
        copies.Clear();
        foreach (var offset in Offsets)
            foreach (var quad in quads.Face)
                copies.Add(Tint(quad with
                {
                    A = Move(quad.A, offset),
                    B = Move(quad.B, offset),
                    C = Move(quad.C, offset),
                    D = Move(quad.D, offset)
                }));
        quads.PutBehindFace(copies);
    }

    /// <summary>Colours one copy; it still has the colours of the original.</summary>
    protected virtual Quad Tint(in Quad quad) => quad.Colored(On(quad.A), On(quad.B), On(quad.C), On(quad.D));

    private Color On(Corner corner) => color.Fade(color.A * corner.Color.A);

    private Corner Move(Corner corner, Vector2 offset) =>
        corner with { Position = corner.Position + distance * offset };
}

/// <summary>Copies that fill a box.</summary>
public class BoxOutline : ModifiedShadow
{
    private const int maxHalfSampleCount = 20;

    private int samplesX = 1, samplesY = 1;

    /// <summary>Copies between the middle and each side.</summary>
    [LayoutSetting]
    public int halfSampleCountX
    {
        get => samplesX;
        set => Set(ref samplesX, Math.Clamp(value, 1, maxHalfSampleCount));
    }

    [LayoutSetting]
    public int halfSampleCountY
    {
        get => samplesY;
        set => Set(ref samplesY, Math.Clamp(value, 1, maxHalfSampleCount));
    }

    protected override IEnumerable<Vector2> Offsets =>
        from x in Enumerable.Range(-samplesX, 2 * samplesX + 1)
        from y in Enumerable.Range(-samplesY, 2 * samplesY + 1)
        where x != 0 || y != 0
        select new Vector2((float)x / samplesX, (float)y / samplesY);
}

/// <summary>Eight copies in two colours, one above the other.</summary>
public sealed class GradientOutline : BoxOutline
{
    private Color top = Color.White, bottom = Color.Black;

    [LayoutSetting] public Color topColor { get => top; set => Set(ref top, value); }

    [LayoutSetting] public Color bottomColor { get => bottom; set => Set(ref bottom, value); }

    protected override Quad Tint(in Quad quad) => quad.Colored(bottom, top, top, bottom);
}

/// <summary>Copies on circles around the original.</summary>
[StandsReady]
public sealed class CircleOutline : ModifiedShadow
{
    private int circles = 2, first = 4, increment = 2;

    [LayoutSetting] public int circleCount { get => circles; set => Set(ref circles, Math.Max(1, value)); }

    /// <summary>Copies on the innermost circle.</summary>
    [LayoutSetting] public int firstSample { get => first; set => Set(ref first, Math.Max(2, value)); }

    /// <summary>How many more each further circle has.</summary>
    [LayoutSetting] public int sampleIncrement { get => increment; set => Set(ref increment, Math.Max(1, value)); }

    protected override IEnumerable<Vector2> Offsets
    {
        get
        {
            for (var circle = 1; circle <= circles; circle++)
            {
                var samples = first + (circle - 1) * increment;
                // Every other circle is turned by half a step, so that the copies fill one another's gaps.
                for (var i = 0; i < samples; i++)
                {
                    var (sin, cos) = MathF.SinCos(MathF.Tau * (i + circle % 2 * .5f) / samples);
                    yield return new Vector2(cos, sin) * circle / circles;
                }
            }
        }
    }
}
