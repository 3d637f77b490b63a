/*
 * Hands in a thing for its click reward in two steps: TryConsume takes it off the board and
 * returns an action, and that action shows the reward through the gateway. Nothing is presented
 * until the caller runs it.
 */
namespace Merge;

public sealed class MergeMaxLevelRewardUseCase(MergeBoardModel board, IMergeItemCatalog itemCatalog,
    IMergeRewardGateway rewardGateway)
    : IMergeMaxLevelRewardUseCase
{
    /// <summary>The thing is gone when this returns: the caller presents its reward in the same frame.</summary>
    public bool TryConsume(int rowIndex, int columnIndex, MergeItemRuntimeData item,
        [NotNullWhen(true)] out Action? presentRewards)
    {
        presentRewards = null;
        if (!itemCatalog.TryGetDefinition(item.ItemId, out var row)) return false;
        var text = row.ClickRewardFor(DecorationManager.Instance.IsDecorationUnLock());
        if (string.IsNullOrWhiteSpace(text)) return false;
        var rewards = ItemManager.String2RewardList(text);
        // The rewards are read and checked before the board is touched, so a bad reward text
        // doesn't cost the player the thing.
        if (!rewards.TrueForAll(MergeEndgameSettlementUseCase.IsSound)
            || !board.TryConsumeItemForReward(rowIndex, columnIndex, item)) return false;
        presentRewards = () => rewardGateway.ShowRewards(rewards);
        return true;
    }
}

public sealed class MergeRewardGateway : IMergeRewardGateway
{
    public const string RewardSource = "MergeMaxLevelReward";

    public void ShowRewards(List<RewardItem>? rewards)
    {
        if (rewards is null) return;
        // Card packs open by themselves when the popup has gone.
        var hasNoPack = ItemManager.IsHaveNoPackReward(rewards);
        // The popup gets a list of its own, so adding or removing entries there leaves the
        // caller's list alone.
        UIManager.PopRewards("", RewardSource, [.. rewards], playExitAnima: hasNoPack,
            overrideExitAnimation: hasNoPack);
    }
}
