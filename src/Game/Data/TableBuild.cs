namespace LumoGame;

/// <summary>Makes the binary tables under generated/ from the text under assets/DataTables.</summary>
public static class TableBuild
{
    private const string Folder = "DataTables";

    /// <summary>The names of all design tables.</summary>
    public static IEnumerable<string> Names(AssetFiles files) => files.List(Folder, "*.txt").Select(file => Path.GetFileNameWithoutExtension(file));

    /// <summary>Builds one table again if its text or its row class is newer; a wrong cell leaves the old one and throws.</summary>
    public static void Refresh(AssetFiles files, string name)
    {
        var source = Path.Combine(files.Root, Folder, name + ".txt");
        var target = Path.Combine(files.Generated, Folder, name + ".bytes");
        if (!File.Exists(source) || File.GetLastWriteTimeUtc(target) > Newest(source, typeof(TableBuild).Assembly.Location)) return;
        var table = DataTable.Create(DataTableExtension.RowClass(name) ?? throw new TableFormatException(source, 1, 1, $"There is no row class DR{name}."));
        table.Parse(File.ReadAllText(source), source);
        Write(target, table.Write());
    }

    // Several games may build at once: each finds either the old file or a whole new one.
    private static void Write(string path, byte[] data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var part = $"{path}.{Guid.NewGuid():N}";
        File.WriteAllBytes(part, data);
        File.Move(part, path, true);
    }

    private static DateTime Newest(params ReadOnlySpan<string> paths)
    {
        var newest = DateTime.MinValue;
        foreach (var path in paths)
            if (path.Length > 0 && File.GetLastWriteTimeUtc(path) is var time && time > newest) newest = time;
        return newest;
    }
}
