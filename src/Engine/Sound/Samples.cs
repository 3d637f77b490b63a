namespace Engine;

/// <summary>What a playing sound reads: 44,100 pairs of left and right a second.</summary>
public interface ISamples
{
    /// <summary>Pairs.</summary>
    int Length { get; }

    /// <summary>
    /// Copies the pairs from a place on, and after the last the first ones again; at most one more than there are.
    /// False when they are still on their way.
    /// </summary>
    bool Read(int from, Span<short> into);
}

/// <summary>A finished sound that lies in memory.</summary>
public sealed class Samples(short[] data) : ISamples
{
    public const int Rate = 44100;

    public short[] Data => data;

    public int Length => data.Length / 2;

    public double Seconds => (double)Length / Rate;

    public bool Read(int from, Span<short> into)
    {
        var end = data.AsSpan(2 * from);
        end = end[..Math.Min(end.Length, into.Length)];
        end.CopyTo(into);
        data.AsSpan(0, into.Length - end.Length).CopyTo(into[end.Length..]);
        return true;
    }
}
