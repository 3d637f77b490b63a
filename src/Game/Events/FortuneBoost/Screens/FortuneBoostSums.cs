namespace LumoGame;

/// <summary>The diamonds and coins of one step, or of several.</summary>
public sealed class FortuneBoostSums : Component
{
    public Label Txt_DiamondNum = null!, Txt_CoinNum = null!;
    public Node Diamonds = null!, Coins = null!;
    public string Format = "x{0}";

    public void Show(List<RewardItem> rewards)
    {
        Txt_DiamondNum.Text = string.Format(Format, rewards.AmountOf(Constant.Item.Diamond));
        Txt_CoinNum.Text = string.Format(Format, rewards.AmountOf(Constant.Item.Coin));
    }
}
