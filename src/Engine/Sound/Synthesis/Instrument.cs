namespace Engine;

/// <summary>
/// A voice of the recipe: how it is played, and the layers that sound together for each of its notes.
/// </summary>
internal sealed class Instrument(string name, Instrument? like, Dictionary<string, string> keys)
{
    private static readonly string[] VoiceKeys =
        ["vol", "pan", "room", "echo", "chorus", "low", "gate", "strum", "loose", "time"];

    private readonly Dictionary<string, string> keys = Merge(like?.keys, keys);
    private readonly List<(Wave Wave, Dictionary<string, string> Keys)> layers = like is null ? [] : [.. like.layers];
    private Tone[]? tones;

    public string Name => name;

    public double Volume => Key("vol", 1);

    public double Pan => Key("pan", 0);

    public double Room => Key("room", 0);

    public double Echo => Key("echo", 0);

    public double Chorus => Key("chorus", 0);

    /// <summary>The lowest tone that a note taken from a chord may have.</summary>
    public int Low => keys.TryGetValue("low", out var tone) ? Pitch.Parse(tone) : 60;

    /// <summary>The part of its time that a note is held.</summary>
    public double Gate => Key("gate", .95);

    public double Strum => Key("strum", 0);

    public double Loose => Key("loose", 0);

    /// <summary>The layers as they sound: keys of the voice hold over those of its layers.</summary>
    public Tone[] Tones => tones ??= [.. layers.Select(layer => MakeTone(layer.Wave, layer.Keys))];

    public void Add(Wave wave, Dictionary<string, string> layer)
    {
        // Made at once so that a wrong key is told with its line.
        MakeTone(wave, layer);
        layers.Add((wave, layer));
        tones = null;
    }

    private Tone MakeTone(Wave wave, Dictionary<string, string> layer) =>
        new(wave, Merge(layer, keys.Where(key => !VoiceKeys.Contains(key.Key)).ToDictionary()), Key("time", 1));

    public static Dictionary<string, string> Keys(ReadOnlySpan<string> words)
    {
        var keys = new Dictionary<string, string>();
        foreach (var word in words)
        {
            var sides = word.Split('=', 2);
            keys[sides[0]] = sides[1];
        }
        return keys;
    }

    private static Dictionary<string, string> Merge(Dictionary<string, string>? under, Dictionary<string, string> over)
    {
        var merged = under is null ? [] : new Dictionary<string, string>(under);
        foreach (var (key, value) in over) merged[key] = value;
        return merged;
    }

    private double Key(string key, double fallback) =>
        keys.TryGetValue(key, out var text) ? Recipe.Number(text) : fallback;
}
