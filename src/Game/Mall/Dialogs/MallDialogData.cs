namespace LumoGame;

// What the mall's dialogs are opened with, by those who stand in other folders.

[NotBuilt]
public sealed class DodOvavShopCompletedDialog : BaseDialog
{
    public sealed record Data(DRDodOvavFloor FloorConfig, Action? OnClosed);
}

[NotBuilt]
public sealed class DodOvavUnlockFloorItemDialog : BaseDialog
{
    /// <param name="OnContinue">With the step and its thing's picture.</param>
    public sealed record DialogData(int Progress, Action<int, Sprite?>? OnContinue);
}

[NotBuilt]
public sealed class DodOvavNewStorePreviewDialog : BaseDialog
{
    /// <param name="OnGo">With the floor's id, when the player wants to build it.</param>
    public sealed record DialogData(DRDodOvavFloor Floor, Action<int>? OnGo);
}
