/*
 * Plays the mall's dialogs from opening to closing and compares coins, stock and callbacks with
 * what was paid for. Callbacks write words into heard, so one string shows which of them ran, how
 * often and in what order. The fixture gives 500 coins and goods that are ready in 50 minutes; the
 * tests change that through Apply or through steps within the script.
 */
namespace Game.Tests.Mall;

public sealed class MallDialogTests() : HomeGame("mall 103, coins 500, mall-ready 50m")
{
    private const int Flowers = 101;

    private readonly List<string> heard = [];

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static int Stock => Mall.GetWarehouseProductCount(Flowers);

    /// <summary>
    /// Coins cost 200, from 500 to 300, while a watched advertisement costs none; both store 4.
    /// With 199 coins nothing is bought. A watched advertisement still pays if the goods become
    /// ready meanwhile, a skipped one does not. After 51 minutes the goods are ready by themselves
    /// and the dialog closes with False.
    /// </summary>
    [Theory]
    [InlineData("tap Btn_Coin, wait 3", 4, 300, "stored closed:True")]
    [InlineData("tap Btn_Advertisement, watch-ad, wait 1", 4, 500, "stored closed:True")]
    [InlineData("tap Btn_Advertisement, skip-ad, wait 1, tap CloseButton, wait 1", 0, 500, "closed:False")]
    [InlineData("tap Btn_Advertisement, until AdvertStage, mall-ready, watch-ad, wait 1", 4, 500, "stored closed:True")]
    [InlineData("tap Btn_Advertisement, until AdvertStage, mall-ready, skip-ad, wait 1", 0, 500, "closed:False")]
    [InlineData("coins 199, tap Btn_Coin, wait 1, tap CloseButton, wait 1, tap CloseButton, wait 1", 0, 199,
        "closed:False")]
    [InlineData("later 51m, wait 1", 0, 500, "closed:False")]
    public void A_store_is_hurried_only_for_what_was_paid_and_tells_its_end_once(string acts, int stored, int coins,
        string told)
    {
        // Joined with spaces, the words must read stored before closed, and a callback that runs
        // twice would lengthen the string.
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavProductionAccelerateDialog,
            new DodOvavProductionAccelerateDialog.Data(Flowers,
            () => heard.Add("stored"), done => heard.Add($"closed:{done}")));
        game.Play($"wait 1, {acts}");
        Assert.Equal((stored, coins, told), (Stock, Coins, string.Join(' ', heard)));
    }

    [Theory]
    [InlineData(false,
        "tap Btn_Continue, until DodOvavProsperityUpgradeDialog, wait 2, tap Btn_Continue, until ChestRewardDialog, "
        + "wait 3, tap Btn_Show, wait 4, tap Collect, wait 4", 700)]
    [InlineData(true, "tap Btn_Continue, wait 2", 500)]
    public void Whoever_waits_for_new_fame_goes_on_once_whatever_became_of_it(bool bookedMeanwhile,
        string acts, int coins)
    {
        Apply("mall, mall-opened");
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavFloorUnlockAddProsperityDialog,
            new DodOvavFloorUnlockAddProsperityDialog.DialogData(() => heard.Add("done")));
        game.Play("wait 2");
        // The reward is booked behind the open dialog's back. Nothing is left to pay, so coins
        // stay at 500 instead of rising to 700, yet the one who waits must still be told once.
        if (bookedMeanwhile) Mall.ConsumePendingFloorProsperityReward(20);
        game.Play(acts);
        Assert.Equal(("done", coins), (string.Join(' ', heard), Coins));
    }

    [Fact]
    public void What_tells_of_crowns_leaves_before_the_next_dialog_comes_and_returns_in_full_size()
    {
        const string Crowns = nameof(DodOvavFloorUnlockAddProsperityDialog);
        Apply("mall, mall-opened");
        game.Play($"open DodOvavDialog, until {Crowns}, wait 2");
        var dialog = GameEntry.UI.GetForms<DodOvavFloorUnlockAddProsperityDialog>().Single();
        game.Play("tap Btn_Continue, until DodOvavProsperityUpgradeDialog");
        // By the time the next dialog is up, all parts but the crown have shrunk to nothing.
        Assert.All(dialog.Parts.Append(dialog.CoinEffect).Where(part => part != dialog.Crown),
            static part => Assert.Equal(0, part.Scale));

        game.Play($"wait 2, mall-fame, mall 103, mall-opened, open {Crowns}, wait 2");
        // The same instance is used again, so the scales left at 0 must be set back to 1 when it
        // opens.
        Assert.Same(dialog, GameEntry.UI.GetForms<DodOvavFloorUnlockAddProsperityDialog>().Single());
        Assert.All(dialog.Parts.Append(dialog.CoinEffect), static part => Assert.Equal(1, part.Scale));
    }

    [Fact]
    public void The_pass_pays_by_taps_sells_its_premium_row_and_then_pays_all_that_is_left()
    {
        Apply("mall 102 5, mall-pass 2");
        game.Play("open DodOvavDialog, wait 1, tap Btn_Entry, wait 3");
        Assert.True(DodOvavMergePassManager.Instance.HasPlayedTaskCompletion(102, 1021));
        // The free reward raises 500 coins to 600. The premium one is not paid for yet, so its tap
        // only brings an explanation.
        game.Play("tap Item_Template/Free/Face, wait 2, tap Item_Template/Premium/Face, wait 1");
        Assert.Equal((600, true), (Coins, game.App.Shown("TipsExplain").Alive()));

        game.Play("tap TipsMask, wait .5, tap Btn_Buy, pay, wait 2, tap Btn_Claim, until PurchaseSuccessDialogExp, "
            + "wait 2, tap GetButton, wait 3");
        // Buying and claiming adds the remaining 400 coins. With nothing left to claim, the red
        // hint on the entry must be gone too.
        Assert.Equal((1000, 0), (Coins, DodOvavMergePassManager.Instance.GetClaimableRewardCount(102)));
        game.Play("tap CloseButton, wait 1");
        Assert.False(game.App.Shown("PassEntry/Btn_Entry/RedHint").Alive());
    }

    [Fact]
    public void The_pass_opens_at_the_task_that_is_left()
    {
        Apply("mall 104 5, mall-pass 5 5, mall-pass-bought");
        // Rewards are claimed before the dialog opens, so that exactly one item is not done;
        // Single below relies on that.
        DodOvavMergePassManager.Instance.TryClaimAllRewards(104, out _);
        game.Play("open DodOvavDialog, wait 1, tap Btn_Entry, wait 1");
        var list = GameEntry.UI.GetForms<DodOvavMergePassDialog>().Single().Scroll_Rewards;
        var left = list.Node.FindAll<DodOvavMergePassRewardItem>().Single(static item => !item.IsDone);
        // Bounds are taken in the viewport's coordinates, so comparing Y shows whether the list
        // has scrolled far enough for the item.
        Assert.True(left.Node.BoundsIn(list.Viewport!).Y >= list.Viewport!.Rect.Y, "It is not in sight");
    }
}
