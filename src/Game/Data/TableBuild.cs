namespace LumoGame;

/// <summary>Makes the binary tables under generated/ from the text under assets/DataTables.</summary>
public static class TableBuild
{
    private const string Folder = "DataTables";

    /// <summary>The names of all design tables.</summary>
    public static IEnumerable<string> Names(AssetFiles files) =>
        files.List(Folder, "*.txt").Select(file => Path.GetFileNameWithoutExtension(file));

    /// <summary>Makes one table again if it is stale; a wrong cell leaves the old one and throws.</summary>
    public static void Refresh(AssetFiles files, string name, bool force = false)
    {
        var target = new GeneratedFile(files, $"{Folder}/{name}.bytes", $"{Folder}/{name}.txt");
        if (!target.IsStale && !(force && File.Exists(target.Source))) return;
        var table =
            DataTable.Create(DataTableExtension.RowClass(name)
                ?? throw new TableFormatException(target.Source, 1, 1, $"There is no row class DR{name}."));
        table.Parse(File.ReadAllText(target.Source), target.Source);
        target.Write(table.Write());
    }
}
