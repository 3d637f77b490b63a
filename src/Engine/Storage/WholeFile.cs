using System.Text;

namespace Engine;

/// <summary>
/// Files that are written beside their place and moved there, so that a kill leaves the old content or the new.
/// </summary>
public static class WholeFile
{
    /// <summary>Makes the folder too, if it is missing.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path + ".part", content);
        File.Move(path + ".part", path, overwrite: true);
    }

    public static void Write(string path, string content) => Write(path, Encoding.UTF8.GetBytes(content));
}
