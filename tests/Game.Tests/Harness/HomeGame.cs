namespace Game.Tests;

/// <summary>A new player at home. An error in the log fails the test unless the test has announced it.</summary>
public abstract class HomeGame : IDisposable
{
    protected readonly GameHost game = new GameHost().GoHome();

    protected int ExpectedErrors { get; set; }

    protected HeadlessHost Host => game.Host;

    public void Dispose()
    {
        game.App.Enter();
        var errors = game.App.Log.Errors;
        game.Dispose();
        Assert.Equal(ExpectedErrors, errors);
    }

    protected static List<RewardItem> Rewards(string ids) =>
        [.. ids.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static id => new RewardItem(int.Parse(id), 60))];

    protected static bool IsOpen(UIFormType form) => GameEntry.UI.HasUIForm(form);

    /// <summary>Makes a template on a canvas over everything.</summary>
    protected T Show<T>(string template) where T : Component
    {
        var canvas = new Node("Test");
        canvas.Add<Canvas>().Order = 30000;
        return game.App.Templates.Make(template, canvas).Get<T>()!;
    }
}
