/*
 * Carries out a drop on the board and then animates what came of it. ExecutePointerDrop moves to a
 * free cell, or tries a merge first and an exchange second; whatever fails goes back through
 * Return. The board is changed before any flight starts, so flights never decide the outcome. They
 * are counted as MergeFlight.Play, which blocks the screen until they end.
 */
namespace Merge;

/// <summary>What a drop does to the board, and how the things then come to their cells.</summary>
internal sealed class MergeDrops(MergeStage stage, MergePicture picture, MergeFlights flights, MergeShow show,
    MergeTopLevelHint topLevelHint, IMergeItemCatalog catalog, IMergeBubbleUseCase bubbles, IMergeGameplayOutput output)
{
    /// <summary>
    /// MergePointer draws the dragged thing at this scale, too, so a flight after the drop starts
    /// at the size the player last saw.
    /// </summary>
    public const float DragScale = 1.1f;
    private const float MoveTime = .18f, SwapTime = .22f, ReturnTime = .2f;
    private const int SecondLevelSound = 3093, HighestSoundLevel = 10, BubbleSound = 3102, BagSound = 3107;

    private MergeBoardModel Board => stage.Board;

    /// <summary>Brings a thing back to where it was taken.</summary>
    public void Return(SeenItem thing, MergeCellCoordinate source) =>
        Land(thing, source, ReturnTime, DragScale, () => Select(source));

    /// <summary>
    /// Moves it to a free cell, merges it with its like or exchanges it with another; what can't be done brings it
    /// back.
    /// </summary>
    public void ExecutePointerDrop(SeenItem thing, MergeCellCoordinate source, MergeCellCoordinate target)
    {
        var (fromRow, fromColumn) = source;
        var (row, column) = target;
        if (stage.ItemAt(target) is not { } other)
        {
            // The selection follows only when the thing has landed, not when the board has moved
            // it.
            if (Board.TryMoveItem(fromRow, fromColumn, row, column) == MergeMoveResultType.Success)
                Land(thing, target, MoveTime, DragScale, () => stage.Choose(target));
            else Return(thing, source);
            return;
        }
        // Taken before the merge, which puts another thing in the target cell; afterwards the old
        // one could no longer be found there.
        var met = See(other, target, thing);
        var merge = ExecuteMergeItems(source, target, out var asides);
        // Just a mismatch or a bubble leads to an exchange. Any other refusal, or a refused
        // exchange, sends the thing back.
        if (merge == MergeCombineResultType.Success)
            show.Play(target, picture.CreateItemViewData(stage.ItemAt(target)!), thing, met, asides);
        else if (merge is MergeCombineResultType.ItemMismatch or MergeCombineResultType.BubbleCannotMerge
            && Board.TrySwapItems(fromRow, fromColumn, row, column) == MergeSwapResultType.Success)
            Swap(thing, met, source, target);
        else Return(thing, source);
    }

    /// <summary>
    /// If the cell can't be located on the screen, the place and size of the dropped thing stand
    /// in.
    /// </summary>
    private SeenItem See(MergeItemRuntimeData item, MergeCellCoordinate cell, SeenItem dropped) =>
        stage.TryLocateItem(cell, out var position, out var size)
            ? new(picture.CreateItemViewData(item), position, stage.ToBoard(position, dropped.BoardPosition), size)
            : dropped with { Item = picture.CreateItemViewData(item) };

    private MergeCombineResultType ExecuteMergeItems(MergeCellCoordinate source, MergeCellCoordinate target,
        out IEnumerable<MergeCellCoordinate> asides)
    {
        var (fromRow, fromColumn) = source;
        var (row, column) = target;
        MergeItemRuntimeData? bubble = null;
        IReadOnlyList<MergeItemRuntimeData> extras = [];
        // The board calls these back during the merge; the locals keep what they made for the
        // sounds, the collection and asides below.
        var result = Board.TryMergeItems(fromRow, fromColumn, row, column, catalog.CreateNextMergeItem,
            merged => bubble = bubbles.CreateBubbleForMerge(merged),
            merged => extras = catalog.CreateMergeExtraItems(merged));
        // Set before the early return, so a failed merge gives an empty sequence.
        asides = [];
        if (result != MergeCombineResultType.Success) return result;

        var merged = stage.ItemAt(target)!;
        topLevelHint.Remember(merged, target);
        PlaySounds(merged.Level, bubble is not null, extras.Any(static item => item.ItemType == MergeItemType.B));
        foreach (var item in extras.Append(merged)) output.DiscoverCollectionItem(Board.ShopId, item.ItemId);
        output.PublishItemMerged(Board.ShopId, merged, source, target);
        // What found no cell is on its way to the reserve.
        asides = from item in extras.Prepend(bubble)
                 where item is not null
                 let place = picture.LastPlaceOf(item)
                 where place is not null
                 select place.Value;
        // The query in asides is deferred: LastPlaceOf is asked when the caller enumerates it, not
        // here. Refreshing the picture in between would change the answer.
        return result;
    }

    /// <summary>
    /// Levels 2 to 10 have consecutive sounds: level 2 plays 3093, level 10 plays 3101. Above that
    /// the merge itself is silent, but a bubble or bag is still heard.
    /// </summary>
    private static void PlaySounds(int level, bool withBubble, bool withBag)
    {
        if (level <= HighestSoundLevel) GameEntry.Sound.PlaySound(SecondLevelSound + level - 2);
        if (withBubble) GameEntry.Sound.PlaySound(BubbleSound);
        if (withBag) GameEntry.Sound.PlaySound(BagSound);
    }

    private void Swap(SeenItem thing, SeenItem met, MergeCellCoordinate source, MergeCellCoordinate target)
    {
        // Counts landings, since the two flights may end in either order. Land calls back even
        // when no flight starts, so the count still reaches 2.
        var landed = 0;
        // What starts last flies above the other.
        Land(met, source, SwapTime, 1, SelectWhenBothHaveLanded);
        // Only the dropped thing starts enlarged; the other lay at rest and flies at scale 1.
        Land(thing, target, SwapTime, DragScale, SelectWhenBothHaveLanded);

        void SelectWhenBothHaveLanded()
        {
            if (++landed == 2) stage.Choose(target);
        }
    }

    private void Select(MergeCellCoordinate cell) => stage.View.TryShowSelection(cell.RowIndex, cell.ColumnIndex);

    /// <summary>
    /// The board has the thing in its cell already; this only shows it arriving, over the screen, on the board or not
    /// at all.
    /// </summary>
    private void Land(SeenItem thing, MergeCellCoordinate cell, float seconds, float scale, Action landed)
    {
        if (TryLandOverScreen(thing, cell, seconds, scale, landed)) return;
        var (row, column) = cell;
        // TryStart doesn't run landed when the motion is refused, so it is called directly;
        // without that a swap would wait forever for its second landing.
        if (!flights.TryStart(MergeFlight.Play,
            ended => stage.View.TryPlayItemMotion(row, column, thing.BoardPosition, seconds, scale, 1, ended), landed))
            landed();
    }

    private bool TryLandOverScreen(SeenItem thing, MergeCellCoordinate cell, float seconds, float scale, Action landed)
    {
        var viewId = thing.Item.ViewId;
        // The board's picture is hidden while the overlay flies a copy, or the thing would be seen
        // twice.
        if (stage.Overlay is not { } overlay || !stage.TryLocateItem(cell, out var position, out _)
            || !stage.View.TrySetItemOverlayHidden(viewId, true)) return false;
        var started = flights.TryStart(MergeFlight.Play,
            ended => overlay.TryPlayItemFlight(thing.Item, thing.WorldPosition, position, thing.IconSize, Vector2.Zero,
                seconds, scale, 1, ended),
            () =>
            {
                // Shown before landed runs, so the selection that follows falls on a visible
                // thing.
                stage.View.TrySetItemOverlayHidden(viewId, false);
                landed();
            });
        // A refused start never reaches the callback above, so the hiding is undone here before
        // Land tries the board.
        if (!started) stage.View.TrySetItemOverlayHidden(viewId, false);
        return started;
    }
}
