/*
 * Words the log lines for a bubble tap that gets lost between the board's input and the listeners.
 * Place describes the tapped spot, and its result suits the place parameter of NoEvents,
 * NoListener and ListenerFailed, which share the Failed prefix. The two remaining methods name
 * earlier stages and print shop and cell themselves, as no anchor appears in them.
 */
namespace Merge;

/// <summary>A tap on a bubble that leads nowhere.</summary>
internal static class BubbleFlowMessages
{
    private const string Failed = "[MergeBubbleFlow] Stage=EventDispatchFailed Reason=";

    public static string Place(int shopId, MergeCellCoordinate cell, Vector2 anchor) =>
        $"ShopId={shopId} Cell=({cell.RowIndex},{cell.ColumnIndex}) Anchor={anchor}";

    public static string NoEvents(string place) => $"{Failed}EventComponentMissing {place}.";

    public static string NoListener(string place, int eventId) =>
        $"{Failed}NoBubbleClickSubscriber {place} EventId={eventId}.";

    public static string ListenerFailed(string place, Exception error) =>
        $"{Failed}SubscriberException {place}.\n{error}";

    public static string AnchorUnknown(int shopId, MergeCellCoordinate cell) =>
        $"[MergeBubbleFlow] Stage=PresenterValidationFailed Reason=AnchorScreenPositionUnavailable ShopId={shopId} "
            + $"Cell=({cell.RowIndex},{cell.ColumnIndex}).";

    public static string ReleaseLost(int shopId, MergeCellCoordinate cell) =>
        $"[MergeBubbleFlow] Stage=PointerUpRejected Reason=ReleaseContextUnavailable ShopId={shopId} "
            + $"Cell=({cell.RowIndex},{cell.ColumnIndex}).";
}
