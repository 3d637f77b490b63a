using SkiaSharp;

namespace Engine;

/// <summary>A surface beside the target that a painter draws on and then shows like any picture.</summary>
internal sealed class Sketch : IDisposable
{
    private readonly SKSurface surface;

    public Sketch(SKSurface surface, Vector2 size)
    {
        this.surface = surface;
        var picture = new Picture
        {
            Scale = 1,
            Part = SKRectI.Create((int)size.X, (int)size.Y),
            Opaque = false,
            Sheet = surface.Context is null ? null : new Sheet(surface),
        };
        Sprite = new Sprite { Name = "sketch", Size = size, Ready = picture };
    }

    public Sprite Sprite { get; }

    public Picture Picture => Sprite.Ready!;

    /// <summary>Stands for what is drawn on it, so that the same is not drawn again.</summary>
    public int? Content { get; set; }

    /// <summary>The last drawing that needed it.</summary>
    public int Seen { get; set; }

    /// <summary>Wipes it for a new picture.</summary>
    public SKCanvas Begin()
    {
        ForgetPicture();
        surface.Canvas.Clear(SKColors.Transparent);
        return surface.Canvas;
    }

    public void End()
    {
        if (Picture.Sheet is null) Picture.Image = surface.Snapshot();
    }

    public SKImage Snapshot() => surface.Snapshot();

    private void ForgetPicture()
    {
        Picture.Sheet?.ForgetSnapshot();
        Picture.Image?.Dispose();
        Picture.Image = null;
    }

    public void Dispose()
    {
        ForgetPicture();
        surface.Dispose();
    }
}
