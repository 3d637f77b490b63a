using SkiaSharp;

namespace Engine;

public sealed partial class Figure
{
    /// <summary>
    /// A part of what it shows now, in its node's space, as one picture. Equal names share one painting.
    /// </summary>
    public Sprite Still(string name, Box part)
    {
        var quads = new QuadList();
        PaintSlots(quads);
        Quad[] seen = [.. quads.Quads.Where(quad =>
            part.Overlaps(Box.Around([quad.A.Position, quad.B.Position, quad.C.Position, quad.D.Position])))];
        return Sprite.Painted(name, part.Size, canvas =>
        {
            canvas.ClipRect(SKRect.Create(part.Width, part.Height));
            canvas.Scale(1, -1);
            canvas.Translate(-part.X, -part.Max.Y);
            foreach (var quad in seen) PaintStill(quad, canvas);
        });
    }

    /// <summary>Shows the animation of a track at that second; its events on the way are not told.</summary>
    public void Seek(float seconds, int track = 0)
    {
        if (Track(track) is not { Animation: { } animation } line) return;
        line.Time = Math.Clamp(seconds, 0, animation.Duration);
        line.NextEvent = animation.Events.Count(passed => passed.Time < line.Time);
        PoseChanged();
    }

    private static void PaintStill(in Quad quad, SKCanvas canvas)
    {
        var (sprite, corner) = (quad.Sprite!, quad.B.Position);
        var (right, down) = ((quad.C.Position - corner) / sprite.Size.X, (quad.A.Position - corner) / sprite.Size.Y);
        using var faded = new SKPaint { Color = SKColors.White.WithAlpha((byte)(quad.A.Color.A * byte.MaxValue)) };
        var before = quad.A.Color.A < 1 ? canvas.SaveLayer(faded) : canvas.Save();
        canvas.Concat(new SKMatrix(right.X, down.X, corner.X, right.Y, down.Y, corner.Y, 0, 0, 1));
        sprite.PaintOn(canvas);
        canvas.RestoreToCount(before);
    }
}
