/*
 * Fills one pack's view from its rewards: the currency reward sets background, heap and amount,
 * and the others go to Goods. Below it stands an advertisement gift in the same currency, with an
 * amount drawn from randomRewards. UpdateContent can run again for another pack; the buy button
 * then follows the newest action.
 */
namespace LumoGame;

/// <summary>A special pack in the look of its currency, and a smaller one for an advertisement.</summary>
public sealed class DiscountStoreDlgPanel : DialogPanel
{
    private static readonly int[] randomRewards = [200, 240, 260, 280, 300];

    public Image BgImg = null!, Heap = null!, FreeHeap = null!;

    /// <summary>For diamonds, and for coins.</summary>
    public Sprite[] BgSprites = [];

    public Label amountTxt = null!, originPriceTxt = null!, tipsTxt = null!, freeAmountTxt = null!;
    public LiveReward Goods = null!;
    public PriceButton BuyButton = null!;
    public AdGiftItem adGiftItem = null!;

    private Action? onPurchaseClick;

    public void UpdateContent(DRShop model, Action onPurchaseClick)
    {
        this.onPurchaseClick = onPurchaseClick;
        BuyButton.ShowMoney(model);
        originPriceTxt.ShowFormerPrice(model);
        tipsTxt.ShowMark(model.DiscountStringPopup);

        var rewards = model.Rewards();
        // A pack without currency counts as 0 diamonds, so it gets background 0 and the gem
        // placement.
        var currency = rewards.Find(static reward => reward.IsCurrency()) ?? new RewardItem(Constant.Item.Diamond, 0);
        var ofCoins = currency.rewardID == Constant.Item.Coin;
        Goods.RefreshUI(rewards.Where(reward => reward != currency));
        BgImg.Sprite = BgSprites[ofCoins ? 1 : 0];
        Heap.Sprite = ShopPictures.Heap(currency, smallest: ShopPictures.Chest);
        amountTxt.Text = currency.AmountText();
        FreeHeap.Sprite = ShopPictures.Heap(currency, largest: 1);
        // Shows the first and last entries, here 200–300, so the array must stay in ascending
        // order.
        freeAmountTxt.Text = $"{randomRewards[0]}–{randomRewards[^1]}";
        var placement = ofCoins ? AdsTuKey.AD_coin_pack_free : AdsTuKey.AD_gem_pack_free;
        adGiftItem.SetTuAndLisenter(placement, () => OnGetAdReward(currency.rewardID));
    }

    /// <summary>
    /// The handler reads the field at the tap, so refilling the panel needs no second handler,
    /// which would buy twice.
    /// </summary>
    protected override void OnCreated() => BuyButton.Button.Clicked.Add(() => onPurchaseClick?.Invoke());

    private static List<RewardItem> OnGetAdReward(int itemId)
    {
        // Drawn when the reward is due, not when the panel is filled.
        var amount = randomRewards[App.Current.Rules.Range(0, randomRewards.Length)];
        return ItemManager.Instance.Grant([new RewardItem(itemId, amount)], "pack_free");
    }
}
