namespace LumoGame;

/// <summary>A file under generated/ that the game makes from one under assets/.</summary>
public sealed class GeneratedFile(AssetFiles files, string name, string sourceName)
{
    private readonly string path = Path.Combine(files.Generated, name);

    public string Source { get; } = Path.Combine(files.Root, sourceName);

    /// <summary>
    /// Whether the source, or the code that reads it, is another one now. What came without its source is never stale.
    /// </summary>
    public bool IsStale => File.Exists(Source) && File.GetLastWriteTimeUtc(path) != Stamp;

    /// <summary>
    /// A file bears the date of what it was made from: an update may well be older than the day on which the last
    /// version was played.
    /// </summary>
    private DateTime Stamp
    {
        get
        {
            var (source, code) = (File.GetLastWriteTimeUtc(Source), typeof(GeneratedFile).Assembly.Location);
            return code.Length > 0 && File.GetLastWriteTimeUtc(code) is var built && built > source ? built : source;
        }
    }

    /// <summary>
    /// Several games may write at once: each finds either the old file or a whole new one. On a full disk the cache of
    /// pictures gives way.
    /// </summary>
    public void Write(byte[] data)
    {
        try
        {
            WriteWhole(data);
        }
        catch (IOException e)
            when (SaveException.From(e).Trouble == SaveTrouble.DiskFull && App.Current.Cache.GiveWay())
        {
            WriteWhole(data);
        }
    }

    private void WriteWhole(byte[] data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var part = $"{path}.{Guid.NewGuid():N}";
        try
        {
            File.WriteAllBytes(part, data);
            File.SetLastWriteTimeUtc(part, Stamp);
            File.Move(part, path, true);
        }
        catch
        {
            File.Delete(part);
            throw;
        }
    }
}
