using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A recipe turned into sound, any part of which can be written out. The same recipe always gives the same samples.
/// </summary>
internal sealed unsafe class Synthesiser : IDisposable
{
    public const int Rate = Samples.Rate;

    // What still rings when a tune ends is added to its beginning.
    private const int TuneTail = 5 * Rate;

    private readonly Recipe recipe;
    private readonly int length;

    // Those of a tune weigh some 30 MB, which the managed heap would not give back.
    private readonly float* channels;
    private readonly float peak;

    public Synthesiser(Recipe recipe, int variant)
    {
        this.recipe = recipe;
        length = LengthOf(recipe);
        channels = (float*)NativeMemory.AllocZeroed((nuint)(2 * length), sizeof(float));
        using var desk = new Desk(recipe, Score.Of(recipe, variant), length + (recipe.Tune ? TuneTail : 0));
        Track left = default, right = default;
        while (desk.Next())
        {
            left.Write(desk.Left, Left);
            right.Write(desk.Right, Right);
        }
        peak = Math.Max(Finish(Left), Finish(Right));
    }

    private Span<float> Left => new(channels, length);

    private Span<float> Right => new(channels + length, length);

    /// <summary>Pairs of left and right.</summary>
    public static int LengthOf(Recipe recipe) => Math.Max(1, (int)Math.Round(recipe.Seconds * Rate));

    public Samples ToSamples()
    {
        var data = new short[2 * length];
        Write(0, data);
        return new Samples(data);
    }

    /// <summary>Writes the pairs from a place on.</summary>
    public void Write(int from, Span<short> into)
    {
        Span<float> left = Left[from..], right = Right[from..];
        var level = (float)(Math.Pow(10, recipe.Level / 20) * short.MaxValue);
        for (var i = 0; 2 * i < into.Length; i++)
        {
            into[2 * i] = (short)MathF.Round(Press(left[i] / peak) * level);
            into[2 * i + 1] = (short)MathF.Round(Press(right[i] / peak) * level);
        }
    }

    public void Dispose() => NativeMemory.Free(channels);

    /// <summary>Fades an effect out, and tells the peak.</summary>
    private float Finish(Span<float> channel)
    {
        var fade = recipe.Tune ? length : length - length / 5;
        for (var i = fade; i < length; i++)
            channel[i] *= .5f + .5f * MathF.Cos(MathF.PI * (i - fade) / (length - fade));
        // Never 0, for everything is divided by it.
        var peak = float.Epsilon;
        foreach (var sample in channel) peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    private float Press(float x) =>
        recipe.Glue > 0 ? MathF.Tanh((float)recipe.Glue * x) / MathF.Tanh((float)recipe.Glue) : x;

    /// <summary>Takes out what does not swing, and adds what lies beyond the end to the beginning.</summary>
    private struct Track
    {
        private float x, y;
        private int at;

        public void Write(ReadOnlySpan<float> samples, Span<float> whole)
        {
            foreach (var sample in samples)
            {
                y = sample - x + .998f * y;
                x = sample;
                whole[at] += y;
                if (++at == whole.Length) at = 0;
            }
        }
    }
}
