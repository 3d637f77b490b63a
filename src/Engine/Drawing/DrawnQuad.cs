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

    public Sampling Sampling;

    /// <summary>The cheapest way that looks right for this quad alone.</summary>
    public readonly Sampling Suited
    {
        get
        {
            var (wide, high) = ((Place[3] - Place[0]).Length(), (Place[1] - Place[0]).Length());
            var (widePainted, highPainted) = (MathF.Abs(Source[3].X - Source[0].X), MathF.Abs(Source[1].Y - Source[0].Y));
            if (Plain && wide == widePainted && high == highPainted && IsWhole(Place[1]) && IsWhole(Source[1])) return Sampling.Exact;
            return wide < widePainted * .8f && high < highPainted * .8f ? Sampling.Shrunk : Sampling.Smooth;
        }
    }

    private static bool IsWhole(Vector2 at) => at == Vector2.Round(at);
}

/// <summary>How pixels of a painting become pixels of the screen; each way costs about half as much again as the one before.</summary>
internal enum Sampling : byte
{
    /// <summary>One for one.</summary>
    Exact,

    /// <summary>Between four neighbours. Also for what shrinks on one axis only, which the last way would blur on both.</summary>
    Smooth,

    /// <summary>From paintings that were shrunk before.</summary>
    Shrunk,
}
