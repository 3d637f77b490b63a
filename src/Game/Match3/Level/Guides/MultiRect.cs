/*
 * Paints a dark sheet with lit holes and decides which taps it catches. Callers clear the list and
 * add holes in the node's space; each change calls Changed. Paint turns the list into a sprite
 * through Draw, and Covers reads the same list, so what looks open is also open to taps while
 * RaycastThroughHoles is set.
 */
using SkiaSharp;

namespace MatchGame.UI;

/// <summary>
/// Darkens its rectangle except for some holes, which it rims with light. Holes that touch become one.
/// </summary>
public sealed class MultiRect : Veil
{
    private const float LineWidth = 3.5f, GlowBlur = 6;

    public Color shade = Color.Black, lineColor = Color.White;
    public float cornerRadius = 12;
    /// <summary>
    /// When false, the holes are only seen: taps in them are caught like those on the dark.
    /// </summary>
    public bool RaycastThroughHoles = true;

    private readonly List<(Box Place, bool Round)> holes = [];

    protected override float Depth => shade.A;

    public void Clear()
    {
        holes.Clear();
        Changed();
    }

    /// <summary>In the node's own space.</summary>
    public void AddRect(Box place) => Add(place, round: false);

    public void AddCircle(Vector2 center, float radius) =>
        Add(new Box(center - new Vector2(radius), new Vector2(2 * radius)), round: true);

    /// <summary>Moves the first round hole, or cuts one when there is none.</summary>
    public void SetFirstCircle(Vector2 center, float radius)
    {
        var first = holes.FindIndex(static hole => hole.Round);
        if (first >= 0) holes.RemoveAt(first);
        AddCircle(center, radius);
    }

    protected override bool Covers(Vector2 point) => base.Covers(point) && !(RaycastThroughHoles && holes.Exists(hole =>
        hole.Round ? Vector2.Distance(point, hole.Place.Center) < hole.Place.Width / 2 : hole.Place.Contains(point)));

    protected override void Paint(QuadList quads)
    {
        // A copy, so that the drawing keeps the holes that its name was built from, even if the
        // list changes.
        var (rect, shapes) = (Node.Rect, holes.ToArray());
        if (shapes.Length == 0) quads.Add(null, rect, Color * shade);
        else quads.Add(Sprite.Painted($"holes {rect} {shade} {lineColor} {cornerRadius} {string.Join(' ', shapes)}",
            rect.Size, canvas => Draw(canvas, rect, shapes)), rect, Color);
    }

    // Whole units, so that neighbours meet without a seam.
    private void Add(Box place, bool round)
    {
        // A shared edge at 35.6 becomes 36 for both neighbours.
        holes.Add((Box.Around([Vector2.Round(place.Min), Vector2.Round(place.Max)]), round));
        Changed();
    }

    private void Draw(SKCanvas canvas, Box rect, (Box Place, bool Round)[] shapes)
    {
        using var outline = new SKPathBuilder();
        foreach (var (place, round) in shapes)
        {
            // The node's y grows upwards, the canvas's downwards: in a rectangle reaching up to
            // 100, a hole from 20 to 50 starts 50 below the top.
            var box = SKRect.Create(place.X - rect.X, rect.Max.Y - place.Max.Y, place.Width, place.Height);
            if (round) outline.AddOval(box);
            else outline.AddRect(box);
        }
        using var path = outline.Detach();
        // Merges overlapping and touching outlines, so no rim is drawn between neighbouring cells.
        using var joined = path.Simplify();
        using var corners = SKPathEffect.CreateCorner(cornerRadius);
        using var glow = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, GlowBlur);
        using var paint = new SKPaint
        {
            IsAntialias = true, PathEffect = corners, StrokeWidth = LineWidth, StrokeJoin = SKStrokeJoin.Round
        };
        // The order matters from here: the glow also fills the holes, so they are cut out after
        // it, and the sharp line comes last, or the cut would take its inner half.
        canvas.Clear(Skia(shade));
        paint.Color = Skia(lineColor);
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.MaskFilter = glow;
        canvas.DrawPath(joined, paint);
        paint.Style = SKPaintStyle.Fill;
        paint.MaskFilter = null;
        // Clear erases to full transparency, the dark shade included.
        paint.BlendMode = SKBlendMode.Clear;
        canvas.DrawPath(joined, paint);
        paint.Style = SKPaintStyle.Stroke;
        paint.BlendMode = SKBlendMode.SrcOver;
        canvas.DrawPath(joined, paint);
    }

    private static SKColor Skia(Color color) => (SKColor)new SKColorF(color.R, color.G, color.B, color.A);
}
