namespace LumoGame;

public sealed class ThemeGiftsAtHome : IHomeFeature
{
    private const int FirstLevel = 19, HomeSource = 5;
    private const string DayKey = "VibeThemeDay";

    private static VibeThemeManager Gifts => VibeThemeManager.Instance;

    public void Join(HomeHooks home)
    {
        home.Opened.Add(() => new DayChange(DayKey).Watch(home.Hub, static _ => Gifts.OnNewDay()));
        home.Popups.Add(HomeStep.ThemeGifts, () =>
        {
            if (PuzzleMatchManager.CurrentLevel < FirstLevel) return;
            Gifts.PayLeftFreeGift();
            if (home.Hub.FromCandyGameScene()) home.Popups.Offer(OfferAfterLevel);
            else if (OfferPopups.Allowed && Gifts.NeedOpenDialogOnLogin()) Gifts.TryOpenDialog();
        });
    }

    private static bool OfferAfterLevel()
    {
        if (OfferPopups.Allowed && Gifts.CanOpenDialog() && !Gifts.hasAutoPopup)
        {
            Gifts.hasAutoPopup = true;
            return Gifts.TryOpenDialog() > 0;
        }
        if (OfferPopups.Allowed && Gifts.NeedOpenDialog()) return Gifts.TryOpenDialog() > 0;
        if (!IAPManager.IAPEnable || Gifts.hasAutoPopup || DiscountStoreDialog.HasShown) return false;
        GameEntry.UI.OpenUIForm(UIFormType.DiscountStoreDialog,
            new DiscountStoreDialog.Data(HomeSource, countTimes: false),
            opened: static () => DiscountStoreDialog.HasShown = true);
        return true;
    }
}
