/*
 * Starts the game on a headless host and leads it to the home scene for other tests. A new store
 * and the located asset files are used unless a test passes its own. The waits are shortened after
 * the app exists and before GameStart runs.
 */
namespace Game.Tests;

/// <summary>The whole game without a window and without its waits.</summary>
public sealed class GameHost : IDisposable
{
    private readonly HeadlessHost host;

    public GameHost(Store? store = null, AssetFiles? files = null)
    {
        host = new HeadlessHost(new App { Store = store ?? new Store(), Files = files ?? new AssetFiles(AssetFiles.Locate()) });
        var times = StartUpTimes.Now;
        times.LatePreload = times.BarToEnd = times.BlackFade = .1f;
        times.CurtainCloses = times.CurtainOpens = .1f;
        GameStart.Run();
    }

    public HeadlessHost Host => host;

    public App App => host.App;

    public SplashLaunchPage? Page => GameEntry.UI.GetAllLoadedUIForms().Select(f => f.Logic).OfType<SplashLaunchPage>().FirstOrDefault();

    /// <summary>Plays until the home scene stands.</summary>
    public GameHost GoHome()
    {
        // The pattern is false while Page is null, so this waits for the page as well as for a
        // visible button.
        Assert.True(host.RunUntil(() => Page is { playButton.Node.ActiveInTree: true }, 20), "The launch page offers no way in.");
        host.Tap(Page!.playButton.Node);
        Assert.True(host.RunUntil(() => GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>(), 5), "The home scene is not reached.");
        return this;
    }

    public void Dispose() => host.Dispose();
}
