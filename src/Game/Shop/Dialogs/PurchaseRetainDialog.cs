/*
 * Opens with the refused product and the callback that buys it again, and shows one of two panels.
 * OnOpen first draws a plea from the row's PayRetain, then asks OffersInPlaceOf for
 * recommendations; if there are some, they take the place of the plea. From then on shopItems
 * decides which panel was shown, and shownType and RetainId derive from it for the reports. Both
 * steps must therefore come before the first report.
 */
namespace LumoGame;

/// <summary>After a cancelled purchase: asks once more, or recommends the special offers.</summary>
public sealed class PurchaseRetainDialog : BaseDialog, IClosesWithMoves
{
    /// <summary>The callback buys again, and is told which plea was shown.</summary>
    public sealed record Data(DRShop shopData, Action<int> onConfirmPurchase);

    private const int None = -1, Plead = 0, FirstOfferOnly = 1;

    public Node Obj_Panel = null!, Obj_GiftPanel = null!;
    public Label Txt_Title = null!, Txt_Content = null!, Txt_GiveUp = null!, Txt_Agree = null!;
    public Image Img_Cover = null!;
    public Button AgreeButton = null!, GiveUpButton = null!, DeclineButton = null!;
    public OfferList Offers = null!;

    private Data data = null!;
    private DRPayRetain? payRetainData;

    private List<DRShop> shopItems = [];

    private string shownType => shopItems.Count > 0 ? "Recommend" : "Retain";

    /// <summary>
    /// None while offers are shown, even though a plea was drawn as well, since the player never
    /// saw it.
    /// </summary>
    private int RetainId => shopItems.Count > 0 ? None : payRetainData?.Id ?? None;

    /// <summary>What is recommended to whoever has refused that product; nothing where it pleads.</summary>
    public static List<DRShop> OffersInPlaceOf(DRShop refused)
    {
        var offers = ShopManager.Instance.GetCurrentSpecialOffers();
        // RecommendPack 0 gives no offers and so the plea, 1 gives at most the first offer, and
        // any other value gives the whole list.
        return refused.RecommendPack switch { Plead => [], FirstOfferOnly => [.. offers.Take(1)], _ => offers };
    }

    public void OnClickBuy()
    {
        Close(ignoreFade: true);
        // RetainId and data are still read after closing, so closing must not reset them.
        data.onConfirmPurchase(RetainId);
        TLog.Retain_Pay_Record("retain_repay", data.shopData.Id, shownType, None, RetainId);
    }

    public override void OnBoughtLate()
    {
        // Closes as soon as one shown offer is no longer current. With a plea shopItems is empty,
        // so this never closes it.
        if (shopItems.Except(ShopManager.Instance.GetCurrentSpecialOffers()).Any()) Close(ignoreFade: true);
    }

    public override void OnTurned() => OnBoughtLate();

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        AgreeButton.Clicked.Add(OnClickBuy);
        GiveUpButton.Clicked.Add(OnCloseButton);
        DeclineButton.Clicked.Add(OnCloseButton);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        if (userData is not Data given)
        {
            // Without proper data there is nothing to show, and the steps below would fail.
            Close(ignoreFade: true);
            return;
        }
        data = given;
        SetupRetainTexts(data.shopData);
        ShowShopList();
        ShopManager.Instance.AddRetainPurchaseID(data.shopData.PurchaseId);
        Report("retain_appear");
    }

    protected override void OnCloseButton()
    {
        AnimaClose();
        // Reported only if a plea row was found, whichever panel was shown.
        if (payRetainData is not null) Report("retain_close");
    }

    private void SetupRetainTexts(DRShop row)
    {
        // One of the row's pleas is drawn at random at each opening; an empty array gives null and
        // hides the cover.
        int? id = row.PayRetain.Length > 0 ? row.PayRetain[Node.App.Looks.Range(0, row.PayRetain.Length)] : null;
        payRetainData = id is null ? null : GameEntry.DataTable.Row<DRPayRetain>(id.Value);
        Img_Cover.Node.Active = payRetainData is not null;
        if (payRetainData is not { } plea)
        {
            Log.Warning(id is null
                ? $"PayRetain array is null or empty for shop: {row.Id}"
                : $"Cannot find DRPayRetain data with ID: {id}");
            return;
        }
        Txt_Title.TextKey = plea.Title;
        Txt_Content.TextKey = plea.MainText;
        Txt_GiveUp.TextKey = plea.ConfuseButton;
        Txt_Agree.TextKey = plea.AgreeButton;
        Img_Cover.Sprite = AssetUtility.LoadSpriteSync($"PayRetain/pic_{plea.PictureId}");
    }

    private void ShowShopList()
    {
        shopItems = OffersInPlaceOf(data.shopData);
        Obj_GiftPanel.Active = shopItems.Count > 0;
        Obj_Panel.Active = shopItems.Count == 0;
        // Kept apart from data, so the callbacks go on naming the product refused at this opening.
        var cancelled = data.shopData.Id;
        Offers.Show(shopItems, clicked: id => Note("retain_repay", id), bought: id =>
        {
            GameEntry.UI.CloseUIForm(UIFormType.PurchaseRetainDialog);
            Note("retain_success", id);
        });

        void Note(string what, int id) => TLog.Retain_Pay_Record(what, cancelled, shownType, id);
    }

    /// <summary>
    /// Missing offers are reported as None: a single offer with id 12 gives 12 and -1.
    /// </summary>
    private void Report(string what) => TLog.Retain_Record(what, data.shopData.Id, shownType,
        shopItems.ElementAtOrDefault(0)?.Id ?? None, shopItems.ElementAtOrDefault(1)?.Id ?? None, RetainId);
}
