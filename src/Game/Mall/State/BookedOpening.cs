namespace LumoGame;

/// <summary>
/// A finished store opens in three steps: it is booked, settled with all that it brings, and shown. The game may be
/// killed between any two.
/// </summary>
public sealed class BookedOpening(DodOvavManager mall) : MallTopic(mall)
{
    private MallFloors Floors => Topics.Floors;

    /// <summary>Whether the store that is being built may open now. Nothing is booked yet.</summary>
    public bool Request()
    {
        if (Data.PendingStoreOpeningFloorId > 0 || !Floors.IsFull || Floors.Current is not { } floor) return false;
        // It may be the floor's pass that is being paid for.
        if (IAPManager.Instance.IsBuying) return false;
        Topics.Reports.TellFloorCompleted(floor);
        return true;
    }

    /// <summary>Booked twice is booked once.</summary>
    public bool Book(int floorId)
    {
        if (floorId < 1) return false;
        if (Data.PendingStoreOpeningFloorId == floorId) return true;
        if (Data.PendingStoreOpeningFloorId > 0 || !IsFinished(floorId) || Data.CompletedFloorIds.Contains(floorId))
            return false;
        Data.PendingStoreOpeningFloorId = floorId;
        Topics.Book.EnterStore(floorId);
        Mall.Save();
        Tell(Constant.Event.OnDodOvavCollectionChanged);
        return true;
    }

    /// <summary>Opens the booked store, unless that has happened before, and tells what is to be shown.</summary>
    public bool Settle(out DRDodOvavFloor? opened, out DRDodOvavFloor? next)
    {
        opened = null;
        next = null;
        var booked = Data.PendingStoreOpeningFloorId;
        if (booked < 1) return false;
        if (FloorRows.Find(booked) is not { } floor || !(Data.CompletedFloorIds.Contains(booked) || IsFinished(booked)))
        {
            if (FloorRows.Find(booked) is not null)
                Log.Warning($"Invalid DodOvav store opening state. FloorId:{booked}");
            MarkShown(booked);
            return false;
        }
        var isNew = Topics.Prosperity.TryRegisterCompletedFloor(floor);
        var startsProduction = isNew && Topics.Production.EnsureProductionState(floor.Id);
        if (isNew && FloorRows.After(floor.FloorLevel) is { } above) Floors.SetCurrentFloor(above.Id, above.FloorLevel);
        if (Floors.Current is { } current && current.FloorLevel > floor.FloorLevel) next = current;
        else if (!MallFloors.HasHigherConfiguredFloor(floor.FloorLevel)) Data.HasCompletedAllReleasedFloors = true;
        opened = floor;
        Mall.Save();
        // Comes last: an error in the orders must not keep the next floor away.
        var bringsOrders = isNew && Topics.Orders.Ensure();
        if (startsProduction) Tell(Constant.Event.OnDodOvavProductionChanged, floor.Id);
        if (bringsOrders) Tell(Constant.Event.OnDodOvavOrderChanged, 0);
        return true;
    }

    public void MarkShown(int floorId)
    {
        if (Data.PendingStoreOpeningFloorId != floorId) return;
        Data.PendingStoreOpeningFloorId = 0;
        Mall.Save();
    }

    private bool IsFinished(int floorId) =>
        floorId == Floors.Current?.Id && floorId == Data.CurrentFloorId && Floors.IsFull;
}
