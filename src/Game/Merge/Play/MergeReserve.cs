/*
 * Compares the board's live reserve with a copy of it from the last refresh, to find what has
 * newly come in. FindArrivals gives each new thing a place on the screen, Collect flies them from
 * there to the overlay's reserve target, and Refresh renews the copy and tells the listeners.
 * Refresh has to come after FindArrivals, or nothing would count as new any more.
 */
namespace Merge;

/// <summary>The reserve as the screen shows it. What finds no place on the board flies there.</summary>
internal sealed class MergeReserve(MergeStage stage, MergePicture picture, MergeFlights flights)
{
    private const float FlightTime = .45f, Rise = .4f;

    /// <summary>
    /// The reserve as of the last Refresh, in a list of its own.
    /// </summary>
    private MergeItemRuntimeData[] known = [];

    public event Action<IReadOnlyList<MergeItemViewData>>? Changed;

    public List<MergeItemViewData> Items => Contents.ConvertAll(picture.CreateItemViewData);

    private List<MergeItemRuntimeData> Contents => stage.Board.RuntimeData.ReserveItems;

    public void Tell(IReadOnlyList<MergeItemViewData> items) => Changed?.Invoke(items);

    public void Refresh()
    {
        known = [.. Contents];
        Tell(Items);
    }

    /// <summary>Where its new things lie on the screen. To be asked before the views are told of the change.</summary>
    public List<(MergeItemViewData Item, Vector2 Position, Vector2 Size)> FindArrivals(MergeBoardChangeSet change)
    {
        List<(MergeItemViewData, Vector2, Vector2)> arrivals = [];
        if (!change.ReserveChanged) return arrivals;
        // Where the thing was last seen comes first, then a cell of the change. If neither can be
        // located, the thing is left out and gets no flight.
        foreach (var item in Contents.Except(known))
            if (picture.LastPlaceOf(item) is { } place && stage.TryLocateItem(place, out var position, out var size)
                || TryLocateChange(change, out position, out size))
                arrivals.Add((picture.CreateItemViewData(item), position, size));
        return arrivals;
    }

    public void Collect(List<(MergeItemViewData Item, Vector2 Position, Vector2 Size)> arrivals)
    {
        foreach (var (item, position, size) in arrivals)
            TryCollect(item, position, size, new Vector2(0, Rise), FlightTime);
    }

    /// <summary>
    /// False when there is no overlay, no target or no flight. MergeRowAdvance then does at once
    /// what arrived would have done.
    /// </summary>
    public bool TryCollect(MergeItemViewData item, Vector2 position, Vector2 size, Vector2 arc, float seconds,
        Action? arrived = null) =>
        stage.Overlay is { } overlay && overlay.TryGetReserveTargetWorldPosition(out var target)
        && flights.TryStart(MergeFlight.Play,
            ended => overlay.TryPlayItemFlight(item, position, target, size, arc, seconds, 1, 1, ended), arrived);

    /// <summary>What a merge left over comes from there.</summary>
    private bool TryLocateChange(MergeBoardChangeSet change, out Vector2 position, out Vector2 size)
    {
        // Goes backwards, so that of three changed cells the last that can be located wins.
        for (var i = change.ChangedCellCount - 1; i >= 0; i--)
            if (stage.TryLocateItem(change.GetChangedCell(i), out position, out size)) return true;
        position = size = default;
        return false;
    }
}
