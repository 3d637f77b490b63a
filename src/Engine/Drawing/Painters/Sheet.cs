using System.Collections.Immutable;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A texture on the graphics card: many small pictures side by side, or a single large one. Only the drawing thread
/// may touch it.
/// </summary>
internal sealed unsafe class Sheet : IDisposable
{
    /// <summary>
    /// Each picture that is added has the whole sheet shrunk anew; without a graphics card that takes 60 ms at a side
    /// of 2048.
    /// </summary>
    public const int Side = 512;

    /// <summary>Larger pictures get a texture of their own.</summary>
    private const int LargestPart = 250;

    /// <summary>What the drawing library calls each way of sampling.</summary>
    public static readonly ImmutableArray<SKSamplingOptions> Ways =
        [new(SKFilterMode.Nearest), new(SKFilterMode.Linear), new(SKFilterMode.Linear, SKMipmapMode.Linear)];

    private readonly CardTexture? texture;
    private readonly SKSurface? surface;
    private readonly SKShader?[] shaders = new SKShader?[3];
    private SKImage? snapshot;
    private int x, y, rowHeight;

    /// <summary>An empty sheet for small pictures.</summary>
    public Sheet(GRContext context)
    {
        var clear = NativeMemory.AllocZeroed(Side * Side, sizeof(uint));
        texture = new CardTexture(context, Side, Side, SKAlphaType.Premul, clear);
        NativeMemory.Free(clear);
        Bytes = Side * Side * 4 * 4 / 3;
    }

    /// <summary>A texture for one picture alone.</summary>
    public Sheet(GRContext context, Picture picture)
    {
        using (var pixels = picture.Image!.PeekPixels())
        {
            var content = (void*)pixels.GetPixels();
            texture = new CardTexture(context, pixels.Width, pixels.Height, pixels.AlphaType, content);
        }
        Bytes = picture.Bytes * 4 / 3;
        Pinned = picture.Alone;
        Hold(picture, Vector2.Zero);
    }

    /// <summary>A surface that somebody else draws on.</summary>
    public Sheet(SKSurface drawnOn) => surface = drawnOn;

    public long Bytes { get; }

    /// <summary>The last drawing that showed something of it.</summary>
    public int Seen { get; set; }

    /// <summary>Its picture can't be painted again, so it stays until it is released.</summary>
    public bool Pinned { get; }

    /// <summary>Its only picture is not needed any more.</summary>
    public bool Released { get; set; }

    /// <summary>Its smaller copies are out of date.</summary>
    public bool IsOutgrown => texture is { Shrunk: false };

    /// <summary>Something of it was drawn much smaller all the same.</summary>
    public bool WantsShrinking { get; private set; }

    public static bool Suits(Picture picture) =>
        !picture.Alone && picture.Part.Width <= LargestPart && picture.Part.Height <= LargestPart;

    /// <summary>What quads are filled with. In haste, small ones may be rough until the sheet is shrunk.</summary>
    public SKShader Shader(Sampling sampling, bool inHaste)
    {
        if (sampling == Sampling.Shrunk && IsOutgrown)
            if (inHaste)
            {
                sampling = Sampling.Smooth;
                WantsShrinking = true;
            }
            else Shrink();
        return shaders[(int)sampling] ??= (texture?.Image ?? (snapshot ??= surface!.Snapshot()))
            .ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, Ways[(int)sampling]);
    }

    public void Shrink()
    {
        texture!.Shrink();
        WantsShrinking = false;
    }

    /// <summary>Puts a picture into the next free place; false when there is none.</summary>
    public bool Add(Picture picture)
    {
        // One pixel repeats the edge, one stays clear, so that neighbours never shine through.
        var (width, height) = (picture.Part.Width + 3, picture.Part.Height + 3);
        if (x + width > Side)
        {
            x = 0;
            y += rowHeight;
            rowHeight = 0;
        }
        if (y + height > Side) return false;
        var padded = (uint*)NativeMemory.Alloc((nuint)((width - 1) * (height - 1)), sizeof(uint));
        Pad(picture.Image!, new Span<uint>(padded, (width - 1) * (height - 1)));
        texture!.Put(x, y, width - 1, height - 1, padded);
        NativeMemory.Free(padded);
        Hold(picture, new Vector2(x + 1, y + 1));
        x += width;
        rowHeight = Math.Max(rowHeight, height);
        return true;
    }

    private void Hold(Picture picture, Vector2 at)
    {
        picture.Sheet = this;
        picture.OnSheet = at;
        picture.Image!.Dispose();
        picture.Image = null;
    }

    /// <summary>The same pixels with each edge repeated once.</summary>
    private static void Pad(SKImage image, Span<uint> to)
    {
        using var pixels = image.PeekPixels();
        var from = MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan());
        var width = image.Width + 2;
        for (var row = 0; row < image.Height + 2; row++)
        {
            var source =
                from.Slice(Math.Clamp(row - 1, 0, image.Height - 1) * pixels.RowBytes / sizeof(uint), image.Width);
            var target = to.Slice(row * width, width);
            source.CopyTo(target[1..]);
            target[0] = source[0];
            target[^1] = source[^1];
        }
    }

    /// <summary>What is drawn on the surface next would otherwise first copy all of it.</summary>
    public void ForgetSnapshot()
    {
        foreach (var shader in shaders) shader?.Dispose();
        Array.Clear(shaders);
        snapshot?.Dispose();
        snapshot = null;
    }

    public void Dispose()
    {
        ForgetSnapshot();
        texture?.Dispose();
        surface?.Dispose();
    }
}
