namespace LumoGame;

/// <summary>What a win would put into the bank, among the stakes of a level.</summary>
public sealed class PiggyBankContinueCell : Component
{
    public Label Diamonds = null!, Coins = null!;

    public void UpdateUI(PiggyBankData data)
    {
        Diamonds.Text = $"{data.levelGainDiamond}";
        Coins.Text = $"{data.levelGainCoin}";
    }
}
