namespace Engine;

/// <summary>Every picture of the game by name, with or without other colours.</summary>
public sealed partial class SpriteShelf
{
    private const string ArtFolder = "art/";

    private readonly App app;
    private readonly Dictionary<string, Sprite?> known = [];
    private readonly Dictionary<string, Dictionary<string, string>> recolourings = [];
    private readonly CutTable cuts;

    internal SpriteShelf(App app)
    {
        this.app = app;
        Tones = new ToneTable(Lines("art/tones.txt"));
        cuts = new CutTable(Lines("art/cuts.txt"));
    }

    public ToneTable Tones { get; }

    /// <summary>Every picture that was asked for so far.</summary>
    public IEnumerable<Sprite> Asked => known.Values.OfType<Sprite>();

    /// <summary>
    /// The picture of an asset name. "name:red" shows the same drawing in another row of tones;
    /// several changes are joined by "+". A missing or damaged one is told once and shows a placeholder.
    /// </summary>
    public Sprite Get(string name)
    {
        if (Find(name) is { } sprite) return sprite;
        app.Log.Write(LogLevel.Error, $"There is no picture \"{name}\".");
        return known[name] = Placeholder(name, new Vector2(100));
    }

    /// <summary>The same, or none when there is no such file.</summary>
    public Sprite? Find(string name)
    {
        if (known.TryGetValue(name, out var sprite)) return sprite;
        return known[name] = Load(name);
    }

    private Sprite? Load(string name)
    {
        var colon = name.IndexOf(':');
        var plain = colon < 0 ? name : name[..colon];
        if (app.Files.Find(plain) is not { } path) return null;
        // A figure and its portrait may share a name.
        if (path.EndsWith(".json", StringComparison.Ordinal)) path = app.Files.Find(plain + ".svg") ?? path;
        try
        {
            var file = new PictureFile(path, colon < 0 ? null : Recolouring(name[(colon + 1)..]));
            var box = file.ReadBox();
            return new Sprite
            {
                Name = name, Content = path + name[plain.Length..], Size = box.Size, Origin = box.Min,
                Border = cuts.Of(ArtName(path)), File = file,
            };
        }
        catch (Exception e)
            when (e is IOException or InvalidDataException or FormatException or UnauthorizedAccessException)
        {
            app.Log.Write(LogLevel.Error, $"Picture \"{name}\": {e.Message}");
            return Placeholder(name, new Vector2(100));
        }
    }

    private Dictionary<string, string> Recolouring(string text) =>
        recolourings.TryGetValue(text, out var changes) ? changes : recolourings[text] = Tones.Changes(text);

    /// <summary>The name below the art folder, without an ending.</summary>
    private string ArtName(string path)
    {
        var name = Path.GetRelativePath(app.Files.Root, path).Replace('\\', '/');
        return Path.ChangeExtension(name.StartsWith(ArtFolder, StringComparison.Ordinal)
            ? name[ArtFolder.Length..]
            : name, null);
    }

    private IEnumerable<string> Lines(string name) => app.Files.Find(name) is { } path ? File.ReadLines(path) : [];
}
