/*
 * Joins Skia to the window's OpenGL framebuffer, draws the game there and saves pictures of it on
 * request. Prepare comes before the window is made, the constructor after it, and Resize before
 * the first Draw, which does nothing until a surface exists. Shoot only leaves a note, which the
 * next Draw fulfils.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window's pixels on the graphics card.</summary>
internal sealed unsafe class WindowSurface : IDisposable
{
    private const uint Rgba8 = 0x8058;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* state;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;
    /// <summary>
    /// Holds one request at most; a later one takes its place.
    /// </summary>
    private (string Path, Action<bool> Done)? shot;

    public WindowSurface(SDL_Window* window, App app)
    {
        this.window = window;
        state = SDL_GL_CreateContext(window);
        if (state is null) throw NoGraphics();
        // Where the driver obeys, swapping now waits for the display, which sets the pace of the
        // frames.
        SDL_GL_SetSwapInterval(1);
        // Asking this library for functions of another one ends the process.
        using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal)
            ? 0
            : SDL_GL_GetProcAddress(name));
        context = GRContext.CreateGl(functions)
            ?? throw NoGraphics();
        Painter = new GpuPainter(app, context);
    }

    public GpuPainter Painter { get; }

    /// <summary>Something of the last drawing had no picture yet.</summary>
    public bool HadHoles => Painter.Holes > 0;

    /// <summary>To be called before the window is made.</summary>
    public static void Prepare()
    {
        if (!SDL_GL_LoadLibrary((byte*)null)) throw NoGraphics();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
        // Resize tells Skia of the same 8 bits; change both together.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
    }

    public void Resize(int width, int height)
    {
        // Skia's surface has a fixed size and rests on the target, so both are made anew, and the
        // surface goes first.
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    public void Draw()
    {
        if (surface is null || target is null) return;
        Painter.Draw(surface);
        if (shot is { } wanted)
        {
            // Cleared before the call, so that Done may ask for another picture.
            shot = null;
            // Saved before the swap, after which the back buffer's content is no longer certain.
            wanted.Done(Save(wanted.Path));
        }
        SDL_GL_SwapWindow(window);
    }

    public void Fill(Color color)
    {
        surface?.Canvas.Clear(new SKColor(color.ToArgb()));
        // Skia only records the clearing; without the flush the swap could show the old content.
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    public void Shoot(string path, Action<bool> done) => shot = (path, done);

    public void Dispose()
    {
        // What lives on the graphics card goes while its context still exists, and the context
        // itself last.
        Painter.Dispose();
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(state);
    }

    /// <summary>
    /// Reads SDL's last error, so it should be made right after the call that failed.
    /// </summary>
    private static InvalidOperationException NoGraphics() => new(
        "This computer's graphics driver lacks OpenGL 3.2, with which the game is drawn. The driver of the graphics "
            + $"card's maker usually has it. ({SDL_GetError()})");

    /// <summary>False when the picture has only one colour.</summary>
    private bool Save(string path)
    {
        using var pixels =
            new SKBitmap(new SKImageInfo(target!.Width, target.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface!.ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes, 0, 0);
        using (var file = File.Create(path)) pixels.Encode(file, SKEncodedImageFormat.Png, 100);
        // Four bytes a pixel make one uint each. The file is written in either case; a single
        // pixel unlike the first gives true.
        var colors = new ReadOnlySpan<uint>((void*)pixels.GetPixels(), pixels.Width * pixels.Height);
        return colors.ContainsAnyExcept(colors[0]);
    }
}
