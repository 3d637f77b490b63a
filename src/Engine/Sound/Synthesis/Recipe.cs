/*
 * Reads a recipe line by line into settings, voices and sections. Take sends each line by its
 * first word: to a setting, to the voice just opened, or as notes to the latest section. Voices
 * must stand before the notes that use them, whereas length and order in time are worked out from
 * the final settings when Seconds or Parts is asked for.
 */
using System.Globalization;

namespace Engine;

/// <summary>A sound or tune as text: its instruments, its notes, and how the whole is finished.</summary>
internal sealed class Recipe
{
    private const string OnlySection = "";

    private readonly List<Section> sections = [];
    private readonly List<string> order = [];
    private Instrument? open;

    public double Level { get; private set; }

    /// <summary>Milliseconds after which an effect is cut off; a tune is as long as its bars.</summary>
    public double Length { get; private set; }

    public bool Tune => Length == 0;

    public double Step { get; private set; } = 100;

    public double StepsPerBar { get; private set; } = 8;

    public double Swing { get; private set; }

    /// <summary>Semitones by which the variants are higher; the last serves all beyond.</summary>
    public int[] Scale { get; private set; } = [0];

    public (double Seconds, double Damping) Room { get; private set; } = (.9, 5000);

    public (double Time, double Feedback) Echo { get; private set; } = (300, .35);

    public double Glue { get; private set; }

    public uint Seed { get; private set; } = 1;

    /// <summary>In the order in which their names were first written.</summary>
    public List<Instrument> Instruments { get; } = [];

    /// <summary>The sections as they are played.</summary>
    public IEnumerable<Section> Parts =>
        order.Count == 0 ? sections : order.Select(name => sections.First(section => section.Name == name));

    public double Seconds => (Tune ? Parts.Sum(part => part.Steps(StepsPerBar)) * Step : Length) / 1000;

    /// <summary>Reads a sound that may use the instruments of another file.</summary>
    public static Recipe Read(string text, string name, Recipe? shared = null)
    {
        var recipe = new Recipe();
        // Only the voices are taken over, not the settings. The list is new but its instruments
        // are the same objects for all recipes, so they must not be changed here.
        if (shared is not null) recipe.Instruments.AddRange(shared.Instruments);
        recipe.Add(text, name);
        return recipe;
    }

    private void Add(string text, string name)
    {
        var number = 0;
        foreach (var line in text.AsSpan().EnumerateLines())
        {
            number++;
            if (line.IsWhiteSpace() || line[0] == '#') continue;
            try
            {
                Take(line.ToString().Split(' ', StringSplitOptions.RemoveEmptyEntries));
            }
            catch (Exception e) when (e is FormatException or IndexOutOfRangeException or InvalidOperationException)
            {
                // Bad numbers, missing words and unknown names all end as one exception that tells
                // the line; Sounds catches it, logs it and treats the sound as missing.
                throw new FormatException($"Sound {name}, line {number}: \"{line}\" can't be read. {e.Message}");
            }
        }
    }

    private void Take(string[] words)
    {
        var rest = words.AsSpan(1);
        // Wave names count only right after a voice or its other layers. TryParse would also take
        // a number for a wave, hence the test for a digit.
        if (open is not null && Enum.TryParse<Wave>(words[0], true, out var wave) && !char.IsDigit(words[0][0]))
        {
            open.Add(wave, Instrument.Keys(rest));
            return;
        }
        open = null;
        switch (words[0])
        {
            case "level": Level = Number(words[1]); break;
            case "length": Length = Number(words[1]); break;
            case "step": Step = Number(words[1]); break;
            case "tempo":
                // Beats a minute, then steps a beat: 120 and 4 make steps of 125 ms.
                Step = 60000 / Number(words[1]) / Number(words[2]);
                StepsPerBar = Number(words[3]);
                break;
            case "swing": Swing = Number(words[1]); break;
            case "scale": Scale = [.. words.Skip(1).Select(int.Parse)]; break;
            case "room": Room = (Number(words[1]), Number(words[2])); break;
            case "echo": Echo = (Number(words[1]), Number(words[2])); break;
            case "glue": Glue = Number(words[1]); break;
            case "seed": Seed = uint.Parse(words[1], CultureInfo.InvariantCulture); break;
            // Order lines add up, while a repeated setting replaces the earlier one. Sections
            // named here may follow later, as Parts looks them up.
            case "order": order.AddRange(rest); break;
            case "section":
                sections.Add(new Section(words[1],
                words.Length > 2 ? sections.First(known => known.Name == words[2]) : null)); break;
            case "voice": open = Voice(words[1], Instrument.Keys(rest[1..])); break;
            default:
                if (words[0] != Section.Chords && Instruments.All(known => known.Name != words[0]))
                    throw new FormatException("There is no such voice.");
                // Notes before any section line get a section of their own, so a short effect
                // needs none.
                if (sections.Count == 0) sections.Add(new Section(OnlySection, null));
                sections[^1].Write(words[0], rest);
                break;
        }
    }

    private Instrument Voice(string name, Dictionary<string, string> keys)
    {
        var place = Instruments.FindIndex(known => known.Name == name);
        // Without "like", a known name builds on its former self: a line with only a new pan keeps
        // the other keys and the layers. "like" is removed as it is no key of the instrument.
        var like = keys.Remove("like", out var other)
            ? Instruments.First(known => known.Name == other)
            : place >= 0 ? Instruments[place] : null;
        // A new object with its own copies, so layers added while it is open never reach the
        // shared voice. It takes the old one's place, which keeps the order of names.
        var made = new Instrument(name, like, keys);
        if (place >= 0) Instruments[place] = made;
        else Instruments.Add(made);
        return made;
    }

    /// <summary>
    /// Reads a point as the decimal sign whatever the system's language.
    /// </summary>
    internal static double Number(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);
}
