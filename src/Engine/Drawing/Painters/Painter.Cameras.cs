/*
 * Keeps the pictures of camera images up to date in two steps. While a frame is prepared, Refresh
 * aims the camera's view, refreshes its entries and notes the image in due if their content, the
 * area or the size has changed. DrawCameraImages later paints the noted sketches, before the main
 * entries that show them, and empties due.
 */
using System.Runtime.InteropServices;

namespace Engine;

public abstract partial class Painter
{
    /// <summary>Of a camera image that is larger than so many screens, only what lies on the screen is drawn.</summary>
    private const float MostScreens = 1.5f;

    private const int LongestSide = 4096;

    /// <summary>
    /// Keyed by image, so a second round of refreshing replaces what the first one noted.
    /// </summary>
    private readonly Dictionary<CameraImage, (Vector2 Size, int Content)> due = [];

    /// <summary>Brings what a camera image shows up to date, and notes whether it has to be drawn.</summary>
    private bool Refresh(CameraImage image, View outer)
    {
        var toScreen = image.Node.ToWorldMatrix * outer.ToScreen;
        var scale = new Vector2(new Vector2(toScreen.M11, toScreen.M12).Length(),
            new Vector2(toScreen.M21, toScreen.M22).Length());
        var area = AreaToDraw(image.Node.Rect, toScreen);
        var size = Vector2.Min(Vector2.Round(area.Size * scale), new Vector2(LongestSide));
        // Written as a negation so that NaN ends here too; an image without a whole pixel lacks
        // nothing.
        if (!(size.X >= 1 && size.Y >= 1)) return true;
        // Turns y around: with an area 100 high and a scale of 2, y = 100 lands on pixel row 0 and
        // y = 0 on row 200.
        var toPixels = Matrix3x2.CreateTranslation(-area.X, -area.Max.Y)
            * Matrix3x2.CreateScale(size / area.Size * new Vector2(1, -1));
        image.Sight.Aim(image.Projection * toPixels * pass.Flip);
        var entries = CollectionsMarshal.AsSpan(image.Entries);
        var all = Refresh(entries);
        var (sketch, content) = (SketchOf(image, size), HashCode.Combine(ContentOf(entries), area, size));
        if (all) image.PicturesTaken = image.Camera!.PicturesAsked;
        if (sketch.Content == content) return all;
        due[image] = (size, content);
        var used = Used(entries, size);
        var rect = image.Node.Rect;
        // Pixel rows count downward but boxes upward, hence the subtraction from the height. The
        // sketch may be larger than size, as its sides are rounded up to steps of 64, so its own
        // share is taken of whole.
        var shown = new Box(area.Lerp(new Vector2(used.X, size.Y - used.Max.Y) / size), area.Size * used.Size / size);
        var whole = sketch.Sprite.Size;
        image.Show(
            sketch.Sprite,
            new Box((shown.Min - rect.Min) / rect.Size, shown.Size / rect.Size),
            new Box(new Vector2(used.X, whole.Y - used.Max.Y) / whole, used.Size / whole));
        return all;
    }

    private Box AreaToDraw(Box rect, Matrix3x2 toScreen)
    {
        var screen = new Box(Vector2.Zero, app.Screen.Pixels);
        var pixels = rect.Width * rect.Height * MathF.Abs(toScreen.GetDeterminant());
        // On a screen of 1920 by 1080 this begins above 3,110,400 pixels. Below that the whole
        // rectangle is drawn, so moving the image leaves its area unchanged.
        var huge = pixels > MostScreens * screen.Width * screen.Height;
        return huge && Matrix3x2.Invert(toScreen, out var back) ? rect.Overlap(screen.Through(back)) : rect;
    }

    /// <summary>The whole pixels that show anything; clear ground costs nothing then.</summary>
    private static Box Used(ReadOnlySpan<DrawEntry> entries, Vector2 size)
    {
        var all = new Box(Vector2.Zero, size);
        Box? used = null;
        foreach (ref readonly var entry in entries)
            if (entry.Blur is not null) return all;
            else if (entry.Drawn.Quads.Length > 0) used = used?.Union(entry.Drawn.Bounds) ?? entry.Drawn.Bounds;
        var wide = used.GetValueOrDefault().Grow(2);
        return new Box(Vector2.Round(wide.Min), Vector2.Round(wide.Size)).Overlap(all);
    }

    private void DrawCameraImages()
    {
        foreach (var (image, (size, content)) in due)
        {
            var entries = CollectionsMarshal.AsSpan(image.Entries);
            foreach (ref readonly var entry in entries) Bring(entry.Drawn.Quads);
            DrawOn(sketches[image], size, entries, sharp: false);
            // Noted only once it is painted; until then Refresh still finds the image changed.
            sketches[image].Content = content;
        }
        due.Clear();
    }
}
