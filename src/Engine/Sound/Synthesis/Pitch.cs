/*
 * Reads tone and chord names into numbers. A chord becomes a bass and a set of twelve bits, one
 * per semitone of the octave, and its methods place these at or above a lowest tone that the
 * caller chooses.
 */
using System.Collections.Frozen;
using System.Globalization;

namespace Engine;

/// <summary>Names of tones and chords. Tones are numbered in semitones, C4 is 60.</summary>
internal static class Pitch
{
    private static readonly FrozenDictionary<string, int[]> Chords = new Dictionary<string, int[]>
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["m7"] = [0, 3, 7, 10],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["m7b5"] = [0, 3, 6, 10],
    }.ToFrozenDictionary();

    public static int Parse(string name)
    {
        var tone = Letter(name, out var used);
        // A4 is 9 + 12 * (4 + 1) = 69.
        return tone + 12 * (int.Parse(name.AsSpan(used), NumberStyles.Integer, CultureInfo.InvariantCulture) + 1);
    }

    public static Chord Chord(string name)
    {
        var sides = name.Split('/');
        var root = Letter(sides[0], out var used);
        if (!Chords.TryGetValue(sides[0][used..], out var steps))
            throw new FormatException($"There is no chord \"{name}\".");
        var tones = 0;
        // Am7/G sets bits 9, 0, 4 and 7, and has 7 as its bass. The bass need not be in the set.
        foreach (var step in steps) tones |= 1 << ((root + step) % 12);
        return new Chord(sides.Length > 1 ? Letter(sides[1], out _) : root, tones);
    }

    private static int Letter(string name, out int used)
    {
        var tone = name[0] switch
        {
            'C' => 0,
            'D' => 2,
            'E' => 4,
            'F' => 5,
            'G' => 7,
            'A' => 9,
            'B' => 11,
            _ => throw new FormatException($"There is no tone \"{name}\"."),
        };
        used = name.Length > 1 && name[1] is '#' or 'b' ? 2 : 1;
        // Eleven up is one down within the octave: Bb is (11 + 11) % 12 = 10.
        return used == 1 ? tone : (tone + (name[1] == '#' ? 1 : 11)) % 12;
    }
}

/// <summary>The bass and the set of tones, both without their octave.</summary>
internal readonly record struct Chord(int Bass, int Tones)
{
    /// <summary>The n-th tone (from 0) at or above a lowest one.</summary>
    public int Tone(int n, int low)
    {
        // Only tones of the chord count n down: for C from 60, n = 3 passes 60, 64 and 67 and
        // gives 72. An empty set would never end the loop.
        for (var tone = low; ; tone++)
            if (Has(tone) && n-- == 0) return tone;
    }

    public int BassFrom(int low) => Above(Bass, low);

    /// <summary>What alternates with the bass: the chord's fifth, or what comes next above it.</summary>
    public int FifthFrom(int low)
    {
        // Bm7b5 has no tone 7 above its bass, so the search climbs from F# to A.
        var tone = Bass + 7;
        while (!Has(tone)) tone++;
        return Above(tone, low);
    }

    public IEnumerable<int> Octave(int low)
    {
        for (var tone = low; tone < low + 12; tone++)
            if (Has(tone)) yield return tone;
    }

    private bool Has(int tone) => (Tones >> (tone % 12) & 1) != 0;

    /// <summary>
    /// The remainder may be negative, hence the second + 12: 7 from 60 gives -5, then 7, so 67.
    /// </summary>
    private static int Above(int tone, int low) => low + ((tone - low) % 12 + 12) % 12;
}
