/*
 * Adds the coin rush to three popup steps of the home screen: a pot still owed, the invitation,
 * and coins offered after a rush for diamonds.
 */
namespace LumoGame;

public sealed class CoinRushAtHome : IHomeFeature
{
    private static CoinRushManager Rush => CoinRushManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.CoinRushUnlock, () =>
        {
            // The game was closed before the last climb had been seen.
            if (Rush.IsPotOwed) Rush.CheckShowDialog(fromLevelSuccess: true, null);
        });
        home.Popups.Add(HomeStep.CoinRushInvitation, () => Rush.CheckShowStartDialog(home.Hub.OpenfromSceneId));
        home.Popups.Add(HomeStep.CoinRushAfterGems, OfferCoinsAfterGems);
    }

    private static void OfferCoinsAfterGems()
    {
        if (Rush is not { AfterWinGemRush: true, Enable: true, TodayGetCoinRewardCount: < 1, HasStart: false }) return;
        if (Rush.RushType != CoinRushType.Coin) return;
        // Lowered only once every check has passed, so an offer that can't be made yet stays
        // pending for a later visit.
        Rush.AfterWinGemRush = false;
        GameEntry.UI.OpenUIForm(UIFormType.CoinRushStartDialog);
    }
}
