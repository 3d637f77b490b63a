/*
 * Offers half of the price it is opened with, in return for watching an advertisement. The first
 * callback of AskAd counts the advertisement and grants the coins, the second closes the dialog
 * and passes them on. Leaving by the close button is counted too, as declined.
 */
namespace LumoGame;

/// <summary>Gives half of an expensive task's price back for an advertisement. It is opened with that price.</summary>
public sealed class TaskCoinCashBackDialog : BaseDialog
{
    public const string Placement = AdsTuKey.AD_task_coin_back;

    private const string TextCoins = "31123", TextWatch = "10017";
    private const int Coin = 3;

    public Label Txt_CostCoin = null!, Txt_CoinBack = null!;
    public PriceButton GetButton = null!;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        // Null, 0 or anything but an int leaves nothing to give back, so the dialog closes before
        // its labels are filled.
        if (userData is not (int cost and not 0))
        {
            Close(ignoreFade: true);
            return;
        }
        // Whole coins, rounded down: a price of 25 gives 12.
        var (rewardCoin, word) = (cost / 2, TextCoins.ToLocalizedString());
        Txt_CostCoin.Text = $"{cost} {word}";
        Txt_CoinBack.Text = $"{rewardCoin.Gained()} {word}";
        var close = InOpenForm(() => Close(ignoreFade: true));
        GetButton.AskAd(Placement, () =>
        {
            Count(declined: false);
            return ItemManager.Instance.Grant([new RewardItem(Coin, rewardCoin)], "TaskCoinCashBack");
        }, coins =>
        {
            close(coins);
            return false;
        }, TextWatch);
    }

    protected override void OnCloseButton()
    {
        Close(ignoreFade: true);
        Count(declined: true);
    }

    private static void Count(bool declined) =>
        AdRoasManger.Instance.AddAdCount(Placement, ProxyManager.userProxy.Model.ChapterID,
            OnlyAddStageCount: declined);
}
