/*
 * Follows tasks to the points where an advert, a purchase or another page comes in: half the price
 * back, locked looks, coins offered in the list, and the ways on from an empty purse. The tests
 * set up a situation, walk through the offer by script, and then read the balance, the open forms
 * or the saved looks. The road to a locked look shares its beginning in ToTheLock.
 */
namespace Game.Tests.Tasks;

/// <summary>Where the road of a task meets advertisements and the shop.</summary>
public sealed class TaskOfferTests : HomeGame
{
    private const int LockedLook = 2023;
    private const string TapItsCounter = "tap 330 780";
    private const string ToTheLock = "start-task, look 3, tap IapAdDiamondConfirmBtn";

    private static UserModel Model => ProxyManager.userProxy.Model;

    private static MainPageUI Hub => (MainPageUI)GameEntry.UI.GetUIForm(UIFormType.MainPageUI)!;

    // The task costs 640; the offer is for those who are left with 1000 at most.
    [Theory]
    [InlineData(1640, "tap GetButton, watch-ad, settle TaskBtn", 1320)]
    [InlineData(1640, "tap GetButton, skip-ad, settle TaskBtn", 1000)]
    [InlineData(1641, "", 1001)]
    public void Half_of_a_dear_task_comes_back_for_a_whole_advert(int coins, string answer, int left)
    {
        StartAs($"level 60, chapter 5, tasks 6, coins {coins}");
        game.Play("task, wait 3");
        // 1640 - 640 leaves 1000, so the offer comes, and a whole advert adds 320. A skipped one
        // adds nothing, and 1641 leaves 1001, one too many for the offer.
        Assert.Equal(answer != "", IsOpen(UIFormType.TaskCoinCashBackDialog));
        game.Play(answer);
        game.Play("tap TaskBtn, until TaskDialog");
        Assert.Equal(left, Model.CoinCount);
    }

    [Fact]
    public void The_way_back_to_half_of_the_coins_waits_while_the_player_reads_a_page()
    {
        StartAs("level 60, chapter 5, tasks 6, coins 1640");
        // The offer is due with 1640 coins, but the four seconds are spent on a page, so it has to
        // wait for the way home.
        game.Play("task, tap StoryBtn, until StoryCharacterDirSystemUI, wait 4");
        Assert.False(IsOpen(UIFormType.TaskCoinCashBackDialog));
        game.Play("tap HomeBtn, until TaskCoinCashBackDialog");
    }

    [Theory]
    [InlineData("tap AdBtn, skip-ad, wait 2, tap AdBtn, watch-ad")]
    [InlineData("tap DiamondBtn, until ShopDialog, diamonds 200, key Escape, gone ShopDialog, tap DiamondBtn")]
    [InlineData("wait 1, " + TapItsCounter
        + ", until ShopDialog, diamonds 200, key Escape, gone ShopDialog, tap DiamondBtn")]
    public void A_locked_look_is_kept_after_an_advert_or_a_visit_to_the_shop(string way)
    {
        StartAs("level 20, chapter 2, tasks 2, coins 150");
        // Each way ends in an unlock: the skipped advert counts for nothing and a second is
        // needed, while the visits to the shop bring the 200 diamonds that are then spent.
        game.Play($"{ToTheLock}, {way}, gone IAPTaskUnlockDialogExp3, feedback");
        Restart();
        Assert.Equal((0, 0), (Model.CoinCount, Model.DiamondCount));
        Assert.True(SavedLooks.IsWorn(GameEntry.DataTable.Row<DRSkins>(LockedLook)!));
    }

    [Fact]
    public void Coins_for_an_advert_move_up_under_the_last_task_that_is_too_dear()
    {
        StartAs("level 20, chapter 2, tasks 2, coins 150");
        game.Play("task, tap TaskBtn, wait 3");
        var list = (TaskDialog)GameEntry.UI.GetUIForm(UIFormType.TaskDialog)!;
        // The wait before this lets the list drop the finished task, so the last cell is picked
        // from the tasks still open.
        Host.Tap(list.TaskCellList.Last().ConfirmBtn.Node, 2);
        game.Play("watch-ad, tap TapToContinue, gone CommonRewardDialog");
        Assert.Equal((100, true), (Model.CoinCount, IsOpen(UIFormType.TaskDialog)));
    }

    [Theory]
    [InlineData("welcome-gift, later 2d 1m")]
    [InlineData("bought 1, later 1d")]
    public void The_gift_of_coins_is_sold_once_a_day(string welcome)
    {
        StartAs("level 20");
        game.Play(welcome);
        game.Play("tap TaskBtn, tap taskShopItem/BuyButton, pay, tap GetButton, gone PurchaseSuccessDialogExp, wait 1");
        Assert.Equal(1, ShopManager.Instance.GetPurchaseCount(StaticShopItemID.Daily_Coin_Sale));
        // On the same day the list opens without the offer; a day later it is there again.
        game.Play("key Escape, tap TaskBtn, wait 1, gone taskShopItem, key Escape, later 1d, tap TaskBtn, "
            + "until taskShopItem");
    }

    [Fact]
    public void An_empty_purse_leads_from_the_list_to_the_next_level()
    {
        game.Play("coins 0, tap TaskBtn, tap TaskCell/Button, tap StartButton, until LevelGoalDialog");
        // Nothing of the abandoned start may remain: neither the list nor the coin dialog is open,
        // and the hub's tasks are not busy.
        Assert.False(IsOpen(UIFormType.TaskDialog) || IsOpen(UIFormType.NotEnoughCoinDialog) || Hub.Tasks.IsBusy);
    }

    [Theory]
    [InlineData("piggy 3", "objPiggyBtn", UIFormType.PiggyBankDialog)]
    [InlineData("fortune 1", "objFortuneBoostBtn", UIFormType.FortuneBoostMainDialog)]
    [InlineData("pass 0", "objPassBtn", UIFormType.AmorelSeasonUI)]
    public void And_to_whatever_else_has_coins(string situation, string button, UIFormType place)
    {
        StartAs($"level 60, {situation}, coins 0");
        game.Play($"tap TaskBtn, tap TaskCell/Button, until NotEnoughCoinDialog, wait 1, tap {button}, wait 1");
        Assert.Equal((true, false), (IsOpen(place), IsOpen(UIFormType.TaskDialog)));
    }
}
