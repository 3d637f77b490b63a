using System.Text.Json.Nodes;

namespace Tools;

/// <summary>Everything that the checks of tables, words and levels look things up in.</summary>
internal sealed class DesignData
{
    private readonly Dictionary<Type, DataTable> tables = [];
    private readonly Dictionary<string, JsonNode> documents = [];
    private readonly List<string> longRows = [];

    /// <summary>
    /// Reads the tables, each after a change of its text, if one is given; that takes the table's name and its text.
    /// </summary>
    public DesignData(Func<string, string, string>? change = null)
    {
        foreach (var name in TableBuild.Names(Files))
        {
            var rowClass = DataTableExtension.RowClass(name)!;
            var table = DataTable.Create(rowClass);
            var text = File.ReadAllText(TextOf(rowClass));
            text = change?.Invoke(name, text) ?? text;
            table.Parse(text, TextOf(rowClass));
            tables.Add(rowClass, table);
            longRows.AddRange(text.Split('\n').Index()
                .Where(line => !line.Item.StartsWith('#') && line.Item.Count('|') > table.Columns.Count + 1)
                .Select(line => $"DataTables/{name}.txt({line.Index + 1}): a cell too many, which the game ignores"));
        }
        Words = Lines("uiText_English").ToDictionary(cells => cells[0], cells => cells[1]);
    }

    public static DesignData Read { get => field ??= new DesignData(); }

    public AssetFiles Files { get; } = new(AssetFiles.Locate());

    public IEnumerable<DataTable> Tables => tables.Values;

    /// <summary>One line for each row with more cells than columns.</summary>
    public IEnumerable<string> LongRows => longRows;

    /// <summary>The English texts by their numbers.</summary>
    public IReadOnlyDictionary<string, string> Words { get; }

    public DataTable<T> Rows<T>() where T : DataRow, new() => (DataTable<T>)tables[typeof(T)];

    public bool Has<T>(int id) where T : DataRow, new() => Rows<T>().Find(id) is not null;

    public JsonNode Json(string name) =>
        documents.GetValueOrDefault(name) ?? (documents[name] = JsonNode.Parse(Files.ReadText(name))!);

    /// <summary>The cells of a file of words, without its header.</summary>
    public IEnumerable<string[]> Lines(string name) =>
        Files.ReadText($"Localization/{name}.csv").Split('\n').Skip(1).Where(line => line.Length > 0)
            .Select(line => line.Split('|')).Where(cells => cells.Length > 1).DistinctBy(cells => cells[0]);

    /// <summary>Whether a name without colours leads to a picture below one of these folders of the art.</summary>
    public bool HasPicture(string name, params ReadOnlySpan<string> folders)
    {
        foreach (var folder in folders)
            if (Files.Has($"art/{folder}{name.Split(':')[0]}")) return true;
        return false;
    }

    /// <summary>Whether a scene of the story, or a room with its parts, has that name.</summary>
    public bool HasView(string name) =>
        HasPicture(name, "story/", "story/scene-") || HasPicture($"{name}/wall-a", "story/");

    /// <summary>An error line that names the row's place.</summary>
    public string At(DataRow row, string problem)
    {
        var file = TextOf(row.GetType());
        var line = File.ReadLines(file).TakeWhile(text => text.StartsWith('#') || text.Split('|') is not [_, var id, ..]
            || id.Trim() != row.Id.ToString()).Count() + 1;
        return $"{Path.GetRelativePath(Files.Root, file)}({line}): {problem}";
    }

    /// <summary>One line for each row that is wrong.</summary>
    public IEnumerable<string> Wrong<T>(Func<T, bool> isWrong, string problem) where T : DataRow, new() =>
        Rows<T>().Where(isWrong).Select(row => At(row, problem));

    /// <summary>One line for each thing in a row that is wrong; the problem names it as {0}.</summary>
    public IEnumerable<string> Wrong<T, TPart>(Func<T, IEnumerable<TPart>> wrongParts, string problem) where T
        : DataRow, new() =>
        from row in Rows<T>() from part in wrongParts(row) select At(row, string.Format(problem, part));

    /// <summary>One line for each row that does not stand higher than the one before it.</summary>
    public IEnumerable<string> NotRising<T>(Func<T, int> value, string what) where T : DataRow, new() =>
        Rows<T>().Zip(Rows<T>().Skip(1)).Where(pair => value(pair.First) >= value(pair.Second))
            .Select(pair => At(pair.Second, $"{what} does not rise"));

    /// <summary>One line for a table whose rows as a whole are wrong.</summary>
    public IEnumerable<string> Unless<T>(bool right, string problem) where T : DataRow, new()
    {
        if (!right) yield return $"{Path.GetRelativePath(Files.Root, TextOf(typeof(T)))}: {problem}";
    }

    private string TextOf(Type rowClass) =>
        Path.Combine(Files.Root, "DataTables", rowClass.Name["DR".Length..] + ".txt");
}
