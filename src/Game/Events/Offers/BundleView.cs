/*
 * Fills an offer from one shop row and plays its entrance. Show splits the rewards three ways,
 * coins, diamonds and the rest, then shows either the prices or the bought mark. The entrance
 * doesn't depend on Show: enabling the component starts it and disabling kills it.
 */
namespace LumoGame;

/// <summary>
/// One row of the shop as a whole offer: heaps of coins and diamonds, the other goods, and the prices.
/// </summary>
public sealed class BundleView : Component
{
    private const float PopTime = .3f, PopEvery = .13f;
    private const int Crate = 5;

    public PackFrame Frame = null!;
    public RewardItemCell Coins = null!, Diamonds = null!;
    public LiveReward Goods = null!;
    public Label Discount = null!, OriginPrice = null!;
    public PriceButton BuyButton = null!;
    public Node Purchased = null!;

    /// <summary>They pop in one after another whenever the offer is shown.</summary>
    public Node[] Entering = [];

    private Sequence? entrance;

    public void Show(DRShop row, bool bought = false)
    {
        var rewards = row.Rewards();
        ShowHeap(Coins, rewards.Find(static reward => reward.rewardID == Constant.Item.Coin));
        ShowHeap(Diamonds, rewards.Find(static reward => reward.rewardID == Constant.Item.Diamond));
        // Currencies are left out here because the two heaps already show them.
        Goods.RefreshUI(rewards.Where(static reward => !reward.IsCurrency()));
        OriginPrice.ShowFormerPrice(bought ? null : row);
        Discount.ShowMark(bought ? "" : row.DiscountStringPopup);
        BuyButton.ShowMoney(row);
        BuyButton.Node.Active = !bought;
        Purchased.Active = bought;
    }

    protected override void OnEnabled()
    {
        entrance = Motion.Sequence().OwnedBy(this);
        foreach (var (index, part) in Entering.Index())
        {
            // A killed entrance can leave a part at any size, so each starts again from 0.
            part.Scale = 0;
            // Insert takes a time from the start of the sequence, so the pops overlap: the first
            // runs from .13 to .43 seconds, the second from .26 to .56.
            entrance.Insert((index + 1) * PopEvery, part.ScaleTo(1, PopTime).Ease(Ease.OutBack));
        }
    }

    protected override void OnDisabled() => entrance?.Kill();

    private static void ShowHeap(RewardItemCell heap, RewardItem? currency)
    {
        heap.Node.Active = currency is not null;
        // A row without this currency hides its heap; the lines below need a reward to read.
        if (currency is null) return;
        heap.image.Sprite = ShopPictures.Heap(currency, smallest: Crate);
        heap.text1.Text = currency.AmountText();
    }
}
