using SkiaSharp;

namespace Engine;

/// <summary>A picture by name. It is painted when it is first drawn, at the size that the screen needs.</summary>
public sealed partial class Sprite : IAsset, IEquatable<Sprite>
{
    private int hash;

    public required string Name { get; init; }

    /// <summary>Natural size in canvas units.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>
    /// Where its drawing's view box begins, y down: the place of a part in the larger picture that it was drawn for.
    /// </summary>
    public Vector2 Origin { get; init; }

    /// <summary>As shares of the size, from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>
    /// The parts at left, bottom, right and top that keep their shape when the picture is stretched, in its own units.
    /// </summary>
    public Vector4 Border { get; init; }

    /// <summary>Draws the picture on a canvas of its size, y down; the canvas is scaled already.</summary>
    internal Action<SKCanvas>? Paint { get; init; }

    /// <summary>Where it comes from when code does not draw it.</summary>
    internal PictureFile? File { get; init; }

    /// <summary>Painters may work on it beside the game; other code may only draw on the game's own thread.</summary>
    internal bool PaintsBeside { get => field || File is not null; private init; }

    /// <summary>What it shows. One drawing may go by several names, and is painted once.</summary>
    internal string Content { get => field ?? Name; init; }

    /// <summary>Pixels that exist already.</summary>
    internal Picture? Ready { get; init; }

    /// <summary>A plain white field, for quads that show only a colour.</summary>
    internal static Sprite Blank { get; } =
        Painted("blank", new Vector2(4), static canvas => canvas.Clear(SKColors.White));

    /// <summary>Pixels inside the blank picture, by the corner of a quad.</summary>
    internal static Vector2 BlankCorner(int corner) => new(corner < 2 ? 1 : 3, corner is 0 or 3 ? 3 : 1);

    /// <summary>A picture that code draws: a glyph, a disc, a soft spot. Equal names share one painting.</summary>
    public static Sprite Painted(string name, Vector2 size, Action<SKCanvas> paint) =>
        new() { Name = name, Size = size, Paint = paint };

    /// <summary>
    /// Pictures put together by code that touches nothing else of the game, so that any thread may run it.
    /// </summary>
    public static Sprite Composed(string name, Vector2 size, Action<SKCanvas> paint) =>
        new() { Name = name, Size = size, Paint = paint, PaintsBeside = true };

    /// <summary>The file that it shows; none when code draws it.</summary>
    public string? Path => File?.Path;

    /// <summary>Paints it at once on a canvas of its size, y down.</summary>
    public void PaintOn(SKCanvas canvas)
    {
        File?.Paint(File.ReadContent(), canvas);
        Paint?.Invoke(canvas);
    }

    public bool Equals(Sprite? other) => ReferenceEquals(this, other) || other is not null
        && GetHashCode() == other.GetHashCode() && Content == other.Content;

    public override bool Equals(object? other) => Equals(other as Sprite);

    public override int GetHashCode() => hash != 0 ? hash : hash = Content.GetHashCode() | 1;
}
