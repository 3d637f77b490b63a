namespace Engine;

public sealed partial class Templates
{
    private readonly Dictionary<string, Table?> tables = [];

    /// <summary>A file NAME.templates: styles of its own, then one small template a line.</summary>
    private sealed record Table(string File, Styles Styles, OrderedDictionary<string, LayoutPart> Rows);

    /// <summary>The names of all layouts, and of all rows of tables.</summary>
    public IEnumerable<string> All() =>
        Layouts().Concat(Names("", "*.templates").SelectMany(Rows, (table, row) => $"{table}/{row}"));

    /// <summary>
    /// The names of a table's rows. Each is the template "TABLE/ROW", made when it is first asked for.
    /// </summary>
    public IEnumerable<string> Rows(string table) => TableOf(table)?.Rows.Keys ?? Enumerable.Empty<string>();

    /// <summary>What the line of a row says itself, whatever its style adds. It costs no template.</summary>
    public string? Written(string table, string row, string attribute) =>
        TableOf(table)?.Rows.GetValueOrDefault(row)?[attribute];

    private (Table Table, LayoutPart Row)? RowOf(string name)
    {
        var slash = name.LastIndexOf('/');
        return slash > 0 && TableOf(name[..slash]) is { } table
            && table.Rows.TryGetValue(name[(slash + 1)..], out var row) ? (table, row) : null;
    }

    private Table? TableOf(string name) =>
        tables.TryGetValue(name, out var table) ? table : tables[name] = ReadTable(name);

    private Table? ReadTable(string name)
    {
        if (app.Files.Find(name + ".templates") is not { } path
            || Parse(File.OpenText(path), NameOf(path)) is not { } root)
            return null;
        var table = new Table(NameOf(path), new Styles(root.Parts.FirstOrDefault(IsStyles), Styles), []);
        foreach (var row in root.Parts.Where(part => !IsStyles(part)))
            if (row["name"] is not { } rowName || !table.Rows.TryAdd(rowName, row))
                Tell([new LayoutError(table.File, row.Line, "a row needs a name of its own")]);
        return table;

        static bool IsStyles(LayoutPart part) => part.Name == "styles";
    }
}
