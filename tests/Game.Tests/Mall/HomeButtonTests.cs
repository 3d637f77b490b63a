/*
 * Plays the way from home to the mall and the merge board and reads the badge after each change.
 * StartAs and Apply set the situation, and Shown reduces the badge to one word for the tests to
 * compare. Box counts and the badge may differ for a while: the boxes are booked with the win, but
 * the badge follows only when they have landed.
 */
using Merge;

namespace Game.Tests.Mall;

/// <summary>The mall's button at home: what its badge counts, and the gift boxes that fly into it.</summary>
public sealed class HomeButtonTests() : HomeGame("level 41, mall 103 3, merge-boxes 7")
{
    private static MallBadge Badge => DodOvavEntry.Instance!.Badge;

    /// <summary>
    /// The order of the tests matters: a hidden disc gives nothing whatever its number says, an
    /// empty number on a visible disc gives dot, and only then does the text itself count.
    /// </summary>
    private static string Shown =>
        !Badge.Disc.Node.ActiveInTree ? "nothing" : Badge.Number.Text is "" ? "dot" : Badge.Number.Text;

    /// <summary>
    /// Seven boxes show their number at mall 103 3, but one box there, or seven at mall 103 0,
    /// gives only the dot. At level 39 the badge is not shown at all.
    /// </summary>
    [Theory]
    [InlineData("mall 103 3, merge-boxes 7", "7")]
    [InlineData("mall 103 3, merge-boxes 1", "dot")]
    [InlineData("mall 103 0, merge-boxes 7", "dot")]
    [InlineData("level 39, merge-boxes 7", "nothing")]
    public void Its_badge_counts_boxes_only_for_a_floor_that_can_be_built(string situation, string badge)
    {
        StartAs(situation);
        Assert.Equal(badge, Shown);
    }

    [Theory]
    [InlineData("mall 102 2", "Bakery")]
    [InlineData("mall 103 3", "Beauty")]
    public void A_popup_shows_boxes_in_the_colour_of_the_floor_that_is_built(string situation, string store)
    {
        StartAs($"level 41, {situation}");
        UIManager.PopRewards("", "test", ItemManager.String2RewardList("6001:2"), static () => { });
        Host.Run(1);
        var popup = GameEntry.UI.GetUIForm(UIFormType.PurchaseSuccessDialogExp)!;
        // The reward of two must come as one cell, since Single fails on any other count.
        var cell = popup.Node.FindAll<PurchaseSuccessCell>().Single();
        Assert.Equal(MallArt.Coloured(store, "board/gift"), cell.Iv.Sprite);
    }

    [Fact]
    public void Boxes_count_when_they_have_landed_and_whoever_waits_is_told_once()
    {
        var told = new List<string>();
        game.Play("start, win");
        // The win is read before going home and is already part of GiftBoxCount, while the badge
        // still says 7 until the flight is over.
        var won = TileGameRewardsHelper.Instance.DodOvavGiftRewardCount;
        Assert.Equal(7 + won, MergeManager.Instance.GiftBoxCount);
        game.Play("tap BtnHome");
        Assert.True(Host.RunUntil(static () => DodOvavEntry.Instance is { ActiveAndEnabled: true }));
        Assert.Equal("7", Shown);
        Assert.True(Host.RunUntil(static () => !DodOvavEntry.AreBoxesArriving, 30));
        Assert.Equal($"{7 + won}", Shown);

        var entry = DodOvavEntry.Instance!;
        // Three ways for a flight to end: with no boxes to fly, replaced by the next call, and cut
        // off by the start of a level. The list is checked after all three, so it proves the order
        // and that no callback is lost or comes twice.
        entry.ShowAnim(0, doubled: false, () => told.Add("none"));
        entry.ShowAnim(2, doubled: true, () => told.Add("replaced"));
        entry.ShowAnim(2, doubled: false, () => told.Add("left"));
        Host.Run(.5f);
        game.Play("start");
        Assert.Equal(["none", "replaced", "left"], told);
    }

    /// <summary>
    /// The bubble is tried after staying at home, after the mall, after the ranking page, and after
    /// the merge board reached through the mall.
    /// </summary>
    [Theory]
    [InlineData("wait .1")]
    [InlineData("tap DodOvavBtn, wait 1, tap HomeBtn, wait 1")]
    [InlineData("tap RankBtn, wait 1, tap HomeBtn, wait 1")]
    [InlineData("tap DodOvavBtn, wait 1, tap Face, until MergeMainDialog, wait 2, tap HomeBtn, wait 1")]
    public void A_bubble_leads_from_home_to_the_merge_board_whichever_way_the_player_came(string way)
    {
        game.Play(way);
        var bubble = DodOvavEntry.Instance!.Tips.Bubble;
        Assert.True(bubble.Node.ActiveInTree);
        bubble.Click();
        // Nothing that the player taps on the way may come between.
        game.Play("until DodOvavDialog");
        // This tap falls in the middle of the trip; it may not open the warehouse, and the trip
        // must still reach the merge board.
        Host.Tap(GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.Header.Warehouse.Node);
        Assert.False(IsOpen(UIFormType.DodOvavWarehouseDialog));
        game.Play("until MergeMainDialog, wait 2");
        Assert.Empty(GameEntry.UI.GetForms<DodOvavDialog>());
    }

    // The offer after a dear task keeps the hub from taking taps until it comes.
    [Fact]
    public void Home_takes_taps_again_after_a_bubble_that_was_tapped_while_it_took_none()
    {
        StartAs("level 60, chapter 5, tasks 6, coins 900, mall 103 3, merge-boxes 7");
        game.Play("task");
        DodOvavEntry.Instance!.Tips.Bubble.Click();
        // Home counts as taking taps again when the tap on TaskBtn brings up TaskDialog.
        game.Play("until MergeMainDialog, wait 2, tap HomeBtn, until TaskCoinCashBackDialog, wait 1, "
            + "key Escape, wait 1, tap TaskBtn, until TaskDialog");
    }

    [Fact]
    public void It_looks_again_when_the_next_goods_are_ready()
    {
        Apply("mall 103 0, mall-ready 10m");
        // Unclaimed presents would light the badge too, so they are cleared before only the goods
        // are left to do it.
        TakeAllPresents();
        DodOvavEntry.Instance!.RefreshGiftBoxRedHint();
        Assert.Equal("nothing", Shown);
        // Ten minutes are 600 s: after 590 the badge is still dark, after 610 it must be lit.
        // Nobody refreshes it in between, so it has to look by itself. Frames of a whole second
        // keep the run short.
        Host.Run(590, frame: 1);
        Assert.Equal("nothing", Shown);
        Host.Run(20, frame: 1);
        Assert.Equal("dot", Shown);

        Apply("mall-ready 10m");
        DodOvavEntry.Instance!.RefreshGiftBoxRedHint();
        Assert.Equal("nothing", Shown);
        // Here the clock jumps past the ten minutes instead of running through them, and two
        // seconds must be enough for the badge to notice.
        Apply("later 11m");
        Host.Run(2);
        Assert.Equal("dot", Shown);
    }

    /// <summary>
    /// Goes through the groups of every collection type and claims the things, the chest and the
    /// guests' rewards. The results are ignored, so it is the caller's check for nothing that shows
    /// whether a present was left.
    /// </summary>
    private static void TakeAllPresents()
    {
        var (book, presents) = (DodOvavManager.Instance.Topics.Book, DodOvavManager.Instance.Topics.BookRewards);
        foreach (var group in Enum.GetValues<DodOvavCollectionType>().SelectMany(book.GetCollectionGroups))
        {
            foreach (var thing in MallBook.GetCollectionItemEntries(group))
                presents.TryClaimCollectionItemReward(group, thing.Id, out _);
            presents.ClaimChest(group);
            foreach (var guest in MallBook.GetCollectionNpcs(group)) presents.TryClaimNpcReward(guest, out _);
        }
    }
}
