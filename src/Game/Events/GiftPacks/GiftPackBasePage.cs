/*
 * Ties a page to one pack by its purchase id. Init stores the id and UpdateUI fills the bundle and
 * timer, then lets the subclass add its own part. A purchase closes the dialog and refreshes the
 * hub's entry, and the dialog opens again after the success dialog if other packs are still
 * active.
 */
namespace LumoGame;

/// <summary>One pack in the <see cref="GiftPacksDialog"/>.</summary>
public abstract class GiftPackBasePage : Component, IPageViewPage
{
    private const int PurchaseSource = 201;

    public BundleView Bundle = null!;

    /// <summary>Plays when the pack has just begun.</summary>
    public Node? Obj_Effect;

    public string purchaseId { get; private set; } = "";

    protected static GiftPackManager Packs => GiftPackManager.Instance;

    /// <summary>
    /// Looked up on each read, so the page follows the manager's record. It is null until Init has
    /// set an id.
    /// </summary>
    protected GiftPackData? Pack => purchaseId.Length > 0 ? Packs.GetGiftPackData(purchaseId) : null;

    public void Init(string tag)
    {
        purchaseId = tag;
        UpdateUI();
    }

    public void OnJumpToShow()
    {
        if (Obj_Effect.Alive()) Obj_Effect.Active = true;
    }

    protected abstract void UpdateUI(GiftPackData pack, DRShop row);

    protected override void OnCreated() => Bundle.BuyButton.Button.Clicked.Add(OnClickPurchase);

    /// <summary>
    /// Can run before Init. UpdateUI then finds no pack and returns, and Init fills the page later.
    /// </summary>
    protected override void OnEnabled() => UpdateUI();

    protected override void OnDisabled()
    {
        if (Obj_Effect.Alive()) Obj_Effect.Active = false;
    }

    protected void UpdateUI()
    {
        if (Pack is not { ShopData: { } row } pack) return;
        Bundle.Show(row, pack.Purchase);
        Bundle.Frame.Timer.Style = CountdownStyle.Hours;
        Bundle.Frame.Timer.Follow(() => pack.EndTime - TimeUtils.GetTimeStamp(true));
        UpdateUI(pack, row);
    }

    private static void OnPurchaseSuccess(string productId)
    {
        GameEntry.UI.CloseUIForm(UIFormType.GiftPacksDialog);
        Packs.UpdateEntry();
    }

    private static void ShowWhatIsLeft()
    {
        if (Packs.GetActiveGiftPackIds().Count > 0) GameEntry.UI.OpenUIForm(UIFormType.GiftPacksDialog);
    }

    private void OnClickPurchase() => IAPManager.Instance.BuyProductID(purchaseId, OnPurchaseSuccess, PurchaseSource,
        purchaseSuccessDialogCloseAction: ShowWhatIsLeft);
}
