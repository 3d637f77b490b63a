using SDL;
using SkiaSharp;
using Svg.Skia;
using static SDL.SDL3;

namespace Engine;

internal static unsafe class WindowIcon
{
    private const int Size = 256;

    public static void Set(SDL_Window* window, App app, string asset)
    {
        if (app.Files.Find(asset) is not { } file) return;
        using var svg = new SKSvg();
        if (svg.Load(file) is not { } picture) return;
        using var pixels = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var painted = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        var bounds = picture.CullRect;
        painted.Canvas.Scale(Size / Math.Max(bounds.Width, bounds.Height));
        painted.Canvas.DrawPicture(picture);
        painted.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        var icon = SDL_CreateSurfaceFrom(Size, Size, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(window, icon);
        SDL_DestroySurface(icon);
    }
}
