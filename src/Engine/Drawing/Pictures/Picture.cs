using SkiaSharp;

namespace Engine;

/// <summary>Other ways to show the same sprite.</summary>
[Flags]
internal enum Look : byte
{
    Plain = 0,
    Grey = 1,

    /// <summary>Colour without cover, so that it adds light.</summary>
    Glows = 2,

    /// <summary>With its clear edges, for shapes that are not simple parts of it.</summary>
    Whole = 4,

    /// <summary>Painted half a pixel further to the right, for letters between two pixels.</summary>
    HalfPixel = 8,

    /// <summary>Its shape alone, in white.</summary>
    Flat = 16,

    /// <summary>Of the flat shape only what is more than half opaque.</summary>
    Solid = 32,
}

/// <summary>A sprite that was painted at one scale. Its clear edges are cut off, so that they cost nothing.</summary>
internal sealed class Picture
{
    /// <summary>Pixels for one unit of the sprite.</summary>
    public required float Scale { get; init; }

    /// <summary>What is left of the painting, in its pixels, y down.</summary>
    public required SKRectI Part { get; init; }

    /// <summary>The pixels, until the graphics card has them.</summary>
    public SKImage? Image { get; set; }

    public required bool Opaque { get; init; }

    /// <summary>It lives shortly, so it gets a texture of its own.</summary>
    public bool Alone { get; init; }

    /// <summary>Why it is only a placeholder.</summary>
    public string? Fault { get; init; }

    /// <summary>Where it lies on the graphics card.</summary>
    public Sheet? Sheet { get; set; }

    /// <summary>From the picture's own pixels to those of its sheet.</summary>
    public Vector2 OnSheet { get; set; }

    public long Bytes => (long)Part.Width * Part.Height * 4;

    /// <summary>The last drawing that had a use for it, or before which it was painted.</summary>
    public int Seen { get; private set; }

    public void Touch(int drawing)
    {
        Seen = drawing;
        Sheet?.Seen = drawing;
    }

    /// <summary>Nothing shows it any more.</summary>
    public void Release()
    {
        if (Sheet is { } sheet) sheet.Released = true;
        Image?.Dispose();
        Image = null;
    }
}
