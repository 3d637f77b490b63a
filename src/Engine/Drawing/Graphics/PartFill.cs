namespace Engine;

/// <summary>Shows a share of a picture: from one side, or round its middle from the top.</summary>
internal static class PartFill
{
    public static void Add(QuadList quads, Sprite? sprite, Box place, Color color, float share, FillFrom from)
    {
        if (share <= 0) return;
        var part = from switch
        {
            FillFrom.Left => new Box(0, 0, share, 1),
            FillFrom.Right => new Box(1 - share, 0, share, 1),
            FillFrom.Bottom => new Box(0, 0, 1, share),
            FillFrom.Top => new Box(0, 1 - share, 1, share),
            _ => default,
        };
        if (part != default) quads.Add(sprite, new Box(place.Lerp(part.Min), part.Size * place.Size), part, color);
        else AddRound(quads, sprite, place, color, share, from == FillFrom.Clockwise);
    }

    /// <summary>One piece for each eighth of the square that the hand has passed, in shares of the picture.</summary>
    private static void AddRound(QuadList quads, Sprite? sprite, Box place, Color color, float share, bool clockwise)
    {
        Corner At(float turn)
        {
            var at = OnEdge(turn);
            if (!clockwise) at.X = 1 - at.X;
            return new Corner(place.Lerp(at), at, color);
        }

        var middle = new Corner(place.Center, new Vector2(.5f), color);
        for (var eighth = 0; eighth / 8f < share; eighth++)
        {
            var (first, last) = (At(eighth / 8f), At(MathF.Min((eighth + 1) / 8f, share)));
            quads.Quads.Add(new Quad(middle, first, last, last, sprite));
        }
    }

    /// <summary>Where a hand that starts at the top meets the edge of the unit square.</summary>
    private static Vector2 OnEdge(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * 2 * MathF.PI);
        var reach = .5f / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
        return new Vector2(.5f + sin * reach, .5f + cos * reach);
    }
}
