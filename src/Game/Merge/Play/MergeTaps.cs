/*
 * Tries the special meanings of a tap in a fixed order, and chooses the cell if none applies. Each
 * attempt returns true when it has used up the tap, which keeps the later ones from running.
 * Bubbles and sales are only announced through the output, together with the point to show the
 * question at, while a top level is consumed right here.
 */
namespace Merge;

/// <summary>
/// What a tap on a thing does: a bubble asks what to do with it, a chosen top level is handed in,
/// a stuck board offers to buy, and anything else is chosen.
/// </summary>
internal sealed class MergeTaps(MergeStage stage, IMergeItemCatalog catalog, IMergeBubbleUseCase bubbles,
    IMergeMaxLevelRewardUseCase topLevels, IMergeItemRecycleUseCase sales, IMergeGameplayOutput output)
{
    private const int GemSound = 3105, KitSound = 3106;

    public void Tap(MergeCellCoordinate cell)
    {
        if (!TryAskAboutBubble(cell) && !TryHandIn(cell) && !TryOfferSale(cell)) stage.Choose(cell);
    }

    private bool TryAskAboutBubble(MergeCellCoordinate cell)
    {
        var (row, column) = cell;
        if (!bubbles.HasBubbleAt(row, column)) return false;
        if (!stage.TryLocateTop(cell, out var top))
        {
            Log.Error(BubbleFlowMessages.AnchorUnknown(stage.Board.ShopId, cell));
            // The tap goes on to the other attempts, but TryOfferSale needs the same anchor.
            return false;
        }
        stage.View.ClearSelection();
        output.PublishBubbleClicked(stage.Board.ShopId, cell, top);
        return true;
    }

    private bool TryHandIn(MergeCellCoordinate cell)
    {
        var (row, column) = cell;
        // The cell must be selected already, so a tap that merely selects a top level doesn't hand
        // it in; the next one does.
        if (stage.Board.GetCell(row, column) is not { HasObstacle: false, Item: { IsBubble: false } item }
            || !catalog.IsMaxLevel(item)
            || !stage.View.IsCellSelected(row, column)) return false;
        // A refused hand-in still uses up the tap, and the selection stays as it was.
        if (!topLevels.TryConsume(row, column, item, out var presentRewards)) return true;
        presentRewards();
        stage.View.ClearSelection();
        if (item.ItemType == MergeItemType.C) GameEntry.Sound.PlaySound(GemSound);
        if (item.ItemType == MergeItemType.D) GameEntry.Sound.PlaySound(KitSound);
        return true;
    }

    private bool TryOfferSale(MergeCellCoordinate cell)
    {
        var (row, column) = cell;
        // The rewards are dropped, as only whether there are any to be had matters here.
        if (stage.ItemAt(cell) is not { } item || !sales.TryGetRewards(row, column, item, out _)
            || !stage.TryLocateTop(cell, out var top)) return false;
        stage.View.ClearSelection();
        output.PublishItemRecycleClicked(stage.Board.ShopId, cell, item, top);
        return true;
    }
}
