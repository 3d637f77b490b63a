/*
 * Reads one picture file, either as an SVG drawing or as an encoded image, decided by the ending
 * of its path alone. ReadBox finds the size without painting. ReadContent gives the bytes, with
 * tones already replaced in drawings, and the painter uses them both as part of its cache key and
 * as the input of Paint. Files that can't be understood raise InvalidDataException, which the
 * painter turns into a placeholder when it happens while painting.
 */
using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>A drawing or photograph on disk, perhaps in other tones. Any thread may read it.</summary>
internal sealed partial class PictureFile(string path, Dictionary<string, string>? tones)
{
    public string Path => path;

    private bool IsDrawing => path.EndsWith(".svg", StringComparison.OrdinalIgnoreCase);

    /// <summary>Its view box, y down, without reading more than needed.</summary>
    public Box ReadBox()
    {
        if (!IsDrawing)
        {
            using var codec = SKCodec.Create(path) ?? throw new InvalidDataException("no picture that can be read");
            return new Box(0, 0, codec.Info.Width, codec.Info.Height);
        }
        // The pattern needs the closing quote, so a view box cut off at the end of the head
        // doesn't match with a shortened number; the whole file is read instead.
        var head = ViewBox().Match(ReadHead());
        if (!head.Success) head = ViewBox().Match(File.ReadAllText(path));
        if (!head.Success) throw new InvalidDataException("the drawing names no view box");
        // The first group is the whole match and is skipped. A view box of "0 0 24 12.5" gives the
        // sides 0, 0, 24 and 12.5.
        float[] sides = [.. head.Groups.Values.Skip(1).Select(side => Number(side.Value))];
        var box = new Box(sides[0], sides[1], sides[2], sides[3]);
        return box is { Width: > 0, Height: > 0 } ? box : throw new InvalidDataException("the view box is empty");
    }

    /// <summary>Where nearly every drawing names its view box.</summary>
    private string ReadHead()
    {
        Span<byte> head = stackalloc byte[512];
        using var file = File.OpenHandle(path);
        return Encoding.UTF8.GetString(head[..RandomAccess.Read(file, head, 0)]);
    }

    /// <summary>Everything that decides how the picture looks.</summary>
    public byte[] ReadContent()
    {
        var bytes = File.ReadAllBytes(path);
        // Tones are put in here rather than while painting, so that other tones give other bytes
        // and thus another cache key. Photographs pass unchanged.
        return tones is null || !IsDrawing
            ? bytes
            : Encoding.UTF8.GetBytes(ToneTable.Replace(Encoding.UTF8.GetString(bytes), tones));
    }

    /// <summary>Paints the content into a canvas whose units are the picture's own.</summary>
    public void Paint(byte[] content, SKCanvas canvas)
    {
        if (IsDrawing)
        {
            using var svg = new SKSvg();
            canvas.DrawPicture(svg.FromSvg(Encoding.UTF8.GetString(content))
                ?? throw new InvalidDataException("the drawing is damaged"));
            return;
        }
        using var image = SKImage.FromEncodedData(content) ?? throw new InvalidDataException("the picture is damaged");
        Draw(image, canvas);
    }

    /// <summary>
    /// One image pixel covers one canvas unit, and the canvas's own scale does the resizing; the
    /// mipmaps keep strongly shrunk images smooth.
    /// </summary>
    public static void Draw(SKImage image, SKCanvas canvas) =>
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>
    /// Only the first two numbers may be negative, and commas or white space may part them.
    /// </summary>
    [GeneratedRegex("""<svg[^>]*viewBox="\s*([-\d.]+)[\s,]+([-\d.]+)[\s,]+([\d.]+)[\s,]+([\d.]+)""")]
    private static partial Regex ViewBox();
}
