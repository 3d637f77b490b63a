namespace LumoGame;

/// <summary>Shows a finished store and the floor that arrives above it.</summary>
[NotBuilt]
public sealed class StoreOpening : MallPart
{
    public bool IsPlaying => false;

    public void PlayFloorFinishThenExpand(DRDodOvavFloor? completedFloor, DRDodOvavFloor? newFloor) { }

    /// <summary>Whether the player may scroll, as far as guides and presentations go.</summary>
    public bool ShouldEnableDodOvavScrollRect() => true;

    public void TryOpenNewStorePreviewDialogNextFrame() { }

    public void PlayExpandFloorEffect(Node floor) { }

    public void StopExpandFloorEffect() { }
}
