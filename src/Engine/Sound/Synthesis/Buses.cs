/*
 * Turns the signals that voices send into chorus, echo and room. One object serves the whole sound
 * and takes its pieces in order: rings and positions are its memory between calls, so a skipped
 * piece would tear the tails. What comes out is added to left and right, never written over them.
 */
namespace Engine;

// Echoes that the whole sound shares. Each takes its input piece by piece, and adds what it makes of it to the left and
// right channel.

internal sealed class Chorus
{
    /// <summary>
    /// The delay swings from 9 to 17 ms, 397 to 750 samples: less than the ring holds, and well
    /// behind the sample just written.
    /// </summary>
    private const double Middle = 13 * Synthesiser.Rate / 1000.0, Width = 4 * Synthesiser.Rate / 1000.0;

    // Longer than the latest sample that it asks for, and a power of two.
    private const int Ring = 1024;

    private readonly float[] ring = new float[Ring];
    private int at;

    public void Add(ReadOnlySpan<float> input, Span<float> left, Span<float> right)
    {
        for (var i = 0; i < input.Length; i++, at++)
        {
            ring[at % Ring] = input[i];
            var wave = Width * Math.Sin(2 * Math.PI * .6 * at / Synthesiser.Rate);
            left[i] += Late(at - Middle - wave);
            right[i] += Late(at - Middle + wave);
        }
    }

    private float Late(double place)
    {
        if (place < 0) return 0;
        var whole = (int)place;
        var part = (float)(place - whole);
        return ring[whole % Ring] * (1 - part) + ring[(whole + 1) % Ring] * part;
    }
}

internal sealed class Echo((double Time, double Feedback) echo)
{
    private readonly float[] ringA = new float[Math.Max(1, (int)(echo.Time * Synthesiser.Rate / 1000))];
    private readonly float[] ringB = new float[Math.Max(1, (int)(echo.Time * Synthesiser.Rate / 1000))];
    private readonly float back = (float)echo.Feedback;
    private float a, b;
    private int at;

    public void Add(ReadOnlySpan<float> input, Span<float> left, Span<float> right)
    {
        for (var i = 0; i < input.Length; i++, at = at + 1 == ringA.Length ? 0 : at + 1)
        {
            // The slot still holds what was written one ring length ago. An input returns on the
            // left, then on the right times back, then on the left times back squared, duller each
            // time through the smoothing.
            a += .35f * (ringA[at] - a);
            b += .35f * (ringB[at] - b);
            left[i] += a;
            right[i] += b;
            ringA[at] = input[i] + back * b;
            ringB[at] = back * a;
        }
    }
}

internal sealed class Room
{
    private static readonly int[] Lengths = [1009, 1201, 1427, 1613, 1831, 2017, 2239, 2473];

    private readonly float[][] rings = [.. Lengths.Select(static length => new float[length])];
    private readonly int[] places = new int[Lengths.Length];
    private readonly float[] lows = new float[Lengths.Length], gains;
    private readonly float open;
    private readonly AllPass first = new(225), second = new(556);

    public Room((double Seconds, double Damping) room)
    {
        // Longer lines lose more per trip, so that all fall by 60 dB in the given seconds: at .9 s
        // the shortest keeps .84, the longest .65.
        gains = [.. Lengths.Select(length => (float)Math.Pow(10, -3 * length / (room.Seconds * Synthesiser.Rate)))];
        open = (float)(1 - Math.Exp(-2 * Math.PI * room.Damping / Synthesiser.Rate));
    }

    public void Add(ReadOnlySpan<float> input, Span<float> left, Span<float> right)
    {
        Span<float> low = lows, gain = gains, y = stackalloc float[8];
        for (var i = 0; i < input.Length; i++)
        {
            var x = second.Next(first.Next(input[i]));
            var sum = 0f;
            for (var k = 0; k < 8; k++)
            {
                low[k] += open * (rings[k][places[k]] - low[k]);
                sum += y[k] = low[k] * gain[k];
            }
            // Needs the finished sum, hence a second loop. With eight lines a quarter of the sum
            // mixes them without gain or loss of energy; another count needs 2 divided by it.
            for (var k = 0; k < 8; k++)
            {
                rings[k][places[k]] = x + y[k] - sum / 4;
                if (++places[k] == rings[k].Length) places[k] = 0;
            }
            left[i] += (y[0] - y[2] + y[4] - y[6]) / 2;
            right[i] += (y[1] - y[3] + y[5] - y[7]) / 2;
        }
    }

    private sealed class AllPass(int length)
    {
        private readonly float[] ring = new float[length];
        private int at;

        public float Next(float x)
        {
            var old = ring[at];
            // An impulse of 1 leaves as -.6 at once, then as .64 and .384 after one and two
            // lengths.
            var v = x + .6f * old;
            ring[at] = v;
            if (++at == length) at = 0;
            return old - .6f * v;
        }
    }
}
