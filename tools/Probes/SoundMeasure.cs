/*
 * Boils a sound down to four numbers that can be compared or written down. Of takes peak and
 * average straight from the samples, while Brightness cuts the sound into windows, sends each
 * through Transform and weighs the frequencies found. Samples are 16-bit, with two channels
 * interleaved, and frequencies are reckoned at 44100 samples a second.
 */
using System.Numerics;
using Engine;

namespace Tools;

/// <summary>What can be said of a sound without hearing it. Levels are in dB below full scale.</summary>
internal readonly record struct SoundMeasure(double Peak, double Average, double Seconds, double Centroid)
{
    public static SoundMeasure Of(Samples samples)
    {
        var data = samples.Data;
        double peak = 0, power = 0;
        foreach (var value in data)
        {
            // Widened to int first, because Math.Abs throws for a short of -32768.
            peak = Math.Max(peak, Math.Abs((int)value));
            power += (double)value * value;
        }
        return new SoundMeasure(Decibels(peak / 32768), Decibels(Math.Sqrt(power / data.Length) / 32768),
            samples.Seconds, Brightness(samples));
    }

    /// <summary>Whether two measurements are of the same sound, as far as different rounding allows.</summary>
    public bool Agrees(SoundMeasure other) =>
        Math.Abs(Peak - other.Peak) < .3 && Math.Abs(Average - other.Average) < .3 &&
        Math.Abs(Seconds - other.Seconds) < .001 && Math.Abs(Centroid / other.Centroid - 1) < .03;

    /// <summary>
    /// Rounding moves a level by at most .05 and the length by .0005, well within what Agrees
    /// allows.
    /// </summary>
    public SoundMeasure Rounded() =>
        new(Math.Round(Peak, 1), Math.Round(Average, 1), Math.Round(Seconds, 3), Math.Round(Centroid));

    /// <summary>
    /// Full scale gives 0 and half of it about -6; the floor turns silence into -180 instead of
    /// minus infinity.
    /// </summary>
    private static double Decibels(double share) => 20 * Math.Log10(Math.Max(share, 1e-9));

    /// <summary>The mean frequency, weighted by power, from overlapping windows over the whole sound.</summary>
    private static double Brightness(Samples samples)
    {
        // Must be a power of two for Transform.
        const int size = 4096;
        var window = new Complex[size];
        double sum = 0, weight = 0;
        // Starting half a window early puts every sample into two windows, the first ones too.
        // Their squared sine weights add up to 1, so no moment counts more than another.
        for (var start = -size / 2; start < samples.Length; start += size / 2)
        {
            for (var i = 0; i < size; i++)
            {
                var at = start + i;
                window[i] = at < 0 || at >= samples.Length
                    ? 0
                    : (samples.Data[2 * at] + samples.Data[2 * at + 1]) * Math.Sin(Math.PI * (i + .5) / size);
            }
            Transform(window);
            // Skips the constant part at 0 and the upper half, which mirrors the lower for real
            // input. Step 100 stands for 100 * 44100 / 4096, about 1077 Hz.
            for (var k = 1; k < size / 2; k++)
            {
                var power = window[k].Real * window[k].Real + window[k].Imaginary * window[k].Imaginary;
                sum += power * k * 44100 / size;
                weight += power;
            }
        }
        return weight == 0 ? 0 : sum / weight;
    }

    /// <summary>
    /// A fast Fourier transform in place.
    /// </summary>
    private static void Transform(Complex[] x)
    {
        // Here j is i with its bits reversed: of 8 places, 1 swaps with 4 and 3 with 6. Asking for
        // i < j swaps each pair once.
        for (int i = 1, j = 0; i < x.Length; i++)
        {
            var bit = x.Length >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (x[i], x[j]) = (x[j], x[i]);
        }
        // Joins neighbouring results into ones twice as long, until one spans the whole array.
        for (var length = 2; length <= x.Length; length <<= 1)
        {
            var turn = Complex.FromPolarCoordinates(1, -2 * Math.PI / length);
            for (var i = 0; i < x.Length; i += length)
            {
                var w = Complex.One;
                for (var j = 0; j < length / 2; j++, w *= turn)
                {
                    var (a, b) = (x[i + j], x[i + j + length / 2] * w);
                    x[i + j] = a + b;
                    x[i + j + length / 2] = a - b;
                }
            }
        }
    }
}
