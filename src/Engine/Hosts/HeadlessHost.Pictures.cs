/*
 * Renders the game's present state into an image without stepping a frame, and can save that as a
 * PNG and report at once whether it shows anything.
 */
using SkiaSharp;

namespace Engine;

public sealed partial class HeadlessHost
{
    private MemoryPainter? painter;

    /// <summary>Draws the game as it is now.</summary>
    public SKImage Draw()
    {
        App.Enter();
        App.Layout.RebuildAll();
        return (painter ??= App.Own(new MemoryPainter(App))).Draw();
    }

    public void SavePicture(string path) => Shoot(path, static _ => { });

    public void Shoot(string path, Action<bool> done)
    {
        using var image = Draw();
        Save(image, path);
        using var pixels = image.PeekPixels();
        var colors = pixels.GetPixelSpan<uint>();
        // A pixel unlike the first one counts as content, so a picture of one colour, whichever it
        // is, gives false.
        done(colors.ContainsAnyExcept(colors[0]));
    }

    private static void Save(SKImage image, string path)
    {
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        // File.Create makes no folders, so a missing one must exist before it.
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
