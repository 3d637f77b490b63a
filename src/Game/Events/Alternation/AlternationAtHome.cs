namespace LumoGame;

/// <summary>Fortune boost and piggy bank, which take turns in the right column.</summary>
public sealed class AlternationAtHome : IHomeFeature
{
    private static FBAndPBManager Turns => FBAndPBManager.Instance;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    public void Join(HomeHooks home)
    {
        home.PanelsShown.Add(Turns.CheckAndSwitchActivity);
        home.Popups.Add(HomeStep.BoostOrBankTurn, () =>
        {
            if (Turns.Enable && (home.Hub.FromDressUpScene() || home.Hub.FromCandyGameScene())) TellOfTurn();
        });
        home.Popups.Add(HomeStep.FortuneBoost, () => home.Popups.Offer(OfferBoost));
    }

    private static void TellOfTurn()
    {
        Turns.ShowFirstActivityStart();
        Turns.ShowActivityEndRewardDialog();
        Turns.ShowActivityLastBuyChance();
    }

    private static bool OfferBoost()
    {
        if (Boost.showFirstActivity || Boost.level == 0 || !Boost.canShowMainDialogThisTime) return false;
        if (!Boost.CanShowFortuneBoostEntry() || Boost.HasPurchaseFortuneBoost()) return false;
        GameEntry.UI.OpenUIForm(UIFormType.FortuneBoostMainDialog);
        Boost.canShowMainDialogThisTime = false;
        return true;
    }
}
