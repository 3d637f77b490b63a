/*
 * Sells card packs for stars. Opening the store clears its red dot and fills the offers from the
 * price table and the current star count; the buy handlers are attached once, on creation. A
 * purchase closes the store and hands over to the display of unopened packs, while a refused one
 * leaves it open with a toast.
 */
namespace LumoGame;

public sealed class DecorationStarStoreDialog : PanelDialog<DecorationStarStorePanel>;

/// <summary>Turns stars into packs, one for each opening.</summary>
public sealed class DecorationStarStorePanel : DialogPanel
{
    private const string TextTooFewStars = "31042", TextStars = "1023102", TextAllCollected = "1023104";

    /// <summary>
    /// Paired with Offers by position, both for display and for the buy handlers, so the two must
    /// keep the same order. An offer without a row here gets neither contents nor a handler.
    /// </summary>
    private static readonly (CardPackType Pack, int Price)[] Prices =
    [
        (CardPackType.Silver, DecorationManager.ThreeStarPackPrice),
        (CardPackType.Gold, DecorationManager.FourStarPackPrice),
        (CardPackType.Radiant, DecorationManager.FiveStarPackPrice),
    ];

    public Label StarCount = null!, Note = null!;
    public StarStoreOffer[] Offers = [];

    private static DecorationManager Album => DecorationManager.Instance;

    public override void OnOpen(object? userData)
    {
        Album.RemoveShopRedDot();
        StarCount.Text = $"{Album.Data.starsCount}";
        Note.TextKey = Album.Data.allVolumesCollected ? TextAllCollected : TextStars;
        foreach (var (offer, (pack, price)) in Offers.Zip(Prices))
            offer.Show(pack, price, Album.Data.starsCount >= price);
    }

    protected override void OnCreated()
    {
        foreach (var (offer, (pack, price)) in Offers.Zip(Prices)) offer.Buy.Clicked.Add(() => Buy(pack, price));
    }

    private void Buy(CardPackType pack, int price)
    {
        // TryBuyPack decides, not the button colour, which dates from the moment the store opened.
        if (!Album.TryBuyPack(pack, price))
        {
            UIManager.ToastLocalized(TextTooFewStars);
            return;
        }
        Dialog.Close(ignoreFade: true);
        Album.ShowUnopenedPacks();
    }
}

public sealed class StarStoreOffer : Component
{
    private const string TextCards = "1023103";

    public Image Pack = null!, Strip = null!;
    public Label PackName = null!, Contents = null!, Price = null!;
    public Node[] Grade = [];
    public Button Buy = null!;

    public void Show(CardPackType type, int price, bool affordable)
    {
        var pack = DecorationManager.GetCardPack(type);
        // An offer whose pack can't be found disappears, and its old contents are left as they
        // were.
        Node.Active = pack is not null;
        if (pack is null) return;
        Pack.Sprite = AlbumLooks.Art($"story/cards/{pack.Picture}");
        Strip.Sprite = AlbumLooks.Art($"story/cards/{pack.Picture}-strip");
        PackName.TextKey = pack.NameKey();
        Price.Text = $"{price}";
        Contents.Text = TextCards.ToLocalizedString(pack.Number);
        // A pack with Star 3 lights indexes 0 to 2.
        foreach (var (index, star) in Grade.Index()) star.Active = index < pack.Star;
        // A grey button still answers, with the reason.
        Buy.Get<Image>()!.Sprite = AlbumLooks.Art(affordable ? "parts/button-primary" : "parts/button-disabled");
        Price.Get<Outline>()!.OutlineColor = (affordable ? 0x1D6210 : 0x6D5E7E).ToColor();
    }
}
