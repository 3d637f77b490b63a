namespace Game.Tests;

/// <summary>Assets that a test may spoil: what the start reads is copied, the rest is linked.</summary>
internal sealed class AssetCopy : IDisposable
{
    private static readonly string[] Copied =
        ["DataTables", "TaskData", "Localization", "layouts", "forms", "scenes", "story"];

    private readonly string folder = Directory.CreateTempSubdirectory("assets").FullName;

    public AssetCopy()
    {
        var real = new AssetFiles(AssetFiles.Locate());
        Mirror(real.Root, PathOf("assets"));
        Mirror(real.Generated, PathOf("generated"));
        Files = new AssetFiles(PathOf("assets"));
    }

    public AssetFiles Files { get; }

    /// <summary>Writes over a file, or deletes it when there is no text; the result puts it right again.</summary>
    public Action Spoil(string name, string? text = null)
    {
        if (new FileInfo(PathOf(name)).Directory!.LinkTarget is not null)
            throw new ArgumentException($"{name} is no copy but the real file");
        var (file, sound) = (PathOf(name), File.ReadAllBytes(PathOf(name)));
        var written = File.GetLastWriteTimeUtc(file);
        if (text is null) File.Delete(file);
        else File.WriteAllText(file, text);
        // With another date it would count as stale, and be made anew unread.
        if (text is not null && name.StartsWith("generated", StringComparison.Ordinal))
            File.SetLastWriteTimeUtc(file, written);
        return () => File.WriteAllBytes(file, sound);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    private string PathOf(string name) => Path.Combine(folder, name);

    private static void Mirror(string from, string to)
    {
        Directory.CreateDirectory(to);
        // Other tests' games may be writing their passing files meanwhile.
        foreach (var file in Directory.GetFiles(from)
            .Where(file => Path.GetExtension(file) is { Length: <= 10 } and not ".lock"))
            File.Copy(file, Path.Combine(to, Path.GetFileName(file)));
        foreach (var inner in Directory.GetDirectories(from))
            if (Copied.Contains(Path.GetFileName(inner))) Mirror(inner, Path.Combine(to, Path.GetFileName(inner)));
            else Directory.CreateSymbolicLink(Path.Combine(to, Path.GetFileName(inner)), inner);
    }
}
