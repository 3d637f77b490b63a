using SkiaSharp;

namespace Engine;

// Pixels cost more than calls: what lies undermost and rests is kept as one picture and copied.
public sealed partial class GpuPainter
{
    /// <summary>Drawings without a change after which something counts as resting.</summary>
    private const int Rest = 10;

    /// <summary>How many screens the resting parts must cover to be worth a copy.</summary>
    private const float Worth = 1.5f;

    private readonly List<Graphic> still = [];
    private readonly SKPaint copy = new() { BlendMode = SKBlendMode.Src };
    private SKImage? stillPicture;
    private int stillSince;

    private protected override int PaintStill(ReadOnlySpan<DrawEntry> entries)
    {
        if (stillPicture is not null && !StillHolds(entries)) ForgetStill();
        var (resting, area) = Resting(entries);
        if (area < Worth) return PaintCopy();
        Draw(entries[PaintCopy()..resting]);
        Flush();
        // What is still rough must not be kept.
        if (sheets.Exists(static sheet => sheet.WantsShrinking)) return resting;
        ForgetStill();
        for (var i = 0; i < resting; i++) still.Add(entries[i].Graphic);
        stillPicture = target!.Snapshot(ScreenPart);
        stillSince = Pass;
        return resting;
    }

    private SKRectI ScreenPart =>
        SKRectI.Create((int)app.Screen.Margin.X, (int)app.Screen.Margin.Y, (int)app.Screen.Width,
            (int)app.Screen.Height);

    private int PaintCopy()
    {
        if (stillPicture is not null) CopyStill(stillPicture, Target);
        return still.Count;
    }

    private void CopyStill(SKImage picture, SKCanvas canvas) =>
        canvas.DrawImage(picture, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), copy);

    private bool StillHolds(ReadOnlySpan<DrawEntry> entries)
    {
        if (entries.Length < still.Count || stillPicture!.Width != (int)app.Screen.Width
            || stillPicture.Height != (int)app.Screen.Height)
            return false;
        for (var i = 0; i < still.Count; i++)
            if (entries[i].Graphic != still[i] || entries[i].Graphic.Drawn.Changed >= stillSince || !IsFree(entries[i]))
                return false;
        return true;
    }

    /// <summary>
    /// How many entries from the undermost on rest, and how many screens those cover that are no part of the copy.
    /// </summary>
    private (int Count, float Screens) Resting(ReadOnlySpan<DrawEntry> entries)
    {
        var (all, area) = (new Box(Vector2.Zero, app.Screen.Pixels), 0f);
        var count = 0;
        for (; count < entries.Length && entries[count].Graphic.Drawn.Changed < Pass - Rest
            && IsFree(entries[count]); count++)
        {
            if (count < still.Count) continue;
            var size = entries[count].Graphic.Drawn.Bounds.Overlap(all).Size;
            area += size.X * size.Y;
        }
        return (count, area / (all.Width * all.Height));
    }

    private void ForgetStill()
    {
        stillPicture?.Dispose();
        stillPicture = null;
        still.Clear();
    }
}
