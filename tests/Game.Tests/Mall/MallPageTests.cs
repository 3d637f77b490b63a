/*
 * Plays the building's page through a running game and checks that what is shown there can be
 * broken off without harm to the record or the page. A test sets up a situation, enters the
 * building with a tap, and reads the page through Page and the record through Mall. RunToEnd
 * carries a store's opening to its end and answers the dialogs that come up on the way.
 * AssertStands and AssertBarIsFree then tell whether the page and the hub's bar are usable again.
 */
namespace Game.Tests;

/// <summary>The building's page: its presentations, cut short anywhere, and the ways that lead away from it.</summary>
public sealed class MallPageTests() : HomeGame("mall 103 8, mall-opening")
{
    private const int Finished = 103, Next = 104;

    /// <summary>
    /// Looked up anew at each use, because a restart or a closed form leaves an older panel behind.
    /// Single throws unless exactly one such dialog is open.
    /// </summary>
    private static DodOvavPanel Page => GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    /// <summary>
    /// The opening is left after .1, .4, .7 seconds and so on, by turns through a restart and by
    /// closing the forms, until one stay is long enough. Until then the floor must stay pending, or
    /// the next visit would have nothing to play. Prosperity is compared only after the last visit,
    /// so a reward paid at an interrupted one as well would spoil the sum.
    /// </summary>
    [Fact]
    public void A_store_that_opens_is_shown_until_its_end_and_pays_once_wherever_the_player_leaves()
    {
        const float Step = .3f;
        var before = Mall.Prosperity;
        var seen = 0;
        for (var stay = .1f; ; stay += Step, seen++)
        {
            game.Play("tap DodOvavBtn");
            Assert.True(Page.Opening.IsPlaying);
            if (RunToEnd(stay)) break;
            Assert.Equal(Finished, Mall.Data!.PendingStoreOpeningFloorId);
            if (seen % 2 == 0) Restart();
            else foreach (var form in GameEntry.UI.GetForms<BaseDialog>()) form.Close(ignoreFade: true);
            Host.Step();
            AssertBarIsFree();
        }
        // Counts the interrupted visits; the one that sees the end lasts .1 + .3 * seen seconds.
        // The lower bound proves that the loop did interrupt the opening, and the upper one keeps
        // it within 12.1 seconds.
        Assert.InRange(seen, 5, 40);
        AssertStands();
        Assert.Equal(0, Mall.Data!.PendingStoreOpeningFloorId);
        Assert.Equal(Next, Mall.CurrentFloorId);
        Assert.Equal(before + GameEntry.DataTable.Row<DRDodOvavFloor>(Finished)!.ProsperityReward, Mall.Prosperity);
        Assert.False(Mall.TryGetPendingFloorProsperityReward(out _));
        game.Play("tap HomeBtn, wait .5, tap DodOvavBtn, wait .1");
        Assert.False(Page.Opening.IsPlaying);
    }

    /// <summary>
    /// The same purse is tapped during the opening and after it, so the first refusal cannot come
    /// from a button that leads nowhere.
    /// </summary>
    [Fact]
    public void The_purses_lead_to_the_shop_but_not_while_a_store_opens()
    {
        game.Play("tap DodOvavBtn, wait .5");
        foreach (var purse in Page.Header.Purses) Host.Tap(purse.Node);
        Assert.False(IsOpen(UIFormType.ShopDialog));
        Assert.True(RunToEnd(12));
        Host.Tap(Page.Header.Purses[0].Node);
        Host.Run(1);
        Assert.True(IsOpen(UIFormType.ShopDialog));
    }

    [Fact]
    public void The_last_floor_makes_room_for_the_announcement_of_more()
    {
        StartAs("mall 108 8, mall-opening");
        game.Play("tap DodOvavBtn");
        Assert.True(RunToEnd(12));

        AssertStands();
        Assert.True(Page.Floors.ComingSoon.Alive());
    }

    /// <summary>
    /// Paying goes straight through the manager, and the page has to answer within that call: the
    /// presentation is checked before another frame is run.
    /// </summary>
    [Fact]
    public void A_gate_that_is_paid_for_opens_and_the_merge_button_comes()
    {
        StartAs("mall 104 0, coins 5000");
        game.Play("tap DodOvavBtn, wait 1");
        Assert.False(Page.MergeButton.Face.Node.ActiveInTree);

        Assert.Equal(DodOvavFloorUnlockResult.Success, Mall.TryUnlockFloorWithCoin(Next));
        Assert.True(Page.CoinGate.IsCoinUnlockPresentationPlaying);
        Host.Run(3);

        Assert.False(Page.CoinGate.IsCoinUnlockPresentationPlaying);
        Assert.True(Page.MergeButton.Face.Reacts);
        Assert.Equal(Next, Page.MergeButton.Floor!.Config!.Id);
    }

    /// <summary>
    /// View is tapped twice before the rest is read. From there the gift takes 1.1 seconds to rise
    /// by 10 units and as long to sink, so a float that began away from its rest would miss both
    /// marks.
    /// </summary>
    [Fact]
    public void The_gift_floats_up_from_its_rest_and_back_whenever_it_comes()
    {
        StartAs("mall 104 3");
        game.Play("tap DodOvavBtn, wait 1, tap View, wait .5");
        Host.Tap(Page.Header.View.Node);
        var gift = Page.MergeButton.Gift.Node;
        Assert.True(gift.ActiveInTree);
        var rest = gift.AnchoredPosition.Y;
        Host.Run(1.1f);
        Assert.Equal(10, gift.AnchoredPosition.Y - rest, .5f);
        Host.Run(1.1f);
        Assert.Equal(0, gift.AnchoredPosition.Y - rest, .5f);
    }

    [Fact]
    public void An_order_leads_to_the_store_that_makes_its_product()
    {
        StartAs("mall 107 3");
        game.Play("tap DodOvavBtn, wait 1");
        var page = GameEntry.UI.GetForms<DodOvavDialog>().Single();
        // Floor 107 is still being built and has no store to lead to, while 102 is completed.
        Assert.False(page.TryPrepareOrderProductNavigation(107));
        Assert.True(page.TryPrepareOrderProductNavigation(102));

        GameEntry.UI.OpenUIForm(UIFormType.SettingUI);
        Host.Run(.5f);
        GameEntry.UI.CloseUIForm(UIFormType.SettingUI);
        Host.Run(.5f);

        var bakery = Page.Floors.GetFloorViewById(102)!;
        Assert.Equal(DodOvavFloorState.Completed, bakery.State);
        var seen = bakery.Node.BoundsIn(Page.Zoom.Node);
        // The centre of the store may lie at most its own height away from the centre of the view.
        Assert.InRange(seen.Center.Y - Page.Zoom.Node.Rect.Center.Y, -seen.Height, seen.Height);
    }

    /// <summary>
    /// The window changes its shape in the middle of a presentation, and then the forms close over
    /// it. The next visit must play what is left; where no opening is pending, RunToEnd has nothing
    /// to wait for.
    /// </summary>
    [Theory]
    [InlineData("mall 103 8, mall-opening", "wait .1", .4f)]
    [InlineData("mall 103 8, mall-opening", "until DodOvavFloorUnlockAddProsperityDialog, mall-fame", 1.5f)]
    [InlineData("mall 104 0, coins 5000", "mall-pay", .3f)]
    [InlineData("mall 106 3", "tap Orders, wait 1, tap Goods1", .3f)]
    public void Whatever_is_played_outlives_the_window_s_shape_and_ends_with_the_page(string situation,
        string acts, float stay)
    {
        StartAs(situation);
        game.Play($"tap DodOvavBtn, {acts}, wait {stay}");
        Host.App.Screen.Fit(900, 1600);
        Host.Run(.2f);
        foreach (var form in GameEntry.UI.GetForms<BaseDialog>()) form.Close(ignoreFade: true);
        Host.Step();
        AssertBarIsFree();

        game.Play("tap DodOvavBtn");
        Assert.True(RunToEnd(15));
        AssertStands();
    }

    [Fact]
    public void Straight_to_the_board_waits_for_a_store_that_opens()
    {
        game.App.Log.Printed = LogLevel.Error;
        DirectMergeEntry.ClickDodOvavMergeTips();
        Host.Run(.5f);

        Assert.True(Page.Opening.IsPlaying);
        Assert.True(RunToEnd(12));
        AssertStands();
    }

    [Fact]
    public void A_dialog_that_leads_to_the_board_leaves_no_buttons_behind_until_the_player_turns_back()
    {
        StartAs("mall 103 3");
        game.Play("tap DodOvavBtn, wait 1, tap Fame, wait 1, tap Btn_Go");
        Assert.False(Page.Header.HeaderLeft.Node.Active || Page.MergeButton.Face.Node.Active);

        game.Play("key Escape, wait .5");
        Assert.False(IsOpen(UIFormType.MergeMainDialog));
        Assert.True(Page.Header.Fame.Reacts && Page.MergeButton.Face.Reacts);
    }

    /// <summary>Plays a store's opening on, and answers what tells of its fame.</summary>
    private bool RunToEnd(float seconds) => Host.RunUntil(static () =>
    {
        // Answered at each check, because the caller cannot know when a dialog comes up. Without
        // an opening the first check already ends the wait, so a test that needs one has to assert
        // beforehand that it is playing.
        foreach (var fame in GameEntry.UI.GetForms<FameDialog>()) fame.Btn_Continue.Click();
        foreach (var chest in GameEntry.UI.GetForms<ChestRewardDialog>())
        {
            chest.OnClickShow();
            chest.OnClickClose();
        }
        return !Page.Opening.IsPlaying;
    }, seconds);

    private void AssertStands()
    {
        Host.Run(1);
        AssertBarIsFree();
        // Catches a floor left shifted, scaled or half faded by a presentation that was cut short.
        // A node without a CanvasGroup passes, since the pattern does not match null.
        foreach (var node in Page.Floors.Root.Children)
        {
            Assert.True(node.Look.IsIdentity, node.Name);
            Assert.False(node.Get<CanvasGroup>() is { Alpha: < 1 }, node.Name);
        }
        Assert.True(Page.Scroll.ActiveAndEnabled);
        Assert.True(Page.Header.Warehouse.Reacts);
    }

    private static void AssertBarIsFree()
    {
        Assert.True(UIManager.TryGetMainPageUI(out var hub));
        Assert.True(hub.BottomInteractionEnabled);
    }
}
