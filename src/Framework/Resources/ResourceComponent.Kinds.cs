namespace Framework;

public sealed partial class ResourceComponent
{
    // Data made for one class: a JSON file of its fields, unless a reader knows better.
    private const string DataEnding = ".asset";

    private readonly List<(Predicate<string> Fits, Type Type, Func<TextAsset, object?> Read)> readers = [];

    /// <summary>Makes assets of one ending, perhaps only those of one folder, into objects of the game's own.</summary>
    public void AddReader<T>(string ending, Func<TextAsset, T?> read, string folder = "") where T : class =>
        readers.Add((name => name.EndsWith(ending, StringComparison.Ordinal) && name.Contains(folder),
            typeof(T), read));

    public bool Exists(string assetName) =>
        TypeOf(assetName) == typeof(Node) ? Node.App.Templates.Has(assetName) : Node.App.Files.Has(assetName);

    private Type TypeOf(string assetName) => Path.GetExtension(assetName) switch
    {
        ".png" => typeof(Sprite),
        ".prefab" or ".scene" => typeof(Node),
        _ => readers.Find(r => r.Fits(assetName)).Type ?? typeof(TextAsset),
    };

    private object? Load(string name, Type type)
    {
        if (loaded.TryGetValue((type, name), out var known)) return known;
        if (type == typeof(Sprite)) return Node.App.Sprites.Find(name);
        if (type == typeof(Node)) return Node.App.Templates.Get(name);
        if (!Exists(name)) return null;
        var text = new TextAsset(name, Node.App.Files.ReadBytes(name));
        if (type == typeof(TextAsset)) return text;
        var reader = readers.Find(r => r.Type.IsAssignableTo(type) && r.Fits(name));
        var made = reader.Read is null && name.EndsWith(DataEnding, StringComparison.Ordinal)
            ? SavedRecord.Read(text.Text, type)
            : reader.Read?.Invoke(text);
        return made is null ? null : loaded[(type, name)] = made;
    }
}
