/*
 * Holds two white pictures of 32 × 32 units, which Particles and Band fall back on when they have
 * no sprite. Shaded wraps a shader recipe in a Sprite; the recipe runs only when that is painted,
 * and its shader is disposed straight after.
 */
using SkiaSharp;

namespace Engine;

/// <summary>White pictures with soft edges, for effects that name none of their own.</summary>
internal static class SoftPictures
{
    /// <summary>
    /// White with no alpha, so that fading edges stay white instead of turning grey.
    /// </summary>
    private static readonly SKColor Clear = SKColors.White.WithAlpha(0);

    public static Sprite Spot { get; } = Shaded("soft spot", static () =>
        SKShader.CreateRadialGradient(new SKPoint(16, 16), 16, [SKColors.White, SKColors.White, Clear], [0, .25f, 1],
            SKShaderTileMode.Clamp));

    /// <summary>Runs from left to right.</summary>
    public static Sprite Band { get; } = Shaded("soft band", static () =>
        SKShader.CreateLinearGradient(default, new SKPoint(0, 32), [Clear, SKColors.White, SKColors.White, Clear],
            [0, .3f, .7f, 1], SKShaderTileMode.Clamp));

    private static Sprite Shaded(string name, Func<SKShader> shade) => Sprite.Painted(name, new Vector2(32), canvas =>
    {
        using var shader = shade();
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawPaint(paint);
    });
}
