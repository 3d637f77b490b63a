namespace Engine;

/// <summary>
/// Brings the quads of one graphic to their pixels on the target, without the clear edges of their pictures.
/// </summary>
internal readonly partial struct QuadPlacer(Matrix3x2 target, Graphic graphic, bool settled, float fade,
    bool grey = false)
{
    /// <summary>Corners are brought to whole pixels.</summary>
    public readonly bool OnPixels = settled && graphic.OnPixels && target is { M12: 0, M21: 0 };

    /// <summary>Letters are brought to whole pixels.</summary>
    private readonly bool onPen = settled && target is { M12: 0, M21: 0 };

    /// <summary>Whether the quad shows an upright rectangle of its sprite.</summary>
    public static bool IsPart(in Quad quad) =>
        quad.A.Picture.X == quad.B.Picture.X && quad.C.Picture.X == quad.D.Picture.X
            && quad.A.Picture.Y == quad.D.Picture.Y
            && quad.B.Picture.Y == quad.C.Picture.Y;

    /// <summary>
    /// Pixels for one unit of the sprite. What lies in the interface is painted for its usual size, so that it may grow
    /// into the picture and shrink; only what is larger and stands still, or is very much larger, asks for more.
    /// </summary>
    public float ScaleOf(ReadOnlySpan<Quad> same, Vector2 size, float usual)
    {
        if (same[0].Sprite is not { } sprite) return IsEmpty(same) ? 0 : 1;
        var share = graphic.PaintedShare(sprite) is > 0 and var given ? given : LeastShare(same, size);
        var actual =
            MathF.Max(new Vector2(target.M11, target.M12).Length(), new Vector2(target.M21, target.M22).Length());
        var scale = share * (usual <= 0 ? actual : settled
            || actual > usual * PictureStore.Blurred ? MathF.Max(usual, actual) : usual);
        return MathF.Min(scale, graphic.LargestPainting / MathF.Max(size.X, size.Y));
    }

    /// <summary>The pixels that the quads cover.</summary>
    public float AreaOf(ReadOnlySpan<Quad> quads)
    {
        var area = 0f;
        foreach (ref readonly var quad in quads)
            area += (quad.D.Position - quad.A.Position).Length() * (quad.B.Position - quad.A.Position).Length();
        return area * MathF.Abs(target.GetDeterminant());
    }

    private static float LeastShare(ReadOnlySpan<Quad> same, Vector2 size)
    {
        var least = float.MaxValue;
        foreach (ref readonly var quad in same)
        {
            var part = Vector2.Abs(quad.C.Picture - quad.A.Picture) * size;
            if (part == Vector2.Zero) continue;
            var most = IsPart(quad)
                ? MathF.Max(Ratio(quad.D.Position - quad.A.Position, part.X),
                    Ratio(quad.B.Position - quad.A.Position, part.Y))
                : Ratio(quad.C.Position - quad.A.Position, part.Length());
            if (most > 0) least = MathF.Min(least, most);
        }
        return least == float.MaxValue ? 0 : least;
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
        var drawn = new DrawnQuad { Picture = picture, Glows = quad.Glows, Flat = quad.Sprite is null };
        Set(ref drawn, 0, quad.A, size);
        Set(ref drawn, 1, quad.B, size);
        Set(ref drawn, 2, quad.C, size);
        Set(ref drawn, 3, quad.D, size);
        if (onPen && quad.Sprite is { Glyph: { } glyph }) StandOnPixels(ref drawn, glyph, picture.Scale);
        if (quad.Sprite is null)
            for (var i = 0; i < 4; i++) drawn.Source[i] = Sprite.BlankCorner(i);
        else if (!QuadCrop.Crop(ref drawn, picture)) return;
        drawn.Plain = IsPlain(drawn);
        into.Add(drawn);
    }

    private void Set(ref DrawnQuad drawn, int corner, in Corner from, Vector2 size)
    {
        var place = Vector2.Transform(from.Position, target);
        drawn.Place[corner] = OnPixels ? Vector2.Round(place) : place;
        var picture = drawn.Picture;
        drawn.Source[corner] = new Vector2(from.Picture.X, 1 - from.Picture.Y) * size * picture.Scale
            - new Vector2(picture.Part.Left, picture.Part.Top);
        drawn.Color[corner] = Pack(from.Color);
    }

    private uint Pack(Color color)
    {
        if (grey) color = new Color(color.Light, color.Light, color.Light, color.A);
        if (fade is > 0 and < 1) color = color.Fade(color.A / fade);
        return color.ToArgb();
    }

    private static bool IsPlain(in DrawnQuad quad) =>
        quad.HasOneColor && Upright(quad.Place) && Upright(quad.Source);

    private static bool Upright(in Four<Vector2> corners) =>
        corners[0].X == corners[1].X && corners[2].X == corners[3].X && corners[0].Y == corners[3].Y
            && corners[1].Y == corners[2].Y
        && corners[3].X >= corners[0].X && corners[0].Y >= corners[1].Y;
}
