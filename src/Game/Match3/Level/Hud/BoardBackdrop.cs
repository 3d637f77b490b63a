using SkiaSharp;

namespace MatchGame.UI;

/// <summary>A place of the story behind the board: out of focus and veiled, so that it never draws the eye.</summary>
public static class BoardBackdrop
{
    /// <summary>More pixels would show nothing more of a picture that is out of focus.</summary>
    public const float LargestPainting = 540;

    private const float Softness = 2.6f, Shade = 150;

    private static readonly Vector2 Size = new(Screen.ReferenceWidth, Screen.ReferenceHeight);
    private static readonly SKColor Veil = new(0xC9, 0xA6, 0xF0, 0x38);

    /// <summary>The level's name stands there in white.</summary>
    private static readonly SKColor Top = new(0x5A, 0x2B, 0x98, 0xE0);

    /// <summary>Knows a scene by the name of its drawing, and a room by its name and a style: "studio-b".</summary>
    public static Sprite? Of(string name)
    {
        var place = name is [.. var room, '-', var style] ? StoryPlace.Find(room, style) : StoryPlace.Find(name);
        return place is null ? null : Sprite.Composed($"backdrop {name}", Size, canvas => Paint(canvas, place));
    }

    private static void Paint(SKCanvas canvas, StoryPlace place)
    {
        using (var lens = SKImageFilter.CreateBlur(Softness, Softness, SKShaderTileMode.Clamp))
        using (var unfocused = new SKPaint { ImageFilter = lens })
        {
            canvas.SaveLayer(unfocused);
            canvas.Translate((Size.X - place.Width) / 2, 0);
            place.PaintOn(canvas);
            canvas.Restore();
        }
        canvas.DrawColor(Veil, SKBlendMode.SrcOver);
        using var fading = SKShader.CreateLinearGradient(
            default, new SKPoint(0, Shade), [Top, Top.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var shade = new SKPaint { Shader = fading };
        canvas.DrawRect(0, 0, Size.X, Shade, shade);
    }
}
