/*
 * Paints a sprite into the middle of a clear square of 256 pixels and gives it to SDL as the
 * window's icon.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

internal static unsafe class WindowIcon
{
    private const int Size = 256;

    /// <summary>The picture comes out of the cache: reading a drawing would hold up every start.</summary>
    public static void Set(SDL_Window* window, App app, string asset)
    {
        var sprite = app.Sprites.Get(asset);
        // The longer side fills the square: a sprite of 512 by 128 is painted at .5, as 256 by 64.
        using var image = app.Pictures.PaintNow(sprite, Size / Math.Max(sprite.Size.X, sprite.Size.Y)).Image!;
        using var pixels = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        pixels.Erase(SKColors.Transparent);
        image.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, (image.Width - Size) / 2,
            (image.Height - Size) / 2);
        // This surface borrows the bitmap's memory, so it must be destroyed before the bitmap is.
        var icon = SDL_CreateSurfaceFrom(Size, Size, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, pixels.GetPixels(),
            pixels.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }
}
