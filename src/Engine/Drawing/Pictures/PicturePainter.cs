using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>Turns sprites into pixels, or fetches them from the cache of earlier runs. Any thread may use it.</summary>
internal sealed class PicturePainter(PackedCache cache)
{
    /// <summary>Changes whenever the same content would be painted otherwise.</summary>
    private const int Version = 2;

    private const int Largest = 4096;
    private const ulong OpaqueNote = 1UL << 63;

    private int painted;

    /// <summary>How many drawings were not in the cache.</summary>
    public int Painted => painted;

    public static float MostScale(Sprite sprite) => Largest / Math.Max(sprite.Size.X, sprite.Size.Y);

    /// <summary>Pixels of a sprite at a scale. What can't be painted becomes a placeholder.</summary>
    public Picture Paint(Sprite sprite, Look look, float scale)
    {
        scale = Math.Min(scale, MostScale(sprite));
        try
        {
            return sprite.File is { } file
                ? PaintFile(file, sprite.Size, look, scale)
                : PaintNew(sprite.Paint!, sprite.Size, look | Look.Whole, scale);
        }
        catch (Exception e)
        {
            // A damaged drawing can fail in any way, and on a painter's thread that would end the process.
            return PaintNew(canvas => SpriteShelf.PaintPlaceholder(canvas, sprite.Size), sprite.Size, look, scale,
                $"Picture \"{sprite.Name}\": {e.Message}");
        }
    }

    private Picture PaintFile(PictureFile file, Vector2 size, Look look, float scale)
    {
        var content = file.ReadContent();
        var key = PackedCache.KeyOf(content, MemoryMarshal.AsBytes<float>([scale, (float)look, Version]));
        if (cache.Find(key, out var entry) && Unpack(entry, scale) is { } kept) return kept;
        Interlocked.Increment(ref painted);
        var picture = PaintNew(canvas => file.Paint(content, canvas), size, look, scale);
        using var pixels = picture.Image!.PeekPixels();
        cache.Write(key, Note(picture), pixels.GetPixelSpan());
        return picture;
    }

    private Picture? Unpack(in CacheEntry entry, float scale)
    {
        var note = entry.Note;
        int Part(int place) => (int)(note >> place * 15 & 0x7FFF);
        var part = SKRectI.Create(Part(0), Part(1), Part(2), Part(3));
        var opaque = (note & OpaqueNote) != 0;
        if (entry.Length != part.Width * part.Height * 4) return null;
        using var bitmap = new SKBitmap(Info(part.Width, part.Height, opaque));
        return cache.Read(entry, bitmap.GetPixelSpan()) ? Keep(bitmap, part, scale, opaque) : null;
    }

    private static ulong Note(Picture picture) =>
        (uint)picture.Part.Left | (ulong)picture.Part.Top << 15
        | (ulong)picture.Part.Width << 30 | (ulong)picture.Part.Height << 45
        | (picture.Opaque ? OpaqueNote : 0);

    private static Picture PaintNew(Action<SKCanvas> paint, Vector2 size, Look look, float scale, string? fault = null)
    {
        // The last pixel may be covered in part only.
        var (width, height) = (Math.Max(1, (int)MathF.Ceiling(size.X * scale - .01f)),
            Math.Max(1, (int)MathF.Ceiling(size.Y * scale - .01f)));
        using var bitmap = new SKBitmap(Info(width, height, false));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
        {
            if ((look & Look.HalfPixel) != 0) canvas.Translate(.5f, 0);
            canvas.Scale(scale);
            paint(canvas);
        }
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var part = (look & Look.Whole) != 0 ? SKRectI.Create(width, height) : Pixels.Trim(pixels, width, height);
        var opaque = part.Width == width && part.Height == height && (look & Look.Glows) == 0
            && Pixels.AllOpaque(pixels);
        Pixels.Apply(look, pixels);
        using var rest = new SKBitmap(Info(part.Width, part.Height, opaque));
        Pixels.Copy(pixels, width, part, MemoryMarshal.Cast<byte, uint>(rest.GetPixelSpan()));
        return Keep(rest, part, scale, opaque, fault);
    }

    /// <summary>An image that shares the bitmap's pixels, which never change again.</summary>
    private static Picture Keep(SKBitmap bitmap, SKRectI part, float scale, bool opaque, string? fault = null)
    {
        bitmap.SetImmutable();
        return new Picture
        {
            Scale = scale, Part = part, Opaque = opaque, Fault = fault, Image = SKImage.FromBitmap(bitmap)
        };
    }

    private static SKImageInfo Info(int width, int height, bool opaque) =>
        new(width, height, SKColorType.Rgba8888, opaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
}
