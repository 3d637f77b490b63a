using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of a quad: place in the node's space, place in the picture from 0 to 1, colour.</summary>
public record struct Corner(Vector2 Position, Vector2 Picture, Color Color);

/// <summary>
/// Four corners in the order lower left, upper left, upper right, lower right, and the picture they show.
/// </summary>
public record struct Quad(Corner A, Corner B, Corner C, Corner D, Sprite? Sprite)
{
    /// <summary>Light that is added to what lies behind it.</summary>
    public bool Glows { get; set; }

    internal Look Look { get; set; }

    /// <summary>
    /// Its shape in one colour, as faded as it is itself; on request without its half clear parts, such as a shadow.
    /// </summary>
    public readonly Quad Filled(Color color, bool solidOnly = false)
    {
        Color On(Corner corner) => color.Fade(color.A * corner.Color.A);
        return Colored(On(A), On(B), On(C), On(D)) with { Look = solidOnly ? Look.Flat | Look.Solid : Look.Flat };
    }

    public readonly Quad Moved(Vector2 by)
    {
        Corner Move(Corner corner) => corner with { Position = corner.Position + by };
        return this with { A = Move(A), B = Move(B), C = Move(C), D = Move(D) };
    }

    public readonly Quad Colored(Color a, Color b, Color c, Color d) =>
        this with
        {
            A = A with { Color = a },
            B = B with { Color = b },
            C = C with { Color = c },
            D = D with { Color = d }
        };
}

/// <summary>What a graphic shows.</summary>
public sealed class QuadList
{
    private int behind;

    public List<Quad> Quads { get; } = [];

    public int Count => Quads.Count;

    /// <summary>The picture itself, without what effects have put behind it.</summary>
    public Span<Quad> Face => CollectionsMarshal.AsSpan(Quads)[behind..];

    /// <summary>
    /// Where the quads end that show the same sprite in the same way as the one at the start.
    /// Letters stay alone, for each is painted as its own place asks.
    /// </summary>
    internal static int RunEnd(ReadOnlySpan<Quad> quads, int start)
    {
        var end = start + 1;
        if (quads[start].Sprite is { Glyph: not null }) return end;
        while (end < quads.Length && quads[end].Sprite == quads[start].Sprite
            && quads[end].Glows == quads[start].Glows && quads[end].Look == quads[start].Look) end++;
        return end;
    }

    public void Clear()
    {
        Quads.Clear();
        behind = 0;
    }

    public void PutHindmost(List<Quad> quads)
    {
        Quads.InsertRange(0, quads);
        behind += quads.Count;
    }

    public void PutBehindFace(List<Quad> quads)
    {
        Quads.InsertRange(behind, quads);
        behind += quads.Count;
    }

    /// <summary>A part of a picture (shares of its size) on a rectangle.</summary>
    public void Add(Sprite? sprite, Box place, Box part, Color color) => Quads.Add(new Quad(
        new Corner(place.Min, part.Min, color),
        new Corner(new Vector2(place.X, place.Max.Y), new Vector2(part.X, part.Max.Y), color),
        new Corner(place.Max, part.Max, color),
        new Corner(new Vector2(place.Max.X, place.Y), new Vector2(part.Max.X, part.Y), color), sprite));

    public void Add(Sprite? sprite, Box place, Color color) => Add(sprite, place, new Box(0, 0, 1, 1), color);

    /// <summary>A whole picture on a rectangle that lies in a space of its own.</summary>
    public void Add(Sprite sprite, Box place, in Matrix3x2 space, Color color, bool glows = false)
    {
        var origin = Vector2.Transform(place.Min, space);
        var (right, up) =
            (new Vector2(space.M11, space.M12) * place.Width, new Vector2(space.M21, space.M22) * place.Height);
        Quads.Add(new Quad(
            new Corner(origin, Vector2.Zero, color),
            new Corner(origin + up, Vector2.UnitY, color),
            new Corner(origin + up + right, Vector2.One, color),
            new Corner(origin + right, Vector2.UnitX, color), sprite)
        { Glows = glows });
    }
}
