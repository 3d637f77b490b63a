namespace Merge;

/// <summary>
/// Points once at the first thing of each chain that reached its top level, so that the player taps it for its reward.
/// </summary>
internal sealed class MergeTopLevelHint(MergeStage stage, MergeFlights flights, IMergeItemCatalog catalog,
    IMergeMaxLevelGuideTracker tracker)
{
    private MergeItemRuntimeData? item;
    private MergeCellCoordinate cell;
    private bool isShown;

    /// <summary>Keeps a merged thing in mind until everything has come to rest.</summary>
    public void Remember(MergeItemRuntimeData merged, MergeCellCoordinate place)
    {
        if (!catalog.IsMaxLevel(merged) || tracker.HasShown(stage.Board.ShopId, merged.ItemType)) return;
        Clear();
        item = merged;
        cell = place;
    }

    public void TryShow()
    {
        if (isShown || item is null || !stage.IsVisible || !stage.Input.Alive() || flights.RowsMove) return;
        isShown = Show(item);
        if (!isShown) Clear();
    }

    /// <summary>Points nowhere else when the thing has left its place, or the board has moved on.</summary>
    public void Check(MergeBoardChangeSet change)
    {
        if (isShown && (change.ViewportChanged || stage.ItemAt(cell) != item)) Clear();
    }

    public void Clear()
    {
        stage.Overlay?.HideMaxLevelClickGuide();
        item = null;
        isShown = false;
    }

    private bool Show(MergeItemRuntimeData target)
    {
        var (row, column) = cell;
        return stage.Board.IsVisible(row, column) && stage.ItemAt(cell) == target
            && !tracker.HasShown(stage.Board.ShopId, target.ItemType)
            && stage.View.TryShowSelection(row, column)
            && stage.Input!.TryGetCellPresentation(row, column, out var position, out var size)
            && stage.Overlay?.TryShowMaxLevelClickGuide(position, size) == true
            && tracker.TryMarkShown(stage.Board.ShopId, target.ItemType);
    }
}
