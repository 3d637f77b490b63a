namespace Engine;

/// <summary>Which cameras see a node. The game names its layers in "layouts/layers.txt".</summary>
public static class Layers
{
    public const int Default = 0, UI = 1;

    private const string File = "layouts/layers.txt", Kind = "layer";

    private static readonly PerGame<List<Line>?> lines = new();

    private sealed record Line(string Kind, int Number, string Name);

    private static List<Line> Lines => lines.Value ??= Read(App.Current.Files);

    /// <summary>The number of a layer; -1 when there is none of that name.</summary>
    public static int Of(string name) => Find(Kind, name);

    /// <summary>Empty for a layer that has no name.</summary>
    public static string Name(int layer) => Lines.Find(line => line.Kind == Kind && line.Number == layer)?.Name ?? "";

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        var mask = 0;
        foreach (var layer in layers) mask |= 1 << layer;
        return mask;
    }

    internal static int Parse(string name) =>
        Of(name) is >= 0 and var layer ? layer : throw new FormatException($"there is no layer \"{name}\"");

    internal static int Find(string kind, string name) =>
        Lines.Find(line => line.Kind == kind && line.Name == name)?.Number ?? -1;

    private static List<Line> Read(AssetFiles files)
    {
        List<Line> all = [new(Kind, Default, nameof(Default)), new(Kind, UI, nameof(UI))];
        foreach (var text in files.Has(File) ? files.ReadText(File).Split('\n', StringSplitOptions.TrimEntries) : [])
            if (text.Split(' ') is [var kind, var digits, var name] && byte.TryParse(digits, out var number))
                all.Add(new Line(kind, number, name));
        return all;
    }
}

/// <summary>
/// A rank that counts before the order within it. The game names them beside its <see cref="Layers"/>.
/// </summary>
public readonly record struct SortingLayer(byte Rank)
{
    public static SortingLayer Default => default;

    /// <summary>Over all that the game names.</summary>
    public static SortingLayer Overlay => new(byte.MaxValue);

    public static SortingLayer Parse(string name) => name switch
    {
        nameof(Default) => Default,
        nameof(Overlay) => Overlay,
        _ when Layers.Find("sorting", name) is >= 0 and var rank => new((byte)rank),
        _ => throw new FormatException($"there is no sorting layer \"{name}\""),
    };
}
