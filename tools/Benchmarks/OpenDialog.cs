/*
 * Three benchmarks that split up what a dialog and a start cost: opening and closing the settings
 * in a running game, copying their template alone, and starting the whole game. The first two
 * share one game over their runs, while StartGame makes a new host in each.
 */
namespace Tools;

internal sealed class OpenDialog : Benchmark
{
    private GameHost game = null!;

    public override string About => "opens the settings over the home scene, lives a frame with them, and closes them";

    public override void Prepare()
    {
        game = new GameHost().GoHome();
        game.Host.Run(1);
    }

    public override void Run()
    {
        GameEntry.UI.OpenUIForm(UIFormType.SettingUI);
        game.Host.Step();
        GameEntry.UI.CloseUIForm(UIFormType.SettingUI);
    }

    public override void CleanUp() => game.Dispose();
}

/// <summary>What a dialog costs more at its first opening.</summary>
internal sealed class CopyDialog : Benchmark
{
    private GameHost game = null!;

    public override string About => "makes the settings from their loaded template";

    public override void Prepare() => game = new GameHost().GoHome();

    /// <summary>
    /// The copy is destroyed at once and no frame is stepped, so neither layout nor opening through
    /// the form system is included.
    /// </summary>
    public override void Run() => game.App.Templates.Make("forms/SettingUI", GameEntry.UI.InstanceRoot).Destroy();

    public override void CleanUp() => game.Dispose();
}

internal sealed class StartGame : Benchmark
{
    public override string About => "starts the game and loads everything that it needs before the first scene";

    public override void Run()
    {
        using var host = new HeadlessHost();
        host.App.Log.Printed = LogLevel.Warning;
        GameStart.Run();
        while (!AppUtility.IsAppInitialized) host.Step();
    }
}
