/*
 * Passes file and folder work on to System.IO under the game's own names, without state and
 * without catching errors, so callers meet its exceptions directly. The writing methods make no
 * folders; FileUtil.CreateDirectory has to come first where the folder may be missing.
 */
namespace LumoGame;

/// <summary>Files by path.</summary>
[StandsReady]
public static class FileUtil
{
    /// <summary>Makes the folder that a file shall lie in.</summary>
    public static void CreateDirectory(string filePath)
    {
        // A bare file name has an empty folder part and a root has null; both are skipped, as
        // Directory.CreateDirectory rejects them.
        if (Path.GetDirectoryName(filePath) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
    }

    public static void CreatFile(string filePath, byte[] bytes) => File.WriteAllBytes(filePath, bytes);

    public static bool IsFileExist(string path) => File.Exists(path);
}

[StandsReady]
public static class CTFile
{
    public static bool Exists(string path) => File.Exists(path);

    /// <summary>Whether there was one to delete.</summary>
    public static bool Delete(string path)
    {
        // Asked before deleting, because File.Delete says nothing about a missing file.
        var known = File.Exists(path);
        if (known) File.Delete(path);
        return known;
    }

    /// <summary>
    /// Throws when the target already exists; it does not overwrite.
    /// </summary>
    public static void Copy(string sourceFileName, string destFileName) => File.Copy(sourceFileName, destFileName);

    public static DateTime GetLastWriteTime(string path) => File.GetLastWriteTime(path);

    public static string ReadAllText(string path) => File.ReadAllText(path);

    public static void WriteAllText(string path, string contents) => File.WriteAllText(path, contents);

    public static byte[] ReadAllBytes(string path) => File.ReadAllBytes(path);

    public static void WriteAllBytes(string path, byte[] bytes) => File.WriteAllBytes(path, bytes);
}

public static class CTDirectory
{
    public static bool Exists(string path) => Directory.Exists(path);

    public static void CreateDirectory(string path) => Directory.CreateDirectory(path);

    /// <summary>Whether there was one to delete.</summary>
    public static bool Delete(string path, bool recursive)
    {
        var known = Directory.Exists(path);
        // Directory.Delete throws for a missing folder, hence the test; without recursive it also
        // throws for one that is not empty.
        if (known) Directory.Delete(path, recursive);
        return known;
    }
}
