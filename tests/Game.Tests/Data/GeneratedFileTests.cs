/*
 * Checks in a temporary folder when a generated file counts as stale: before it is written, and
 * again once its source carries another time.
 */
namespace Game.Tests;

public sealed class GeneratedFileTests
{
    [Fact]
    public void An_update_makes_generated_files_anew_even_when_it_is_older_than_they_are()
    {
        var folder = Directory.CreateTempSubdirectory();
        var (assets, data) = (folder.CreateSubdirectory("assets").FullName, Path.Combine(folder.FullName, "data"));
        var file = new GeneratedFile(new AssetFiles(assets, generatedIn: data), "made.bytes", "source.txt");
        File.WriteAllText(file.Source, "");
        Assert.True(file.IsStale);
        file.Write([1]);
        Assert.False(file.IsStale);
        Assert.True(File.Exists(Path.Combine(data, "generated", "made.bytes")));
        // The source is now older than the generated file, so a test for a newer source would miss
        // the change.
        File.SetLastWriteTimeUtc(file.Source, DateTime.UnixEpoch);
        Assert.True(file.IsStale);
        folder.Delete(recursive: true);
    }
}
