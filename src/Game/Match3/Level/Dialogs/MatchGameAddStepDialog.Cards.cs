namespace LumoGame;

// The two cards under the diamond button: an advertisement, and a pack from the store.
public sealed partial class MatchGameAddStepDialog
{
    private const string AdPlacement = AdsTuKey.AD_level_get_step;
    private const int GiftSource = 201;

    public Node cards = null!, adCard = null!, giftCard = null!, adSurchargeIcon = null!;
    public Button adButton = null!, giftButton = null!;
    public Label adMovesText = null!, adPriceText = null!, giftMovesText = null!, giftPriceText = null!;
    public LiveReward giftGoods = null!;

    private DRShop? gift;

    /// <summary>The pack's moves were paid for with it.</summary>
    public override void OnBoughtLate()
    {
        if (gift is not null && ShopManager.Instance.GetTodayPurchaseCount(gift.Id) > 0) Accept(offer.TakeWithGift);
    }

    private void ShowOtherWays()
    {
        gift = ReliveGift.Today;
        adCard.Active = offer.CanShowAdRelive;
        giftCard.Active = gift is not null;
        cards.Active = adCard.Active || giftCard.Active;

        ShowGain(adMovesText, ContinueOffer.AdMoves);
        adSurchargeIcon.Active = offer.AdSurcharge > 0;
        adPriceText.Text = offer.AdSurcharge > 0 ? $"{offer.AdSurcharge}" : TextFree.ToLocalizedString();
        if (gift is null) return;

        giftPriceText.ShowPrice(gift);
        ShowGain(giftMovesText, ContinueOffer.GiftMoves);
        giftGoods.RefreshUI(gift.Rewards());
    }

    /// <summary>The amount stands on a spool of thread, or a clock takes its place.</summary>
    private void ShowGain(Label amount, int steps)
    {
        amount.Text = offer.SellsTime ? "" : $"+{steps}";
        amount.Node.Parent!.Get<Image>()!.Sprite =
            Node.App.Sprites.Get(offer.SellsTime ? "art/interface/clock" : "art/interface/moves");
    }

    private void ClickADGet()
    {
        if (Paying) return;
        if (!offer.CanPayAd)
        {
            UIManager.OfferDiamonds(offer.AdSurcharge);
            return;
        }
        Usable = false;
        var watchedFor = offer;
        AdManager.Instance.ShowRewardedAD(AdPlacement, () =>
        {
            watchedFor.TakeForAd();
            return [];
        }, InOpenForm(() => Close(ignoreFade: true)), _ =>
        {
            offer.Report(ContinueOffer.Press.AdFailed);
            Usable = true;
        });
    }

    // The offer can't be closed while the store works, or the moves would be paid for and lost.
    private void ClickBuyReliveGift()
    {
        if (Paying || gift is null) return;
        Usable = false;
        IAPManager.Instance.BuyProductID(gift.PurchaseId, sourceType: GiftSource, fail: _ => Usable = true,
            purchaseSuccessDialogCloseAction: () => Accept(offer.TakeWithGift));
    }
}
