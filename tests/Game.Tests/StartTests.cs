/*
 * Starts the game in a headless host without the shared test base, waits for the launch page's
 * play button, taps it, and expects the home scene, no launch page and no logged errors.
 */
namespace LumoGame;

public sealed class StartTests
{
    private static SplashLaunchPage? Page => GameEntry.UI.GetAllLoadedUIForms().Select(f => f.Logic).OfType<SplashLaunchPage>().FirstOrDefault();

    [Fact]
    public void PlayLeadsFromTheLaunchPageIntoTheHomeScene()
    {
        using var host = new HeadlessHost();
        GameStart.Run();
        Assert.True(host.RunUntil(() => Page is { playButton.Node.ActiveInTree: true }, 20));
        host.Tap(Page!.playButton.Node);
        Assert.True(host.RunUntil(() => GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>(), 5));
        Assert.True(UIManager.TryGetMainPageUI(out _));
        Assert.Null(Page);
        Assert.Equal(0, host.App.Log.Errors);
    }
}
