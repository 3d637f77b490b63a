using System.Runtime.ExceptionServices;

namespace LumoGame;

/// <summary>
/// The whole game without a window and without its waits, for tests, pictures and players that are programs.
/// </summary>
public sealed class GameHost : IDisposable
{
    private const float LongestStart = 20;

    private bool ended;

    /// <summary>Starts a game for a player in that <see cref="Situation"/>.</summary>
    public GameHost(string situation) : this(null, situation: situation) { }

    public GameHost(Store? store = null, AssetFiles? files = null, LogLevel printed = LogLevel.Warning,
        string region = "", ResourceMode mode = ResourceMode.Package, string situation = "")
    {
        Situation = new Situation(situation);
        Host = new HeadlessHost(new App
        {
            Store = store ?? new Store(), Files = files ?? new AssetFiles(AssetFiles.Locate()), Region = region
        });
        App.Log.Printed = printed;
        var times = StartUpTimes.Now;
        times.BarToEnd = times.BlackFade = .1f;
        times.CurtainCloses = times.CurtainOpens = .1f;
        times.ProductsPerFrame = int.MaxValue;
        Situation.Begin();
        GameStart.Run(mode);
    }

    public Situation Situation { get; }

    public HeadlessHost Host { get; }

    public App App => Host.App;

    public SplashLaunchPage? Page => GameEntry.UI.GetForms<SplashLaunchPage>().FirstOrDefault();

    internal static bool InScene =>
        GameEntry.Procedure.CurrentProcedure is ProcedureDressUpScene or ProcedureStory or ProcedureChapterFinishScene;

    private static bool IsAsked => GameEntry.UI.GetForms<ConsentDialog>().Length > 0;

    /// <summary>Passes the launch page, and plays until the first scene stands, whichever it is.</summary>
    public GameHost Enter()
    {
        Reach(() => InScene || IsAsked || Page is { playButton.Node.ActiveInTree: true },
            "The launch page offers no way in.");
        // The question lies over the page, and its answer leads in.
        if (IsAsked) Play($"tap {nameof(ConsentDialog.Allow)}");
        // A returning player is let in without a tap.
        else if (!InScene) Host.Tap(Page!.playButton.Node);
        Reach(static () => InScene, "No scene is reached.");
        return this;
    }

    /// <summary>Plays until the home scene stands.</summary>
    public GameHost GoHome()
    {
        Enter().Reach(static () => GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>(),
            "The home scene is not reached.");
        return this;
    }

    /// <summary>Changes the running game by words of a situation, such as <c>later 2d</c>; a frame passes.</summary>
    public GameHost Apply(string situation)
    {
        new Situation(situation).ApplyNow();
        Host.Step();
        return this;
    }

    /// <summary>Plays acts of a <see cref="Script"/>: <c>start, win, tap BtnHome</c>.</summary>
    public GameHost Play(string acts) =>
        Script.Play(Host, acts) ? this : throw new InvalidOperationException(App.Log.ErrorTexts[^1]);

    /// <summary>
    /// Kills the game, and starts another on what it has saved. The date goes on, or <c>later 3h</c>.
    /// </summary>
    public GameHost Restart(string situation = "")
    {
        Dispose();
        return new GameHost(App.Store, App.Files, App.Log.Printed, App.Region, situation: situation);
    }

    private void Reach(Func<bool> goal, string complaint)
    {
        var isReached = Host.RunUntil(() => Situation.Refusal is not null || goal(), LongestStart);
        if (Situation.Refusal is { } refusal) ExceptionDispatchInfo.Throw(refusal);
        if (isReached) return;
        var place = GameEntry.Procedure.CurrentProcedure?.GetType().Name;
        throw new InvalidOperationException(
            string.Join('\n', [$"{complaint} The game stands in {place}.", .. App.Log.ErrorTexts]));
    }

    public void Dispose()
    {
        App.Enter();
        if (!ended) Situation.End();
        ended = true;
        Host.Dispose();
    }
}
