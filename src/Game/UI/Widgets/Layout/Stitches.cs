namespace LumoGame;

/// <summary>The game's mark: a line of pale stitches inside the edge of its node.</summary>
public sealed class Stitches : Graphic
{
    private const float Dash = 4.5f, Gap = 5, Thick = 1.5f;

    /// <summary>How round the corners are.</summary>
    public float radius = 12;

    public Stitches() => TakesTaps = false;

    protected override void Paint(QuadList quads)
    {
        var rect = Node.Rect;
        var round = Math.Min(radius, Math.Min(rect.Width, rect.Height) / 2);
        var length = 2 * (rect.Width + rect.Height) - (8 - MathF.Tau) * round;
        var count = Math.Max(1, (int)MathF.Round(length / (Dash + Gap)));
        for (var i = 0; i < count; i++)
        {
            var (at, way) = Along(rect, round, length * i / count);
            Add(quads, at, way);
        }
    }

    private void Add(QuadList quads, Vector2 at, Vector2 way)
    {
        var (along, across) = (way * Dash / 2, new Vector2(-way.Y, way.X) * Thick / 2);
        Corner At(Vector2 place) => new(place, new Vector2(.5f), Color);
        quads.Quads.Add(new Quad(At(at - along - across), At(at - along + across), At(at + along + across),
            At(at + along - across), null));
    }

    /// <summary>
    /// A point of the rounded edge, and the way the edge goes there. It starts at the lower left and runs to the
    /// right.
    /// </summary>
    private static (Vector2 At, Vector2 Way) Along(Box rect, float round, float distance)
    {
        var (corner, way) = (rect.Min, Vector2.UnitX);
        for (var side = 0; ; side++)
        {
            var straight = (side % 2 == 0 ? rect.Width : rect.Height) - 2 * round;
            var up = new Vector2(-way.Y, way.X);
            if (distance <= straight) return (corner + way * (round + distance), way);
            distance -= straight;
            var bend = MathF.PI / 2 * round;
            if (distance < bend || side == 3)
            {
                var (sin, cos) = MathF.SinCos(distance / Math.Max(round, .001f));
                return (corner + way * (round + straight + round * sin) + up * round * (1 - cos), way * cos + up * sin);
            }
            distance -= bend;
            corner += way * (straight + 2 * round);
            way = up;
        }
    }
}
