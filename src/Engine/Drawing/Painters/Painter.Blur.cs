/*
 * Draws runs of blurred entries. DrawBlurred paints a run at full size on a passing sketch,
 * BlurInto shrinks and blurs that onto the sketch kept for the run's first Drawn, and the result
 * is stretched back over the visible size. The kept sketch is redone only when ContentOf gives
 * another hash.
 */
using SkiaSharp;

namespace Engine;

public abstract partial class Painter
{
    /// <summary>Draws the first entries that one blur holds, and answers how many they are.</summary>
    private int DrawBlurred(ReadOnlySpan<DrawEntry> entries)
    {
        var (first, count) = (entries[0], 1);
        while (count < entries.Length && entries[count].Blur == first.Blur && entries[count].View == first.View)
            count++;
        entries = entries[..count];
        Open(null, null);
        var size = visible.Size;
        // In target pixels. A radius of 8 is shrunk by 4 and blurred by 2; one of 3 is shrunk by 2
        // and blurred by 1.5.
        var radius = first.Blur!.Radius * pass.PixelsPerUnit;
        // A slight blur would let the coarse pixels show.
        var shrink = radius > Coarse ? Coarse : Coarse / 2;
        var small = Vector2.Max(Vector2.One, Vector2.Round(size / shrink));
        var (sketch, content) = (SketchOf(first.Drawn, small, exact: true), ContentOf(entries));
        if (sketch.Content != content)
        {
            using var sharp = MakeSketch(size);
            DrawOn(sharp, size, entries, sharp: true);
            BlurInto(sketch, sharp, radius / shrink);
            sketch.Content = content;
        }
        Paint([DrawnQuad.Stretched(sketch.Picture, size)], 1);
        return count;
    }

    private void BlurInto(Sketch sketch, Sketch sharp, float pixels)
    {
        var all = SKRect.Create(sketch.Sprite.Size.X, sketch.Sprite.Size.Y);
        var smooth = new SKSamplingOptions(SKFilterMode.Linear);
        using var small = MakeSketch(sketch.Sprite.Size);
        using (var large = sharp.Snapshot()) small.Begin().DrawImage(large, all, smooth);
        using var shrunk = small.Snapshot();
        // Clamp repeats the border pixels outward; otherwise transparency would bleed in along the
        // edges.
        using var blur = SKImageFilter.CreateBlur(pixels, pixels, SKShaderTileMode.Clamp, null, all);
        using var paint = new SKPaint { ImageFilter = blur };
        sketch.Begin().DrawImage(shrunk, 0, 0, smooth, paint);
        sketch.End();
    }
}
