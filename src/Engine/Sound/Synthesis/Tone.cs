/*
 * Holds the settings of one layer, read from the keys of a recipe, for Score, Envelope and
 * ToneWriter to use. The constructor works in a fixed order: defaults, then the keys through Set,
 * then the scaling of attack, decay and release by time. Afterwards nothing changes a Tone, so the
 * soundings of many notes can share it. Filter cutoffs are kept as a Glide, which ToneWriter asks
 * anew for each block.
 */
namespace Engine;

/// <summary>
/// A new wave needs a case in ToneWriter.Oscillate, which otherwise leaves the samples as they
/// were.
/// </summary>
internal enum Wave { Sine, Tri, Saw, Pulse, Noise, Fm, Pluck }

/// <summary>A value that glides from one height to another and stays there.</summary>
internal readonly record struct Glide(double From, double To, double Time)
{
    /// <summary>
    /// A filter whose key is missing has the default Glide, with To at 0, and is skipped.
    /// </summary>
    public bool On => To != 0;

    /// <summary>
    /// Moves by ratios, fast at first: from 8000 to 500 in 100 ms it is at 1000 after 50 ms, since
    /// 16 to the power of .25 is 2.
    /// </summary>
    public double At(double ms) =>
        Time <= 0 || ms >= Time ? To : To * Math.Pow(From / To, (1 - ms / Time) * (1 - ms / Time));
}

/// <summary>One layer of an instrument, its keys turned into numbers. Times are in milliseconds.</summary>
internal sealed class Tone
{
    public Tone(Wave wave, Dictionary<string, string> keys, double time)
    {
        Wave = wave;
        // Set before the keys are read, so that "pw" can override it.
        PulseWidth = wave == Wave.Pluck ? .2 : .5;
        foreach (var (key, text) in keys) Set(key, [.. text.Split(',').Select(Recipe.Number)]);
        // The floor comes after the scaling: 2 ms at a time of .1 would be .2 and becomes .5.
        Attack = Math.Max(.5, Attack * time);
        Decay *= time;
        Release *= time;
    }

    public Wave Wave { get; }

    public double Amplitude { get; private set; } = 1;

    public double Start { get; private set; }

    public double Attack { get; private set; } = 2;

    public double Decay { get; private set; } = 300;

    /// <summary>The level of a held note; none lets it ring out however short the note is.</summary>
    public double? Sustain { get; private set; }

    public double Release { get; private set; } = 60;

    public double Multiple { get; private set; } = 1;

    public double Cents { get; private set; }

    /// <summary>A frequency that holds for every note; 0 follows the note.</summary>
    public double Fixed { get; private set; }

    public (double Semitones, double Time) Bend { get; private set; }

    public (double Cents, double Hertz, double After) Vibrato { get; private set; }

    public Glide HighPass { get; private set; }

    public Glide BandPass { get; private set; }

    public Glide LowPass { get; private set; }

    public double Resonance { get; private set; } = .7;

    public double Drive { get; private set; }

    public double PulseWidth { get; private set; }

    public (double Ratio, double Index, double Time) Modulation { get; private set; }

    public double Softness { get; private set; } = .3;

    public (int Count, double Time, double Semitones) Grains { get; private set; }

    /// <summary>
    /// Surplus values are ignored, missing ones throw: "bend" and "mod" need two, "vib" and
    /// "grains" three.
    /// </summary>
    private void Set(string key, double[] n)
    {
        switch (key)
        {
            case "amp": Amplitude = n[0]; break;
            case "at": Start = n[0]; break;
            case "a": Attack = n[0]; break;
            case "d": Decay = n[0]; break;
            case "s": Sustain = n[0]; break;
            case "r": Release = n[0]; break;
            case "mul": Multiple = n[0]; break;
            case "det": Cents = n[0]; break;
            case "hz": Fixed = n[0]; break;
            case "bend": Bend = (n[0], n[1]); break;
            case "vib": Vibrato = (n[0], n[1], n[2]); break;
            case "hp": HighPass = Sweep(n); break;
            case "bp": BandPass = Sweep(n); break;
            case "lp": LowPass = Sweep(n); break;
            case "q": Resonance = n[0]; break;
            case "drive": Drive = n[0]; break;
            case "pw": PulseWidth = n[0]; break;
            case "mod": Modulation = (n[0], n[1], n.Length > 2 ? n[2] : 0); break;
            case "soft": Softness = n[0]; break;
            case "grains": Grains = ((int)n[0], n[1], n[2]); break;
            default: throw new FormatException($"A voice has no key \"{key}\".");
        }
    }

    /// <summary>
    /// Takes one value for a fixed cutoff, or three for from, to and time.
    /// </summary>
    private static Glide Sweep(double[] n) => n.Length == 1 ? new Glide(n[0], n[0], 0) : new Glide(n[0], n[1], n[2]);
}
