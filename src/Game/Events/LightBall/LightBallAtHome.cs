/*
 * Adds two steps to the home scene's popups, and both open the ball's dialog without data, so it
 * explains the ball but never hands it over.
 */
namespace LumoGame;

public sealed class LightBallAtHome : IHomeFeature
{
    private static SuperLightBallManager Ball => SuperLightBallManager.Instance;

    public void Join(HomeHooks home)
    {
        var hub = home.Hub;
        home.Popups.Add(HomeStep.LightBallFirstSight, () =>
        {
            if (!Ball.ShowEntrance || Ball.FirstAutoPopupShown) return;
            if (!hub.FromDressUpScene() && !hub.FromCandyGameScene()) return;
            // Stored before the dialog opens, so that later visits end at the check above.
            Ball.FirstAutoPopupShown = true;
            OpenDialog();
        });
        home.Popups.Add(HomeStep.LightBallOpened, () =>
        {
            if (hub.FromCandyGameScene() && Ball.JustEnable && hub.WinFormCandyGameScene) OpenDialog();
        });
    }

    private static void OpenDialog() => GameEntry.UI.OpenUIForm(UIFormType.SuperLightBallDialog);
}
