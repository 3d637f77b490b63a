/*
 * Sells the removal of advertisements either at the regular price alone or with a limited offer
 * and its countdown. OnInit attaches the buttons once, and they read the shop rows only at the
 * tap. OnOpen fetches both rows, closes if the regular one is missing, and otherwise fills the
 * texts before CheckLimitShow picks the layout.
 */
namespace LumoGame;

/// <summary>Sells the end of advertisements, for two hours at a lower price.</summary>
public sealed class RemoveADSOfferDialog : BaseDialog
{
    public sealed record Data(Action? closeCallback = null);

    public const int Source = 13;

    public PriceButton SingleBuyBtn = null!, LimitBuyBtn = null!, OriginalBuyBtn = null!;
    public Node LimitBuyBtnGroup = null!;
    public Label txtOriginPrice = null!, tipsTxt = null!, txtCoinCount = null!, textLimitDiscount = null!;
    public CountdownLabel LimitTips = null!;

    private DRShop? shopData, limitShopData;
    private Action? closeCallback;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        // The rows are still null here; the lambda reads the field, not its present value, so it
        // buys the row that the latest opening has fetched.
        SingleBuyBtn.Button.Clicked.Add(() => Buy(shopData));
        OriginalBuyBtn.Button.Clicked.Add(() => Buy(shopData));
        LimitBuyBtn.Button.Clicked.Add(() => Buy(limitShopData));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        closeCallback = (userData as Data)?.closeCallback;
        var shop = ShopManager.Instance;
        shopData = shop.GetRemoveADSOfferInOrigin();
        limitShopData = shop.GetRemoveADSOfferInLimit();
        if (shopData is null)
        {
            Close(ignoreFade: true);
            return;
        }
        SingleBuyBtn.ShowMoney(shopData);
        OriginalBuyBtn.ShowMoney(shopData);
        txtOriginPrice.ShowFormerPrice(shopData);
        tipsTxt.ShowMark(shopData.DiscountStringPopup);
        txtCoinCount.Text = shopData.Rewards().FirstOrDefault().AmountText();
        CheckLimitShow();
    }

    protected override void OnClose(bool isShutdown, object? userData)
    {
        var closed = closeCallback;
        base.OnClose(isShutdown, userData);
        if (!isShutdown) closed?.Invoke();
    }

    private static void Buy(DRShop? row)
    {
        if (row is not null) IAPManager.Instance.BuyProductID(row.PurchaseId, sourceType: Source);
    }

    /// <summary>
    /// Needs shopData to be set, which OnOpen has checked. A missing limited row makes the price
    /// comparison false, so the code below the return can rely on limitShopData. For example, 2.99
    /// against 4.99 shows the limited group, while 4.99 against 4.99 shows the single button.
    /// </summary>
    private void CheckLimitShow()
    {
        var ads = AdRoasManger.Instance;
        // Where a country has no lower price, two equal ones would only puzzle.
        var limited = ads.CanShowLimitADSOffer() && limitShopData?.Price < shopData!.Price;
        SingleBuyBtn.Node.Active = !limited;
        LimitBuyBtnGroup.Active = limited;
        LimitTips.Node.Active = limited;
        if (!limited) return;
        LimitBuyBtn.ShowMoney(limitShopData!);
        textLimitDiscount.ShowMark(limitShopData!.DiscountStringPopup);
        // The method hands itself over as the callback, so the layout is chosen afresh from the
        // state at that time.
        LimitTips.Follow(() => ads.LimitOfferLeft.TotalSeconds, CheckLimitShow);
    }
}
