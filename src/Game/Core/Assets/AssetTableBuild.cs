using System.Text;

namespace LumoGame;

/// <summary>
/// Makes the asset table from what there is: a layout for every form of the form table, and the sounds, atlases and
/// effects that have a number.
/// </summary>
public static class AssetTableBuild
{
    public const string Target = "DataTables/AssetTable.xml";

    private const string Sounds = "sound/table.txt", Forms = "DataTables/UIForm.txt";
    private const string Others = "numbers.txt";

    /// <summary>There is no game without them, so they are listed even while their files are missing.</summary>
    public static readonly IReadOnlyList<UIFormType> NeededForms =
        [UIFormType.MainPageUI, UIFormType.UIDressMain, UIFormType.GlobalToast];

    /// <summary>
    /// Makes it again if something is newer. A layout that gets lost stays listed until then, so that its loss is
    /// told.
    /// </summary>
    public static void Refresh(AssetFiles files, bool force = false)
    {
        var target = new GeneratedFile(files, Target, Forms);
        var sources = files.List("layouts/forms").Concat([Forms, Sounds, Others]);
        if (!force && !sources.Any(source => new GeneratedFile(files, Target, source).IsStale)) return;
        var text = new StringBuilder("<AssetTable>\n");
        foreach (var (id, name) in FormsOf(files))
        {
            var prefab = AssetUtility.GetUIPrefab(name);
            if (files.Has(Path.ChangeExtension(prefab, "layout")) || NeededForms.Any(form => $"{form:D}" == id))
                Add(text, id, prefab);
        }
        foreach (var (id, sound) in SoundsOf(files)) Add(text, id, $"{AssetTable.RESOURCE_PATH}sound/{sound}.wav");
        foreach (var words in Lines(files, Others).Select(line => line.Split(' ')))
            Add(text, words[0], AssetTable.RESOURCE_PATH + words[1]);
        target.Write(Encoding.UTF8.GetBytes(text.Append("</AssetTable>\n").ToString()));
    }

    private static void Add(StringBuilder text, string id, string path)
    {
        var file = new AssetFileInfo(path);
        text.Append($"  <AssetInfo AID=\"{id}\" NWE=\"{file.FileNameWithoutExtension}\" GID=\"\" BDN=\"\"")
            .Append($" RPA=\"{file.FullDirectoryName}\" EXT=\"{file.AssetExtension}\" />\n");
    }

    private static IEnumerable<(string Id, string Name)> FormsOf(AssetFiles files) =>
        Lines(files, Forms).Select(line => line.Split('|')).Where(cells => cells.Length > 2)
            .Select(cells => (cells[1], cells[2]));

    private static IEnumerable<(string Id, string Name)> SoundsOf(AssetFiles files) =>
        Lines(files, Sounds).Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Select(w => (w[0], w.Length > 2 ? $"{w[1]}:{w[2]}" : w[1]));

    private static IEnumerable<string> Lines(AssetFiles files, string name) =>
        files.ReadText(name).Split('\n').Select(line => line.TrimEnd('\r'))
            .Where(line => line.Length > 0 && line[0] != '#');
}
