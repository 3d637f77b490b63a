namespace LumoGame;

/// <summary>
/// Dresses the figure of one person of the cast by the names of the tables: "maren/top/tee:aqua" is a piece in a dye,
/// "cosima/tones/hair:pink" only a colour. The person's name may be left out.
/// </summary>
public sealed class Wardrobe
{
    private const string Tones = "tones/", Lips = "lips";

    private readonly Figure figure;
    private readonly string prefix;
    private readonly PersonEntry person;
    private readonly List<string> dyed = [];

    public Wardrobe(Figure figure, string name)
    {
        this.figure = figure;
        prefix = name + "/";
        person = Cast.People.GetValueOrDefault(name) ?? new PersonEntry();
        figure.Data = figure.Node.App.Figures.Find(person.Figure ?? name);
    }

    /// <summary>What the person wears where no chapter says otherwise.</summary>
    public IEnumerable<string> Usual => person.Looks.GetValueOrDefault("usual", []);

    /// <summary>The pieces and colours that were put on last, each once.</summary>
    public HashSet<string> Worn { get; private set; } = [];

    public bool Has(string path) =>
        Read(path).Skin is var skin
            && (skin.StartsWith(Tones, StringComparison.Ordinal) || figure.Data?.FindSkin(skin) is not null);

    /// <summary>The first piece with that word in its name, or "".</summary>
    public string AnyOf(string word) =>
        figure.Data?.SkinNames.FirstOrDefault(name => name.Contains(word, StringComparison.OrdinalIgnoreCase)) ?? "";

    /// <summary>Puts these on in their order, and nothing else. What the figure lacks is left out.</summary>
    public void Dress(IEnumerable<string> paths)
    {
        foreach (var group in dyed) figure.SetColor(group, null);
        dyed.Clear();
        foreach (var (group, row) in person.Tones) figure.SetColor(group, row);
        var all = new FigureSkin("character-base");
        string[] pieces = [.. paths.Where(Has).Select(NameOf)];
        Worn = [.. pieces];
        foreach (var (name, dye) in pieces.Select(Read))
        {
            if (figure.Data?.FindSkin(name) is { } skin) all.Add(skin);
            var group = name.StartsWith(Tones, StringComparison.Ordinal) ? name[Tones.Length..]
                : name.StartsWith(Lips, StringComparison.Ordinal) ? Lips
                : name;
            figure.SetColor(group, dye ?? person.Tones.GetValueOrDefault(group));
            dyed.Add(group);
        }
        figure.Skin = all;
    }

    /// <summary>The path without the person.</summary>
    public string NameOf(string path) =>
        path.StartsWith(prefix, StringComparison.Ordinal) ? path[prefix.Length..] : path;

    private (string Skin, string? Dye) Read(string path)
    {
        var parts = NameOf(path).Split(':');
        return (parts[0], parts.ElementAtOrDefault(1));
    }
}
