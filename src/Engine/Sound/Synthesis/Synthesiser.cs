using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Turns a recipe into samples. The same recipe always gives the same samples.</summary>
internal sealed unsafe class Synthesiser : IDisposable
{
    public const int Rate = Samples.Rate;

    // What still rings when a tune ends is added to its beginning.
    private const int TuneTail = 5 * Rate;

    private const int BusCount = 5;

    private readonly Recipe recipe;
    private readonly int length, busLength;

    // Those of a tune weigh up to 100 MB, which the managed heap would not give back.
    private readonly float* buses;
    private uint seed;

    private Synthesiser(Recipe recipe)
    {
        this.recipe = recipe;
        seed = recipe.Seed;
        length = Math.Max(1, (int)Math.Round(recipe.Seconds * Rate));
        busLength = length + (recipe.Tune ? TuneTail : 0);
        buses = (float*)NativeMemory.AllocZeroed((nuint)(BusCount * busLength), sizeof(float));
    }

    private Span<float> Left => Bus(0);

    private Span<float> Right => Bus(1);

    private Span<float> Room => Bus(2);

    private Span<float> Echo => Bus(3);

    private Span<float> Chorus => Bus(4);

    public static Samples Render(Recipe recipe, int variant = 0)
    {
        using var synthesiser = new Synthesiser(recipe);
        synthesiser.Play(recipe.Scale[Math.Clamp(variant, 0, recipe.Scale.Length - 1)]);
        return synthesiser.Finish();
    }

    public void Dispose() => NativeMemory.Free(buses);

    private Span<float> Bus(int index) => new(buses + index * busLength, busLength);

    private void Play(int higher)
    {
        var begin = 0.0;
        foreach (var part in recipe.Parts)
        {
            foreach (var voice in recipe.Instruments)
                foreach (var note in part.Notes(voice, recipe.StepsPerBar))
                    Play(voice, note with { Tone = note.Tone + higher }, begin);
            begin += part.Steps(recipe.StepsPerBar) * recipe.Step;
        }
    }

    private void Play(Instrument voice, Note note, double begin)
    {
        var chance = NextRow();
        var start = begin + note.Start * recipe.Step + note.Strummed * voice.Strum;
        if (note.Start % 2 == 1) start += recipe.Swing * recipe.Step;
        var loudness = note.Loudness;
        if (voice.Loose > 0)
        {
            start += voice.Loose * chance.Next();
            loudness *= 1 - .25 * chance.Next();
        }
        var held = note.Steps * recipe.Step * voice.Gate;
        foreach (var tone in voice.Tones)
            if (tone.Grains.Count == 0)
                Play(voice, tone, new Sounding(start + tone.Start, held, note.Tone, loudness, voice.Pan, NextRow()));
            else
                for (var i = 0; i < tone.Grains.Count; i++)
                {
                    var row = NextRow();
                    var u = (i + row.Next()) / tone.Grains.Count;
                    var shift = (2 * row.Next() - 1) * tone.Grains.Semitones;
                    var pan = Math.Clamp(voice.Pan + (2 * row.Next() - 1) * .7, -1, 1);
                    Play(voice, tone, new Sounding(start + tone.Start + tone.Grains.Time * u * u, held, note.Tone,
                        loudness * (1 - .8 * u), pan, row, shift));
                }
    }

    private void Play(Instrument voice, Tone tone, Sounding sounding)
    {
        var first = (int)(sounding.Start * Rate / 1000);
        var samples = ToneWriter.Write(tone, sounding, Math.Max(0, busLength - first));
        var (toLeft, toRight) =
            ((float)Math.Cos((sounding.Pan + 1) * Math.PI / 4), (float)Math.Sin((sounding.Pan + 1) * Math.PI / 4));
        var volume = (float)(tone.Amplitude * voice.Volume * sounding.Loudness);
        Mix(samples, Left, first, volume * toLeft);
        Mix(samples, Right, first, volume * toRight);
        Mix(samples, Room, first, volume * (float)voice.Room);
        Mix(samples, Echo, first, volume * (float)voice.Echo);
        Mix(samples, Chorus, first, volume * (float)voice.Chorus);
    }

    private static void Mix(ReadOnlySpan<float> samples, Span<float> bus, int first, float volume)
    {
        if (volume == 0) return;
        var part = bus.Slice(first, samples.Length);
        for (var i = 0; i < samples.Length; i++) part[i] += samples[i] * volume;
    }

    private Samples Finish()
    {
        Span<float> left = Left, right = Right;
        if (Chorus.ContainsAnyExcept(0)) Buses.Chorus(Chorus, left, right);
        if (Echo.ContainsAnyExcept(0)) Buses.Echo(Echo, left, right, recipe.Echo.Time, recipe.Echo.Feedback);
        if (Room.ContainsAnyExcept(0)) Buses.Room(Room, left, right, recipe.Room.Seconds, recipe.Room.Damping);
        var peak = Math.Max(Shape(left), Shape(right));
        var result = new short[2 * length];
        if (peak == 0) return new Samples(result);
        var level = (float)(Math.Pow(10, recipe.Level / 20) * short.MaxValue);
        for (var i = 0; i < length; i++)
        {
            result[2 * i] = (short)MathF.Round(Press(left[i] / peak) * level);
            result[2 * i + 1] = (short)MathF.Round(Press(right[i] / peak) * level);
        }
        return new Samples(result);
    }

    /// <summary>
    /// Takes out what does not swing, closes a tune's loop or fades an effect out, and tells the peak.
    /// </summary>
    private float Shape(Span<float> channel)
    {
        float x = 0, y = 0, peak = 0;
        for (var i = 0; i < channel.Length; i++)
        {
            y = channel[i] - x + .998f * y;
            x = channel[i];
            channel[i] = y;
        }
        for (var i = length; i < channel.Length; i++) channel[i - length] += channel[i];
        var fade = recipe.Tune ? length : length - length / 5;
        for (var i = fade; i < length; i++)
            channel[i] *= .5f + .5f * MathF.Cos(MathF.PI * (i - fade) / (length - fade));
        for (var i = 0; i < length; i++) peak = Math.Max(peak, Math.Abs(channel[i]));
        return peak;
    }

    private float Press(float x) =>
        recipe.Glue > 0 ? MathF.Tanh((float)recipe.Glue * x) / MathF.Tanh((float)recipe.Glue) : x;

    private ChanceRow NextRow() => new(seed = 1664525 * seed + 1013904223);
}

/// <summary>Random numbers from 0 to 1 of one note, layer or grain.</summary>
internal struct ChanceRow(uint x)
{
    public double Next()
    {
        x ^= x << 13;
        x ^= x >> 17;
        x ^= x << 5;
        return x / 4294967296.0;
    }
}
