using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>A drawing as the icon of the program, in its window and in what is published.</summary>
public static unsafe class ProgramIcon
{
    private const int WindowSize = 256;

    /// <summary>The drawing in the middle of a square.</summary>
    public static SKBitmap Paint(App app, string asset, int size)
    {
        var sprite = app.Sprites.Get(asset);
        using var image = app.Pictures.PaintNow(sprite, size / Math.Max(sprite.Size.X, sprite.Size.Y)).Image!;
        var pixels = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        pixels.Erase(SKColors.Transparent);
        image.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, (image.Width - size) / 2,
            (image.Height - size) / 2);
        return pixels;
    }

    /// <summary>The picture comes out of the cache: reading a drawing would hold up every start.</summary>
    internal static void Set(SDL_Window* window, App app, string asset)
    {
        using var pixels = Paint(app, asset, WindowSize);
        var icon = SDL_CreateSurfaceFrom(WindowSize, WindowSize, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888,
            pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }
}
