/*
 * Offers a missing tool or booster in three ways: diamonds, a store purchase or an advertisement.
 * Each way blocks the form while it is under way, and each success ends in Succeed, which closes
 * the form and runs the caller's successAction. OnOpen sets data and OnClose clears it, so
 * callbacks that need it are wrapped to act only while the form is open.
 */
namespace LumoGame;

public sealed record BuyBoosterDialogData(BoosterType boosterType, Action successAction);

/// <summary>Sells a tool or a board booster: three for diamonds or money, one for an advertisement.</summary>
public sealed class BuyBoosterDialog : BaseDialog, IClosesWithMoves
{
    /// <summary>
    /// Report logs these as numbers, so the values have to stay. The "show" report passes no choice
    /// and therefore logs 0, the same number as Money.
    /// </summary>
    private enum Choice { Money = 0, Advertisement = 1, Closed = 5 }

    public const int PackSize = 3;

    private const int UsualPrice = 900, StoreSource = 0;
    private const string TextMissing = "1000503";

    public Label title = null!, boosterDescriptionText = null!, boosterAmountText = null!, diamondText = null!,
        priceText = null!, needDiamondText = null!;
    public Image boosterImage = null!;
    public Button diamondButton = null!, priceBuyButton = null!, adButton = null!, closeButton = null!;
    public Node diamondIcon = null!, purseIcon = null!, missing = null!;

    /// <summary>None once the offer is over; what calls back later then buys nothing.</summary>
    private BuyBoosterDialogData? data;

    private DRBooster offer = null!;

    private static int Diamonds => ProxyManager.userProxy.Model.DiamondCount;

    private bool CanPay => ProxyManager.userProxy.HasDiamonds(offer.Price);

    /// <summary>
    /// The comparison rests on the order of the enum: types up to and including MagicWand count as
    /// level tools, later ones as external. Reordering BoosterType would change the placement.
    /// </summary>
    private string Placement =>
        data!.boosterType <= BoosterType.MagicWand ? AdsTuKey.AD_level_get_tool : AdsTuKey.AD_level_get_external_tool;

    /// <summary>
    /// Null while purchases are disabled. OnOpen then hides the price button, which is why its
    /// handler can use Product without a check.
    /// </summary>
    private DRShop? Product => IAPManager.IAPEnable ? GameEntry.DataTable.Row<DRShop>(offer.ShopId) : null;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        diamondButton.Clicked.Add(OnBuyButtonPressed);
        priceBuyButton.Clicked.Add(OnPriceButtonPressed);
        adButton.Clicked.Add(OnAdButtonPressed);
        closeButton.Clicked.Add(OnGiveupBtnClick);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = (BuyBoosterDialogData)userData!;
        offer = DRBooster.Of(data.boosterType);
        title.TextKey = offer.Name;
        boosterDescriptionText.TextKey = offer.Offer;
        boosterImage.Sprite = GameUi.GetBoosterSprite(data.boosterType);
        boosterAmountText.Text = PackSize.Times();
        diamondText.Text = $"{offer.Price}";
        missing.Active = false;
        adButton.Node.Active = AdManager.Instance.OffersRewardedAds;
        priceBuyButton.Node.Active = Product is not null;
        priceText.ShowPrice(Product);
        // Passing the present state means that a change of diamonds can update or remove the
        // notice, but not bring it up; only a failed attempt to pay does that.
        AddEventListener(Constant.Event.UserDataDiamondChangeNotify, _ => ShowMissing(missing.Active));
        Report("show");
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        data = null;
        base.OnClose(isShutdown, userData);
        // Sent even if nothing was bought; BoosterBtn listens to it and redraws its stock,
        // advertisement and plus signs.
        if (!isShutdown) EventManager.Instance.NotifyEvent(Constant.Event.CandyBoosterNumUpdate);
    }

    private void OnBuyButtonPressed()
    {
        if (!CanPay)
        {
            ShowMissing(true);
            missing.PopIn();
            UIManager.OfferDiamonds(offer.Price);
            return;
        }
        Usable = false;
        var pay = WhileOpen(Pay);
        TrailPlayUI.Instance.ShowDiamond(purseIcon, diamondIcon, consume: true, ReachTargetBlock: arrival =>
        {
            // The diamonds are deducted when the first one arrives, not at the tap. Later arrivals
            // are ignored, or the pack would be paid for several times.
            if (arrival == 0) pay();
        });
    }

    private void Pay()
    {
        TLog.diamond_cost("booster_gain", offer.Price);
        ProxyManager.userProxy.AddDiamond(-offer.Price, notify: true);
        CandyGameRecorder.Current.diamond_cost += offer.Price;
        TLog.diamond_use("in_booster_gain", offer.Price);
        BoosterHelper.AddAmount(data!.boosterType, PackSize, "diamond", notify: true, offer.Price);
        ShowBought();
    }

    private void OnAdButtonPressed()
    {
        Usable = false;
        // Copied because data is null once the form has closed, while the advertisement's reward
        // may still have to be granted. Only the report and the closing depend on the open form.
        var type = data!.boosterType;
        AdManager.Instance.ShowRewardedAD(Placement, () => BoosterHelper.Earn(type), InOpenForm(() =>
        {
            Report("click", Choice.Advertisement);
            ShowBought();
        }), _ => Usable = true);
    }

    // The store grants what it sells.
    private void OnPriceButtonPressed()
    {
        Usable = false;
        Report("click", Choice.Money);
        IAPManager.Instance.BuyProductID(Product!.PurchaseId, sourceType: StoreSource, fail: _ => Usable = true,
            showing: InOpenForm(Succeed));
    }

    private void ShowBought()
    {
        SoundManager.instance.PlaySound("BuyPopButton");
        Succeed();
    }

    private void Succeed()
    {
        AnimaClose();
        // Read after AnimaClose has been called, so this relies on OnClose, which clears data,
        // coming later.
        data!.successAction();
    }

    private void OnGiveupBtnClick()
    {
        Report("click", Choice.Closed);
        AnimaClose();
    }

    private void ShowMissing(bool asked)
    {
        // With a price of 900 and 650 diamonds the text names 250. It is also written when the
        // notice stays hidden, where the difference may be zero or negative.
        missing.Active = asked && !CanPay;
        needDiamondText.Text = $"{TextMissing.ToLocalizedString()}: {offer.Price - Diamonds}";
    }

    /// <summary>
    /// It reads data, so it must be called before the form has closed. The last value is "2" below
    /// 900 diamonds and "1" from 900 on, whatever this offer costs.
    /// </summary>
    private void Report(string action, Choice choice = default) => TLog.booster_show(
        BoosterHelper.GetLogType(data!.boosterType), action, (int)choice, PuzzleMatchManager.instance.lastSelectedLevel,
        "normal_level", Diamonds < UsualPrice ? "2" : "1");
}
