namespace LumoGame;

/// <summary>The floors one above the other, and what is drawn of them.</summary>
[NotBuilt]
public sealed class MallFloorStack : MallPart
{
    public IReadOnlyList<DodOvavFloor> All => [];

    /// <summary>Moved by the scroll view; holds the floors and the street.</summary>
    public Node Root => Node;

    public void RefreshFloors() { }

    public DodOvavFloor? GetFloorViewById(int floorId) => null;

    /// <summary>The floor that is being built.</summary>
    public DodOvavFloor? GetCollectingFloorView() => null;

    public DodOvavFloorState GetDisplayedFloorState(DRDodOvavFloor floor) => DodOvavFloorState.Locked;

    public int GetDisplayedFloorProgress(DRDodOvavFloor floor) => 1;

    public void FocusCollectingFloor() { }

    public void FocusFloor(DodOvavFloor floor) { }

    public void RefreshProductionCountdowns() { }

    public void RefreshAmbientNpc() { }
}
