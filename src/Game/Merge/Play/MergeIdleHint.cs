namespace Merge;

/// <summary>Nudges two things together that could be merged, when the player has done nothing for a while.</summary>
internal sealed class MergeIdleHint(MergeStage stage, IMergeItemCatalog catalog)
{
    /// <summary>Ends the hint, and begins the silence anew.</summary>
    public void Reset()
    {
        if (stage.Input.Alive()) stage.Input.RestartIdleGuideTimer();
        else Clear();
    }

    public void Clear() => stage.View.ClearIdleMergeGuide();

    public void Show()
    {
        if (FindPair() is not var ((sourceRow, sourceColumn), (targetRow, targetColumn))
            || !stage.View.TryShowIdleMergeGuide(sourceRow, sourceColumn, targetRow, targetColumn)) Reset();
    }

    /// <summary>The highest level comes first, then the store's own chain, then a merge that opens a box.</summary>
    private (MergeCellCoordinate Source, MergeCellCoordinate Target)? FindPair()
    {
        var cells = stage.Board.VisibleCells.Where(static cell => cell.Item is not null).ToArray();
        return (from first in Enumerable.Range(0, cells.Length)
                from second in Enumerable.Range(first + 1, cells.Length - first - 1)
                let turned = !CanMerge(cells[first], cells[second])
                let source = cells[turned ? second : first]
                let target = cells[turned ? first : second]
                let item = target.Item!
                where !catalog.IsMaxLevel(item) && CanMerge(source, target)
                orderby item.Level descending, item.ItemType == MergeItemType.A descending,
                target.HasObstacle descending
                select ((MergeCellCoordinate, MergeCellCoordinate)?)(source.Coordinate, target.Coordinate))
                    .FirstOrDefault();
    }

    private bool CanMerge(MergeCellRuntimeData source, MergeCellRuntimeData target) =>
        stage.Board.CanMerge(source.Coordinate, target.Coordinate);
}
