using SkiaSharp;

namespace Tools;

/// <summary>A picture that was saved, and what stands under it on a sheet.</summary>
internal sealed record SheetPicture(string File, string Name, bool IsFaulty = false);

/// <summary>Pictures of screens side by side, each over its name; a faulty one is marked red.</summary>
internal static class ContactSheet
{
    private const int Columns = 6, MostPictures = 2 * Columns, Width = 330, Gap = 6, Caption = 26;

    private static readonly SKColor Paper = new(0x2B, 0x22, 0x40), Alarm = new(0xFF, 0x6A, 0x6A);

    /// <summary>Fills as many sheets as it takes; a number is added to the path of each.</summary>
    public static void SaveAll(IEnumerable<SheetPicture> pictures, (int Width, int Height) size, string path)
    {
        var files = new AssetFiles(AssetFiles.Locate());
        foreach (var (page, some) in pictures.Chunk(MostPictures).Index())
            Save(some, (float)size.Height / size.Width, files, $"{path}-{page + 1:00}.jpg");
    }

    private static void Save(SheetPicture[] pictures, float shape, AssetFiles files, string path)
    {
        var cell = new SKSizeI(Width + Gap, (int)(Width * shape) + Caption);
        var rows = (pictures.Length + Columns - 1) / Columns;
        using var bitmap = new SKBitmap(Math.Min(Columns, pictures.Length) * cell.Width, rows * cell.Height);
        using var canvas = new SKCanvas(bitmap);
        using var face = SKTypeface.FromFile(files.Find("fonts/Baloo2-Bold.ttf"));
        using var font = new SKFont(face, 17);
        using var ink = new SKPaint { IsAntialias = true };
        canvas.Clear(Paper);
        foreach (var (index, shown) in pictures.Index())
        {
            var (row, column) = Math.DivRem(index, Columns);
            var place = SKRect.Create(column * cell.Width + Gap / 2, row * cell.Height, Width, Width * shape);
            using var picture = File.Exists(shown.File) ? SKImage.FromEncodedData(shown.File) : null;
            if (picture is not null)
                canvas.DrawImage(picture, place, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            ink.Color = shown.IsFaulty ? Alarm : SKColors.White;
            canvas.DrawText(shown.Name, place.MidX, place.Bottom + font.Size, SKTextAlign.Center, font, ink);
        }
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Jpeg, 88);
    }
}
