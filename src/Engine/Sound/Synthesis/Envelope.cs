/*
 * Shapes a layer by multiplying its samples with a level that rises, decays and, if the tone has a
 * sustain, is released after the held time.
 */
namespace Engine;

/// <summary>How loud a layer is over its life.</summary>
internal readonly struct Envelope(Tone tone, double held)
{
    /// <summary>
    /// The release starts from the level reached: let go halfway through the attack, a note fades
    /// from .5 without a jump.
    /// </summary>
    private readonly double heldLevel = Level(tone, held);

    public double Seconds => (tone.Sustain is null ? tone.Attack + tone.Decay : held + tone.Release) / 1000;

    public static double Fall(double x)
    {
        // Beyond 1 the fourth power would rise again.
        if (x >= 1) return 0;
        var left = (1 - x) * (1 - x);
        return left * left;
    }

    public void Apply(Span<float> samples)
    {
        const double step = 1000.0 / Synthesiser.Rate;
        for (var i = 0; i < samples.Length; i++)
        {
            var ms = i * step;
            samples[i] *= (float)(tone.Sustain is null
                || ms < held ? Level(tone, ms) : heldLevel * Fall((ms - held) / tone.Release));
        }
    }

    private static double Level(Tone tone, double ms)
    {
        if (ms < tone.Attack) return .5 - .5 * Math.Cos(Math.PI * ms / tone.Attack);
        var low = tone.Sustain ?? 0;
        return low + (1 - low) * Fall((ms - tone.Attack) / tone.Decay);
    }
}
