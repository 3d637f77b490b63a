namespace Engine;

/// <summary>A finished sound: 44,100 pairs of left and right a second.</summary>
public sealed class Samples(short[] data)
{
    public const int Rate = 44100;

    public short[] Data => data;

    /// <summary>Pairs.</summary>
    public int Length => data.Length / 2;

    public double Seconds => (double)Length / Rate;
}
