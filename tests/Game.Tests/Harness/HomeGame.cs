namespace Game.Tests;

/// <summary>
/// A player at home, in a situation. An error in the log fails the test unless the test has announced it.
/// </summary>
public abstract class HomeGame : IDisposable
{
    protected GameHost game;

    private readonly List<string> earlierErrors = [];

    protected HomeGame(string situation = "") => game = Enter(new GameHost(situation));

    protected int ExpectedErrors { get; set; }

    protected HeadlessHost Host => game.Host;

    public void Dispose()
    {
        game.App.Enter();
        game.Dispose();
        Assert.Errors(ExpectedErrors, [.. earlierErrors, .. game.App.Log.ErrorTexts]);
    }

    /// <summary>Changes a game before its first frame; it hears of every start.</summary>
    protected virtual void Prepare(GameHost game) { }

    /// <summary>Changes the running game, as by <c>later 2d</c> or <c>coins 0</c>.</summary>
    protected void Apply(string change) => game.Apply(change);

    /// <summary>Kills the game and comes home again, perhaps <c>later 3h</c>.</summary>
    protected void Restart(string change = "")
    {
        earlierErrors.AddRange(game.App.Log.ErrorTexts);
        game = Enter(game.Restart(change));
    }

    /// <summary>Begins again with another player, for a test that needs a situation of its own.</summary>
    protected void StartAs(string other)
    {
        earlierErrors.AddRange(game.App.Log.ErrorTexts);
        game.Dispose();
        game = Enter(new GameHost(other));
    }

    private GameHost Enter(GameHost started)
    {
        Prepare(started);
        return started.GoHome();
    }

    protected static List<RewardItem> Rewards(string ids) =>
        [.. ids.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(static id => new RewardItem(int.Parse(id), 60))];

    /// <summary>The coins that one feature has granted since the game was started, whatever the others gave.</summary>
    protected static int CoinsFrom(string source) => EventLog.Named("coin_gain")
        .Where(gain => source.Equals(gain.Values["source_type"])).Sum(gain => (int)gain.Values["num_int"]!);

    protected static bool IsOpen(UIFormType form) => GameEntry.UI.HasUIForm(form);

    /// <summary>Makes a template on a canvas over everything.</summary>
    protected T Show<T>(string template) where T : Component
    {
        var canvas = new Node("Test");
        canvas.Add<Canvas>().Order = 30000;
        return game.App.Templates.Make(template, canvas).Get<T>()!;
    }
}
