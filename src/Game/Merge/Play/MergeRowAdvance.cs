/*
 * Advances the board model at once and lets the views catch up row by row. TryStart sets the run
 * before it moves the model, Takes catches the resulting change during that call, and the view
 * then plays one prepared board per step. As rows go, Send flies their things to the reserve and
 * Count reports the landings, until Complete refreshes the reserve and frees the way for another
 * run.
 */
namespace Merge;

/// <summary>Moves the board on. Row by row it sinks away, and what still lies there flies into the reserve.</summary>
internal sealed class MergeRowAdvance(MergeStage stage, MergePicture picture, MergeFlights flights,
    MergeReserve reserve, MergeTopLevelHint topLevelHint, IMergeItemCatalog catalog, IMergeBubbleUseCase bubbles,
    IMergeGameplayOutput output)
{
    private const int BubbleBreakSound = 3104;
    private const float RowTime = .8f, FlightTime = .42f, Shake = .035f;

    /// <summary>
    /// The advance under way, if there is one. Callbacks compare their own run with it, so those
    /// that come after its end do nothing.
    /// </summary>
    private Run? running;

    /// <summary>A thing of a row that leaves. Its place in the list is its place in the reserve.</summary>
    private sealed record Leaver(MergeCellCoordinate Cell, MergeItemViewData Item)
    {
        public bool Arrived { get; set; }
    }

    private sealed class Run(MergeBoardViewData before, int rowCount, Action? completed)
    {
        public MergeBoardViewData Before => before;

        public int RowCount => rowCount;

        public Action? Completed => completed;

        /// <summary>None until the board has moved.</summary>
        public MergeBoardChangeSet? Change { get; set; }

        public List<Leaver> Leavers { get; } = [];
    }

    private MergeBoardModel Board => stage.Board;

    /// <summary>Asks for the next rows, if those in sight are done.</summary>
    public void Request()
    {
        // Only asks. The start row goes along so that the receiver can tell a request that no
        // longer fits the board; MergeSession compares it before it calls for the advance.
        if (stage.IsVisible && !flights.RowsMove && !flights.Any(MergeFlight.Release)
            && Board.ReserveItemCount == 0 && Board.IsVisibleAreaObstacleCleared())
            output.RequestViewportAdvance(new(Board.ShopId, Board.VisibleStartRow));
    }

    public bool TryStart(int rowCount, Action? completed)
    {
        if (running is not null || rowCount is < 1 or > MergeBoardModel.VisibleRowCount) return false;
        // The picture of the old board has to be taken before the model moves, and running has to
        // be set by then, or Takes would refuse the change.
        var run = running = new Run(picture.CreateBoardViewData(), rowCount, completed);
        flights.RowsMove = true;
        var burst = false;
        try
        {
            Board.TryAdvanceViewport(rowCount, bubbles.CreateBubbleDiamondReplacement, out burst);
        }
        finally
        {
            // Change is still empty if the model refused or threw before Takes was asked. The run
            // is then dropped, so that a later one can start.
            if (run.Change is null) Stop();
        }
        if (run.Change is null) return false;

        Discover(run);
        if (burst)
        {
            GameEntry.Sound.PlaySound(BubbleBreakSound);
            output.DiscoverCollectionItem(Board.ShopId, catalog.ExpiredBubbleReplacementItemId);
        }
        var after = picture.CreateBoardViewData();
        // Pairs by index: changed cell 0 with reserve item 0, and so on. This holds only while
        // both have the same order and the reserve was empty before, which Request checks.
        for (var i = 0; i < run.Change.ChangedCellCount; i++)
            run.Leavers.Add(new(run.Change.GetChangedCell(i), picture.CreateItemViewData(Board.GetReserveItem(i)!)));
        // Two rows give two boards, for steps 1 and 2. ToList builds them now, while before and
        // after still belong together.
        var steps = Enumerable.Range(1, rowCount).Select(step => Mix(run, after, step)).ToList();
        if (!stage.View.TryPlayViewportAdvance(steps, RowTime, Shake, row => Send(run, row), () => Complete(run)))
        {
            stage.View.Render(after);
            Complete(run);
        }
        return true;
    }

    /// <summary>The views hear of this change step by step, not at once.</summary>
    public bool Takes(MergeBoardChangeSet change)
    {
        // Takes one viewport change for each run; any other is left to the caller.
        if (!change.ViewportChanged || running is not { Change: null }) return false;
        running.Change = change;
        return true;
    }

    public void CompleteImmediately()
    {
        // The run isn't cleared here. That is left to Complete, which the view holds as its
        // callback.
        if (running is not null) stage.View.CompleteViewportAdvanceImmediately();
    }

    private void Stop()
    {
        running = null;
        flights.RowsMove = false;
    }

    private void Discover(Run run)
    {
        // Rows before this one were in sight already, so only things in rows that have just
        // appeared count as discovered.
        var firstNewRow = run.Before.VisibleStartRow + MergeBoardModel.VisibleRowCount;
        foreach (var cell in Board.VisibleCells)
            if (cell is { HasObstacle: false, Item: { } item } && cell.RowIndex >= firstNewRow)
                output.DiscoverCollectionItem(Board.ShopId, item.ItemId);
    }

    /// <summary>
    /// The board when so many rows have left: those are empty, the others that will leave are still full.
    /// </summary>
    private static MergeBoardViewData Mix(Run run, MergeBoardViewData after, int step)
    {
        var start = run.Before.VisibleStartRow;
        var cells = new MergeCellViewData[after.RowCount, after.ColumnCount];
        for (var row = 0; row < after.RowCount; row++)
            for (var column = 0; column < after.ColumnCount; column++)
                cells[row, column] = (row >= start + step && row < start + run.RowCount ? run.Before : after)
                    .GetCell(row, column);
        return new(after.ShopId, start + step, cells);
    }

    private void Send(Run run, int row)
    {
        // The view counts rows from the old start. A thing that can't fly counts as arrived at
        // once, since it would otherwise hold back those behind it in Count.
        foreach (var leaver in run.Leavers.Where(leaver => leaver.Cell.RowIndex == run.Before.VisibleStartRow + row))
            if (!stage.TryLocateItem(leaver.Cell, out var position, out var size)
                || !reserve.TryCollect(leaver.Item, position, size, Vector2.Zero, FlightTime,
                    () => Count(run, leaver))) Count(run, leaver);
    }

    /// <summary>The reserve counts up in its own order, however they land.</summary>
    private void Count(Run run, Leaver leaver)
    {
        if (running != run) return;
        leaver.Arrived = true;
        // If the first and third have landed, only the first is shown; once the second lands, all
        // three are.
        reserve.Tell([.. run.Leavers.TakeWhile(static one => one.Arrived).Select(static one => one.Item)]);
    }

    private void Complete(Run run)
    {
        if (running != run) return;
        // Shows the whole reserve, even if things are still in the air; their landings no longer
        // count after Stop. Stop has to come before Completed, which may ask for the next rows,
        // and before the hint, as both are refused while RowsMove is set.
        reserve.Refresh();
        Stop();
        run.Completed?.Invoke();
        topLevelHint.TryShow();
    }
}
