/*
 * Follows a store from its full progress to its opening, the reward and the next floor. An opening
 * goes through request, commit, prepare and complete, and each step is saved, so the first test
 * restarts the game between them to show that none is lost or paid twice. The later tests cover
 * the coin gate before a floor, the end of the tower, and the dialogs that follow an opening in
 * the running game.
 */
namespace Game.Tests.Mall;

public sealed class StoreOpeningTests() : HomeGame("mall")
{
    private const int First = 101, Second = 102;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    [Fact]
    public void A_store_opens_and_pays_once_wherever_the_game_is_killed()
    {
        Mall.SetCurrentProgressToMax();
        Restart();
        Assert.True(Mall.RequestCurrentFloorStoreOpening());
        Restart();
        Assert.True(Mall.TryCommitCurrentFloorStoreOpening(First));
        // A repeated commit is accepted while the opening is pending, but a new request is not.
        Assert.True(Mall.TryCommitCurrentFloorStoreOpening(First));
        Assert.False(Mall.RequestCurrentFloorStoreOpening());
        // Read after the commit, so that the 20 points checked at the end are those added by the
        // steps that follow.
        var fame = Mall.Data!.Prosperity;
        Restart();
        // The opening may be shown any number of times until it is completed; three visits with
        // restarts must give the same pair of stores and no further fame.
        for (var visit = 0; visit < 3; visit++)
        {
            Assert.True(Mall.TryPreparePendingStoreOpening(out var opened, out var next));
            Assert.Equal((First, Second), (opened.Id, next!.Id));
            Restart();
        }
        Mall.CompletePendingStoreOpening(First);
        Restart();

        Assert.False(Mall.TryPreparePendingStoreOpening(out _, out _));
        // Once completed, the opening is gone, and the same commit is now refused.
        Assert.False(Mall.TryCommitCurrentFloorStoreOpening(First));
        Assert.Equal([100, First], Mall.Data!.CompletedFloorIds);
        Assert.Equal((fame + 20, 20, 2),
            (Mall.Data.Prosperity, Mall.Data.PendingFloorProsperityReward, Mall.Data.PendingProsperityLevel));
        Assert.Equal([100, First], Mall.Data.ProductionStates.Select(static clock => clock.FloorId));
        Assert.Equal((Second, 1, DodOvavFloorState.CoinLocked),
            (Mall.CurrentFloorId, Mall.CurrentProgress, Mall.GetFloorState(Row(Second))));
    }

    [Fact]
    public void A_gate_is_paid_for_once_and_only_in_full()
    {
        var price = Row(Second).UnlockCoin;
        // One coin short is refused. With 700 to spare, a floor further up is refused because it
        // is not its turn, and the 700 left at the end prove that the gate was charged once.
        Apply($"mall 102 0, coins {price - 1}");
        Assert.Equal(DodOvavFloorUnlockResult.InsufficientCoin, Mall.TryUnlockFloorWithCoin(Second));
        Apply($"coins {price + 700}");
        Assert.Equal(DodOvavFloorUnlockResult.InvalidState, Mall.TryUnlockFloorWithCoin(103));
        Assert.Equal(DodOvavFloorUnlockResult.Success, Mall.TryUnlockFloorWithCoin(Second));
        Restart();
        Assert.Equal(DodOvavFloorUnlockResult.InvalidState, Mall.TryUnlockFloorWithCoin(Second));
        Assert.Equal((700, DodOvavFloorState.Collecting), (Coins, Mall.GetFloorState(Row(Second))));
    }

    [Fact]
    public void The_last_store_ends_the_tower_until_the_game_has_a_new_floor()
    {
        Apply("mall 107, mall-opening");
        Mall.TryPreparePendingStoreOpening(out _, out var last);
        Mall.CompletePendingStoreOpening(107);
        // One floor is still to come after 107, so merging goes on and no "coming soon" floor is
        // shown.
        Assert.Equal((108, true, false), (last!.Id, Mall.HasAvailableMergeContent(), Mall.ShouldShowComingSoonFloor()));

        Apply("mall 108, mall-opening");
        Assert.True(Mall.TryPreparePendingStoreOpening(out _, out var none));
        // No next store exists, but the notice waits until this opening is completed.
        Assert.Equal((null, false), (none, Mall.ShouldShowComingSoonFloor()));
        Mall.CompletePendingStoreOpening(108);
        Restart();
        Assert.Equal((true, false), (Mall.ShouldShowComingSoonFloor(), Mall.HasAvailableMergeContent()));
        Assert.False(Mall.TryGetPendingNewStorePreview(out _));

        // As if 108 had been added by an update.
        Mall.Data!.CompletedFloorIds.Remove(108);
        // Together with the removal above, this puts the save back to a finished 107 with nothing
        // after it, which is when a floor new to the tables is offered.
        Mall.Data.CurrentFloorId = 107;
        Mall.Data.CurrentFloorLevel = 9;
        Assert.True(Mall.TryGetPendingNewStorePreview(out var added));
        Assert.True(Mall.TryActivateNewStoreFloor(added.Id));
        Assert.Equal((108, 1, false),
            (Mall.CurrentFloorId, Mall.CurrentProgress, Mall.HasCompletedAllReleasedFloors()));
    }

    [Fact]
    public void Fame_a_regular_and_a_guest_follow_an_opening_one_after_another()
    {
        const int Guest = 401;
        StartAs($"mall 102 8, mall-lessons, mall-opening, at-the-door {Guest}");
        // The script waits for each dialog before it taps, so a changed order would stop it. Fame
        // comes first, then the chest, then the guest.
        game.Play("tap DodOvavBtn, until DodOvavFloorUnlockAddProsperityDialog, tap Btn_Continue, "
            + "until DodOvavProsperityUpgradeDialog, tap Btn_Continue, "
            + "until ChestRewardDialog, tap Btn_Show, tap Btn_Close, "
            + "until DodOvavUnlockCustomerNPCDialog, tap Go, gone DodOvavUnlockCustomerNPCDialog");
        // The bottom buttons stay locked after the last dialog closes, until the guest's entry has
        // played; the wait allows 40 seconds for it.
        Assert.False(UIManager.TryGetMainPageUI(out var hub) && hub.BottomInteractionEnabled);
        Assert.True(Host.RunUntil(() => hub!.BottomInteractionEnabled, 40));
        Assert.Equal((0, 3, true), (Mall.Data!.PendingStoreOpeningFloorId, Mall.Data.ClaimedProsperityLevel,
            Mall.HasSpecialNpcEntryPlayed(Guest)));
    }

    [Fact]
    public void Fame_waits_until_the_player_has_hurried_another_store()
    {
        StartAs("mall 103 8, mall-ready 50m, mall-opening");
        // The hurry dialog stays open for four seconds with the opening pending. Closing it is
        // what lets the fame dialog appear.
        game.Play("tap DodOvavBtn, wait 1, mall-hurry 102, wait 4");
        Assert.False(IsOpen(UIFormType.DodOvavFloorUnlockAddProsperityDialog));
        game.Play("tap CloseButton, until DodOvavFloorUnlockAddProsperityDialog");
    }

    private static DRDodOvavFloor Row(int id) => GameEntry.DataTable.Row<DRDodOvavFloor>(id)!;
}
