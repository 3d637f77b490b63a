namespace MatchGame.Core;

/// <summary>Texts that are built into the game, and folders of them that are named by numbers.</summary>
[StandsReady]
public static class FileUtils
{
    private static AssetFiles Files => App.Current.Files;

    public static bool FileExists(string path) => Files.Has(path);

    public static T? LoadJsonFile<T>(string path) => GeneralJsonHelper.ToObject<T>(Files.ReadText(path));

    /// <summary>The bare names in the order of their numbers; one that is no number counts as 0.</summary>
    public static List<string> SortDirFile(string dirPath) =>
        [.. Files.List(dirPath).Select(static file => Path.GetFileNameWithoutExtension(file))
            .OrderBy(static name => int.TryParse(name, out var number) ? number : 0)];

    public static string GetLastFileInDir(string dirPath) => SortDirFile(dirPath)[^1];

    public static string GetNextFileInDir(string dirPath, string fileName) => Beside(dirPath, fileName, 1);

    public static string GetLastFileNameInDir(string dirPath, string fileName) => Beside(dirPath, fileName, -1);

    /// <summary>At either end the name stays; an unknown one gives the first.</summary>
    private static string Beside(string dirPath, string fileName, int step)
    {
        var names = SortDirFile(dirPath);
        return names[Math.Clamp(names.IndexOf(fileName) + step, 0, names.Count - 1)];
    }
}
