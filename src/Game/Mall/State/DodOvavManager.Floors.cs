namespace LumoGame;

public sealed partial class DodOvavManager
{
    private const string PlainTheme = "Theme_";

    private MallFloors Floors => Topics.Floors;

    private BookedOpening Opening => Topics.Opening;

    /// <summary>From below.</summary>
    public List<DRDodOvavFloor> GetAllFloorConfigs()
    {
        if (!GameEntry.DataTable.Has<DRDodOvavFloor>()) Log.Warning("DodOvavFloor data table is not loaded.");
        return [.. GameEntry.DataTable.Rows<DRDodOvavFloor>().FromBelow()];
    }

    /// <summary>Those that the building shows.</summary>
    public List<DRDodOvavFloor> GetUnlockedFloorConfigs() => Floors.Shown();

    public bool TryGetCurrentFloorConfig([NotNullWhen(true)] out DRDodOvavFloor? floor) =>
        (floor = Floors.Current) is not null;

    public DodOvavFloorState GetFloorState(DRDodOvavFloor? floor) => Floors.StateOf(floor);

    /// <summary>Leaves whatever was built before as it is.</summary>
    public void SetCurrentFloor(int floorId, int floorLevel) => Floors.SetCurrentFloor(floorId, floorLevel);

    public int GetCurrentCompleteProgress() => Floors.FullProgress;

    public int AddProgress() => Floors.Advance(1);

    public int SetCurrentProgressToMax() => Floors.Advance(Floors.FullProgress);

    public bool IsCurrentMaxProgress() => Floors.IsFull;

    /// <summary>What the chest at the end of the present floor's steps holds; nothing once it was paid.</summary>
    public List<RewardItem> GetCompletionRewards() => Floors.CompletionRewards();

    /// <summary>The floor is full, but its chest was never opened.</summary>
    public bool OwesCompletion => Floors.IsFull && Floors.CompletionRewards().Count > 0;

    /// <summary>Grants what a full floor owes, once.</summary>
    public List<RewardItem> PayCompletion(string source) => Floors.PayCompletion(source);

    /// <summary>The first two steps clean the floor; its things begin with the third.</summary>
    public static int GetDecorationProgress(int progress) => Math.Max(0, progress - 2);

    public int GetCurrentDecorationProgress() => GetDecorationProgress(CurrentProgress);

    public bool HasAvailableMergeContent() => Floors.HasMergeContent();

    public bool RequestCurrentFloorStoreOpening() => Opening.Request();

    public bool TryCommitCurrentFloorStoreOpening(int floorId) => Opening.Book(floorId);

    /// <summary>
    /// Opens the booked store if that is still to be done. It stays booked until
    /// <see cref="CompletePendingStoreOpening"/>.
    /// </summary>
    public bool TryPreparePendingStoreOpening([NotNullWhen(true)] out DRDodOvavFloor? completedFloor,
        out DRDodOvavFloor? nextFloor) =>
        Opening.Settle(out completedFloor, out nextFloor);

    /// <summary>It has been shown.</summary>
    public void CompletePendingStoreOpening(int floorId) => Opening.MarkShown(floorId);

    public DodOvavFloorUnlockResult TryUnlockFloorWithCoin(int floorId) => Floors.Buy(floorId);

    public bool HasCompletedAllReleasedFloors() => Floors.HasFinishedAll;

    public bool ShouldShowComingSoonFloor() => Floors.IsMoreToCome();

    public void MarkFloorComingSoonDialogShown() => Floors.MarkComingSoonShown();

    public bool TryGetPendingNewStorePreview([NotNullWhen(true)] out DRDodOvavFloor? floor) =>
        (floor = Floors.NewlyReleased()) is not null;

    public bool TryActivateNewStoreFloor(int floorId) => Floors.EnterReleased(floorId);

    public Sprite? GetFloorMergeItemSprite(DRDodOvavFloor? floor, int progress) =>
        floor is null || progress < 1 ? null : MallArt.Thing(floor.AssetPrefix, MergeItemType.A, progress);

    public Sprite? GetCurrentFloorMergeItemSprite(int progress) => GetFloorMergeItemSprite(Floors.Current, progress);

    public Sprite? GetFloorDecorationIcon(DRDodOvavFloor? floor, int progress) =>
        floor is null || progress < 1 ? null : MallArt.Decoration(floor.AssetPrefix, progress);

    public Sprite? GetCurrentFloorDecorationIcon(int progress) => GetFloorDecorationIcon(Floors.Current, progress);

    public Sprite? GetFloorCleanDecorationIcon(DRDodOvavFloor? floor) =>
        floor is null ? null : MallArt.Decoration(floor.AssetPrefix, 0);

    public Sprite? GetCurrentFloorCleanDecorationIcon() => GetFloorCleanDecorationIcon(Floors.Current);

    /// <summary>The store's theme, such as "Florist"; empty for none.</summary>
    public string GetCurrentFloorAssetPrefix() => Floors.Current?.AssetPrefix ?? "";

    /// <summary>"Theme_Pink" is "pink".</summary>
    public static string GetThemeColorStr(DRDodOvavFloor? floor)
    {
        var theme = floor?.ThemeUI.Trim() ?? "";
        return (theme.StartsWith(PlainTheme, StringComparison.OrdinalIgnoreCase) ? theme[PlainTheme.Length..] : theme)
            .ToLowerInvariant();
    }

    public string GetCurrentThemeColorStr() => GetThemeColorStr(Floors.Current);
}
