using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// A texture that takes pixels as they lie in memory. The drawing library would draw every picture into its place,
/// for which a driver without a graphics card keeps 64 KB each.
/// </summary>
internal sealed unsafe class CardTexture : IDisposable
{
    private const uint Texture2D = 0x0DE1, Rgba8 = 0x8058, Rgba = 0x1908, Bytes = 0x1401;

    private readonly GRContext context;
    private readonly uint id;

    /// <summary>All of it is filled at once.</summary>
    public CardTexture(GRContext context, int width, int height, SKAlphaType alpha, void* pixels)
    {
        this.context = context;
        uint made;
        Card.Make(1, &made);
        id = made;
        Card.Bind(Texture2D, id);
        Card.Fill(Texture2D, 0, (int)Rgba8, width, height, 0, Rgba, Bytes, pixels);
        TellLibrary();
        using var texture = new GRBackendTexture(width, height, true, new GRGlTextureInfo(Texture2D, id, Rgba8));
        // From now on the library deletes it, once nothing that is still to be drawn needs it.
        Image = SKImage.FromAdoptedTexture(context, texture, GRSurfaceOrigin.TopLeft, SKColorType.Rgba8888, alpha)
            ?? throw new InvalidOperationException($"The graphics card has no room for {width} × {height} pixels.");
    }

    public SKImage Image { get; }

    /// <summary>The smaller copies fit the pixels as they are now.</summary>
    public bool Shrunk { get; private set; }

    public void Put(int x, int y, int width, int height, void* pixels)
    {
        Card.Bind(Texture2D, id);
        Card.FillPart(Texture2D, 0, x, y, width, height, Rgba, Bytes, pixels);
        TellLibrary();
        Shrunk = false;
    }

    public void Shrink()
    {
        Card.Bind(Texture2D, id);
        Card.Shrink(Texture2D);
        TellLibrary();
        Shrunk = true;
    }

    public void Dispose() => Image.Dispose();

    private void TellLibrary() => context.ResetContext(GRGlBackendState.TextureBinding);

    /// <summary>The card's own functions; they can only be found while a window has it.</summary>
    private static class Card
    {
        public static readonly delegate* unmanaged<int, uint*, void> Make =
            (delegate* unmanaged<int, uint*, void>)SDL_GL_GetProcAddress("glGenTextures");

        public static readonly delegate* unmanaged<uint, uint, void> Bind =
            (delegate* unmanaged<uint, uint, void>)SDL_GL_GetProcAddress("glBindTexture");

        public static readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> Fill =
            (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)
                SDL_GL_GetProcAddress("glTexImage2D");

        public static readonly delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> FillPart =
            (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)
                SDL_GL_GetProcAddress("glTexSubImage2D");

        public static readonly delegate* unmanaged<uint, void> Shrink =
            (delegate* unmanaged<uint, void>)SDL_GL_GetProcAddress("glGenerateMipmap");
    }
}
