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
        return cells.SelectMany((_, place) => cells.Skip(place + 1), Directed)
            .Where(pair => CanMerge(pair.Source, pair.Target) && !catalog.IsMaxLevel(pair.Target.Item!))
            .OrderByDescending(static pair => pair.Target.Item!.Level)
            .ThenByDescending(static pair => pair.Target.Item!.ItemType == MergeItemType.A)
            .ThenByDescending(static pair => pair.Target.HasObstacle)
            .Select(static pair => ((MergeCellCoordinate, MergeCellCoordinate)?)
                (pair.Source.Coordinate, pair.Target.Coordinate))
            .FirstOrDefault();
    }

    /// <summary>Turns two cells round if they merge only so.</summary>
    private (MergeCellRuntimeData Source, MergeCellRuntimeData Target) Directed(MergeCellRuntimeData first,
        MergeCellRuntimeData second) => CanMerge(first, second) ? (first, second) : (second, first);

    private bool CanMerge(MergeCellRuntimeData source, MergeCellRuntimeData target) =>
        stage.Board.CanMerge(source.Coordinate, target.Coordinate);
}
