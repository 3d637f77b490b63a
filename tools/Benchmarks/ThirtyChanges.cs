/*
 * Measures thirty skin changes followed by a single Commit to a store in a temporary folder.
 * Prepare makes the record long by adding a clone of character 1 to each of thirty chapters.
 */
namespace Tools;

internal sealed class ThirtyChanges : Benchmark
{
    private const int Changes = 30, Chapters = 30;

    private GameHost game = null!;
    private DirectoryInfo folder = null!;
    private int round;

    public override string About => "changes thirty skins in a long record and writes its file once";

    public override void Prepare()
    {
        folder = Directory.CreateTempSubdirectory();
        game = new GameHost(new FileStore(folder.FullName, new LogSink())).GoHome();
        var player = ProxyManager.userProxy;
        for (var chapter = 1; chapter <= Chapters; chapter++)
            player.AddCharacterInChapter(chapter, 1, player.GetCharacter(1).Clone());
    }

    public override void Run()
    {
        // A new number gives each Run paths that differ from the last ones, so there is something
        // to change.
        round++;
        for (var type = 0; type < Changes; type++) ProxyManager.userProxy.SetSkinPath(1, 0, type, $"skin{round}");
        game.App.Store.Commit();
    }

    public override void CleanUp()
    {
        game.Dispose();
        folder.Delete(recursive: true);
    }
}
