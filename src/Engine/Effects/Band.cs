namespace Engine;

/// <summary>A picture stretched along a row of points, its left edge at the first.</summary>
public abstract class Band : Graphic
{
    protected Band() => TakesTaps = false;

    /// <summary>Without one it is a plain band with soft edges.</summary>
    public Sprite? Sprite
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    }

    public float Thickness
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = 8;

    /// <summary>Share of the thickness from the first point (0) to the last (1).</summary>
    public Curve? ThicknessAlong { get; set; }

    /// <summary>Colours spread evenly from the first point to the last.</summary>
    public Color[] ColorAlong
    {
        get;
        set
        {
            field = value;
            Changed();
        }
    } = [];

    /// <summary>Adds light instead of covering.</summary>
    public bool Glows { get; set; }

    protected internal override float PaintedShare(Sprite sprite) => Thickness / sprite.Size.Y;

    protected internal override void PaintAhead(QuadList quads) => Paint(quads, [Vector2.Zero, Vector2.UnitX]);

    /// <summary>The points lie in the node's space.</summary>
    private protected void Paint(QuadList quads, ReadOnlySpan<Vector2> points)
    {
        float length = 0, gone = 0;
        for (var i = 1; i < points.Length; i++) length += Vector2.Distance(points[i - 1], points[i]);
        if (length <= 0 || Thickness <= 0) return;
        var before = Rung(points, 0, 0);
        for (var i = 1; i < points.Length; i++)
        {
            gone += Vector2.Distance(points[i - 1], points[i]);
            var next = Rung(points, i, gone / length);
            if (points[i] != points[i - 1])
            {
                var piece = new Quad(before.Right, before.Left, next.Left, next.Right, Sprite ?? SoftPictures.Band);
                quads.Quads.Add(piece with { Glows = Glows });
            }
            before = next;
        }
    }

    /// <summary>
    /// The two corners across the band at a point; neighbours share them, so that bends have no gaps.
    /// </summary>
    private (Corner Left, Corner Right) Rung(ReadOnlySpan<Vector2> points, int index, float share)
    {
        var (point, back, ahead) = (points[index], index, index);
        while (back > 0 && points[back] == point) back--;
        while (ahead < points.Length - 1 && points[ahead] == point) ahead++;
        var along = Unit(Unit(point - points[back]) + Unit(points[ahead] - point));
        var across = new Vector2(-along.Y, along.X) * Thickness / 2 * MathF.Max(0, ThicknessAlong?.At(share) ?? 1);
        var (color, x) = (Color * Color.Along(ColorAlong, share), Sprite is null ? .25f + share / 2 : share);
        return (new Corner(point + across, new Vector2(x, 1), color),
            new Corner(point - across, new Vector2(x, 0), color));
    }

    private static Vector2 Unit(Vector2 way) => way == Vector2.Zero ? way : Vector2.Normalize(way);
}
