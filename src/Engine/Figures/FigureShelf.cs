namespace Engine;

/// <summary>The data of every figure by name, read once.</summary>
public sealed class FigureShelf(App app)
{
    private const string Folder = "art/figures/";

    private readonly Dictionary<string, FigureData?> known = [];

    /// <summary>
    /// "heroine" lies among the figures, others go by their asset name. None when it is missing; a damaged one is told
    /// once.
    /// </summary>
    public FigureData? Find(string name)
    {
        if (known.TryGetValue(name, out var data)) return data;
        return known[name] = Load(Folder + name) ?? Load(name);
    }

    private FigureData? Load(string name)
    {
        if (app.Files.Find(name + ".json") is not { } path) return null;
        try
        {
            return new FigureReader(name).Read(File.ReadAllBytes(path));
        }
        catch (FormatException e)
        {
            app.Log.Write(LogLevel.Error, $"Figure \"{name}\": {e.Message}");
            return null;
        }
    }
}
