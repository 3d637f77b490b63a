namespace Engine;

/// <summary>
/// Echoes that the whole sound shares. Each adds what it makes of its input to the left and right channel.
/// </summary>
internal static class Buses
{
    public static void Chorus(ReadOnlySpan<float> input, Span<float> left, Span<float> right)
    {
        const double middle = 13 * Synthesiser.Rate / 1000.0, width = 4 * Synthesiser.Rate / 1000.0;
        for (var i = 0; i < input.Length; i++)
        {
            var wave = width * Math.Sin(2 * Math.PI * .6 * i / Synthesiser.Rate);
            left[i] += Late(input, i - middle - wave);
            right[i] += Late(input, i - middle + wave);
        }
    }

    public static void Echo(ReadOnlySpan<float> input, Span<float> left, Span<float> right, double time,
        double feedback)
    {
        var length = Math.Max(1, (int)(time * Synthesiser.Rate / 1000));
        float[] ringA = new float[length], ringB = new float[length];
        float a = 0, b = 0, back = (float)feedback;
        for (int i = 0, at = 0; i < input.Length; i++, at = at + 1 == length ? 0 : at + 1)
        {
            a += .35f * (ringA[at] - a);
            b += .35f * (ringB[at] - b);
            left[i] += a;
            right[i] += b;
            ringA[at] = input[i] + back * b;
            ringB[at] = back * a;
        }
    }

    public static void Room(ReadOnlySpan<float> input, Span<float> left, Span<float> right, double seconds,
        double damping)
    {
        ReadOnlySpan<int> lengths = [1009, 1201, 1427, 1613, 1831, 2017, 2239, 2473];
        var rings = new float[8][];
        var places = new int[8];
        Span<float> low = stackalloc float[8], gain = stackalloc float[8], y = stackalloc float[8];
        low.Clear();
        for (var k = 0; k < 8; k++)
        {
            rings[k] = new float[lengths[k]];
            gain[k] = (float)Math.Pow(10, -3 * lengths[k] / (seconds * Synthesiser.Rate));
        }
        var open = (float)(1 - Math.Exp(-2 * Math.PI * damping / Synthesiser.Rate));
        AllPass first = new(225), second = new(556);
        for (var i = 0; i < input.Length; i++)
        {
            var x = second.Next(first.Next(input[i]));
            var sum = 0f;
            for (var k = 0; k < 8; k++)
            {
                low[k] += open * (rings[k][places[k]] - low[k]);
                sum += y[k] = low[k] * gain[k];
            }
            for (var k = 0; k < 8; k++)
            {
                rings[k][places[k]] = x + y[k] - sum / 4;
                if (++places[k] == rings[k].Length) places[k] = 0;
            }
            left[i] += (y[0] - y[2] + y[4] - y[6]) / 2;
            right[i] += (y[1] - y[3] + y[5] - y[7]) / 2;
        }
    }

    private static float Late(ReadOnlySpan<float> input, double at)
    {
        if (at < 0) return 0;
        var whole = (int)at;
        var part = (float)(at - whole);
        return input[whole] * (1 - part) + (part > 0 ? input[whole + 1] * part : 0);
    }

    private sealed class AllPass(int length)
    {
        private readonly float[] ring = new float[length];
        private int at;

        public float Next(float x)
        {
            var old = ring[at];
            var v = x + .6f * old;
            ring[at] = v;
            if (++at == length) at = 0;
            return old - .6f * v;
        }
    }
}
