namespace Engine;

/// <summary>One sound on its way through the mixer.</summary>
public sealed class PlayingSound(SoundGroup group, float volume, float pitch, bool loop, bool tune, float fadeIn)
{
    // Shorter fades click, and the beginning of a tune carries the tail of its end.
    private const float LeastFade = .004f, LeastTuneFade = .05f, LongEffect = 1.5f;

    private const int ReadAtOnce = 512;

    private double place;
    private float fade, fadeStep = 1 / (Math.Max(fadeIn, tune ? LeastTuneFade : 0) * Synthesiser.Rate + 1);
    private float lastGain = -1;

    /// <summary>None until it is rendered.</summary>
    public ISamples? Samples { get; set; }

    internal bool Tune => tune;

    /// <summary>While it is heard, tunes step back.</summary>
    internal bool Leads => !tune && group.Gain > 0 && Samples?.Length > LongEffect * Synthesiser.Rate;

    public bool Over { get; private set; }

    internal void Stop(float seconds) => fadeStep = -1 / (Math.Max(seconds, LeastFade) * Synthesiser.Rate);

    /// <summary>
    /// Adds itself to pairs of left and right. The gain moves evenly from the last call's to this one's.
    /// </summary>
    internal void Add(Span<float> mix, float gain)
    {
        var length = Samples!.Length;
        Span<short> read = stackalloc short[2 * Math.Min(ReadAtOnce, length + 1)];
        var first = length;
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
            if (at < first || 2 * (at - first) + 2 >= read.Length)
            {
                if (!Samples.Read(at, read)) return;
                first = at;
            }
            var pair = read[(2 * (at - first))..];
            var next = at + 1 < length || loop ? pair[2..] : pair;
            var part = (float)(place - at);
            var level = (now += step) * fade / short.MaxValue;
            mix[i] += level * (pair[0] + part * (next[0] - pair[0]));
            mix[i + 1] += level * (pair[1] + part * (next[1] - pair[1]));
            place += pitch;
        }
    }
}
