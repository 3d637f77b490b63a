namespace LumoGame;

public sealed class NewPlayerGiftAtHome : IHomeFeature
{
    private const int FirstLevel = 7, HomeSource = 2;

    private static NewPlayerGiftManager Gift => NewPlayerGiftManager.Instance;

    public void Join(HomeHooks home) => home.Popups.Add(HomeStep.NewPlayerGift, () =>
    {
        if (!IAPManager.IAPEnable || PuzzleMatchManager.CurrentLevel < FirstLevel) return;
        if (!Gift.HasShownNewPlayerGiftEntrance)
        {
            Gift.hasAutoPopup = true;
            Gift.ShowPopupAndStartCountDown();
        }
        else if (home.Hub.FromCandyGameScene() && Gift is { CurrentCd: > 0, hasAutoPopup: false })
        {
            Gift.hasAutoPopup = true;
            Gift.ShowPopup(HomeSource);
        }
        home.Hub.RefreshEntry("NewPlayerGiftEntry");
    });
}
