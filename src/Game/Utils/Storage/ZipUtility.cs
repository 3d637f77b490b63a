using System.IO.Compression;

namespace LumoGame;

/// <summary>Files and folders in one archive.</summary>
public static class ZipUtility
{
    /// <summary>
    /// A file goes in under its bare name, a folder with all that lies in it. When one can't be read, the old archive
    /// stays.
    /// </summary>
    public static bool Zip(IEnumerable<string> paths, string outputPathName)
    {
        var draft = outputPathName + ".new";
        try
        {
            using (var archive = ZipFile.Open(draft, ZipArchiveMode.Create))
                foreach (var path in paths) Add(archive, path);
            File.Move(draft, outputPathName, overwrite: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"\"{outputPathName}\" can't be packed: {e.Message}");
            File.Delete(draft);
            return false;
        }
    }

    /// <summary>Unpacks over what is in the folder already.</summary>
    public static bool UnzipFile(string archive, string outputPath)
    {
        try
        {
            ZipFile.ExtractToDirectory(archive, outputPath, overwriteFiles: true);
            return true;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Error($"\"{archive}\" can't be unpacked: {e.Message}");
            return false;
        }
    }

    private static void Add(ZipArchive archive, string path)
    {
        if (!Directory.Exists(path)) archive.CreateEntryFromFile(path, Path.GetFileName(path));
        else
            foreach (var file in Directory.EnumerateFiles(path, "*", SearchOption.AllDirectories))
                archive.CreateEntryFromFile(file, Path.GetRelativePath(path, file).Replace('\\', '/'));
    }
}
