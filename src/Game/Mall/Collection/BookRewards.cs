namespace LumoGame;

/// <summary>What the book pays: for each thing, for each full group a chest, for each customer. All is recorded and saved before it is granted.</summary>
public sealed class BookRewards(DodOvavManager mall) : MallTopic(mall)
{
    private const string Source = "DodOvavCollection", ChestSource = "ShowBoxRewardPanel";

    private MallBook Book => Topics.Book;

    public bool IsPaid(DRDodOvavCollection group) => Data.ClaimedCollectionRewardIds.Contains(group.Id);

    public bool IsPaid(DRDodOvavCollection group, int entryId) => Data.ClaimedCollectionItemRewardKeys.Contains(MallBook.KeyOf(group, entryId));

    public bool IsOwed(DRDodOvavCollection group, int entryId) =>
        !string.IsNullOrWhiteSpace(group.ItemReward) && Book.Has(group, entryId) && !IsPaid(group, entryId);

    /// <summary>A chest waits until every thing of its group has been paid for.</summary>
    public bool IsChestOwed(DRDodOvavCollection group) =>
        HasChest(group) && MallBook.Entries(group) is { Count: > 0 } entries && entries.All(entry => Book.Has(group, entry.Id) && !IsOwed(group, entry.Id));

    /// <summary>There is a chest that has not been opened.</summary>
    public bool HasChest(DRDodOvavCollection group) =>
        MallBook.TabOf(group) != DodOvavCollectionType.Customer && !string.IsNullOrWhiteSpace(group.Reward) && !IsPaid(group);

    public bool IsOwed(DRDodOvavNPC npc) =>
        !string.IsNullOrWhiteSpace(npc.Reward) && !Data.ClaimedNpcRewardIds.Contains(npc.Id) && Topics.People.IsUnlocked(npc);

    public bool IsAnythingOwed(DRDodOvavCollection group) =>
        MallBook.Entries(group).Any(entry => IsOwed(group, entry.Id)) || IsChestOwed(group) || MallBook.Customers(group).Any(IsOwed);

    public bool IsAnythingOwed(DodOvavCollectionType tab) => Book.Groups(tab).Exists(IsAnythingOwed);

    public static List<RewardItem> ChestOf(DRDodOvavCollection group) => RewardsOf(group.Reward);

    /// <summary>Empty if nothing was owed.</summary>
    public List<RewardItem> ClaimThing(DRDodOvavCollection group, int entryId)
    {
        if (!MallBook.Entries(group).Any(entry => entry.Id == entryId) || !IsOwed(group, entryId)) return [];
        Data.ClaimedCollectionItemRewardKeys.Add(MallBook.KeyOf(group, entryId));
        return Pay(RewardsOf(group.ItemReward), Source);
    }

    /// <inheritdoc cref="ClaimThing"/>
    public List<RewardItem> ClaimCustomer(DRDodOvavNPC npc)
    {
        if (!IsOwed(npc)) return [];
        Data.ClaimedNpcRewardIds.Add(npc.Id);
        return Pay(RewardsOf(npc.Reward), Source);
    }

    /// <inheritdoc cref="ClaimThing"/>
    public List<RewardItem> ClaimChest(DRDodOvavCollection group)
    {
        if (!IsChestOwed(group)) return [];
        Data.ClaimedCollectionRewardIds.Add(group.Id);
        return Pay(ChestOf(group), ChestSource, notify: false);
    }

    /// <param name="notify">What is going to fly is told when it arrives.</param>
    private List<RewardItem> Pay(List<RewardItem> rewards, string source, bool notify = true)
    {
        Mall.Save();
        ItemManager.Instance.GetRewards(rewards, source, notify);
        Tell(Constant.Event.OnDodOvavCollectionChanged);
        return rewards;
    }
}
