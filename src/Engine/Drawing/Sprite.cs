namespace Engine;

/// <summary>A picture by name, whatever size it is painted at.</summary>
public sealed partial class Sprite
{
    public required string Name { get; init; }

    /// <summary>Natural size in canvas units.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>As shares of the size, from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>The parts at left, bottom, right and top that keep their shape when the picture is stretched.</summary>
    public Vector4 Border { get; init; }
}
