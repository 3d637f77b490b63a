using SkiaSharp;

namespace Engine;

/// <summary>A picture by name. It is painted when it is first drawn, at the size that the screen needs.</summary>
public sealed partial class Sprite : IAsset
{
    public required string Name { get; init; }

    /// <summary>Natural size in canvas units.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>As shares of the size, from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>The parts at left, bottom, right and top that keep their shape when the picture is stretched, in its own units.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Draws the picture on a canvas of its size, y down; the canvas is scaled already.</summary>
    internal Action<SKCanvas> Paint { get; init; } = static _ => { };

    /// <summary>A picture that code draws: a glyph, a disc, a soft spot. Equal names share one painting.</summary>
    public static Sprite Painted(string name, Vector2 size, Action<SKCanvas> paint) => new() { Name = name, Size = size, Paint = paint };
}
