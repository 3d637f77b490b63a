/*
 * Scans and rewrites premultiplied pixels that lie row after row without padding. Trim finds the
 * rectangle worth keeping, and Copy packs such a rectangle into a span whose rows are just its
 * width. Apply recolours in place by the flags of a Look.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Work on plain pixels: red, green, blue, alpha from the lowest byte, colours multiplied by alpha.</summary>
internal static class Pixels
{
    private const uint AlphaBits = 0xFF000000;

    public static bool AllOpaque(ReadOnlySpan<uint> pixels)
    {
        foreach (var pixel in pixels)
            if ((pixel & AlphaBits) != AlphaBits) return false;
        return true;
    }

    /// <summary>The part that shows anything, and one clear pixel around it, so that edges stay soft.</summary>
    public static SKRectI Trim(ReadOnlySpan<uint> pixels, int width, int height)
    {
        // Left and right start crossed over, so a picture of nothing but zeros ends with right <=
        // left and yields a single pixel instead of an empty rectangle.
        int top = 0, bottom = height, left = width, right = 0;
        while (top < bottom && pixels.Slice(top * width, width).IndexOfAnyExcept(0u) < 0) top++;
        while (bottom > top && pixels.Slice((bottom - 1) * width, width).IndexOfAnyExcept(0u) < 0) bottom--;
        for (var y = top; y < bottom; y++)
        {
            var row = pixels.Slice(y * width, width);
            left = Math.Min(left, row.IndexOfAnyExcept(0u) is var first and >= 0 ? first : width);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
        }
        return right <= left
            ? SKRectI.Create(1, 1)
            : new SKRectI(Math.Max(0, left - 1), Math.Max(0, top - 1), Math.Min(width, right + 1),
                Math.Min(height, bottom + 1));
    }

    /// <summary>Takes a part out of a painting.</summary>
    public static void Copy(ReadOnlySpan<uint> from, int width, SKRectI part, Span<uint> to)
    {
        for (var row = 0; row < part.Height; row++)
            from.Slice((part.Top + row) * width + part.Left, part.Width).CopyTo(to[(row * part.Width)..]);
    }

    public static void Apply(Look look, Span<uint> pixels)
    {
        // Flat spreads alpha over all four bytes, so 0x80 becomes 0x80808080, half clear white.
        // Glows must come last, as it clears the alpha that the other two read.
        if ((look & Look.Flat) != 0)
            foreach (ref var pixel in pixels)
                pixel = ((look & Look.Solid) != 0 ? Solid(pixel >> 24) : pixel >> 24) * 0x01010101;
        if ((look & Look.Grey) != 0)
            foreach (ref var pixel in pixels)
                pixel = Grey(pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255) * 0x010101 | pixel & AlphaBits;
        if ((look & Look.Glows) != 0)
            foreach (ref var pixel in pixels)
                pixel &= ~AlphaBits;
    }

    /// <summary>
    /// Alpha up to 150 becomes 0, 180 becomes 120, and from 214 on it is 255.
    /// </summary>
    private static uint Solid(uint alpha) => (uint)Math.Clamp(((int)alpha - 150) * 4, 0, 255);

    /// <summary>
    /// The weights add up to 256, so equal channels keep their value.
    /// </summary>
    private static uint Grey(uint red, uint green, uint blue) => (red * 54 + green * 183 + blue * 19) >> 8;
}
