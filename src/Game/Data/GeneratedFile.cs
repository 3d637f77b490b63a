namespace LumoGame;

/// <summary>A file under generated/ that the game makes from one under assets/.</summary>
public sealed class GeneratedFile(AssetFiles files, string name, string sourceName)
{
    private readonly string path = Path.Combine(files.Generated, name);

    public string Source { get; } = Path.Combine(files.Root, sourceName);

    /// <summary>Whether the source, or the code that reads it, is newer. What came without its source is never stale.</summary>
    public bool IsStale
    {
        get
        {
            if (!File.Exists(Source)) return false;
            var made = File.GetLastWriteTimeUtc(path);
            var code = typeof(GeneratedFile).Assembly.Location;
            return made <= File.GetLastWriteTimeUtc(Source) || (code.Length > 0 && made <= File.GetLastWriteTimeUtc(code));
        }
    }

    /// <summary>Several games may write at once: each finds either the old file or a whole new one.</summary>
    public void Write(byte[] data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var part = $"{path}.{Guid.NewGuid():N}";
        File.WriteAllBytes(part, data);
        File.Move(part, path, true);
    }
}
