/*
 * Hooks the theme offers into the home screen. Join registers a check that the present phase has a
 * record, the payout of a free gift left from an earlier phase, and the popup step. That step
 * tells a return from a level, which may open any offer, from other arrivals, which open only an
 * owed free gift.
 */
namespace LumoGame;

public sealed class ThemeGiftsAtHome : IHomeFeature
{
    private const int FirstLevel = 19, HomeSource = 5;

    private static VibeThemeManager Gifts => VibeThemeManager.Instance;

    public void Join(HomeHooks home)
    {
        // The last level may have unlocked the first offer.
        home.PanelsShown.Add(Gifts.CheckThisPhaseHasData);
        home.Popups.Add(HomeStep.OwedThemeGift, Gifts.PayLeftFreeGift);
        home.Popups.Add(HomeStep.ThemeGifts, () =>
        {
            if (PuzzleMatchManager.CurrentLevel < FirstLevel) return;
            if (home.Hub.FromCandyGameScene()) OfferAfterLevel();
            else if (OfferPopups.Allowed && Gifts.NeedOpenDialogOnLogin()) Gifts.TryOpenDialog();
        });
    }

    private static void OfferAfterLevel()
    {
        // hasAutoPopup is cleared at midnight, so an offer opens by itself once a day in a run. An
        // owed free gift passes the next branch and opens after later levels too.
        if (OfferPopups.Allowed && Gifts.CanOpenDialog() && !Gifts.hasAutoPopup)
        {
            Gifts.hasAutoPopup = true;
            Gifts.TryOpenDialog();
        }
        else if (OfferPopups.Allowed && Gifts.NeedOpenDialog()) Gifts.TryOpenDialog();
        else if (IAPManager.IAPEnable && !Gifts.hasAutoPopup && !DiscountStoreDialog.HasShown)
        {
            DiscountStoreDialog.HasShown = true;
            GameEntry.UI.OpenUIForm(UIFormType.DiscountStoreDialog,
                new DiscountStoreDialog.Data(HomeSource, countTimes: false));
        }
    }
}
