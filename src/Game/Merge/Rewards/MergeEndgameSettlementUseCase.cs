/*
 * Prices things by the recycle reward text in their catalog rows, for one thing or for a whole
 * list.
 */
namespace Merge;

public sealed class MergeEndgameSettlementUseCase(IMergeItemCatalog itemCatalog) : IMergeEndgameSettlementUseCase
{
    public List<RewardItem> Calculate(IReadOnlyList<MergeItemRuntimeData> items) =>
        items.SelectMany(item => TryCalculateItemRewards(item, out var rewards) ? rewards : []).Where(IsSound).Summed();

    /// <summary>A thing in a bubble counts as the gem that the bubble would leave.</summary>
    public bool TryCalculateItemRewards(MergeItemRuntimeData? item, out List<RewardItem> rewards)
    {
        // True with an empty list means that the thing is known but worth nothing; false means
        // that there is no thing or no row for it.
        rewards = [];
        if (item is null || !itemCatalog.TryGetDefinition(item.IsBubble
            ? itemCatalog.ExpiredBubbleReplacementItemId
            : item.ItemId, out var row))
            return false;
        var text = row.RecycleRewardFor(DecorationManager.Instance.IsDecorationUnLock());
        if (!string.IsNullOrWhiteSpace(text) && text != MergeItemRules.NoReward)
            rewards = ItemManager.String2RewardList(text);
        return true;
    }

    /// <summary>
    /// Calculate drops rewards that fail this, while the recycle and top-level use cases refuse the
    /// whole deal.
    /// </summary>
    internal static bool IsSound(RewardItem reward) => reward is { rewardID: > 0, rewardNum: > 0 };
}
