namespace Engine;

/// <summary>One sound on its way through the mixer.</summary>
public sealed class PlayingSound(SoundGroup group, float volume, float pitch, bool loop, bool tune, float fadeIn)
{
    // Shorter fades click, and the beginning of a tune carries the tail of its end.
    private const float LeastFade = .004f, LeastTuneFade = .05f, LongEffect = 1.5f;

    private double place;
    private float fade, fadeStep = 1 / (Math.Max(fadeIn, tune ? LeastTuneFade : 0) * Synthesiser.Rate + 1);
    private float lastGain = -1;

    /// <summary>None until it is rendered.</summary>
    public Samples? Samples { get; set; }

    internal bool Tune => tune;

    /// <summary>While it is heard, tunes step back.</summary>
    internal bool Leads => !tune && group.Gain > 0 && Samples is { Seconds: > LongEffect };

    public bool Over { get; private set; }

    internal void Stop(float seconds) => fadeStep = -1 / (Math.Max(seconds, LeastFade) * Synthesiser.Rate);

    /// <summary>
    /// Adds itself to pairs of left and right. The gain moves evenly from the last call's to this one's.
    /// </summary>
    internal void Add(Span<float> mix, float gain)
    {
        var data = Samples!.Data;
        var length = Samples.Length;
        gain *= volume * group.Gain;
        if (lastGain < 0) lastGain = gain;
        var (now, step) = (lastGain, (gain - lastGain) / (mix.Length / 2));
        lastGain = gain;
        for (var i = 0; i < mix.Length; i += 2)
        {
            fade = Math.Min(1, fade + fadeStep);
            if (fade < 0 || (place >= length && !loop))
            {
                Over = true;
                return;
            }
            if (place >= length) place -= length;
            var at = (int)place;
            var next = at + 1 < length ? at + 1 : loop ? 0 : at;
            var part = (float)(place - at);
            var level = (now += step) * fade / short.MaxValue;
            mix[i] += level * (data[2 * at] + part * (data[2 * next] - data[2 * at]));
            mix[i + 1] += level * (data[2 * at + 1] + part * (data[2 * next + 1] - data[2 * at + 1]));
            place += pitch;
        }
    }
}
