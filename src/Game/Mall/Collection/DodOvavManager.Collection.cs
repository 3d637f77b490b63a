namespace LumoGame;

public sealed partial class DodOvavManager
{
    /// <summary>A thing has lain on that floor's board. True if it is new to the book.</summary>
    public bool DiscoverCollectionItem(int floorId, int itemId) => Topics.Book.Discover(floorId, itemId);

    /// <summary>The book has something to give.</summary>
    public bool HasCollectionClaimableReward() =>
        Enum.GetValues<DodOvavCollectionType>().Any(Topics.BookRewards.HasCollectionClaimableReward);
}
