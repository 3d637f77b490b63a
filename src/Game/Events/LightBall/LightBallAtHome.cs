namespace LumoGame;

public sealed class LightBallAtHome : IHomeFeature
{
    private static SuperLightBallManager Ball => SuperLightBallManager.Instance;

    public void Join(HomeHooks home)
    {
        var hub = home.Hub;
        home.Popups.AddOnce(HomeStep.LightBallFirstSight, SuperLightBallManager.PopupKey,
            () => Ball.ShowEntrance && (hub.FromDressUpScene() || hub.FromCandyGameScene()), OpenDialog);
        home.Popups.Add(HomeStep.LightBallOpened, () =>
        {
            if (hub.FromCandyGameScene() && Ball.JustEnable && hub.WinFormCandyGameScene)
                OpenDialog(static () => Ball.FirstAutoPopupShown = true);
        });
    }

    private static void OpenDialog(Action answered) =>
        GameEntry.UI.OpenUIForm(UIFormType.SuperLightBallDialog, answered: answered);
}
