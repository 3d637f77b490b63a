using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Finds the file behind an asset name, by the patterns of names.txt or as it stands: in downloaded packs, under
/// assets/, then under generated/. A name may carry the long prefix of its asset folder, and may lack its ending.
/// </summary>
public sealed class AssetFiles
{
    public const string Prefix = "Assets/GameMain/";

    private static readonly string[] PictureEndings = [".svg", ".png"],
        OtherEndings = ["", ".layout", ".json", ".txt", ".csv", ".xml", ".bytes"];

    private readonly List<NamePattern> patterns = [];

    /// <summary>Where names were found. Looking takes up to twenty questions to the disk.</summary>
    private volatile ConcurrentDictionary<string, string> found = [];

    private volatile string[] folders;

    /// <summary>
    /// What is made from the assets goes into a folder "generated": beside them, unless another home is named.
    /// </summary>
    public AssetFiles(string root, string? generatedIn = null)
    {
        Root = root;
        Generated = Path.Combine(generatedIn ?? Path.GetDirectoryName(Path.GetFullPath(root))!, "generated");
        folders = [Root, Generated];
        var names = Path.Combine(root, "names.txt");
        if (!File.Exists(names)) return;
        foreach (var line in File.ReadLines(names))
            if (line.Length > 0 && line[0] != '#') patterns.Add(NamePattern.Parse(line));
    }

    public string Root { get; }

    /// <summary>What the build has made from the assets.</summary>
    public string Generated { get; }

    /// <summary>
    /// A published program has its assets beside it, in a folder that it may not be allowed to write to.
    /// </summary>
    public static bool Published => Directory.Exists(Path.Combine(AppContext.BaseDirectory, "assets"));

    /// <summary>The asset folder of this program: beside it, or above it while it is developed.</summary>
    public static string Locate()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "assets", "names.txt")))
                return Path.Combine(folder.FullName, "assets");
        throw new DirectoryNotFoundException("The folder \"assets\" is missing.");
    }

    /// <summary>From now on the files of this folder count before all others.</summary>
    public void Mount(string folder)
    {
        folders = [folder, .. folders];
        // Whoever still looks in the old folders notes it in the old list.
        found = [];
    }

    /// <summary>The file's path, or none.</summary>
    public string? Find(string name)
    {
        var known = found;
        if (known.TryGetValue(name, out var file)) return file;
        return Search(name) is { } place ? known[name] = place : null;
    }

    private string? Search(string name)
    {
        if (name.StartsWith(Prefix, StringComparison.Ordinal)) name = name[Prefix.Length..];
        if (name.Length == 0 || name.Contains("..") || Path.IsPathRooted(name)) return null;
        foreach (var pattern in patterns)
            if (pattern.Match(name) is { } mapped && FindPlain(mapped) is { } file) return file;
        return FindPlain(name);
    }

    public bool Has(string name) => Find(name) is not null;

    public string ReadText(string name) => File.ReadAllText(Need(name));

    public byte[] ReadBytes(string name) => File.ReadAllBytes(Need(name));

    /// <summary>Names, without the root, of all files below a folder of the assets.</summary>
    public IEnumerable<string> List(string folder, string wildcard = "*")
    {
        var path = Path.Combine(Root, folder);
        return Directory.Exists(path)
            ? Directory.EnumerateFiles(path, wildcard, SearchOption.AllDirectories)
                .Select(f => Path.GetRelativePath(Root, f).Replace('\\', '/'))
                .Order(StringComparer.Ordinal)
            : [];
    }

    private string Need(string name) => Find(name) ?? throw new FileNotFoundException($"There is no asset \"{name}\".");

    private string? FindPlain(string name)
    {
        foreach (var folder in folders)
        {
            var path = Path.Combine(folder, name);
            var ending = Path.GetExtension(path);
            if (ending is ".png" or ".jpg" && File.Exists(Path.ChangeExtension(path, ".svg")))
                return Path.ChangeExtension(path, ".svg");
            foreach (var end in OtherEndings)
                if (File.Exists(path + end)) return path + end;
            foreach (var end in PictureEndings)
                if (File.Exists(path + end)) return path + end;
        }
        return null;
    }
}

/// <summary>One line of names.txt: "asked * name = real * name"; a star stands for any text.</summary>
internal sealed record NamePattern(string Before, string After, bool Star, string To)
{
    public static NamePattern Parse(string line)
    {
        var sides = line.Split('=', 2, StringSplitOptions.TrimEntries);
        var parts = sides[0].Split('*', 2);
        return new NamePattern(parts[0], parts.Length > 1 ? parts[1] : "", parts.Length > 1, sides[1]);
    }

    public string? Match(string name)
    {
        if (!Star) return name == Before ? To : null;
        if (name.Length < Before.Length + After.Length) return null;
        if (!name.StartsWith(Before, StringComparison.Ordinal) || !name.EndsWith(After, StringComparison.Ordinal))
            return null;
        return To.Replace("*", name[Before.Length..^After.Length]);
    }
}
