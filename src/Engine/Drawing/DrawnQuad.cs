using System.Runtime.CompilerServices;

namespace Engine;

[InlineArray(4)]
internal struct Four<T>
{
    private T first;
}

/// <summary>A quad as a painter needs it: corners in pixels of the target, y down, and their places in a painted picture.</summary>
internal struct DrawnQuad
{
    public Picture Picture;
    public Four<Vector2> Place, Source;

    /// <summary>Alpha, red, green and blue from the highest byte, not multiplied.</summary>
    public Four<uint> Color;

    public bool Glows;

    /// <summary>Both rectangles are upright, neither turned nor mirrored, and the colour is one.</summary>
    public bool Plain;
}
