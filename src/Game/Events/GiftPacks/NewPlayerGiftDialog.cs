/*
 * Shows the new player's gift in a dialog whose panel does the work. OnOpen checks that the offer
 * still runs, then stores the shop row and the source, which the later purchase and its reports
 * need. A purchase closes the dialog from the buying callback, or from OnBoughtLate when the gift
 * turns out to be bought.
 */
using static LumoGame.Constant.Item;

namespace LumoGame;

public sealed class NewPlayerGiftDialog : PanelDialog<NewPlayerGiftDlgPanel>
{
    public sealed record Data(int source);
}

/// <summary>The new player's bundle, and four tools for an advertisement.</summary>
public sealed class NewPlayerGiftDlgPanel : DialogPanel
{
    private const int PurchaseSource = 10;
    private const string Cancelled = "0", Failed = "1", Paid = "2";

    public BundleView Bundle = null!;
    public FilmGift FilmGift = null!;

    private DRShop shopData = null!;
    private int source;

    private static NewPlayerGiftManager Gift => NewPlayerGiftManager.Instance;

    public override void OnOpen(object? userData)
    {
        // Zero means not begun or run out, and -1 means bought; in each case the dialog closes
        // before anything is reported.
        if (ShopManager.Instance.NewUserPlayerGfit() is not { } row || Gift.CurrentCd <= 0)
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        shopData = row;
        // Opened without data, it counts as opened from the entry.
        source = (userData as NewPlayerGiftDialog.Data)?.source ?? NewPlayerGiftManager.FromEntry;
        Bundle.Show(row);
        Bundle.Frame.Timer.Follow(static () => Gift.CurrentCd);
        FilmGift.Offer(AdsTuKey.AD_new_gift_free, static () =>
            [new(MagicWand, 1), new(BottomBarHorizontalBomb, 1), new(BottomBarVerticalBomb, 1),
                new(BottomBarRoundBomb, 1)]);
        Report("show");
        TLog.store_impression(PurchaseSource);
    }

    public override void OnBoughtLate()
    {
        // Exactly -1 is asked for, so another late purchase leaves the dialog open.
        if (Gift.CurrentCd == NewPlayerGiftManager.Bought) Dialog.AnimaClose();
    }

    /// <summary>Lifts the counters at the top of home above the bundle.</summary>
    public void ShowTop() => UIManager.ShowMainUITop(Dialog.Depth + 1, (int)MainPageUI.TopBarItemIndex.All);

    protected override void OnCreated() => Bundle.BuyButton.Button.Clicked.Add(OnPurchaseClick);

    private void OnPurchaseClick()
    {
        // A second tap during a purchase neither buys nor reports again.
        if (IAPManager.Instance.IsBuying) return;
        Report("purchase");
        IAPManager.Instance.BuyProductID(shopData.PurchaseId, _ =>
        {
            GameEntry.UI.CloseUIForm(UIFormType.NewPlayerGiftDialog);
            Report("payment", Paid);
        }, PurchaseSource, reason =>
            Report("payment", reason == (int)PurchaseFailureReason.UserCancelled ? Cancelled : Failed));
    }

    /// <summary>
    /// The invariant format keeps a point in the price, whatever the device's language.
    /// </summary>
    private void Report(string action, string? status = null) =>
        TLog.newcomer_popup(action, shopData.PurchaseId, source,
            FormattableString.Invariant($"{shopData.Price}"), status);
}
