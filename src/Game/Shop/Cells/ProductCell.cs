namespace LumoGame;

/// <summary>Shows one row of the shop table, and buys it at a tap on its price.</summary>
public abstract class ProductCell : Component
{
    protected const int ShopSource = 100;

    public PriceButton BuyButton = null!;

    public DRShop? data { get; private set; }

    public abstract void OnPurchaseClick();

    protected override void OnCreated() => BuyButton.Button.Clicked.Add(OnPurchaseClick);

    protected static void TellShop() => EventManager.Instance.NotifyEvent(Constant.Event.UpdateShopInfo);

    protected void ShowPrice(DRShop row)
    {
        data = row;
        BuyButton.ShowMoney(row);
    }

    /// <summary>False without a row, and while another purchase runs.</summary>
    protected bool Buy(Action? rewarded, Action? popupClosed = null, int source = ShopSource)
    {
        if (data is null || IAPManager.Instance.IsBuying) return false;
        IAPManager.Instance.BuyProductID(data.PurchaseId, _ => rewarded?.Invoke(), source,
            purchaseSuccessDialogCloseAction: popupClosed);
        return true;
    }
}

/// <summary>A product on a coloured card: its name, its goods, a picture, and tags.</summary>
public abstract class ProductCard : ProductCell
{
    public Label titleTxt = null!, originPriceTxt = null!, offTxt = null!;

    /// <summary>A flag over the card.</summary>
    public Label? noteTxt;

    public LiveReward liveReward = null!;
    public Image? Heap;

    /// <summary>The looks of the card and, in the same order, the colours around its title.</summary>
    public Sprite[] bgSprites = [];

    public Color[] outlineColors = [];

    protected void ShowCard(DRShop row, int style, Func<RewardItem, bool>? shown = null)
    {
        ShowPrice(row);
        originPriceTxt.ShowFormerPrice(row);
        if (noteTxt.Alive()) noteTxt.ShowMark(row.LeftDiscountString, row.Name2);
        offTxt.ShowMark(row.RightDiscountString, row.Name3);
        Get<Image>()!.Sprite = bgSprites[style];
        titleTxt.TextKey = row.Name;
        titleTxt.Get<Outline>()!.OutlineColor = outlineColors[style];
        var rewards = row.Rewards();
        liveReward.RefreshUI(shown is null ? rewards : rewards.Where(shown));
        if (Heap.Alive()) Heap.Sprite = ShopPictures.Of(row, rewards);
    }
}
