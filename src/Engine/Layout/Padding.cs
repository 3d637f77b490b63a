namespace Engine;

/// <summary>Room kept free inside the four edges.</summary>
public readonly record struct Padding(float Left, float Right, float Top, float Bottom)
{
    public Padding(float all) : this(all, all, all, all) { }

    /// <summary>At the edge where an axis starts: left or top.</summary>
    public float Before(Axis axis) => axis == Axis.Horizontal ? Left : Top;

    public float Sum(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;
}
