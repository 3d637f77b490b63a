/*
 * Fills one list with offers, diamond packs and standing packs, and redraws it from ShopManager on
 * each event that may change what is on sale. OnInit binds what lasts as long as the dialog;
 * OnOpen stores the visit's data, listens, fills the list and only then scrolls to the top and
 * slides in. UpdateDate is the single place that decides which sections and cells are seen. The
 * visit holds what a caller wants done after a purchase, which TellBought runs and OnClose
 * forgets.
 */
namespace LumoGame;

/// <summary>The shop: special offers, diamonds and packs in one list.</summary>
public sealed partial class ShopDialog : BaseDialog, IClosesWithMoves
{
    public sealed class Data
    {
        public int source_type;
        public Vector2 ArchoPosition;
        public bool PurchaseSuccessDialogEnterMutexQueue = true;

        /// <summary>Comes after each purchase in this visit, when its popup has closed.</summary>
        public Action? PurchaseSuccessCloseAction;
    }

    private const int OpeningSound = 3008;
    private const float SlideTime = .24f, SettleTime = .06f, SlideBeyond = 20;

    public Node purchaseTipsObj = null!, hotsPacksObj = null!, Stall = null!;

    /// <summary>The counter of crystals, for the few who have any.</summary>
    public Node LeftBar = null!;

    public OfferList specialOffersObj = null!;
    public RemoveADSOfferItem removeADSOfferItem = null!;
    public FreeDiamondsCell freeDiamonds = null!;
    public GemCell[] gemPackList = [];
    public ShopItemCell ShopItem = null!;

    private readonly SlotList<ShopItemCell> hotsPacksList = new();
    private Data? visit;

    private static ShopManager Shop => ShopManager.Instance;

    /// <summary>Pays, or opens the shop and pays as soon as a purchase there has brought enough.</summary>
    public static void TryCostDiamond(int cost, int source_type, Action? successAction)
    {
        // With enough diamonds this pays at once; otherwise Pay is handed over as the visit's
        // callback, and successAction waits until it runs.
        if (ProxyManager.userProxy.HasDiamonds(cost)) Pay();
        else UIManager.OfferDiamonds(cost, new Data { source_type = source_type, PurchaseSuccessCloseAction = Pay });

        void Pay()
        {
            ProxyManager.userProxy.AddDiamond(-cost);
            successAction?.Invoke();
        }
    }

    /// <summary>
    /// The player has seen what she bought, here or anywhere else. Whoever has sent her to the shop may go on now.
    /// </summary>
    public static void TellBought()
    {
        // Does nothing if the shop isn't open or was opened without a callback.
        if (UIManager.TryGetUIForm<ShopDialog>(UIFormType.ShopDialog, out var shop))
            shop.visit?.PurchaseSuccessCloseAction?.Invoke();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        // Must come before the first UpdateDate, which sets the count of this list.
        hotsPacksList.Init(ShopItem, hotsPacksObj, hidePrefab: false);
        BindTabs();
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        visit = userData as Data;
        PlayUISound(OpeningSound);
        AddEventListener(Constant.Event.UpdateShopInfo, _ => UpdateDate());
        AddEventListener(Constant.Event.SalesDialogPurchased, _ => UpdateDate());
        AddEventListener(Constant.Event.PeriodEnded, _ => UpdateDate());
        AddEventListener(Constant.Event.RefreshRedDot, _ => freeDiamonds.UpdateAdsBtn());
        // The grey button counts down in seconds, and no event tells of a pause that ends.
        Every(1, freeDiamonds.UpdateAdsBtn);
        freeDiamonds.UpdateAdsBtn();
        // Comes before ShowTop, which needs to know whether the special section is active.
        UpdateDate();
        ShowTop();
        SlideIn();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        // Otherwise a purchase after this visit could still run its callback.
        visit = null;
        base.OnClose(isShutdown, userData);
    }

    protected override void OnCloseButton() => Close();

    private void SlideIn()
    {
        Stall.KillTweens();
        // Starts one width to the right, runs 20 past its place in 0.24 s and settles back in 0.06
        // s. Older tweens are killed first, as they would move the same node.
        Stall.AnchoredPosition = new Vector2(Stall.Width, 0);
        Motion.Sequence().On(Stall).OwnedBy(Stall)
            .Append(Stall.MoveXTo(-SlideBeyond, SlideTime, Space.Anchored))
            .Append(Stall.MoveXTo(0, SettleTime, Space.Anchored));
    }

    private void UpdateDate()
    {
        purchaseTipsObj.Active = AdRoasManger.Instance.CanPurchasAny2RemoveAds && !Shop.HasPurChase();
        LeftBar.Active = ProxyManager.userProxy.Model.CrystalCount > 0;
        specialOffersObj.Show(specialOffersObj.ForShop());
        var offersNoAdverts = Shop.ShowRemoveADSOfferShopItem() && InterAdUtils.InterAdWillShow();
        removeADSOfferItem.Node.Active = offersNoAdverts;
        if (offersNoAdverts) removeADSOfferItem.RefreshUI(Shop.GetRemoveADSOfferInOrigin()!);
        // Has to follow both children, since the section is seen as long as either has something
        // to show.
        sections[Special].Active = specialOffersObj.Node.Active || removeADSOfferItem.Node.Active;

        var gems = Shop.GemsPacks();
        // With six cells and four packs the last two are hidden. Packs beyond the number of cells
        // are not shown, as Zip ends with the shorter list.
        foreach (var (index, cell) in gemPackList.Index()) cell.Node.Active = index < gems.Count;
        foreach (var (cell, row) in gemPackList.Zip(gems)) cell.RefreshUI(row);

        var packs = Shop.HotsPacks().FindAll(static row => Shop.CanPurchaseHotsPacks(row.Id));
        hotsPacksList.SetCount(packs.Count);
        foreach (var (cell, row) in hotsPacksList.Zip(packs)) cell.RefreshUI(row);
        // Cells have come or gone, and the tabs reckon with the heights and places of this layout.
        scrollRect.Content!.RebuildLayout();
        // The last special offer may vanish while its tab is marked; the marker moves on, but the
        // list isn't scrolled.
        if (tabIndex == Special && !sections[Special].Active) Mark(Diamonds);
    }
}
