/*
 * Opens the new player's gift at home from level 7 on. The first time also starts its two days;
 * later it opens at most once a day, only on coming from the candy game and while time is left.
 */
namespace LumoGame;

public sealed class NewPlayerGiftAtHome : IHomeFeature
{
    private const int FirstLevel = 7;

    private static NewPlayerGiftManager Gift => NewPlayerGiftManager.Instance;

    public void Join(HomeHooks home) => home.Popups.Add(HomeStep.NewPlayerGift, () =>
    {
        if (!OfferPopups.Allowed || PuzzleMatchManager.CurrentLevel < FirstLevel) return;
        if (!Gift.HasShownNewPlayerGiftEntrance)
        {
            Gift.hasAutoPopup = true;
            Gift.ShowPopupAndStartCountDown();
        }
        else if (home.Hub.FromCandyGameScene() && Gift is { CurrentCd: > 0, hasAutoPopup: false })
        {
            Gift.hasAutoPopup = true;
            Gift.ShowPopup(NewPlayerGiftManager.FromPopups);
        }
    });
}
