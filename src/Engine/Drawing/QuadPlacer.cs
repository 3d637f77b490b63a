namespace Engine;

/// <summary>Brings the quads of one graphic to their pixels on the target, without the clear edges of their pictures.</summary>
internal readonly struct QuadPlacer(Matrix3x2 target, Graphic graphic, bool settled, float fade)
{
    /// <summary>Above that many pixels a unit, letters may stand on whole pixels without looking unevenly spaced.</summary>
    private const float FineScale = 1.9f;

    /// <summary>Corners are brought to whole pixels.</summary>
    public readonly bool OnPixels = settled && graphic.OnPixels && target is { M12: 0, M21: 0 }, onPen = settled && target is { M12: 0, M21: 0 };

    /// <summary>Whether the quad shows an upright rectangle of its sprite.</summary>
    public static bool IsPart(in Quad quad) =>
        quad.A.Picture.X == quad.B.Picture.X && quad.C.Picture.X == quad.D.Picture.X && quad.A.Picture.Y == quad.D.Picture.Y && quad.B.Picture.Y == quad.C.Picture.Y;

    /// <summary>
    /// Pixels for one unit of the sprite. What lies in the interface is painted for its usual size, so that it may grow
    /// into the picture and shrink; only what stands still and is larger asks for more.
    /// </summary>
    public float ScaleOf(ReadOnlySpan<Quad> same, Vector2 size, float usual)
    {
        if (same[0].Sprite is null) return IsEmpty(same) ? 0 : 1;
        var least = float.MaxValue;
        foreach (ref readonly var quad in same)
        {
            var part = Vector2.Abs(quad.C.Picture - quad.A.Picture) * size;
            if (part == Vector2.Zero) continue;
            var most = IsPart(quad)
                ? MathF.Max(Ratio(quad.D.Position - quad.A.Position, part.X), Ratio(quad.B.Position - quad.A.Position, part.Y))
                : Ratio(quad.C.Position - quad.A.Position, part.Length());
            if (most > 0) least = MathF.Min(least, most);
        }
        if (least == float.MaxValue) return 0;
        var actual = MathF.Max(new Vector2(target.M11, target.M12).Length(), new Vector2(target.M21, target.M22).Length());
        return least * (usual <= 0 ? actual : settled ? MathF.Max(usual, actual) : usual);
    }

    /// <summary>Texts hold the places of their spaces so.</summary>
    private static bool IsEmpty(ReadOnlySpan<Quad> quads)
    {
        foreach (ref readonly var quad in quads)
            if (quad.A.Position != quad.C.Position) return false;
        return true;
    }

    private static float Ratio(Vector2 shown, float painted) => painted <= 0 ? 0 : shown.Length() / painted;

    public void Add(in Quad quad, Picture picture, Vector2 size, List<DrawnQuad> into)
    {
        if (quad.A.Position == quad.C.Position) return;
        var drawn = new DrawnQuad { Picture = picture, Glows = quad.Glows };
        Set(ref drawn, 0, quad.A, size);
        Set(ref drawn, 1, quad.B, size);
        Set(ref drawn, 2, quad.C, size);
        Set(ref drawn, 3, quad.D, size);
        if (onPen && quad.Sprite is { Glyph: { } glyph }) StandOnPixels(ref drawn, glyph, picture.Scale);
        if (quad.Sprite is null)
            for (var i = 0; i < 4; i++) drawn.Source[i] = Sprite.BlankCorner(i);
        else if (!Crop(ref drawn, picture)) return;
        drawn.Plain = IsPlain(drawn);
        into.Add(drawn);
    }

    private void Set(ref DrawnQuad drawn, int corner, in Corner from, Vector2 size)
    {
        var place = Vector2.Transform(from.Position, target);
        drawn.Place[corner] = OnPixels ? Vector2.Round(place) : place;
        var picture = drawn.Picture;
        drawn.Source[corner] = new Vector2(from.Picture.X, 1 - from.Picture.Y) * size * picture.Scale - new Vector2(picture.Part.Left, picture.Part.Top);
        drawn.Color[corner] = Pack(from.Color);
    }

    /// <summary>Letters stand on whole and on half pixels, and are painted for both.</summary>
    public Look LookOfSign(in Quad quad, float scale) =>
        onPen && quad.Sprite is { Glyph: { } glyph } && HalfPixels(Vector2.Transform(quad.B.Position, target), glyph, scale) % 2 != 0 ? Look.HalfPixel : Look.Plain;

    /// <summary>Moves a letter so that its pen stands where it was painted. Its strokes stay sharp, its outline around it.</summary>
    private static void StandOnPixels(ref DrawnQuad drawn, Glyph glyph, float scale)
    {
        var corner = drawn.Place[1];
        var pen = new Vector2(MathF.Floor(HalfPixels(corner, glyph, scale) / 2f), MathF.Round(corner.Y + glyph.Pen.Y * scale));
        var shift = pen - glyph.PenIn(scale) - corner;
        for (var i = 0; i < 4; i++) drawn.Place[i] += shift;
    }

    private static int HalfPixels(Vector2 corner, Glyph glyph, float scale)
    {
        var pen = corner.X + glyph.Pen.X * scale;
        return scale < FineScale ? (int)MathF.Round(pen * 2) : (int)MathF.Round(pen) * 2;
    }

    private uint Pack(Color color)
    {
        if (graphic.Grey) color = new Color(color.Light, color.Light, color.Light, color.A);
        if (fade is > 0 and < 1) color = color.Fade(color.A / fade);
        return color.ToArgb();
    }

    /// <summary>Leaves out what lies beyond the painted part; false when nothing is left.</summary>
    private static bool Crop(ref DrawnQuad quad, Picture picture)
    {
        var (left, right) = Range(quad.Source[0].X, quad.Source[3].X, picture.Part.Width);
        var (low, high) = Range(quad.Source[0].Y, quad.Source[1].Y, picture.Part.Height);
        if (left >= right || low >= high) return false;
        if (left <= 0 && right >= 1 && low <= 0 && high >= 1) return true;
        var whole = quad;
        Cut(ref quad, 0, whole, left, low);
        Cut(ref quad, 1, whole, left, high);
        Cut(ref quad, 2, whole, right, high);
        Cut(ref quad, 3, whole, right, low);
        return true;
    }

    private static (float From, float To) Range(float first, float last, float end)
    {
        if (first == last) return first >= 0 && first <= end ? (0, 1) : (0, 0);
        var (from, to) = ((0 - first) / (last - first), (end - first) / (last - first));
        return (MathF.Max(0, MathF.Min(from, to)), MathF.Min(1, MathF.Max(from, to)));
    }

    private static void Cut(ref DrawnQuad quad, int corner, in DrawnQuad whole, float across, float up)
    {
        quad.Place[corner] = Mix(whole.Place, across, up);
        quad.Source[corner] = Mix(whole.Source, across, up);
        if (whole.Color[0] == whole.Color[1] && whole.Color[0] == whole.Color[2] && whole.Color[0] == whole.Color[3]) return;
        quad.Color[corner] = Color.Mix(
            Color.Mix(Color.FromArgb(whole.Color[0]), Color.FromArgb(whole.Color[3]), across),
            Color.Mix(Color.FromArgb(whole.Color[1]), Color.FromArgb(whole.Color[2]), across), up).ToArgb();
    }

    private static Vector2 Mix(in Four<Vector2> corners, float across, float up) =>
        Vector2.Lerp(Vector2.Lerp(corners[0], corners[3], across), Vector2.Lerp(corners[1], corners[2], across), up);

    private static bool IsPlain(in DrawnQuad quad) =>
        quad.Color[0] == quad.Color[1] && quad.Color[0] == quad.Color[2] && quad.Color[0] == quad.Color[3] && Upright(quad.Place) && Upright(quad.Source);

    private static bool Upright(in Four<Vector2> corners) =>
        corners[0].X == corners[1].X && corners[2].X == corners[3].X && corners[0].Y == corners[3].Y && corners[1].Y == corners[2].Y
        && corners[3].X >= corners[0].X && corners[0].Y >= corners[1].Y;
}
