/*
 * Keeps the lines of one part of a tune as parsed words, and turns them into notes when a voice is
 * played. Write fills the lines first; Notes then walks the words of a voice, asks Tones for the
 * pitches of each and moves on by its steps. The chords line is special: each of its words is one
 * bar, it sets the length of the part, and ChordAt looks up in it what the relative tones mean.
 */
namespace Engine;

/// <summary>One tone: when it starts and how long it lasts, in steps.</summary>
internal readonly record struct Note(double Start, double Steps, int Tone, double Loudness, int Strummed);

/// <summary>A part of a tune: one line of notes for each voice, over its chords.</summary>
internal sealed class Section(string name, Section? like)
{
    public const string Chords = "chords";

    /// <summary>
    /// Only the dictionary is copied, its lists are shared with the other section. Write must
    /// therefore put a new list in place before it adds anything.
    /// </summary>
    private readonly Dictionary<string, List<Word>> lines = like is null ? [] : new(like.lines);
    private readonly HashSet<string> own = [];

    public string Name => name;

    /// <summary>The first line that a section writes for a voice replaces a copied one, further lines go on.</summary>
    public void Write(string voice, ReadOnlySpan<string> words)
    {
        if (own.Add(voice)) lines[voice] = [];
        foreach (var word in words) lines[voice].AddRange(voice == Chords ? [new Word(word, 1, 1)] : Word.Parse(word));
    }

    public double Steps(double stepsPerBar)
    {
        if (lines.TryGetValue(Chords, out var bars)) return bars.Count * stepsPerBar;
        return lines.Values.Select(static line => line.Sum(static word => word.Steps)).DefaultIfEmpty().Max();
    }

    /// <summary>What a voice plays; with chords a short line is repeated to the end.</summary>
    public IEnumerable<Note> Notes(Instrument voice, double stepsPerBar)
    {
        if (!lines.TryGetValue(voice.Name, out var line)) yield break;
        var end = lines.ContainsKey(Chords) ? Steps(stepsPerBar) : 0;
        var at = 0.0;
        do
        {
            var begun = at;
            foreach (var word in line)
            {
                // A word that begins before the end keeps its full length. With an end of 32, a
                // line of 12 steps begins at 0, 12 and 24, and is left at the first word due at 32
                // or later.
                if (end > 0 && at >= end) yield break;
                var strummed = 0;
                foreach (var tone in Tones(word.Text, voice.Low, at, stepsPerBar))
                    yield return new Note(at, word.Steps, tone, word.Loudness, strummed++);
                at += word.Steps;
            }
            // A line without any length would repeat for ever.
            if (at <= begun) yield break;
        }
        while (at < end);
    }

    private IEnumerable<int> Tones(string text, int low, double at, double stepsPerBar) => text switch
    {
        "." => [],
        "x" => [60],
        "*" => ChordAt(at, stepsPerBar).Octave(low),
        _ => text.Split('+').Select(tone => tone switch
        {
            "r" => ChordAt(at, stepsPerBar).BassFrom(low),
            "f" => ChordAt(at, stepsPerBar).FifthFrom(low),
            _ => char.IsDigit(tone[0]) ? ChordAt(at, stepsPerBar).Tone(int.Parse(tone) - 1, low) : Pitch.Parse(tone),
        }),
    };

    /// <summary>
    /// Needs a chords line. The names in a bar share it equally: with 16 steps per bar, step 24 is
    /// halfway through bar 1 (counted from 0) and gets the second of two names.
    /// </summary>
    private Chord ChordAt(double at, double stepsPerBar)
    {
        var bar = (int)(at / stepsPerBar);
        var names = lines[Chords][bar].Text.Split(',');
        return Pitch.Chord(names[(int)((at / stepsPerBar - bar) * names.Length)]);
    }

    private readonly record struct Word(string Text, double Steps, double Loudness)
    {
        private const double Loud = 1.3, Soft = .6;

        public static IEnumerable<Word> Parse(string word)
        {
            // Each letter is a step of its own: "x.o" gives a hit, a rest and a soft hit.
            if (word.All(letter => letter is 'x' or 'o' or '.'))
                return word.Select(letter => new Word(letter == '.' ? "." : "x", 1, letter == 'o' ? Soft : 1));
            var loudness = word[^1] switch { '!' => Loud, '?' => Soft, _ => 1 };
            var sides = word.TrimEnd('!', '?').Split(':');
            // The result is dropped, as Tones parses the text again when it plays; a tone on which
            // Pitch.Parse throws thus fails already in Write.
            foreach (var tone in sides[0].Split('+'))
                if (tone is not ("." or "x" or "*" or "r" or "f") && !int.TryParse(tone, out _)) Pitch.Parse(tone);
            return [new Word(sides[0], sides.Length > 1 ? Recipe.Number(sides[1]) : 1, loudness)];
        }
    }
}
