/*
 * Passes the board's happenings on by three ways: collection finds and the daily report go to
 * DodOvavManager, merges and taps go out through GameEntry.Event, and viewport requests go to the
 * delegate given at construction. The events are sent under the sender given there too, and their
 * arguments are made just before firing.
 */
namespace Merge;

/// <summary>Turns what happens on the board into events and reports for the rest of the game.</summary>
public sealed class MergeGameplayOutput(object eventSender,
    Action<MergeViewportAdvanceRequest> viewportAdvanceRequested) : IMergeGameplayOutput
{
    public void DiscoverCollectionItem(int shopId, int itemId) =>
        DodOvavManager.Instance.DiscoverCollectionItem(shopId, itemId);

    public void PublishItemMerged(int shopId, MergeItemRuntimeData mergedItem, MergeCellCoordinate sourceCoordinate,
        MergeCellCoordinate targetCoordinate)
    {
        // The event goes first, so an exception that leaves FireNow also skips the daily report.
        GameEntry.Event.FireNow(eventSender,
            MergeItemMergedEventArgs.Create(shopId, mergedItem, sourceCoordinate, targetCoordinate));
        DodOvavManager.Instance.TryReportDailyActive(shopId);
    }

    /// <summary>A tap that nobody answers is told in the log: the bubble could never be opened.</summary>
    public void PublishBubbleClicked(int shopId, MergeCellCoordinate coordinate, Vector2 anchorWorldPosition)
    {
        var place = BubbleFlowMessages.Place(shopId, coordinate, anchorWorldPosition);
        // Alive is asked before HasListeners, which needs a living event component. Both checks
        // come before Create, so no instance is taken from the pool for a tap that nobody would
        // answer.
        if (!GameEntry.Event.Alive()) Log.Error(BubbleFlowMessages.NoEvents(place));
        else if (!GameEntry.Event.HasListeners(MergeBubbleClickedEventArgs.EventId))
            Log.Error(BubbleFlowMessages.NoListener(place, MergeBubbleClickedEventArgs.EventId));
        else
            try
            {
                GameEntry.Event.FireNow(eventSender,
                    MergeBubbleClickedEventArgs.Create(shopId, coordinate, anchorWorldPosition));
            }
            catch (Exception e)
            {
                Log.Error(BubbleFlowMessages.ListenerFailed(place, e));
                // The log adds the place of the tap; the exception still reaches the caller with
                // its stack trace.
                throw;
            }
    }

    public void PublishItemRecycleClicked(int shopId, MergeCellCoordinate coordinate, MergeItemRuntimeData item,
        Vector2 anchorWorldPosition) =>
        GameEntry.Event.FireNow(eventSender,
            MergeItemRecycleClickedEventArgs.Create(shopId, coordinate, item, anchorWorldPosition));

    public void RequestViewportAdvance(MergeViewportAdvanceRequest request) => viewportAdvanceRequested(request);
}
