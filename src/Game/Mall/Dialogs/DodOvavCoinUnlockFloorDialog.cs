namespace LumoGame;

[NotBuilt]
public sealed class DodOvavCoinUnlockFloorDialog : BaseDialog
{
    public sealed record DialogData(DRDodOvavFloor Floor, Action? OnUnlocked);
}
