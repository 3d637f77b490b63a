namespace LumoGame;

/// <summary>The diamonds and coins of one step, or of several.</summary>
public sealed class FortuneBoostSums : Component
{
    public Label Txt_DiamondNum = null!, Txt_CoinNum = null!;
    public Node Diamonds = null!, Coins = null!;

    public void Show(List<RewardItem> rewards)
    {
        Txt_DiamondNum.Text = rewards.AmountOf(Constant.Item.Diamond).Times();
        Txt_CoinNum.Text = rewards.AmountOf(Constant.Item.Coin).Times();
    }
}
