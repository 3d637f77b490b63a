namespace LumoGame;

/// <summary>
/// A button that shows a price. The Show methods only set its look. The Ask methods also take the payment at a tap and
/// call back in the same frame; that happens once for each asking, so a second tap buys nothing.
/// </summary>
public sealed class PriceButton : Component
{
    private const string TextFree = "30181";

    /// <summary>Real seconds within which the store or an advertisement has covered the button.</summary>
    private const float Handover = 1;

    private sealed record Look(string Face, int Rim, string? Picture = null);

    private static readonly Look
        Plain = new("art/parts/button-primary", 0x1D6210),
        Coins = new("art/interface/price-coin", 0x8F4C06, "art/parts/coin"),
        Diamonds = new("art/interface/price-diamond", 0x0A5674, "art/parts/diamond"),
        Money = new("art/interface/price-money", 0x993400),
        Advertisement = new("art/interface/price-film", 0x3B1B8C, "art/interface/film");

    public Image Sign = null!;
    public Label Amount = null!;

    /// <summary>A screen's one main action stays green, whatever it costs.</summary>
    public bool Main;

    /// <summary>Stands before the price of what is sold for money.</summary>
    public string WordKey = "";

    /// <summary>What a tap would pay, and for what; none once it has been paid.</summary>
    private (Look Look, string Text, DRShop? Product)? asked;

    private Action? pay;
    private double busyUntil;

    public Button Button => Get<Button>()!;

    /// <summary>What is sold for the money that it shows.</summary>
    public DRShop? Product { get; private set; }

    private static UserProxy Player => ProxyManager.userProxy;

    public void ShowCoins(int price) => Show(Coins, $"{price}");

    public void ShowDiamonds(int price) => Show(Diamonds, $"{price}");

    public void ShowMoney(string price) => Show(Money, price);

    public void ShowMoney(DRShop product)
    {
        Show(Money, "", product);
        IAPManager.Instance.ShowPrices(Node, () =>
        {
            if (Product != product) return;
            var price = product.LocalPrice().price_string;
            Amount.Text = WordKey.Length > 0 ? $"{WordKey.ToLocalizedString()}  {price}" : price;
        });
    }

    public void ShowAd(string textKey = TextFree) => ShowWord(Advertisement, textKey);

    public void ShowFree(string textKey = TextFree) => ShowWord(Plain, textKey);

    public void AskCoins(int price, Action paid, Action lacking)
    {
        ShowCoins(price);
        pay = () =>
        {
            if (Player.Model.CoinCount >= price) Settle(paid, () => Player.AddCoin(-price));
            else lacking();
        };
    }

    /// <summary>Whoever lacks diamonds is offered some, unless <paramref name="lacking"/> knows better.</summary>
    public void AskDiamonds(int price, Action paid, Action? lacking = null)
    {
        ShowDiamonds(price);
        pay = () =>
        {
            if (Player.HasDiamonds(price)) Settle(paid, () => Player.AddDiamond(-price));
            else if (lacking is null) UIManager.OfferDiamonds(price);
            else lacking();
        };
    }

    /// <summary>
    /// The store grants what it sells. <paramref name="bought"/> comes in that frame,
    /// <paramref name="shown"/> when the player has seen the goods, which an open screen may show in its own way.
    /// </summary>
    public void AskMoney(DRShop product, int source, Action? shown = null, Action? bought = null,
        Showing? showing = null)
    {
        ShowMoney(product);
        AskOutside(done => IAPManager.Instance.BuyProductID(product.PurchaseId, _ =>
        {
            done();
            bought?.Invoke();
        }, source, purchaseSuccessDialogCloseAction: shown, showing: showing));
    }

    /// <inheritdoc cref="AdManager.ShowRewardedAD(string, Func{List{RewardItem}}, Showing, Action{int}, bool)"/>
    public void AskAd(string placement, Func<List<RewardItem>> grant, Showing? show = null, string textKey = TextFree)
    {
        ShowAd(textKey);
        AskOutside(done => AdManager.Instance.ShowRewardedAD(placement, () =>
        {
            done();
            return grant();
        }, show));
    }

    public void AskNothing(Action taken, string textKey = TextFree)
    {
        ShowFree(textKey);
        pay = () => Settle(taken);
    }

    protected override void OnCreated() => Button.Clicked.Add(() => pay?.Invoke());

    private void AskOutside(Action<Action> begin) => pay = () =>
    {
        var (now, asking) = (Node.App.Clock.RealNow, pay);
        if (now < busyUntil) return;
        busyUntil = now + Handover;
        begin(() =>
        {
            if (pay == asking) Forget();
        });
    };

    private void Settle(Action paid, Action? charge = null)
    {
        Forget();
        charge?.Invoke();
        paid();
    }

    private void Forget()
    {
        pay = null;
        asked = null;
    }

    private void ShowWord(Look look, string textKey)
    {
        Show(look, "");
        Amount.TextKey = textKey;
    }

    private void Show(Look look, string text, DRShop? product = null)
    {
        var (sprites, colours) = (Node.App.Sprites, Main ? Plain : look);
        Button.Settles = look != Plain;
        if (Button.Settles && asked != (look, text, product)) Button.ChangeMeaning();
        asked = (look, text, product);
        pay = null;
        Product = product;
        Amount.Text = text;
        Sign.Node.Active = look.Picture is not null;
        if (look.Picture is not null) Sign.Sprite = sprites.Get(look.Picture);
        // A button that is switched off keeps its grey, and takes these colours when it is switched on.
        var usable = Button.Interactable;
        Button.Interactable = true;
        Get<Image>()!.Sprite = sprites.Get(colours.Face);
        Amount.Get<Outline>()!.OutlineColor = colours.Rim.ToColor();
        Button.Interactable = usable;
    }
}
