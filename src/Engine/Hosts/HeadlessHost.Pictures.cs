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

    public void SavePicture(string path)
    {
        using var image = Draw();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
