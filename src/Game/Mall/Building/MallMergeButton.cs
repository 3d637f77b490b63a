namespace LumoGame;

/// <summary>The way from the floor that is being built to its merge board.</summary>
[NotBuilt]
public sealed class MallMergeButton : MallPart
{
    public bool TryOpenMergeEntry() => false;

    public void AttachMergeButtonToCollectingFloor() { }

    public void DetachMergeButton() { }

    public void SetMergeMaskVisible(bool visible) { }

    public void PlayMergeControlsHideAnimation() { }

    public void ResetMergeControls() { }

    public void SetMergeControlInteraction(bool interactable) { }
}
