/*
 * Answers whether one cell's thing can go onto another cell, and carries out moves and swaps.
 * ValidateDrag runs first in each case and settles the bounds, the same cell and the source; its
 * caller then judges the target by rules of its own. Moves and swaps that pass end in Exchange,
 * which writes both cells and tells of it once. Merges are only judged here: TryMergeItems asks
 * ValidateMergeRequest and sees to the writing.
 */
namespace Merge;

/// <summary>What the player may do with two cells, and the simple things: to move one, or to exchange both.</summary>
public sealed partial class MergeBoardModel
{
    private const MergeCombineResultType Fine = MergeCombineResultType.Success;

    /// <summary>
    /// Checks a merge without changing anything. Whether there is a next level shows only in the merge itself.
    /// </summary>
    public MergeCombineResultType ValidateMergeRequest(int sourceRow, int sourceColumn, int targetRow, int targetColumn,
        out MergeCellRuntimeData? sourceCell, out MergeCellRuntimeData? targetCell, out bool isHalfObstacleMerge)
    {
        isHalfObstacleMerge = false;
        var request = ValidateDrag(sourceRow, sourceColumn, targetRow, targetColumn, out sourceCell, out targetCell);
        if (request != Fine) return request;
        if (targetCell!.Item is not { } target) return MergeCombineResultType.TargetEmpty;
        if (targetCell.ObstacleType == MergeObstacleType.Full) return MergeCombineResultType.TargetBlocked;
        var source = sourceCell!.Item!;
        if (source.IsBubble || target.IsBubble) return MergeCombineResultType.BubbleCannotMerge;
        // Full was turned away above, so an obstacle here is Half. The flag stays true even if the
        // items then turn out not to match.
        isHalfObstacleMerge = targetCell.HasObstacle;
        // A half box wants the same ItemId, an open cell only the same type and level.
        if (isHalfObstacleMerge)
            return source.ItemId == target.ItemId ? Fine : MergeCombineResultType.HalfObstacleItemMismatch;
        return AreAlike(source, target) ? Fine : MergeCombineResultType.ItemMismatch;
    }

    public bool CanMerge(MergeCellCoordinate source, MergeCellCoordinate target) =>
        ValidateMergePair(source.RowIndex, source.ColumnIndex, target.RowIndex, target.ColumnIndex)
            == MergeCombineResultType.Success;

    public MergeCombineResultType ValidateMergePair(int sourceRow, int sourceColumn, int targetRow, int targetColumn) =>
        ValidateMergeRequest(sourceRow, sourceColumn, targetRow, targetColumn, out _, out _, out _);

    /// <summary>Things in bubbles move like others.</summary>
    public MergeMoveResultType TryMoveItem(int sourceRow, int sourceColumn, int targetRow, int targetColumn)
    {
        var request = ValidateDrag(sourceRow, sourceColumn, targetRow, targetColumn, out var source, out var target);
        // The cast keeps the number, so a result added to ValidateDrag needs the same value in the
        // move and swap enums too.
        if (request != Fine) return (MergeMoveResultType)request;
        // A closed cell always holds a thing, so asking IsEmpty first would report a box as
        // TargetOccupied.
        if (target!.HasObstacle) return MergeMoveResultType.TargetBlocked;
        if (!target.IsEmpty) return MergeMoveResultType.TargetOccupied;
        Exchange(source!, target);
        return MergeMoveResultType.Success;
    }

    /// <summary>Two that could merge don't swap.</summary>
    public MergeSwapResultType TrySwapItems(int sourceRow, int sourceColumn, int targetRow, int targetColumn)
    {
        var request = ValidateDrag(sourceRow, sourceColumn, targetRow, targetColumn, out var source, out var target);
        if (request != Fine) return (MergeSwapResultType)request;
        if (target!.Item is not { } other) return MergeSwapResultType.TargetEmpty;
        if (target.HasObstacle) return MergeSwapResultType.TargetBlocked;
        // A bubble on either side rules out a match, so a bubble and a loose thing of the same
        // type and level do change places.
        if (source!.Item is { IsBubble: false } item && !other.IsBubble && AreAlike(item, other))
            return MergeSwapResultType.ItemsMatch;
        Exchange(source, target);
        return MergeSwapResultType.Success;
    }

    /// <summary>
    /// The checks that all three begin with. Their answers have the same numbers in all three results.
    /// </summary>
    private MergeCombineResultType ValidateDrag(int sourceRow, int sourceColumn, int targetRow, int targetColumn,
        out MergeCellRuntimeData? source, out MergeCellRuntimeData? target)
    {
        (source, target) = (null, null);
        // Only the board's edges count, so cells out of sight pass too. Both cells stay null for
        // OutOfBounds and SameCell; after any other answer they are set, and Fine also means that
        // the source is open and holds a thing.
        if (!IsInside(sourceRow, sourceColumn) || !IsInside(targetRow, targetColumn))
            return MergeCombineResultType.OutOfBounds;
        if (sourceRow == targetRow && sourceColumn == targetColumn) return MergeCombineResultType.SameCell;
        (source, target) = (RuntimeData.Cells[sourceRow, sourceColumn], RuntimeData.Cells[targetRow, targetColumn]);
        if (source.IsEmpty) return MergeCombineResultType.SourceEmpty;
        return source.HasObstacle ? MergeCombineResultType.SourceBlocked : Fine;
    }

    private static bool AreAlike(MergeItemRuntimeData one, MergeItemRuntimeData other) =>
        one.ItemType == other.ItemType && one.Level == other.Level;

    private void Exchange(MergeCellRuntimeData source, MergeCellRuntimeData target)
    {
        // Records don't change, so source.Item still gives the old thing after the first write. In
        // a move target.Item is null: the source is emptied first, then the target gets the thing.
        ReplaceCellItem(source, target.Item);
        ReplaceCellItem(target, source.Item);
        Tell(MergeBoardChangeSet.CreateSourceAndTargetChange(source.RowIndex, source.ColumnIndex, target.RowIndex,
            target.ColumnIndex));
    }
}
