/*
 * Renders one sounding into a span, each stage working in place on what the one before has left.
 * Write works out the frequency, lets Oscillate or Pluck fill the samples, and then runs the
 * filters, the envelope and the saturation over them. Phases and filter states start afresh with
 * each call, so a sounding can be written only from its beginning, though a shorter span cuts it
 * off. Pitch and cutoff are renewed per block, while the states carry on across blocks to avoid
 * clicks.
 */
namespace Engine;

/// <summary>Writes the wave of one layer: oscillator, filters, envelope, saturation.</summary>
internal static class ToneWriter
{
    // Frequency, filters and modulation are renewed once in so many samples.
    private const int Block = 16;

    /// <summary>Fills the samples with its beginning, or all of it.</summary>
    public static void Write(Sounding sounding, Span<float> samples)
    {
        var tone = sounding.Layer;
        // Tone 69 is 440 Hz; tone 57 with a Multiple of 2 gives 220 * 2 = 440 as well. A fixed
        // frequency ignores tone, cents and multiple, but the shift of a grain still moves it.
        var unshifted = tone.Fixed > 0
            ? tone.Fixed
            : 440 * Math.Pow(2, (sounding.Tone - 69 + tone.Cents / 100) / 12) * tone.Multiple;
        var frequency = Math.Pow(2, sounding.Shift / 12) * unshifted;
        if (tone.Wave == Wave.Pluck) Pluck(samples, tone, frequency);
        else Oscillate(samples, tone, frequency, sounding);
        var shift = Math.Pow(2, sounding.Shift / 12);
        if (tone.HighPass.On) Filter(samples, tone.HighPass, frequency, shift, tone.Resonance, FilterKind.High);
        if (tone.BandPass.On) Filter(samples, tone.BandPass, frequency, shift, tone.Resonance, FilterKind.Band);
        if (tone.LowPass.On) Filter(samples, tone.LowPass, frequency, shift, tone.Resonance, FilterKind.Low);
        // The envelope comes before the saturation, so a note is distorted most where it is loud
        // and gets cleaner as it fades.
        new Envelope(tone, sounding.Held).Apply(samples);
        if (tone.Drive > 0) Saturate(samples, (float)tone.Drive);
    }

    private static void Oscillate(Span<float> samples, Tone tone, double frequency, Sounding sounding)
    {
        double phase = 0, modulator = 0, width = tone.PulseWidth;
        // A copy, so the row in the sounding stays unused and a second rendering gets the same
        // noise.
        var chance = sounding.Chance;
        for (var start = 0; start < samples.Length; start += Block)
        {
            var ms = start * 1000.0 / Synthesiser.Rate;
            // Turns per sample. The cap keeps the pitch below half the sample rate, and the two
            // edges that Smooth rounds from overlapping.
            var e = Math.Min(.45, frequency * Math.Pow(2, Bend(tone, ms) / 12) / Synthesiser.Rate);
            var block = samples.Slice(start, Math.Min(Block, samples.Length - start));
            switch (tone.Wave)
            {
                case Wave.Sine:
                    foreach (ref var y in block)
                    {
                        y = MathF.Sin((float)(2 * Math.PI * phase));
                        phase = Turn(phase + e);
                    }
                    break;
                case Wave.Tri:
                    foreach (ref var y in block)
                    {
                        y = (float)(1 - 4 * Math.Abs(Turn(phase + .25) - .5));
                        phase = Turn(phase + e);
                    }
                    break;
                case Wave.Saw:
                    foreach (ref var y in block)
                    {
                        y = (float)(2 * phase - 1 - Smooth(phase, e));
                        phase = Turn(phase + e);
                    }
                    break;
                case Wave.Pulse:
                    // The second Smooth rounds the falling edge at width, and the last terms take
                    // out the mean: a width of .2 gives levels of 1.6 and -.4 instead of 1 and -1.
                    foreach (ref var y in block)
                    {
                        y = (float)((phase < width ? 1 : -1) + Smooth(phase, e) - Smooth(Turn(phase - width + 1), e) - 2
                            * width + 1);
                        phase = Turn(phase + e);
                    }
                    break;
                case Wave.Noise:
                    foreach (ref var y in block) y = (float)(2 * chance.Next() - 1);
                    break;
                case Wave.Fm:
                    var (ratio, depth, time) = tone.Modulation;
                    // Louder notes get a deeper modulation and so more overtones. Without a time
                    // the depth holds for the whole note.
                    var index = depth * sounding.Loudness * (time > 0 ? Envelope.Fall(ms / time) : 1);
                    foreach (ref var y in block)
                    {
                        y = MathF.Sin((float)(2 * Math.PI * phase + index * Math.Sin(2 * Math.PI * modulator)));
                        phase = Turn(phase + e);
                        modulator = Turn(modulator + ratio * e);
                    }
                    break;
            }
        }
    }

    /// <summary>Semitones off the note.</summary>
    private static double Bend(Tone tone, double ms)
    {
        var bend = 0.0;
        // The bend starts at its full height and eases into the note: 12 semitones over 100 ms are
        // down to 3 after 50 ms.
        if (tone.Bend.Time > 0 && ms < tone.Bend.Time)
            bend = tone.Bend.Semitones * Math.Pow(1 - ms / tone.Bend.Time, 2);
        var (cents, hertz, after) = tone.Vibrato;
        // Vibrato sets in at After and takes 200 ms to reach its full depth.
        if (cents != 0)
            bend += cents / 100 * Math.Clamp((ms - after) / 200, 0, 1) * Math.Sin(2 * Math.PI * hertz * ms / 1000);
        return bend;
    }

    private static double Turn(double phase) => phase - Math.Floor(phase);

    /// <summary>Rounds the step of a saw or pulse, so that it does not hiss.</summary>
    private static double Smooth(double phase, double e)
    {
        // Corrects one sample on either side of the step, from -1 right after it to 0, and from 0
        // up to 1 right before it. With e = .1, a phase of .05 gives -.25 and one of .95 gives
        // .25.
        if (phase < e)
        {
            var u = phase / e;
            return 2 * u - u * u - 1;
        }
        if (phase > 1 - e)
        {
            var u = (phase - 1) / e;
            return u * u + 2 * u + 1;
        }
        return 0;
    }

    /// <summary>A string: a ring of numbers that smooths itself at each round.</summary>
    private static void Pluck(Span<float> samples, Tone tone, double frequency)
    {
        var period = Synthesiser.Rate / Math.Min(frequency, .45 * Synthesiser.Rate);
        // A round must last exactly one period, or the string is out of tune. The softening delays
        // by about Softness samples, the ring by whole ones, and the all-pass by the rest: a
        // period of 100.2 with a softness of .3 gives a count of 99 and a part of .9. The .1 keeps
        // part away from 0, where c would reach 1.
        var count = Math.Max(1, (int)Math.Floor(period - tone.Softness - .1));
        var part = period - tone.Softness - count;
        var ring = new float[count];
        var width = Math.Max(1, (int)Math.Round(tone.PulseWidth * count));
        // The mean is taken out, as neither the softening nor the all-pass would remove a steady
        // offset: 2 of 10 give .8 and the others -.2.
        for (var i = 0; i < count; i++) ring[i] = (i < width ? 1 : 0) - (float)width / count;
        float c = (float)((1 - part) / (1 + part)), soft = (float)tone.Softness;
        // Applied once per round, so that after Decay the string has fallen to 10 to the power of
        // -1.5, about .03; its overtones fade sooner through the softening.
        var loss = (float)Math.Pow(10, -1.5 * period / (tone.Decay * Synthesiser.Rate / 1000));
        float lastY = 0, lastL = 0, lastZ = 0;
        var at = 0;
        foreach (ref var sample in samples)
        {
            var y = ring[at];
            var l = (1 - soft) * y + soft * lastY;
            var z = c * l + lastL - c * lastZ;
            lastY = y;
            lastL = l;
            lastZ = z;
            ring[at] = z * loss;
            if (++at == count) at = 0;
            sample = y;
        }
    }

    private enum FilterKind { High, Band, Low }

    private static void Filter(Span<float> samples, Glide cut, double frequency, double shift, double q,
        FilterKind kind)
    {
        float s1 = 0, s2 = 0, damping = (float)(1 / q);
        for (var start = 0; start < samples.Length; start += Block)
        {
            var hertz = cut.At(start * 1000.0 / Synthesiser.Rate);
            // A cutoff below 40 is a multiple of the note's frequency, which already contains the
            // shift: 3 at 220 Hz means 660 Hz. Others are in hertz and follow the grain through
            // shift.
            hertz *= hertz < 40 ? frequency : shift;
            // The tangent grows without bound towards half the sample rate, hence the limit.
            var g = (float)Math.Tan(Math.PI * Math.Min(hertz, 18000) / Synthesiser.Rate);
            var h = 1 / (1 + g * (g + damping));
            foreach (ref var sample in samples.Slice(start, Math.Min(Block, samples.Length - start)))
            {
                var x = sample;
                var v = x - s2;
                var b = h * (s1 + g * v);
                var l = s2 + g * b;
                s1 = 2 * b - s1;
                s2 = 2 * l - s2;
                // Low, band and high add up to the input. Scaling the band by damping keeps its
                // peak at 1 whatever the resonance.
                sample = kind switch { FilterKind.Low => l, FilterKind.Band => b * damping, _ => x - b * damping - l };
            }
        }
    }

    private static void Saturate(Span<float> samples, float drive)
    {
        // Keeps 1 at 1 while it lifts what lies below: with a drive of 2, .5 becomes about .79.
        // The drive must not be 0, which Write checks.
        var scale = 1 / MathF.Tanh(drive);
        foreach (ref var sample in samples) sample = MathF.Tanh(drive * sample) * scale;
    }
}
