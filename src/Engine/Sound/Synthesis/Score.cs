/*
 * Turns a recipe into soundings, one for each layer or grain of a note, which the Synthesiser
 * hands to its Desk. Of makes a Score for one call: Play walks the parts in turn, then the
 * instruments and their notes, and its overload adds to the shared list, which isn't sorted by
 * start. All chance stems from one seed that NextRow moves on, so the order of the draws is part
 * of the result.
 */
namespace Engine;

/// <summary>One layer of one note. Times are in milliseconds.</summary>
internal sealed record Sounding(Instrument Voice, Tone Layer, double Start, double Held, int Tone, double Loudness,
    double Pan, ChanceRow Chance, double Shift = 0)
{
    /// <summary>The place of its first sample in the whole sound.</summary>
    public int First => (int)(Start * Synthesiser.Rate / 1000);

    public int Length { get; } = (int)(new Envelope(Layer, Held).Seconds * Synthesiser.Rate);
}

/// <summary>Draws from a recipe what sounds when, how loud and from which side.</summary>
internal sealed class Score
{
    private readonly Recipe recipe;
    private readonly List<Sounding> soundings = [];
    private uint seed;

    private Score(Recipe recipe)
    {
        this.recipe = recipe;
        seed = recipe.Seed;
    }

    public static List<Sounding> Of(Recipe recipe, int variant)
    {
        var score = new Score(recipe);
        // A variant beyond the scale takes its nearest end; an empty scale makes Clamp throw.
        score.Play(recipe.Scale[Math.Clamp(variant, 0, recipe.Scale.Length - 1)]);
        return score.soundings;
    }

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
        // Drawn even for a voice that isn't loose, so that changing Loose leaves the rows of later
        // notes alone.
        var chance = NextRow();
        var start = begin + note.Start * recipe.Step + note.Strummed * voice.Strum;
        // Swing delays the odd whole steps of a part; a note on step 1.5 stays in place.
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
                soundings.Add(new Sounding(voice, tone, start + tone.Start, held, note.Tone, loudness, voice.Pan,
                    NextRow()));
            else
                for (var i = 0; i < tone.Grains.Count; i++)
                {
                    var row = NextRow();
                    // Each grain falls by chance into its own slot: the second of 4 with a draw of
                    // .5 gets u = .375, so it starts after .14 of the grains' time at .7 of the
                    // loudness. Squaring u crowds the grains at the beginning.
                    var u = (i + row.Next()) / tone.Grains.Count;
                    var shift = (2 * row.Next() - 1) * tone.Grains.Semitones;
                    var pan = Math.Clamp(voice.Pan + (2 * row.Next() - 1) * .7, -1, 1);
                    soundings.Add(new Sounding(voice, tone, start + tone.Start + tone.Grains.Time * u * u, held,
                        note.Tone, loudness * (1 - .8 * u), pan, row, shift));
                }
    }

    private ChanceRow NextRow() => new(seed = 1664525 * seed + 1013904223);
}

/// <summary>Random numbers from 0 to 1 of one note, layer or grain.</summary>
internal struct ChanceRow(uint x)
{
    /// <summary>
    /// Changes the struct itself, so a copy goes on from where it was taken, and two copies give
    /// the same numbers.
    /// </summary>
    public double Next()
    {
        x ^= x << 13;
        x ^= x >> 17;
        x ^= x << 5;
        return x / 4294967296.0;
    }
}
