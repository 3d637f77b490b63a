/*
 * Checks the mall's book: what is entered in it, what its presents, customers and chests pay, and
 * where its pages open. Rules are tested on BookRewards and BookChests directly, the screens by
 * scripted taps. BookRewards answers a claim by itself, while BookChests leads it through the
 * chest dialog, one chest at a time. Restart loads the game from its save, so what is asserted
 * after it was really kept.
 */
namespace Game.Tests.Mall;

public sealed class BookTests() : HomeGame("mall 103")
{
    private const int Reception = 100, Store = 102, Bags = 202;

    /// <summary>
    /// Looked up at each use, so that after Restart the topics of the present manager are read and
    /// not those of the one before.
    /// </summary>
    private static MallTopics Mall => DodOvavManager.Instance.Topics;

    /// <summary>
    /// A key is the floor and the thing. Gems and tools belong to no floor, so 701 found on floor
    /// 101 is entered as 0:701. Thing 503 needs its floor and is refused for floor 0, and a refused
    /// thing leaves the list empty.
    /// </summary>
    [Theory]
    [InlineData(101, 502, "")]
    [InlineData(101, 503, "101:503")]
    [InlineData(101, 601, "101:601")]
    [InlineData(101, 701, "0:701")]
    [InlineData(0, 801, "0:801")]
    [InlineData(0, 503, "")]
    [InlineData(101, 999, "")]
    public void Things_are_entered_once_for_their_floor_and_gems_and_tools_for_all(int floor, int thing, string key)
    {
        Assert.Equal(key.Length > 0, DodOvavManager.Instance.DiscoverCollectionItem(floor, thing));
        // The second call is refused in either case: the thing is already entered, or it has no
        // place in the book.
        Assert.False(DodOvavManager.Instance.DiscoverCollectionItem(floor, thing));
        Restart();
        Assert.Equal(key, string.Join(' ', Mall.Record.DiscoveredCollectionItems));
    }

    [Fact]
    public void Every_present_and_chest_is_paid_once_and_the_chest_last()
    {
        var (group, coins) = (MallBook.Find(Reception)!, Coins);
        Assert.True(Mall.BookRewards.TryClaimCollectionItemReward(group, 1, out var rewards));
        Assert.Single(rewards);
        Assert.False(Mall.BookRewards.TryClaimCollectionItemReward(group, 1, out _));
        Assert.False(Mall.BookRewards.TryClaimCollectionItemReward(group, 7, out _));
        // Only one of the six presents is taken so far, so the chest gives nothing yet.
        Assert.Empty(Mall.BookRewards.ClaimChest(group));
        Restart();
        // Begins again with present 1, which was paid before the restart. Were that forgotten,
        // seven times 20 coins would come instead of six.
        for (var id = 1; id <= 6; id++) Mall.BookRewards.TryClaimCollectionItemReward(group, id, out _);
        Assert.Equal(coins + 6 * 20, Coins);

        Assert.NotEmpty(Mall.BookRewards.ClaimChest(group));
        Restart();
        Assert.Empty(Mall.BookRewards.ClaimChest(group));
        // Six presents make 120 coins and the chest 200, so 320 in all; the second claim after the
        // restart adds nothing.
        Assert.Equal(coins + 6 * 20 + 200, Coins);
    }

    [Fact]
    public void Customers_pay_once_they_are_known()
    {
        var rows = GameEntry.DataTable.Rows<DRDodOvavNPC>();
        var coins = Coins;
        Assert.False(Mall.BookRewards.TryClaimNpcReward(rows.Find(401)!, out _));
        Assert.False(Mall.BookRewards.TryClaimNpcReward(rows.Find(303)!, out _));
        Apply("residents 401");
        // Customer 401 is refused until he is a resident. He is asked for twice here, but his
        // reward is in the sum of 210 only once.
        foreach (var id in new[] { 101, 301, 401, 401 }) Mall.BookRewards.TryClaimNpcReward(rows.Find(id)!, out _);
        Assert.Equal(coins + 20 + 90 + 100, Coins);
    }

    [Fact]
    public void Chests_come_one_by_one_even_after_one_that_vanished_and_what_was_not_opened_is_still_owed()
    {
        Apply("book 9 9");
        var (first, second) = (MallBook.Find(Store)!, MallBook.Find(Bags)!);
        var coins = Coins;
        Assert.True(Mall.BookChests.TryClaimCollectionReward(first));
        // The same chest can't be asked for again while it is on its way, but another one is
        // accepted and waits its turn.
        Assert.False(Mall.BookChests.TryClaimCollectionReward(first));
        Assert.True(Mall.BookChests.TryClaimCollectionReward(second));
        Host.Run(1);
        // Takes the first dialog away without its buttons, so that chest is never opened. The next
        // one must still come up.
        GameEntry.UI.CloseUIForm(UIFormType.ChestRewardDialog);
        game.Play("until ChestRewardDialog, tap Btn_Show, tap Btn_Close, wait 3");

        Assert.False(Mall.BookChests.HasActiveCollectionRewardFlow);
        // Only the opened chest counts as taken. The first stays claimable, and the 200 coins
        // below are those of the second alone.
        Assert.Equal((true, false),
            (Mall.BookRewards.CanClaimCollectionReward(first), Mall.BookRewards.CanClaimCollectionReward(second)));
        Assert.Equal(coins + 200, Coins);
        Assert.True(Mall.BookChests.TryClaimCollectionReward(first));
    }

    [Fact]
    public void A_chest_that_is_asked_for_as_another_closes_comes_once_and_pays()
    {
        Apply("book 9 9");
        var coins = Coins;
        // The second chest is asked for from the callback of the first, at the moment when one
        // flow ends and another begins.
        Mall.BookChests.TryClaimCollectionReward(MallBook.Find(Store)!,
            () => Mall.BookChests.TryClaimCollectionReward(MallBook.Find(Bags)!));
        // Waits until the first dialog is gone, so that the second wait can't be met by the dialog
        // that is just closing.
        game.Play("until ChestRewardDialog, tap Btn_Show, tap Btn_Close, gone ChestRewardDialog, "
            + "until ChestRewardDialog, tap Btn_Show, tap Btn_Close, wait 4");
        Assert.Equal((coins + 300 + 200, false, false),
            (Coins, Mall.BookChests.HasActiveCollectionRewardFlow, IsOpen(UIFormType.ChestRewardDialog)));
    }

    [Fact]
    public void The_last_present_of_a_group_brings_its_chest_and_the_bar_comes_back()
    {
        Apply("book 6 5");
        game.Play("tap DodOvavBtn, wait 1, tap Book, wait 1, tap present, until ChestRewardDialog, tap Btn_Show, "
            + "tap Btn_Close, wait 4");
        Assert.True(UIManager.TryGetMainPageUI(out var hub));
        // The bar has to answer again once the chest is closed; otherwise the tap on HomeBtn below
        // could not leave the book.
        Assert.True(hub.BottomInteractionEnabled);
        Assert.Single(Mall.Record.ClaimedCollectionRewardIds);
        game.Play("tap HomeBtn, wait 1");
        Assert.False(IsOpen(UIFormType.DodOvavCollectionDialog));
    }

    [Fact]
    public void The_book_opens_at_the_floor_that_is_built_when_nothing_waits_to_be_taken()
    {
        var reception = MallBook.Find(Reception)!;
        // Takes all that the reception page has to give, since a waiting present or chest would
        // decide where the book opens.
        for (var id = 1; id <= 6; id++) Mall.BookRewards.TryClaimCollectionItemReward(reception, id, out _);
        Mall.BookRewards.ClaimChest(reception);
        game.Play("tap DodOvavBtn, wait 1, tap Book, wait 1");
        var list = GameEntry.UI.GetForms<DodOvavCollectionDialog>().Single().scroll;
        var group = list.Node.FindAll<DodOvavCollectionGroupView>().Single(static view => view.Group.FloorID == 103);
        // Measured from the top of the viewport: a group that is scrolled off above it has a
        // smaller Y.
        Assert.True(group.Node.BoundsIn(list.Viewport!).Y >= list.Viewport!.Rect.Y, "It is not in sight");
    }

    [Fact]
    public void Only_special_guests_who_are_known_have_hearts()
    {
        Apply("residents 401, affection 402:7");
        game.Play("tap DodOvavBtn, wait 1, tap Book, wait 1, tap Tab3, wait .5");
        var cards = GameEntry.UI.GetForms<DodOvavCollectionDialog>().Single().scroll.Node
            .FindAll<DodOvavCollectionNpcView>().Where(static card => card.Node.ActiveInTree).ToList();
        Assert.Contains(cards, static card => card.unknown.Active);
        // Two guests are known, 401 as a resident and 402 by affection. The other cards must show
        // no hearts.
        Assert.Equal(2, cards.Count(static card => card.hearts.Active));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_save_whose_stores_left_gaps_in_the_book_gets_what_they_have_made_and_loses_no_chest(bool hasBook)
    {
        var record = Mall.Record;
        record.HasEnteredOpenStores = false;
        record.CollectionInitialized = hasBook;
        record.MergeResultCollectionBackfilled = hasBook;
        record.ClaimedCollectionRewardIds = [Bags];
        DodOvavManager.Instance.Save();
        // The gaps are filled while the save is loaded, so the changed record has to be written
        // and read again before anything is counted.
        Restart();
        Assert.Equal(6, Mall.Book.GetCollectionDiscoveredCount(MallBook.Find(Store)!));
        Assert.Equal(0, Mall.Book.GetCollectionDiscoveredCount(MallBook.Find(103)!));
        Assert.Equal(6, Mall.Record.ClaimedCollectionItemRewardKeys.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_store_that_opens_closes_no_page_of_the_book(bool wasBookedByAnEarlierGame)
    {
        StartAs("mall 102 5, mall-opening");
        // The second case empties the book and clears the flag in the save, so loading has to
        // enter the six things of both pages again.
        if (wasBookedByAnEarlierGame)
        {
            Mall.Record.DiscoveredCollectionItems.Clear();
            Mall.Record.HasEnteredOpenStores = false;
            DodOvavManager.Instance.Save();
            Restart();
        }
        // The store's goods stand on two pages, and both must be complete.
        foreach (var page in new[] { Store, Bags }.Select(static id => MallBook.Find(id)!))
            Assert.Equal((true, 6),
                (Mall.Book.IsCollectionGroupCompleted(page), Mall.Book.GetCollectionDiscoveredCount(page)));
    }
}
