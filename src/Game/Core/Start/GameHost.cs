namespace LumoGame;

/// <summary>The whole game without a window and without its waits, for tests, pictures and players that are programs.</summary>
public sealed class GameHost : IDisposable
{
    private const float LongestStart = 20;

    public GameHost(Store? store = null, AssetFiles? files = null, LogLevel printed = LogLevel.Warning, string region = "",
        ResourceMode mode = ResourceMode.Package)
    {
        Host = new HeadlessHost(new App { Store = store ?? new Store(), Files = files ?? new AssetFiles(AssetFiles.Locate()), Region = region });
        App.Log.Printed = printed;
        var times = StartUpTimes.Now;
        times.LatePreload = times.BarToEnd = times.BlackFade = .1f;
        times.CurtainCloses = times.CurtainOpens = .1f;
        GameStart.Run(mode);
    }

    public HeadlessHost Host { get; }

    public App App => Host.App;

    public SplashLaunchPage? Page => GameEntry.UI.GetForms<SplashLaunchPage>().FirstOrDefault();

    /// <summary>Plays until the home scene stands.</summary>
    public GameHost GoHome()
    {
        Reach(() => AtHome() || Page is { playButton.Node.ActiveInTree: true }, "The launch page offers no way in.");
        // A returning player is let in without a tap.
        if (!AtHome()) Host.Tap(Page!.playButton.Node);
        Reach(AtHome, "The home scene is not reached.");
        return this;

        static bool AtHome() => GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>();
    }

    private void Reach(Func<bool> goal, string complaint)
    {
        if (!Host.RunUntil(goal, LongestStart)) throw new InvalidOperationException(complaint);
    }

    public void Dispose() => Host.Dispose();
}
