/*
 * Follows the merge pass of a floor from its first merge to its last reward, and the purchase of
 * its premium row. The tests report merges, claims and purchases to Pass as the game would, while
 * Mall moves the tower on from floor to floor. Restarts in between show that the record was saved.
 * Several tests are about timing: a purchase may arrive after its floor is finished, and the
 * pass's dialog must not come up at the wrong moment.
 */
namespace Game.Tests.Mall;

public sealed class MergePassTests() : HomeGame("mall, mall-pass-due, coins 0")
{
    private const int First = 101, Second = 102, Trigger = 503, FirstProduct = 150;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static DodOvavMergePassManager Pass => DodOvavMergePassManager.Instance;

    private static int Boxes => global::Merge.MergeManager.Instance.GiftBoxCount;

    [Fact]
    public void Over_two_floors_each_reward_comes_once_and_the_premium_row_is_bought_for_one()
    {
        var boxes = Boxes;
        // Until the trigger item has been merged there is no pass, so the same merge that counts
        // two lines below is refused here.
        Assert.False(Pass.RecordSuccessMerge(First, 504));
        Assert.True(Pass.RecordSuccessMerge(First, Trigger));
        Assert.True(Pass.RecordSuccessMerge(First, 504));
        Assert.False(Pass.RecordSuccessMerge(First, 504));
        Assert.True(Pass.RecordSuccessMerge(First, 505));
        Assert.True(Pass.TryClaimReward(First, 1011, premium: false, out _));
        Assert.False(Pass.TryClaimReward(First, 1011, premium: false, out _));
        Assert.False(Pass.TryClaimReward(First, 1011, premium: true, out _));
        // One reward has been claimed and one is left. The purchase opens the premium row, which
        // adds two more and makes 3 after the restart.
        Assert.Equal((100, 1), (Coins, Pass.GetClaimableRewardCount(First)));

        game.Play($"buy {FirstProduct}");
        Restart();
        Assert.Equal((3, 1), (Pass.GetClaimableRewardCount(First),
            ShopManager.Instance.GetPurchaseCount(FirstProduct)));
        Assert.False(Pass.TryGetPurchaseShop(First, out _));
        Mall.SetCurrentProgressToMax();
        Assert.True(Pass.TryClaimFinalRewards(First, out _));
        Assert.False(Pass.TryClaimFinalRewards(First, out _));
        Assert.Equal((100 + 400, boxes + 5 + 2), (Coins, Boxes));

        // The order matters: the opening is committed, prepared and completed before the next
        // floor becomes the current one.
        Assert.True(Mall.TryCommitCurrentFloorStoreOpening(First));
        Assert.True(Mall.TryPreparePendingStoreOpening(out _, out _));
        Mall.CompletePendingStoreOpening(First);
        // The second floor is still behind its gate, so even the trigger starts nothing until the
        // coins are paid.
        Assert.False(Pass.RecordSuccessMerge(Second, Trigger));
        Apply($"coins {GameEntry.DataTable.Row<DRDodOvavFloor>(Second)!.UnlockCoin}");
        Mall.TryUnlockFloorWithCoin(Second);
        Assert.True(Pass.RecordSuccessMerge(Second, Trigger));
        // The premium row belongs to one floor's pass. Two passes were begun but only one was
        // bought, so the new one starts without it.
        Assert.Equal((0, false), (Pass.GetClaimableRewardCount(Second), Pass.HasPremium(Second)));
        Assert.Equal((2, 1), (Pass.Record.unlockPassCount, Pass.Record.purchasePremiumCount));
    }

    [Fact]
    public void A_floor_without_a_gate_begins_with_a_pass_of_its_own()
    {
        Apply("mall-pass 2, mall-opening");
        // As if its gate was free.
        Mall.Data!.CoinUnlockedFloorIds.Add(Second);
        Mall.TryPreparePendingStoreOpening(out _, out _);
        Mall.CompletePendingStoreOpening(First);
        Assert.True(Pass.RecordSuccessMerge(Second, Trigger));
        // What was completed in the first floor's pass must not be carried over into this one.
        Assert.Empty(Pass.Record.hasCompletedIdList);
    }

    /// <summary>
    /// Marking the dialog as shown leaves only the daily showing due. The orders are opened as soon
    /// as the board is free, and from then on the pass has to stay away.
    /// </summary>
    [Fact]
    public void The_pass_does_not_open_over_orders_that_were_quicker()
    {
        StartAs("mall 104 3, mall-pass 1, mall-pass-due");
        Pass.MarkDialogShown(Mall.CurrentFloorId);
        game.Play("tap DodOvavBtn, tap Face");
        Assert.True(Host.RunUntil(static () => GameEntry.UI.GetForms<MergeMainDialog>()
            is [{ Panel.Blocks.IsFree: true }]));
        GameEntry.UI.OpenUIForm(UIFormType.DodOvavOrderDialog);
        Host.Run(1);
        Assert.False(IsOpen(UIFormType.DodOvavMergePassDialog));
    }

    /// <summary>
    /// The tower moves to 102 between the confirmation and the delivery. The purchase is neither
    /// recorded nor counted then; it is held until a pass for 102 exists, and counts once there.
    /// </summary>
    [Fact]
    public void A_purchase_that_comes_too_late_for_its_floor_waits_for_the_next_pass()
    {
        Apply("mall-pass");
        game.Play($"order {FirstProduct}, tap ConfirmPurchase, mall 102, wait 1");
        Assert.Equal((false, 0), (Pass.Record.hasPurchasePremium, ShopManager.Instance.GetPurchaseCount(FirstProduct)));
        Apply("mall-pass");
        Restart();
        Host.Run(3);
        Assert.Equal((true, 1), (Pass.HasPremium(Second), ShopManager.Instance.GetPurchaseCount(FirstProduct)));
    }

    [Fact]
    public void Above_the_last_floor_a_purchase_that_comes_too_late_pays_at_once()
    {
        StartAs("mall 108, mall-pass 2, coins 0");
        game.Play("order 157, tap ConfirmPurchase");
        // It is delivered at the next start.
        Restart("mall-opened");
        Host.Run(3);
        Assert.Equal((640, 1), (Coins, ShopManager.Instance.GetPurchaseCount(157)));
        Assert.True(IsOpen(UIFormType.PurchaseSuccessDialogExp));
        // Paid out already, so reporting the same product again must be refused, or the 640 coins
        // would come twice.
        Assert.False(Pass.RecordPurchaseSuccess(157));
    }

    [Theory]
    [InlineData(107, true)]
    [InlineData(108, false)]
    public void A_full_floors_pass_is_sold_only_while_there_is_another_to_build(int floor, bool sold)
    {
        StartAs($"mall {floor}, mall-pass 2");
        Mall.SetCurrentProgressToMax();
        // Products are numbered 49 above their floors: 101 has 150, 107 has 156 and 108 has 157.
        Assert.Equal(sold, ShopManager.Instance.HasUse(ShopManager.Instance.GetByID(floor + 49)!));
        game.Play("open DodOvavDialog, wait 1, tap Btn_Entry, wait 1");
        Assert.Equal(sold, GameEntry.UI.GetForms<DodOvavMergePassDialog>().Single().Btn_Buy.Button.Interactable);
    }

    /// <summary>
    /// The first showing comes before the daily one, and marking it as shown is what makes the
    /// daily one possible. Twelve hours later the daily one is due again, and the purchase ends it.
    /// </summary>
    [Fact]
    public void It_opens_by_itself_at_first_and_then_once_a_day_until_it_is_bought()
    {
        Apply("mall-pass 1");
        Assert.Equal((true, false), (Pass.CanShowFirstDialog(First), Pass.CanShowDailyDialog(First)));
        Pass.MarkDialogShown(First);
        Assert.Equal((false, true), (Pass.CanShowFirstDialog(First), Pass.CanShowDailyDialog(First)));
        Pass.MarkDailyDialogShown(First);
        Assert.False(Pass.CanShowDailyDialog(First));
        Restart("later 12h");
        Assert.True(Pass.CanShowDailyDialog(First));
        Apply("mall-pass-bought");
        Assert.False(Pass.CanShowDailyDialog(First));
    }

    /// <summary>
    /// The collection entry has to be saved before the restart, for it is the proof of what was
    /// made. The pass's record and its spare are both deleted, so the completed steps can only be
    /// worked out from the tower's own record.
    /// </summary>
    [Fact]
    public void A_floor_begun_before_there_were_passes_gets_its_own_with_what_was_surely_made()
    {
        Apply("mall 102 5");
        Mall.Data!.DiscoveredCollectionItems.Add("102:601");
        Mall.Save();
        game.App.Store.Delete(DodOvavMergePassManager.SaveKey);
        game.App.Store.Delete(DodOvavMergePassManager.SaveKey + ".spare");
        Restart();
        Assert.Equal([1021, 1022], Pass.Record.hasCompletedIdList);
    }
}
