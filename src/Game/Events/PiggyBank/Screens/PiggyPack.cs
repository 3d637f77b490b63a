namespace LumoGame;

/// <summary>One of the two ways to break the bank: what it brings, and its price or a tick.</summary>
public sealed class PiggyPack : Component
{
    private const int PurchaseSource = 20;

    public Label Diamonds = null!, Coins = null!, FormerPrice = null!, Off = null!;
    public LiveReward Extras = null!;
    public PriceButton BuyButton = null!;
    public Node Tick = null!;

    /// <summary>A pack that the shop does not know is hidden.</summary>
    public void Show(int shopId, bool bought, Action broken)
    {
        if (ShopManager.Instance.GetDRShop(shopId) is not { } row)
        {
            Node.Active = false;
            return;
        }
        var rewards = row.Rewards();
        Diamonds.Text = $"{rewards.AmountOf(Constant.Item.Diamond)}";
        Coins.Text = $"{rewards.AmountOf(Constant.Item.Coin)}";
        rewards.RemoveAll(static reward => reward.IsCurrency());
        Extras.Node.Active = rewards.Count > 0;
        Extras.RefreshUI(rewards);
        FormerPrice.ShowFormerPrice(row);
        Off.ShowMark(row.DiscountStringPopup);
        BuyButton.AskMoney(row, PurchaseSource, shown: broken, bought: () => MarkBought(true));
        MarkBought(bought);
    }

    private void MarkBought(bool bought)
    {
        if (this.Alive())
        {
            BuyButton.Button.Interactable = !bought;
            Tick.Active = bought;
        }
    }
}
