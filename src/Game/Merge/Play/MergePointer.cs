/*
 * Turns one pointer's events into a tap, a drop or a return. Down stores the press, Move begins
 * the drag once the pointer has gone far enough, and Up or Cancel settles it through MergeTaps or
 * MergeDrops. The presenter may call End at any time, for instance when the board changes, so
 * press can be gone before the pointer is released. A Lesson narrows which source and target are
 * accepted.
 */
namespace Merge;

/// <summary>The drag that is being taught; the board takes no other.</summary>
internal sealed record MergeLesson(MergeCellCoordinate Source, MergeCellCoordinate Target)
{
    /// <summary>Called at the first press on the source.</summary>
    public Action? SourcePressed { get; set; }
}

/// <summary>Follows one pointer from its press to a tap or a drop. Others are ignored until it has gone.</summary>
internal sealed class MergePointer(MergeStage stage, MergePicture picture, MergeFlights flights,
    MergeDeliveries deliveries, MergeShow show, MergeDrops drops, MergeTaps taps, MergeTopLevelHint topLevelHint)
{
    private Press? press;

    private sealed class Press(MergeBoardPointerData pointer, MergeItemRuntimeData item, bool canDrag)
    {
        public int PointerId => pointer.PointerId;

        /// <summary>
        /// Stays where the press began; HasLeft measures from here.
        /// </summary>
        public Vector2 Position => pointer.WorldPosition;

        public MergeCellCoordinate Cell { get; } = new(pointer.RowIndex, pointer.ColumnIndex);

        public MergeItemRuntimeData Item => item;

        /// <summary>What lies in an open box stays there.</summary>
        public bool CanDrag => canDrag;

        public bool IsDragged { get; set; }

        /// <summary>The thing is drawn over the whole screen, not only on the board.</summary>
        public bool IsOverScreen { get; set; }

        public Vector2 IconSize { get; set; }
    }

    /// <summary>None outside the lesson.</summary>
    public MergeLesson? Lesson { get; set; }

    public bool IsDown => press is not null;

    private IMergeBoardView View => stage.View;

    public void Down(MergeBoardPointerData pointer)
    {
        if (!pointer.HasCell || stage.Board.GetCell(pointer.RowIndex, pointer.ColumnIndex) is not { } cell) return;
        // Comes before the refusals below, so pressing any thing clears the hint even if the press
        // isn't taken.
        if (cell.Item is not null) topLevelHint.Clear();
        if (IsDown) return;
        // Runs before Blocked is read, because a merge still being shown could otherwise refuse
        // this press.
        show.Hurry();
        if (flights.Blocked || Lesson is not null && Lesson.Source != cell.Coordinate
            || stage.ItemAt(cell.Coordinate) is not { } item
            || deliveries.IsOnItsWay(item)) return;
        if (Lesson?.SourcePressed is { } pressed)
        {
            // Cleared before the call, so it runs once even if the callback leads back here.
            Lesson.SourcePressed = null;
            pressed();
        }
        press = new Press(pointer, item, !cell.HasObstacle);
    }

    public void Move(MergeBoardPointerData pointer)
    {
        // TryDrag can end the press, but then returns false, so press is still set below.
        if (!Follows(pointer) || !TryDrag(press, pointer)) return;
        View.UpdateItemDrag(pointer.BoardLocalPosition);
        if (press.IsOverScreen) stage.Overlay?.UpdateDrag(pointer.WorldPosition);
    }

    public void Up(MergeBoardPointerData pointer)
    {
        if (!Follows(pointer)) return;
        // A quick flick is a drag, too.
        var (held, isDragged) = (press, TryDrag(press, pointer));
        // The board's view refused the drag and TryDrag let go. This is then neither a tap nor a
        // drop.
        if (press != held)
        {
            if (held.Item.IsBubble) Log.Error(BubbleFlowMessages.ReleaseLost(stage.Board.ShopId, held.Cell));
            return;
        }
        // Without a drag, or with no valid cell under the pointer, the target is the thing's own
        // cell, which later means a return.
        var target = isDragged && View.TryGetDropCellCoordinate(pointer.BoardLocalPosition, out var row, out var column)
            && stage.Board.IsInside(row, column)
            ? new MergeCellCoordinate(row, column)
            : held.Cell;
        var thing = See(held, pointer);
        // A thing still flying to the target has to be down before the drop deals with it.
        deliveries.Hurry(target);
        // Closed before the drop changes the board, since that change calls End again through the
        // presenter.
        End(clearSelection: false);
        if (!isDragged)
        {
            // A thing in a box can't be dragged, so a pointer that wandered off it counts as
            // nothing rather than a tap.
            if (!HasLeft(held, pointer)) Tap(held.Cell);
        }
        else if (target == held.Cell || Lesson is not null && Lesson.Target != target) drops.Return(thing, held.Cell);
        else drops.ExecutePointerDrop(thing, held.Cell, target);
    }

    public void Cancel(MergeBoardPointerData pointer)
    {
        if (!Follows(pointer)) return;
        var (held, thing) = (press, See(press, pointer));
        End(clearSelection: false);
        // End only forgets the press, so held still tells whether a drag was running.
        if (held.IsDragged) drops.Return(thing, held.Cell);
    }

    /// <summary>Lets go of whatever is held.</summary>
    public void End(bool clearSelection)
    {
        if (press is { IsDragged: true } held)
        {
            if (held.IsOverScreen) stage.Overlay?.EndDrag();
            View.EndItemDrag();
        }
        press = null;
        if (clearSelection) View.ClearSelection();
    }

    /// <summary>
    /// Without a press the comparison is null against a number, which is false.
    /// </summary>
    [MemberNotNullWhen(true, nameof(press))]
    private bool Follows(MergeBoardPointerData pointer) => press?.PointerId == pointer.PointerId;

    private void Tap(MergeCellCoordinate cell)
    {
        View.TryPlayItemClickAnimation(cell.RowIndex, cell.ColumnIndex);
        if (Lesson is null) taps.Tap(cell);
    }

    private SeenItem See(Press held, MergeBoardPointerData pointer)
    {
        // A default size means not yet located; a tap or quick release gets here without TryDrag
        // having set it.
        if (held.IconSize == default && stage.TryLocateItem(held.Cell, out _, out var size)) held.IconSize = size;
        return new(picture.CreateItemViewData(held.Item), pointer.WorldPosition, pointer.BoardLocalPosition,
            held.IconSize);
    }

    /// <summary>
    /// Reaching the threshold is enough: at 10, going from (100, 100) to (106, 108) is a distance
    /// of exactly 10 and counts. Without a live input no drag begins.
    /// </summary>
    private bool HasLeft(Press held, MergeBoardPointerData pointer) =>
        stage.Input.Alive() && Vector2.Distance(held.Position, pointer.WorldPosition) >= stage.Input.DragThreshold;

    /// <summary>The thing follows from the moment when the pointer has left its place.</summary>
    private bool TryDrag(Press held, MergeBoardPointerData pointer)
    {
        if (held.IsDragged) return true;
        if (!held.CanDrag || !HasLeft(held, pointer)) return false;
        var (row, column) = held.Cell;
        if (stage.TryLocateItem(held.Cell, out var position, out var size)) held.IconSize = size;
        // The overlay's copy starts first, but is kept only if the board begins its drag and hides
        // its own picture. If just the hiding fails, the drag goes on over the board alone.
        var copied = size != default
            && stage.Overlay?.TryBeginDrag(picture.CreateItemViewData(held.Item), pointer.WorldPosition, size,
                MergeDrops.DragScale, position) == true;
        held.IsDragged = View.TryBeginItemDrag(row, column, pointer.BoardLocalPosition, MergeDrops.DragScale);
        held.IsOverScreen = copied && held.IsDragged && View.TrySetItemOverlayHidden(row, column, true);
        if (copied && !held.IsOverScreen) stage.Overlay?.EndDrag();
        View.ClearSelection();
        if (held.IsDragged) return true;
        // The board took no drag, so the press ends and the thing is merely selected.
        End(clearSelection: false);
        View.TryShowSelection(row, column);
        return false;
    }
}
