/*
 * Sells a single thing when the visible part of the board offers no other move. The three public
 * methods build on one another: CanRecycle checks the place and the deadlock, TryGetRewards adds
 * the price, and TryRecycle takes the thing and pays. Each checks the board afresh, so an offer
 * shown earlier can still be refused.
 */
namespace Merge;

public sealed class MergeItemRecycleUseCase(MergeBoardModel board, IMergeItemCatalog itemCatalog,
    IMergeEndgameSettlementUseCase settlementUseCase)
    : IMergeItemRecycleUseCase
{
    public const string RewardSource = "MergeItemRecycle";

    /// <summary>
    /// IsStuck stands last because it may compare all pairs of visible cells; the cheap checks
    /// spare that work.
    /// </summary>
    public bool CanRecycle(int rowIndex, int columnIndex, MergeItemRuntimeData? expectedItem) =>
        expectedItem is { IsBubble: false } && board.IsVisible(rowIndex, columnIndex)
        && board.GetCell(rowIndex, columnIndex) is { HasObstacle: false } cell && cell.Item == expectedItem
        && !itemCatalog.IsMaxLevel(expectedItem)
        && IsStuck();

    public bool TryGetRewards(int rowIndex, int columnIndex, MergeItemRuntimeData? expectedItem,
        out List<RewardItem> rewards)
    {
        rewards = [];
        return CanRecycle(rowIndex, columnIndex, expectedItem)
            && settlementUseCase.TryCalculateItemRewards(expectedItem, out rewards)
            && rewards.Count > 0 && rewards.TrueForAll(MergeEndgameSettlementUseCase.IsSound);
    }

    public bool TryRecycle(int rowIndex, int columnIndex, MergeItemRuntimeData? expectedItem,
        out List<RewardItem> grantedRewards)
    {
        // The thing leaves the board before anything is paid, so a failed removal grants nothing.
        // The list may be filled even then: go by the return value.
        if (!TryGetRewards(rowIndex, columnIndex, expectedItem, out grantedRewards)
            || !board.TryConsumeItemForReward(rowIndex, columnIndex, expectedItem))
            return false;
        ItemManager.Instance.GetRewards(grantedRewards, RewardSource);
        return true;
    }

    /// <summary>No free cell, nothing to hand in, and no merge.</summary>
    private bool IsStuck()
    {
        // A thing at its top level in an open cell can be handed in, so it counts as a way out.
        foreach (var cell in board.VisibleCells)
            if (cell.IsEmpty || cell is { HasObstacle: false, Item.IsBubble: false }
                && itemCatalog.IsMaxLevel(cell.Item)) return false;
        foreach (var source in board.VisibleCells)
            foreach (var target in board.VisibleCells)
                if (board.CanMerge(source.Coordinate, target.Coordinate) && !itemCatalog.IsMaxLevel(target.Item!))
                    return false;
        return true;
    }
}
