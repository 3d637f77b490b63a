namespace LumoGame;

public sealed partial class DodOvavManager
{
    /// <summary>From below.</summary>
    public List<DRDodOvavFloor> GetAllFloorConfigs() => [];

    /// <summary>Those that the building shows.</summary>
    public List<DRDodOvavFloor> GetUnlockedFloorConfigs() => [];

    public bool TryGetCurrentFloorConfig([NotNullWhen(true)] out DRDodOvavFloor? floor) => (floor = null) is not null;

    public DodOvavFloorState GetFloorState(DRDodOvavFloor? floor) => DodOvavFloorState.Locked;

    public int GetCurrentCompleteProgress() => 1;

    public int AddProgress() => DefaultProgress;

    public int SetCurrentProgressToMax() => DefaultProgress;

    public bool IsCurrentMaxProgress() => false;

    /// <summary>The first two steps clean the floor; its things begin with the third.</summary>
    public static int GetDecorationProgress(int progress) => Math.Max(0, progress - 2);

    public bool HasAvailableMergeContent() => false;

    public bool RequestCurrentFloorStoreOpening() => false;

    public bool TryCommitCurrentFloorStoreOpening(int floorId) => false;

    public bool TryPreparePendingStoreOpening(out DRDodOvavFloor? completedFloor, out DRDodOvavFloor? nextFloor)
    {
        (completedFloor, nextFloor) = (null, null);
        return false;
    }

    public void CompletePendingStoreOpening(int floorId) { }

    public DodOvavFloorUnlockResult TryUnlockFloorWithCoin(int floorId) => DodOvavFloorUnlockResult.InvalidState;

    public bool HasCompletedAllReleasedFloors() => false;

    public bool ShouldShowComingSoonFloor() => false;

    public void MarkFloorComingSoonDialogShown() { }

    public bool TryGetPendingNewStorePreview([NotNullWhen(true)] out DRDodOvavFloor? floor) => (floor = null) is not null;

    public bool TryActivateNewStoreFloor(int floorId) => false;

    public Sprite? GetFloorMergeItemSprite(DRDodOvavFloor? floor, int progress) => null;

    public Sprite? GetCurrentFloorMergeItemSprite(int progress) => null;

    public Sprite? GetFloorDecorationIcon(DRDodOvavFloor? floor, int progress) => null;

    public Sprite? GetCurrentFloorDecorationIcon(int progress) => null;

    public Sprite? GetFloorCleanDecorationIcon(DRDodOvavFloor? floor) => null;

    public Sprite? GetCurrentFloorCleanDecorationIcon() => null;

    /// <summary>The store's theme, such as "Florist"; empty for none.</summary>
    public string GetCurrentFloorAssetPrefix() => "";

    public static string GetThemeColorStr(DRDodOvavFloor? floor) => "";
}
