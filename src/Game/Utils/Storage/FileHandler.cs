using System.Text;

namespace Common;

/// <summary>Small text files by folder and name.</summary>
[StandsReady]
public static class FileHandler
{
    /// <summary>Adds a line.</summary>
    public static void CreateFile(string path, string name, string info) =>
        File.AppendAllText(Place(path, name), info + Environment.NewLine);

    /// <summary>Replaces everything, marked as UTF-8.</summary>
    public static void RefreshFile(string path, string name, string info)
    {
        Log.Info(Place(path, name));
        File.WriteAllText(Place(path, name), info, Encoding.UTF8);
    }

    /// <summary>Replaces everything with one line.</summary>
    public static void RefreshFile2(string path, string name, string info) =>
        File.WriteAllText(Place(path, name), info + Environment.NewLine);

    public static bool isExist(string path, string name) => File.Exists(Place(path, name));

    /// <summary>All lines in one; none, and a line in the log, when the file can't be read.</summary>
    public static string? LoadFile(string path, string name)
    {
        try
        {
            return string.Concat(File.ReadLines(Place(path, name)));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"\"{Place(path, name)}\" can't be read: {e.Message}", e);
            return null;
        }
    }

    public static void DeleteFile(string path, string name) => File.Delete(Place(path, name));

    private static string Place(string path, string name) => Path.Combine(path, name);
}
