using SkiaSharp;

namespace Engine;

public sealed partial class Sprite
{
    /// <summary>The longest side that is taken from outside, in pixels.</summary>
    private const int LargestDecoded = 2048;

    /// <summary>The picture in the bytes of a PNG or JPEG file; none for anything else, or for a huge one.</summary>
    public static Sprite? Decode(byte[] bytes)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        if (codec is not { EncodedFormat: SKEncodedImageFormat.Png or SKEncodedImageFormat.Jpeg }) return null;
        var (width, height) = (codec.Info.Width, codec.Info.Height);
        if (Math.Max(width, height) > LargestDecoded || SKBitmap.Decode(codec) is not { } pixels) return null;
        pixels.SetImmutable();
        var image = SKImage.FromBitmap(pixels);
        return Painted($"decoded {PackedCache.KeyOf(bytes):x}", new Vector2(width, height),
            canvas => PictureFile.Draw(image, canvas));
    }

    /// <summary>The picture as a PNG file of that size in pixels.</summary>
    public byte[] Encode(int width, int height)
    {
        using var bitmap = new SKBitmap(width, height);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(width / Size.X, height / Size.Y);
            PaintOn(canvas);
        }
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
