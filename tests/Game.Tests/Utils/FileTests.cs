/*
 * Checks how pictures saved by the game, raw files and assets are read, above all when they are
 * missing or damaged. Every test has its own host, whose log starts without errors and whose data
 * folder takes the files written here.
 */
using SkiaSharp;

namespace Game.Tests;

public sealed class FileTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_picture_that_the_game_made_is_there_in_the_next_run_unless_its_file_is_damaged()
    {
        var path = RenderTextureUtil.GetPersistPath("covers", "first");
        Assert.False(new ImagePersist(8, 4, path).Read());
        // The sprite is 2 by 1, but the picture comes back as 8 by 4, the size given to
        // ImagePersist.
        new ImagePersist(8, 4, path)
            .Save(Sprite.Painted("made", new Vector2(2, 1), static canvas => canvas.Clear(SKColors.Red)));
        // A new object stands for the next run, as it holds nothing from the one that saved.
        var next = new ImagePersist(8, 4, path);
        Assert.Equal((true, new Vector2(8, 4)), (next.Read(), next.Texture2D!.Size));
        File.WriteAllText(path, "no picture");
        // One error in all: the damaged picture was logged, while the missing one at the start was
        // not.
        Assert.Equal((false, 1), (new ImagePersist(8, 4, path).Read(), host.App.Log.Errors));
    }

    [Theory]
    [InlineData("names.txt", "came")]
    [InlineData("no/such/file", "NotExist")]
    public void The_bytes_of_a_file_come_within_the_call(string name, string expected)
    {
        var (resources, told) = (new Node("Managers").Add<ResourceComponent>(), "");
        // The result is read right after the call, so a callback that came a frame later would
        // leave it empty.
        resources.LoadBinary(name, new LoadCallbacks(
            (_, bytes, _, _) => told = File.ReadAllBytes(resources.GetBinaryPath(name)!).SequenceEqual((byte[])bytes)
                ? "came"
                : "other",
            (_, status, _, _) => told = $"{status}"));
        Assert.Equal(expected, told);
    }

    [Fact]
    public void A_damaged_asset_counts_as_missing()
    {
        // The text breaks off after the colon and is no valid JSON.
        File.WriteAllText(Path.Combine(host.App.DataFolder, "odd.json"), "{\"spriteAssets\":");
        host.App.Files.Mount(host.App.DataFolder);
        var odd = new Node("Managers").Add<ResourceComponent>().LoadAssetSync<SpriteAssetObj>("ArtResources/odd.asset");
        Assert.Equal((null, 1), (odd, host.App.Log.Errors));
    }
}
