using System.Text;

namespace LumoGame;

/// <summary>Makes the asset table from what there is: a layout for every form of the form table, and the sounds that have a number.</summary>
public static class AssetTableBuild
{
    private const string Target = "DataTables/AssetTable.xml", Sounds = "sound/table.txt", Forms = "DataTables/UIForm.txt";

    public static void Refresh(App app)
    {
        var text = new StringBuilder("<AssetTable>\n");
        foreach (var (id, name) in FormsOf(app.Files))
            if (app.Templates.Has(AssetUtility.GetUIPrefab(name))) Add(text, id, name, AssetTable.RESOURCE_ASSETS_PATH + "Prefabs/UI", AssetExtension.prefab);
        foreach (var (id, sound) in SoundsOf(app.Files))
        {
            var slash = sound.LastIndexOf('/');
            Add(text, id, sound[(slash + 1)..], $"{AssetTable.RESOURCE_PATH}sound/{sound[..slash]}", AssetExtension.wav);
        }
        text.Append("</AssetTable>\n");
        new GeneratedFile(app.Files, Target, Forms).Write(Encoding.UTF8.GetBytes(text.ToString()));
    }

    private static void Add(StringBuilder text, string id, string name, string folder, AssetExtension extension) =>
        text.Append($"  <AssetInfo AID=\"{id}\" NWE=\"{name}\" GID=\"\" BDN=\"\" RPA=\"{folder}\" EXT=\"{extension}\" />\n");

    private static IEnumerable<(string Id, string Name)> FormsOf(AssetFiles files) =>
        Lines(files, Forms).Select(line => line.Split('|')).Where(cells => cells.Length > 2).Select(cells => (cells[1], cells[2]));

    private static IEnumerable<(string Id, string Name)> SoundsOf(AssetFiles files) =>
        Lines(files, Sounds).Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries)).Select(w => (w[0], w.Length > 2 ? $"{w[1]}:{w[2]}" : w[1]));

    private static IEnumerable<string> Lines(AssetFiles files, string name) =>
        files.ReadText(name).Split('\n').Select(line => line.TrimEnd('\r')).Where(line => line.Length > 0 && line[0] != '#');
}
