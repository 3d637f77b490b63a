/*
 * Checks that a preload list read from a mounted settings file replaces what was queued by hand:
 * only the film from the file can be unloaded afterwards.
 */
namespace Game.Tests;

public sealed class FilmPoolTests : HomeGame
{
    private const string Fair = "PhotoPuzzle/Video/fair.asset", Baby = "BabyCare/Videos/1-loop.asset";

    [Fact]
    public void A_preload_from_the_settings_takes_the_place_of_what_waited()
    {
        var (pool, folder) = (VideoImageManager.Instance, Path.Combine(game.App.DataFolder, "more", "VideoSetting"));
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "VideoImageManagerSetting.json"),
            $$$"""{"Data":{"ABPaths":["{{{Baby}}}"]}}""");
        // The parent is mounted, so that VideoSetting stays part of the file's path.
        game.App.Files.Mount(Path.GetDirectoryName(folder)!);
        pool.EnqueuePreload(Fair);
        pool.StartPreLoad();
        Host.Run(1);
        Assert.Equal((true, false), (pool.TryUnloadVideo(Baby), pool.TryUnloadVideo(Fair)));
    }
}
