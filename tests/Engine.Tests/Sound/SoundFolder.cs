/*
 * Gives a test its own temporary folder, from which an App reads the one sound the test has
 * written and where it keeps its cache; Dispose deletes the folder with all that is in it.
 */
namespace Engine.Tests;

/// <summary>Games whose only sound, "made", is written by a test.</summary>
internal sealed class SoundFolder : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("sound").FullName;

    public string CacheFile => Path.Combine(folder, "cache");

    public App Game(string text)
    {
        Directory.CreateDirectory(Path.Combine(folder, "sound"));
        File.WriteAllText(Path.Combine(folder, "sound", "voices.txt"), "");
        File.WriteAllText(Path.Combine(folder, "sound", "made.txt"), text);
        return new App { Files = new AssetFiles(folder), CacheFile = CacheFile };
    }

    public void Dispose() => Directory.Delete(folder, true);
}
