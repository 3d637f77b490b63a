namespace LumoGame;

public sealed class LightBallAtHome : IHomeFeature
{
    private static SuperLightBallManager Ball => SuperLightBallManager.Instance;

    public void Join(HomeHooks home)
    {
        var hub = home.Hub;
        home.Popups.Add(HomeStep.LightBallFirstSight, () =>
        {
            if (!hub.FromDressUpScene() && !hub.FromCandyGameScene()) return;
            if (Ball is { ShowEntrance: true, FirstAutoPopupShown: false })
                OpenDialog(opened: static () => Ball.FirstAutoPopupShown = true);
        });
        home.Popups.Add(HomeStep.LightBallOpened, () =>
        {
            if (hub.FromCandyGameScene() && Ball.JustEnable && hub.WinFormCandyGameScene) OpenDialog();
        });
    }

    private static void OpenDialog(Action? opened = null) =>
        GameEntry.UI.OpenUIForm(UIFormType.SuperLightBallDialog, opened: opened);
}
