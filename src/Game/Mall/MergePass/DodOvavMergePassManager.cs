namespace LumoGame;

/// <summary>
/// The pass of the floor that is being built. The first merge of a certain thing starts it; from then on each of its
/// tasks is done by merging one thing once, and pays a free reward and, in the row that is bought, another.
/// </summary>
public sealed partial class DodOvavMergePassManager : Singleton<DodOvavMergePassManager>
{
    public const string SaveKey = "DodOvavMERGEPASSDATAKEY";

    private const string FirstShownKey = "HasShowDodOvavMergePassDialog";

    private Saved<MergePassData>? saved;

    /// <summary>With the floor whose pass has changed.</summary>
    public event Action<int>? StateChanged;

    /// <summary>With the floor whose pass has never been shown.</summary>
    public event Action<int>? FirstDialogRequested;

    /// <summary>Read with the mall's record.</summary>
    public MergePassData Record
    {
        get
        {
            Mall.TryInit();
            return saved!.Value;
        }
    }

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static DataTable<DRDodOvavFloor> Floors => GameEntry.DataTable.Rows<DRDodOvavFloor>();

    private static bool HasShownFirst
    {
        get => GameEntry.Setting.GetBool(FirstShownKey);
        set => GameEntry.Setting.SetBool(FirstShownKey, value);
    }

    /// <summary>The mall's record has been read, or made.</summary>
    public void Init(bool isNewDodOvavData)
    {
        saved = new Saved<MergePassData>(SaveKey);
        if (!isNewDodOvavData && saved.Value is { hasCheckedLegacyProgress: false, currentFloorId: 0 }) CatchUp();
        saved.Change(static data => data.hasCheckedLegacyProgress = true);
    }

    /// <summary>Building begins on that floor, and its pass can start.</summary>
    public void OnFloorUnlocked(int floorId)
    {
        var old = Record;
        saved!.Value = new MergePassData
        {
            hasCheckedLegacyProgress = true, unlockPassCount = old.unlockPassCount,
            purchasePremiumCount = old.purchasePremiumCount,
        };
        HasShownFirst = false;
        SaveAndTell(floorId);
    }

    /// <summary>Its pass runs from now on. Neither saves nor tells.</summary>
    public void ActivatePass(int floorId)
    {
        Record.currentFloorId = floorId;
        Record.unlockPassCount++;
    }

    /// <summary>A thing was made on that floor's board. True when it has started the pass or done a task.</summary>
    public bool RecordSuccessMerge(int floorId, int itemId)
    {
        if (!Mall.IsEnable || !TryGetPassFloorConfig(floorId, out var floor) || !IsCurrentFloorAvailable(floorId))
            return false;
        var starts = Record.currentFloorId == 0;
        if (starts ? itemId != floor.Trigger_Item || Mall.IsCurrentMaxProgress() : !IsPassActive(floorId)) return false;
        if (starts) ActivatePass(floorId);
        var done = GetPassRewardConfigs(floorId)
            .Where(task => task.Unlock_Item_ID == itemId && !IsTaskCompleted(floorId, task.Id)).ToList();
        Record.hasCompletedIdList.AddRange(done.Select(static task => task.Id));
        var news = starts || done.Count > 0;
        if (news) SaveAndTell(floorId);
        if (!HasShownFirst) FirstDialogRequested?.Invoke(floorId);
        return news;
    }

    /// <summary>None for a floor without a pass, and for all but the one that is built.</summary>
    public bool TryGetPassFloorConfig(int floorId, [NotNullWhen(true)] out DRDodOvavFloor? floor)
    {
        floor = floorId == Mall.CurrentFloorId ? Floors.Find(floorId) : null;
        if (floor is not { Trigger_Item: > 0 } || !Tasks(floorId).Any()) floor = null;
        return floor is not null;
    }

    public IReadOnlyList<DRDodOvavMergePassReward> GetPassRewardConfigs(int floorId) =>
        TryGetPassFloorConfig(floorId, out _) ? [.. Tasks(floorId)] : [];

    public bool TryGetPassRewardConfig(int floorId, int taskId,
        [NotNullWhen(true)] out DRDodOvavMergePassReward? task) =>
        (task = GetPassRewardConfigs(floorId).FirstOrDefault(row => row.Id == taskId)) is not null;

    public bool IsPassActive(int floorId) => floorId > 0 && floorId == Record.currentFloorId;

    /// <summary>Once its store is to open, a floor's pass neither counts nor sells nor pays.</summary>
    public bool IsCurrentFloorAvailable(int floorId) =>
        Mall.Topics.Record is { PendingStoreOpeningFloorId: < 1, HasCompletedAllReleasedFloors: false } mall
        && floorId == mall.CurrentFloorId && !mall.CompletedFloorIds.Contains(floorId);

    public bool CanClaimInFloor(int floorId) => IsPassActive(floorId) && IsCurrentFloorAvailable(floorId);

    public bool HasPremium(int floorId) => IsPassActive(floorId) && Record.hasPurchasePremium;

    public bool IsTaskCompleted(int floorId, int taskId) =>
        IsPassActive(floorId) && Record.hasCompletedIdList.Contains(taskId)
            && TryGetPassRewardConfig(floorId, taskId, out _);

    public bool HasPlayedTaskCompletion(int floorId, int taskId) =>
        IsPassActive(floorId) && Record.hasPlayedTaskCompletionIdList.Contains(taskId);

    public void MarkTaskCompletionPlayed(int floorId, int taskId)
    {
        if (!IsTaskCompleted(floorId, taskId) || HasPlayedTaskCompletion(floorId, taskId)) return;
        Record.hasPlayedTaskCompletionIdList.Add(taskId);
        saved!.Save();
    }

    public bool CanShowFirstDialog(int floorId) =>
        CanClaimInFloor(floorId) && !HasShownFirst && !Sleeper.MallPass.Rests();

    public void MarkDialogShown(int floorId)
    {
        if (CanClaimInFloor(floorId)) HasShownFirst = true;
    }

    /// <summary>Once a day, until the premium row is bought.</summary>
    public bool CanShowDailyDialog(int floorId) =>
        CanClaimInFloor(floorId) && HasShownFirst && !Record.hasPurchasePremium && !Sleeper.MallPass.Rests()
        && Record.lastDailyDialogDateTicks != TimeUtils.GetToday().Ticks;

    public void MarkDailyDialogShown(int floorId)
    {
        if (CanShowDailyDialog(floorId))
            saved!.Change(static data => data.lastDailyDialogDateTicks = TimeUtils.GetToday().Ticks);
    }

    public bool TryGetPurchaseShop(int floorId, [NotNullWhen(true)] out DRShop? shop)
    {
        shop = CanClaimInFloor(floorId) && !Record.hasPurchasePremium && TryGetPassFloorConfig(floorId, out var floor)
            ? GameEntry.DataTable.Row<DRShop>(floor.ShopId)
            : null;
        if (shop is not { Type: (int)ShopType.dodOvav_pass, PurchaseId.Length: > 0 }) shop = null;
        return shop is not null;
    }

    /// <summary>
    /// Whether that product has opened the premium row of the present floor. One that was paid for a store which has
    /// opened before the goods arrived is good for the store that is built now.
    /// </summary>
    /// <param name="granted">Hears what it has paid at once.</param>
    public bool RecordPurchaseSuccess(int shopId, Action<List<RewardItem>>? granted = null)
    {
        var floorId = Record.currentFloorId;
        var isLate = Floors.Any(floor => floor.ShopId == shopId
            && Mall.GetFloorState(floor) == DodOvavFloorState.Completed);
        var isForSale = TryGetPurchaseShop(floorId, out var shop) && (isLate || shop.Id == shopId);
        if (!isForSale && !(isLate && TryPayLastPass(granted))) return false;
        Record.hasPurchasePremium = true;
        Record.purchasePremiumCount++;
        SaveAndTell(floorId);
        return true;
    }

    private static IEnumerable<DRDodOvavMergePassReward> Tasks(int floorId) =>
        GameEntry.DataTable.Rows<DRDodOvavMergePassReward>().Where(task => task.FloorId == floorId)
            .OrderBy(static task => task.Id);

    private void SaveAndTell(int floorId)
    {
        saved!.Save();
        StateChanged?.Invoke(floorId);
    }

    /// <summary>
    /// The tasks of a floor that was begun without a pass count as far as the player can have done them.
    /// </summary>
    private void CatchUp()
    {
        var (floorId, progress) = (Mall.CurrentFloorId, Mall.CurrentProgress);
        if (!TryGetPassFloorConfig(floorId, out var floor) || !IsCurrentFloorAvailable(floorId)
            || Mall.IsCurrentMaxProgress())
            return;
        var things = GameEntry.DataTable.Rows<DRBrioMergeItems>();
        if (progress < (things.Find(floor.Trigger_Item)?.Level ?? int.MaxValue)) return;
        ActivatePass(floorId);
        Record.hasCompletedIdList =
            [.. from task in Tasks(floorId) where things.Find(task.Unlock_Item_ID) is { } thing
                && WasMade(thing) select task.Id];

        bool WasMade(DRBrioMergeItems thing) => (MergeItemType)thing.ItemType switch
        {
            MergeItemType.A => thing.Level <= progress,
            MergeItemType.B => Mall.Topics.Book.IsFloorCollectionItemDiscovered(floorId, thing.Id),
            _ => false,
        };
    }
}
