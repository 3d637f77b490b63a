namespace Engine;

/// <summary>
/// Drawings end in clear pixels, which keeps them smooth at any angle. What fills its rectangle would end in steps once
/// it is turned, so a rim of one pixel fades out around it.
/// </summary>
internal static class SoftRim
{
    private const float Straight = .02f;
    private const uint Clear = 0x00FFFFFF;

    public static void Add(List<DrawnQuad> quads)
    {
        if (quads is not [{ Plain: false, Glows: false } face]) return;
        // Clear edges of a drawing were cut off.
        if (!face.Flat && face.Picture.Part is not { Left: 0, Top: 0 }) return;
        var (up, across) = (face.Place[1] - face.Place[0], face.Place[3] - face.Place[0]);
        if (MathF.Min(MathF.Abs(up.X), MathF.Abs(up.Y)) < Straight || up == Vector2.Zero || across == Vector2.Zero)
            return;
        var (high, wide) = (Vector2.Normalize(up), Vector2.Normalize(across));
        Four<Vector2> rim = face.Place;
        rim[0] -= high + wide;
        rim[1] += high - wide;
        rim[2] += high + wide;
        rim[3] += wide - high;
        for (var corner = 0; corner < 4; corner++)
        {
            var next = (corner + 1) % 4;
            var side = face;
            side.Place[1] = rim[corner];
            side.Place[2] = rim[next];
            side.Place[3] = face.Place[next];
            side.Place[0] = face.Place[corner];
            side.Source[0] = face.Source[corner];
            side.Source[1] = face.Source[corner];
            side.Source[2] = face.Source[next];
            side.Source[3] = face.Source[next];
            side.Color[0] = face.Color[corner];
            side.Color[1] = face.Color[corner] & Clear;
            side.Color[2] = face.Color[next] & Clear;
            side.Color[3] = face.Color[next];
            quads.Add(side);
        }
    }
}
