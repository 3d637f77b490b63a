/*
 * Works out from the claimed ids in the mall's data what the book still owes, and pays it.
 * Something is owed when its row names a reward, the player has reached it, and its id is not yet
 * among the claimed ones. Each claim asks this again, adds the id and hands the rewards to Pay.
 * The questions build on each other, from a single thing up to a whole tab.
 */
namespace LumoGame;

/// <summary>
/// What the book pays: for each thing, for each full group a chest, for each customer. All is recorded and saved
/// before it is granted.
/// </summary>
public sealed class BookRewards(DodOvavManager mall) : MallTopic(mall)
{
    private const string Source = "DodOvavCollection", ChestSource = "ShowBoxRewardPanel";

    private MallBook Book => Topics.Book;

    public bool IsCollectionRewardClaimed(DRDodOvavCollection group) =>
        Data.ClaimedCollectionRewardIds.Contains(group.Id);

    public bool IsCollectionItemRewardClaimed(DRDodOvavCollection group, int entryId) =>
        Data.ClaimedCollectionItemRewardKeys.Contains(MallBook.KeyOf(group, entryId));

    public bool IsNpcRewardClaimed(int npcId) => Data.ClaimedNpcRewardIds.Contains(npcId);

    /// <summary>
    /// If two of a group's three things are discovered and one of them is paid, only the other is
    /// owed, and the group's chest has to wait for it.
    /// </summary>
    public bool IsOwed(DRDodOvavCollection group, int entryId) => !string.IsNullOrWhiteSpace(group.ItemReward)
        && Book.IsCollectionItemDiscovered(group, entryId) && !IsCollectionItemRewardClaimed(group, entryId);

    public bool HasClaimableCollectionItemReward(DRDodOvavCollection group) =>
        MallBook.GetCollectionItemEntries(group).Any(entry => IsOwed(group, entry.Id));

    /// <summary>A chest waits until every thing of its group has been paid for.</summary>
    public bool CanClaimCollectionReward(DRDodOvavCollection group) =>
        HasChest(group) && Book.IsCollectionGroupCompleted(group) && !HasClaimableCollectionItemReward(group);

    /// <summary>There is a chest that has not been opened.</summary>
    public bool HasChest(DRDodOvavCollection group) =>
        MallBook.TabOf(group) != DodOvavCollectionType.Customer && !string.IsNullOrWhiteSpace(group.Reward)
            && !IsCollectionRewardClaimed(group);

    public bool IsOwed(DRDodOvavNPC npc) =>
        !string.IsNullOrWhiteSpace(npc.Reward) && !IsNpcRewardClaimed(npc.Id) && Topics.People.IsUnlocked(npc);

    /// <summary>
    /// Both the badges on the tabs and the group the list first scrolls to rest on this, so a new
    /// kind of reward has to be added here to be noticed.
    /// </summary>
    public bool IsAnythingOwed(DRDodOvavCollection group) =>
        HasClaimableCollectionItemReward(group) || CanClaimCollectionReward(group)
            || MallBook.GetCollectionNpcs(group).Any(IsOwed);

    public bool HasCollectionClaimableReward(DodOvavCollectionType tab) =>
        Book.GetCollectionGroups(tab).Exists(IsAnythingOwed);

    public static List<RewardItem> ChestOf(DRDodOvavCollection group) => RewardsOf(group.Reward);

    public bool TryClaimCollectionItemReward(DRDodOvavCollection group, int entryId, out List<RewardItem> rewards)
    {
        // The id must be one of the group's own entries; any other gives false and an empty list.
        var isOwed = MallBook.GetCollectionItemEntries(group).Any(entry => entry.Id == entryId)
            && IsOwed(group, entryId);
        // Marked before Pay, so that the save in there holds the mark. A second call then finds
        // nothing owed.
        if (isOwed) Data.ClaimedCollectionItemRewardKeys.Add(MallBook.KeyOf(group, entryId));
        rewards = isOwed ? Pay(RewardsOf(group.ItemReward), Source) : [];
        return isOwed;
    }

    public bool TryClaimNpcReward(DRDodOvavNPC npc, out List<RewardItem> rewards)
    {
        var isOwed = IsOwed(npc);
        if (isOwed) Data.ClaimedNpcRewardIds.Add(npc.Id);
        rewards = isOwed ? Pay(RewardsOf(npc.Reward), Source) : [];
        return isOwed;
    }

    /// <summary>Empty if nothing was owed.</summary>
    public List<RewardItem> ClaimChest(DRDodOvavCollection group)
    {
        // Asked again on opening, because the chest may have stood in line since the first check.
        if (!CanClaimCollectionReward(group)) return [];
        Data.ClaimedCollectionRewardIds.Add(group.Id);
        return Pay(ChestOf(group), ChestSource, notify: false);
    }

    /// <param name="notify">What is going to fly is told when it arrives.</param>
    private List<RewardItem> Pay(List<RewardItem> rewards, string source, bool notify = true)
    {
        Mall.Save();
        ItemManager.Instance.GetRewards(rewards, source, notify);
        // Told last, so that listeners who ask what is owed already find the claim recorded.
        Tell(Constant.Event.OnDodOvavCollectionChanged);
        return rewards;
    }
}
