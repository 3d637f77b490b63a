using System.Runtime.CompilerServices;

namespace Engine;

[InlineArray(4)]
internal struct Four<T>
{
    private T first;
}

/// <summary>
/// A quad as a painter needs it: corners in pixels of the target, y down, and their places in a painted picture.
/// </summary>
internal struct DrawnQuad
{
    public Picture Picture;
    public Four<Vector2> Place, Source;

    /// <summary>Alpha, red, green and blue from the highest byte, not multiplied.</summary>
    public Four<uint> Color;

    public bool Glows;

    /// <summary>It shows only its colour.</summary>
    public bool Flat;

    public readonly bool HasOneColor => Color[0] == Color[1] && Color[0] == Color[2] && Color[0] == Color[3];

    /// <summary>Both rectangles are upright, neither turned nor mirrored, and the colour is one.</summary>
    public bool Plain;

    public Sampling Sampling;

    /// <summary>A whole picture on so many pixels from the target's origin.</summary>
    public static DrawnQuad Stretched(Picture picture, Vector2 size)
    {
        var quad = new DrawnQuad { Picture = picture, Plain = true, Sampling = Sampling.Smooth };
        SetCorners(ref quad.Place, Vector2.Zero, size);
        SetCorners(ref quad.Source, Vector2.Zero, new Vector2(picture.Part.Width, picture.Part.Height));
        ((Span<uint>)quad.Color).Fill(uint.MaxValue);
        return quad;
    }

    /// <summary>
    /// The cheapest way that looks right for this quad alone; so much of a pixel may be lost for sharpness.
    /// </summary>
    public readonly Sampling Suited(float tolerance)
    {
        var (wide, high) = ((Place[3] - Place[0]).Length(), (Place[1] - Place[0]).Length());
        var (widePainted, highPainted) = (MathF.Abs(Source[3].X - Source[0].X), MathF.Abs(Source[1].Y - Source[0].Y));
        if (Plain && MathF.Abs(wide - widePainted) < tolerance && MathF.Abs(high - highPainted) < tolerance
            && IsWhole(Place[1], tolerance) && IsWhole(Source[1], tolerance)) return Sampling.Exact;
        return wide < widePainted * .8f && high < highPainted * .8f ? Sampling.Shrunk : Sampling.Smooth;
    }

    /// <summary>Puts each pixel of the painting on one pixel of the target.</summary>
    public void Align()
    {
        // The target decides, so that neighbours still meet.
        var (place, end, source) = (Vector2.Round(Place[1]), Vector2.Round(Place[3]), Vector2.Round(Source[1]));
        SetCorners(ref Place, place, end);
        SetCorners(ref Source, source, source + end - place);
    }

    private static void SetCorners(ref Four<Vector2> corners, Vector2 first, Vector2 last)
    {
        corners[0] = new Vector2(first.X, last.Y);
        corners[1] = first;
        corners[2] = new Vector2(last.X, first.Y);
        corners[3] = last;
    }

    private static bool IsWhole(Vector2 at, float tolerance)
    {
        var rest = Vector2.Abs(at - Vector2.Round(at));
        return rest.X < tolerance && rest.Y < tolerance;
    }
}

/// <summary>
/// How pixels of a painting become pixels of the screen; each way costs about half as much again as the one before.
/// </summary>
internal enum Sampling : byte
{
    /// <summary>One for one.</summary>
    Exact,

    /// <summary>
    /// Between four neighbours. Also for what shrinks on one axis only, which the last way would blur on both.
    /// </summary>
    Smooth,

    /// <summary>From paintings that were shrunk before.</summary>
    Shrunk,
}
