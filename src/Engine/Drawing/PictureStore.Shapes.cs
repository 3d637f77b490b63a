/*
 * Answers how opaque a sprite is at a place from a small alpha map, which is painted on the first
 * question about that sprite and kept for later ones.
 */
using System.Runtime.InteropServices;

namespace Engine;

internal sealed partial class PictureStore
{
    /// <summary>Pixels on the longer side; enough for a finger.</summary>
    private const float ShapeSize = 96;

    private readonly Dictionary<Sprite, Shape> shapes = [];

    private sealed record Shape(int Width, int Height, byte[] Alphas);

    /// <summary>How opaque a sprite is at a place, given as shares of its size from the lower left.</summary>
    public float AlphaAt(Sprite sprite, Vector2 place)
    {
        if (!shapes.TryGetValue(sprite, out var shape)) shapes[sprite] = shape = ShapeOf(sprite);
        // A place on the far edge would fall one past the end, so 1 at a width of 96 gives 96 and
        // is clamped to 95.
        var x = Math.Clamp((int)(place.X * shape.Width), 0, shape.Width - 1);
        var y = Math.Clamp((int)((1 - place.Y) * shape.Height), 0, shape.Height - 1);
        return shape.Alphas[y * shape.Width + x] / 255f;
    }

    private Shape ShapeOf(Sprite sprite)
    {
        var scale = ShapeSize / Math.Max(sprite.Size.X, sprite.Size.Y);
        var picture = painter.Paint(sprite, Look.Plain, scale);
        using var image = picture.Image!;
        using var pixels = image.PeekPixels();
        var colors = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        // This must round as the painter does, because the part's offsets count in the painter's
        // full size. A sprite of 200 by 100 gets scale .48 and a map of 96 by 48.
        var (width, height) = ((int)MathF.Ceiling(sprite.Size.X * scale - .01f), (int)MathF.Ceiling(sprite.Size.Y * scale - .01f));
        var shape = new Shape(Math.Max(1, width), Math.Max(1, height), new byte[Math.Max(1, width) * Math.Max(1, height)]);
        var part = picture.Part;
        // The painter cut off clear edges, so the part is put back at its offset and the rest
        // stays zero. Alpha is the top byte of each pixel.
        for (var y = 0; y < part.Height; y++)
            for (var x = 0; x < part.Width; x++)
                shape.Alphas[(part.Top + y) * shape.Width + part.Left + x] = (byte)(colors[y * part.Width + x] >> 24);
        return shape;
    }
}
