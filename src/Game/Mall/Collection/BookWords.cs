/*
 * Fills the book for debugging, going through each group of the two tabs with things and counting
 * its entries from zero.
 */
namespace LumoGame;

internal static class BookWords
{
    [SituationWord("book",
        "of each group in the mall's book so many things are made, and so many of their presents taken; after mall")]
    [Command("book", "Fill the book", DebugDialog.DodOvavGroup)]
    private static void Fill(int made = int.MaxValue, int taken = 0)
    {
        var mall = DodOvavManager.Instance.Topics;
        DodOvavCollectionType[] tabs = [DodOvavCollectionType.Mall, DodOvavCollectionType.Material];
        foreach (var group in tabs.SelectMany(mall.Book.GetCollectionGroups))
            foreach (var (index, entry) in MallBook.GetCollectionItemEntries(group).Index())
            {
                if (index < made) mall.Book.Discover(group.FloorID, entry.Id);
                // Comes after the discovery, as only a discovered thing is owed. With made 2 and
                // taken 3, the third is refused unless it was known before.
                if (index < taken) mall.BookRewards.TryClaimCollectionItemReward(group, entry.Id, out _);
            }
    }
}
