/*
 * Hooks the two offers into the popup steps of the home screen and into the end of a turn, where
 * FBAndPBManager picks what to show by the offer whose turn it is.
 */
namespace LumoGame;

/// <summary>Fortune boost and piggy bank, which take turns in the right column.</summary>
public sealed class AlternationAtHome : IHomeFeature
{
    private static FBAndPBManager Turns => FBAndPBManager.Instance;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Popups.Add(HomeStep.BoostOrBankTurn, () =>
        {
            if (!Turns.Enable || !(home.Hub.FromDressUpScene() || home.Hub.FromCandyGameScene())) return;
            Turns.ShowFirstActivityStart();
            Turns.ShowActivityEndRewardDialog();
            Turns.ShowActivityLastBuyChance();
        });
        home.Popups.Add(HomeStep.FortuneBoost, OfferBoost);
        home.TellEnd<AlternationTurns>(static () => Turns.ShowActivityEndRewardDialog());
    }

    private static void OfferBoost()
    {
        // Failing a check leaves canShowMainDialogThisTime up, so a later visit may still open the
        // page; only opening it takes the flag down.
        if (Boost.showFirstActivity || !Boost.HasThrowOneLevel() || !Boost.canShowMainDialogThisTime) return;
        if (!Boost.CanShowFortuneBoostEntry() || Boost.HasPurchaseFortuneBoost()) return;
        GameEntry.UI.OpenUIForm(UIFormType.FortuneBoostMainDialog);
        Boost.canShowMainDialogThisTime = false;
    }
}
