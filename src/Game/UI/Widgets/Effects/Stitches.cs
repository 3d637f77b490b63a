/*
 * Draws evenly spaced, round-ended stitches along the edge of a node's rounded rectangle. Paint
 * measures the edge and chooses a whole number of stitches, its local function At turns a distance
 * along the edge into a place and an angle, and Add makes one quad of them with the shared sprite.
 * Places are relative to the rectangle's centre until Add shifts them.
 */
using SkiaSharp;

namespace MatchGame.UI;

/// <summary>A pale seam along the edge of its rectangle, the mark of the house.</summary>
public sealed class Stitches : Graphic
{
    private const float Length = 4.5f, Gap = 5, Width = 1.5f;

    private static readonly Sprite Stitch = Sprite.Painted("stitch", new Vector2(Length, Width), static canvas =>
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawRoundRect(0, 0, Length, Width, Width / 2, Width / 2, paint);
    });

    /// <summary>How round the seam's corners are.</summary>
    public float Radius = 6;

    protected override void Paint(QuadList quads)
    {
        var rect = Node.Rect;
        // Capped at half the shorter side, so that the straight lengths below cannot turn
        // negative.
        var radius = Math.Min(Radius, Math.Min(rect.Width, rect.Height) / 2);
        var (wide, high, bend) = (rect.Width - 2 * radius, rect.Height - 2 * radius, MathF.PI / 2 * radius);
        var around = 2 * (wide + high) + 4 * bend;
        // A whole number closes the seam evenly: 100 by 50 with radius 6 gives 289.7 / 9.5, so 30
        // stitches about 9.66 apart. At 0 the loop, and with it the division by count, is skipped.
        var count = (int)MathF.Round(around / (Length + Gap));
        for (var i = 0; i < count; i++) Add(quads, rect.Center, At((i + .5f) * around / count));

        (Vector2 Place, float Angle) At(float way)
        {
            var half = new Vector2(wide, high) / 2;
            ReadOnlySpan<(float Side, Vector2 Corner)> sides = [(wide, half), (high, half with { Y = -half.Y }), (wide, -half), (high, half with { X = -half.X })];
            // Takes each straight and its bend off the way until the rest lies within one side.
            for (var side = 0; ; side++)
            {
                var (length, corner) = sides[side];
                var turned = -MathF.PI / 2 * side;
                var (along, outward) = (Turn(Vector2.UnitX, turned), Turn(Vector2.UnitY, turned));
                if (way <= length) return (corner + along * (way - length) + outward * radius, turned);
                // The last side accepts any rest, as rounding may carry the way slightly past the
                // end and there is no fifth side.
                if (way <= length + bend || side == 3)
                {
                    var angle = (way - length) / radius;
                    return (corner + Turn(Vector2.UnitY, turned - angle) * radius, turned - angle);
                }
                way -= length + bend;
            }
        }
    }

    private void Add(QuadList quads, Vector2 middle, (Vector2 Place, float Angle) at)
    {
        var (along, up) = (Turn(new Vector2(Length / 2, 0), at.Angle), Turn(new Vector2(0, Width / 2), at.Angle));
        var place = middle + at.Place;
        quads.Quads.Add(new Quad(
            new Corner(place - along - up, Vector2.Zero, Color), new Corner(place - along + up, Vector2.UnitY, Color),
            new Corner(place + along + up, Vector2.One, Color), new Corner(place + along - up, Vector2.UnitX, Color), Stitch));
    }

    private static Vector2 Turn(Vector2 vector, float angle) => Vector2.Transform(vector, Matrix3x2.CreateRotation(angle));
}
