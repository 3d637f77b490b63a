/*
 * Puts things from gift boxes and the reserve on the board, then shows them flying in from the
 * button. The board changes first; the flight is only the picture of it. Send keeps each thing in
 * onTheirWay until its flight ends, and the pointer refuses a press on it for that long. A flight
 * goes over the whole screen if it can, else over the board, else the thing counts as landed at
 * once.
 */
namespace Merge;

/// <summary>
/// Brings things from the screen's button onto the board: out of gift boxes, and back from the reserve.
/// </summary>
internal sealed class MergeDeliveries(MergeStage stage, MergePicture picture, MergeFlights flights,
    IMergeGiftBoxUseCase giftBoxes, Action requestRows)
{
    private const int DeliverySound = 3092;

    private readonly HashSet<MergeItemRuntimeData> onTheirWay = [];

    /// <summary>The board has the thing already, but the player still sees it fly.</summary>
    public bool IsOnItsWay(MergeItemRuntimeData item) => onTheirWay.Contains(item);

    /// <summary>A cell's thing is needed now. If that still flies, everything in the air comes down.</summary>
    public void Hurry(MergeCellCoordinate cell)
    {
        // An empty cell, or a thing already at rest, leaves the other flights alone.
        if (stage.ItemAt(cell) is not { } item || !IsOnItsWay(item)) return;
        stage.Overlay?.CancelAll();
        stage.View.CompleteMergePresentationImmediately();
    }

    public MergeGiftBoxGenerateResultType TryOpenGiftBox(Vector2 button, out int itemId, out MergeCellCoordinate cell)
    {
        var result = giftBoxes.TryGenerate(out itemId, out cell);
        if (result != MergeGiftBoxGenerateResultType.Success) return result;
        GameEntry.Sound.PlaySound(DeliverySound);
        // Nothing follows the landing of a gift, whereas a release asks for the rows to move on.
        if (stage.ItemAt(cell) is { } item) Send(item, button, cell, MergeFlight.GiftBox, null);
        return result;
    }

    /// <summary>Gives back what came last.</summary>
    public MergeReserveReleaseResultType TryRelease(Vector2 button, out int itemId, out MergeCellCoordinate cell)
    {
        itemId = 0;
        cell = default;
        // Every refusal gives item id 0. Blocked is true while rows move or a Play flight runs;
        // gifts and other releases in the air don't count.
        if (flights.Blocked) return MergeReserveReleaseResultType.Busy;
        var last = stage.Board.ReserveItemCount - 1;
        // Read before the release, because afterwards the index no longer stands for this thing.
        // With three in reserve the index is 2.
        var item = stage.Board.GetReserveItem(last);
        var result = stage.Board.TryReleaseReserveItem(last, out cell);
        if (result != MergeReserveReleaseResultType.Success) return result;
        GameEntry.Sound.PlaySound(DeliverySound);
        itemId = item!.ItemId;
        Send(item, button, cell, MergeFlight.Release, requestRows);
        return result;
    }

    private void Send(MergeItemRuntimeData item, Vector2 button, MergeCellCoordinate cell, MergeFlight kind,
        Action? landed)
    {
        var seen = picture.CreateItemViewData(item);
        onTheirWay.Add(item);
        // A refused start doesn't call Land, so it is called here. Otherwise the thing would stay
        // in onTheirWay and could not be pressed.
        if (!TryFlyOverScreen(seen, button, cell, kind, Land) && !TryFlyOverBoard(seen, button, kind, Land)) Land();

        void Land()
        {
            onTheirWay.Remove(item);
            landed?.Invoke();
        }
    }

    /// <summary>The last stretch belongs to the board, if it can take over.</summary>
    private bool TryFlyOverScreen(MergeItemViewData item, Vector2 button, MergeCellCoordinate cell, MergeFlight kind,
        Action landed)
    {
        var (view, id) = (stage.View, item.ViewId);
        // Hiding the board's own picture comes last, so that a failure before it leaves nothing to
        // undo.
        if (stage.Overlay is not { } overlay || !stage.TryLocateItem(cell, out var position, out var iconSize)
            || !stage.Input!.TryGetCellPresentation(cell.RowIndex, cell.ColumnIndex, out _, out var cellSize)
            || !view.TrySetItemOverlayHidden(id, true)) return false;
        // The overlay gets two ways to end: TryLand hands the last stretch to the board and
        // reports whether it took it, Finish ends without that stretch. Either one passes on
        // ended, which counts the flight off and then runs landed.
        var started = flights.TryStart(kind, ended => overlay.TryPlaySpawnedItemFlight(item, button, position, iconSize,
            cellSize, view.ExternalSpawnAnimationSettings, start => TryLand(start, ended), () => Finish(ended)),
            landed);
        if (!started) view.TrySetItemOverlayHidden(id, false);
        return started;

        bool TryLand(Vector2 start, Action ended) =>
            stage.Input.Alive() && stage.Input.TryGetBoardLocalPosition(start, out var onBoard)
            && view.TryPlaySpawnedItemLandingFromPosition(id, onBoard, () =>
            {
                // Shown again before ended, so that whatever follows the landing finds the thing
                // visible.
                view.TrySetItemOverlayHidden(id, false);
                ended();
            });

        void Finish(Action ended)
        {
            view.CompleteSpawnedItemLanding(id);
            ended();
        }
    }

    /// <summary>
    /// Needs a live input, which turns the button's place into board coordinates.
    /// </summary>
    private bool TryFlyOverBoard(MergeItemViewData item, Vector2 button, MergeFlight kind, Action landed) =>
        stage.Input.Alive() && stage.Input.TryGetBoardLocalPosition(button, out var start)
        && flights.TryStart(kind,
            ended => stage.View.TryPlaySpawnedItemFromPosition(item.ViewId, start, ended), landed);
}
