using System.IO.Compression;

namespace Framework;

public sealed partial class ResourceComponent
{
    private const long MostUnpackedBytes = 1L << 30;
    private const int MostPackedFiles = 20_000;

    /// <summary>Where the shipped files lie.</summary>
    public string ReadOnlyPath => Node.App.Files.Root;

    /// <summary>Where downloaded packs lie. A pack is a zip file of assets, laid out as under assets/.</summary>
    public string ReadWritePath => Path.Combine(Node.App.DataFolder, "packs");

    /// <summary>
    /// Whether a name that came from outside names a file in the folder of the packs, and no other place.
    /// </summary>
    public static bool IsPackName(string? name) =>
        name is [not '.', .., not '.']
            && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '.' or '_' or '-');

    /// <summary>
    /// Lets downloaded packs stand in for the shipped files, then calls back. For one that is missing or damaged, the
    /// shipped ones count, as they always do for the one file that no pack may replace.
    /// </summary>
    public void InitResources(IEnumerable<string> packs, Func<string, bool> useShipped, string onlyShipped,
        Action completed)
    {
        foreach (var pack in packs.Where(name => IsPackName(name) && !useShipped(name))
            .Select(name => Path.Combine(ReadWritePath, name)).Where(File.Exists))
        {
            try
            {
                Node.App.Files.Mount(Unpack(pack, onlyShipped));
            }
            catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Log.Error($"The pack \"{Path.GetFileName(pack)}\" can't be read: {e.Message}");
            }
        }
        InitResources(completed);
    }

    /// <summary>The folder that holds the pack's files; it is filled once for each download.</summary>
    private static string Unpack(string pack, string onlyShipped)
    {
        var (folder, mark) = ($"{pack} files", $"{pack} unpacked");
        var stamp = $"{File.GetLastWriteTimeUtc(pack).Ticks} {new FileInfo(pack).Length}";
        if (Directory.Exists(folder) && File.Exists(mark) && File.ReadAllText(mark) == stamp) return folder;
        File.Delete(mark);
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        using (var zip = ZipFile.OpenRead(pack))
        {
            if (zip.Entries.Count > MostPackedFiles || zip.Entries.Sum(static file => file.Length) > MostUnpackedBytes)
                throw new InvalidDataException("It would take too much room.");
            zip.ExtractToDirectory(folder);
        }
        // A name may lack its ending, so "services.json.txt" would count as well.
        foreach (var file in Directory.GetFiles(folder, onlyShipped + "*")) File.Delete(file);
        File.WriteAllText(mark, stamp);
        return folder;
    }
}
