/*
 * Offers a locked look for diamonds or for an advertisement. OnOpen keeps the offer in Data and
 * sets up both buttons; either payment unlocks the look first and then leads to Finish, which
 * closes the dialog and calls CloseAction. OfferDiamonds goes by way of the shop and, after a
 * purchase, taps the diamond button again.
 */
namespace LumoGame;

public sealed class IAPTaskUnlockDlgData
{
    /// <summary>
    /// Comes when the look is unlocked and the dialog has closed: true for diamonds, false for an advertisement.
    /// </summary>
    public Action<bool>? CloseAction;

    public Sprite? Sprite;
    public int SkinId;
}

/// <summary>Unlocks a task's special look. It is the player's with the payment; the flight only shows that.</summary>
public sealed class IAPTaskUnlockDialog : BaseDialog
{
    private const string Placement = AdsTuKey.AD_task_unlock, TextWatch = "1004803";
    private const int ShopSource = 100;

    public Image MidImage = null!;
    public PriceButton DiamondBtn = null!, AdBtn = null!;
    public Node Purse = null!;

    /// <summary>None once the dialog has closed.</summary>
    private IAPTaskUnlockDlgData? Data;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        // The callbacks capture this local and compare it with Data later, which tells them
        // whether their own offer is still the open one.
        var offer = Data = (IAPTaskUnlockDlgData)userData!;
        var price = IAPLockTaskHelper.GetUnlockDiamondCount(offer.SkinId);
        MidImage.Sprite = offer.Sprite;
        DiamondBtn.AskDiamonds(price, () => OnPaid(offer, price), () => OfferDiamonds(offer, price));
        AdBtn.Node.Active = AdManager.Instance.OffersRewardedAds;
        AdBtn.AskAd(Placement, () =>
        {
            IAPLockTaskHelper.IAPUnlockTaskItem(offer.SkinId);
            return [];
        }, InOpenForm(() => Finish(offer, withDiamonds: false)), TextWatch);
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        Data = null;
        base.OnClose(isShutdown, userData);
    }

    private void OnPaid(IAPTaskUnlockDlgData offer, int price)
    {
        // Switched off before the flight starts, as the dialog stays open until that has ended.
        Usable = false;
        IAPLockTaskHelper.IAPUnlockTaskItem(offer.SkinId);
        ProxyManager.LockTaskDiamondProxy.AddLockTaskTimes();
        TLog.diamond_cost("clothing_choice", price);
        TLog.diamond_use("task_unlocked", price);
        TrailPlayUI.Instance.ShowDiamond(Purse, DiamondBtn.Sign.Node, consume: true,
            () => Finish(offer, withDiamonds: true));
    }

    private void OfferDiamonds(IAPTaskUnlockDlgData offer, int price) =>
        UIManager.OfferDiamonds(price, new ShopDialog.Data
        {
            source_type = ShopSource,
            PurchaseSuccessCloseAction = () =>
            {
                // A purchase that ends after the dialog has closed, or under another offer, must
                // not spend diamonds here.
                if (Data == offer) DiamondBtn.Button.Click();
            },
        });

    private void Finish(IAPTaskUnlockDlgData offer, bool withDiamonds)
    {
        // The flight or advertisement may end after the dialog has closed; CloseAction is then not
        // called.
        if (Data != offer) return;
        // Closing comes first so that CloseAction can go on without this dialog. It is read from
        // the parameter because OnClose clears Data.
        Close(ignoreFade: true);
        offer.CloseAction?.Invoke(withDiamonds);
    }
}
