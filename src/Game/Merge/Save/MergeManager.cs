namespace Merge;

/// <summary>Owns what lasts of the merge board: the record, the entered floor's board and the gift boxes.</summary>
public sealed partial class MergeManager : TSingleton<MergeManager>, IMergeMaxLevelGuideTracker
{
    public const string SaveKey = "BrioMergeData_Save",
        GiftBoxConfigPath = "DodOvav/MergeConfig/GiftBoxConfig/GiftBoxConfig.asset";
    public const int BubbleDurationSeconds = 180;

    private const string BoardConfigPathFormat = "DodOvav/MergeConfig/BoardConfig/{0}.asset",
        DamagedBoardKey = SaveKey + ".board.broken";

    private readonly MergeGiftBoxWallet giftBoxWallet;

    private MergeManager()
    {
        giftBoxWallet = new MergeGiftBoxWallet(() => Data, SaveData);
        settlement = new MergeSettlement(this);
    }

    /// <summary>None before <see cref="Init"/>.</summary>
    public MergeSaveData? Data { get; private set; }

    public bool IsInit => Data is not null;

    /// <summary>None while no floor is entered.</summary>
    public MergeBoardModel? CurrentBoard { get; private set; }

    public int CurrentShopId => CurrentBoard?.ShopId ?? 0;

    [MemberNotNullWhen(true, nameof(CurrentBoard))]
    public bool IsEntryShop => CurrentBoard is not null;

    /// <summary>Reads the record once, or begins a new one. A damaged one is kept aside.</summary>
    public void Init()
    {
        if (IsInit) return;
        Data = GameEntry.Setting.GetObject<MergeSaveData>(SaveKey) ?? new MergeSaveData();
        SaveData();
    }

    /// <summary>Costs next to nothing: the record is written once, at the end of the frame.</summary>
    public void SaveData()
    {
        if (Data is not null) GameEntry.Setting.KeepObject(SaveKey, Data);
    }

    public void SaveCurrentBoard()
    {
        if (Data is null || CurrentBoard is null) return;
        Data.currentBoardData = MergeBoardArchive.CreateBoardSaveData(CurrentBoard, GetBoardSaveData(CurrentShopId));
        SaveData();
    }

    /// <summary>None where another floor's board is stored, or none at all.</summary>
    public MergeBoardSaveData? GetBoardSaveData(int shopId) =>
        shopId > 0 && Data?.currentBoardData is { } board && board.shopId == shopId ? board : null;

    /// <summary>One floor has to be left before another is entered.</summary>
    public bool CanEnterShop(int shopId) => shopId > 0 && IsInit && !IsEntryShop;

    /// <summary>
    /// Makes the floor's board the current one: as it was left, or a new one. It saves itself after every change.
    /// </summary>
    public void EnterShop(int shopId)
    {
        if (!CanEnterShop(shopId) || LoadBoardConfig(shopId) is not { } config) return;
        CurrentBoard = GetBoardSaveData(shopId) is { } saved
            ? Restore(saved, config)
            : MergeBoardArchive.CreateBoardFromConfig(config);
        if (CurrentBoard is null) return;
        SaveCurrentBoard();
        CurrentBoard.Changed += OnCurrentBoardChanged;
        foreach (var item in CurrentBoard.CollectSettleableItems())
            DodOvavManager.Instance.DiscoverCollectionItem(shopId, item.ItemId);
    }

    public void ExitShop()
    {
        if (CurrentBoard is null) return;
        SaveCurrentBoard();
        CurrentBoard.Changed -= OnCurrentBoardChanged;
        CurrentBoard = null;
        ResetEndgameSettlementState();
    }

    public static MergeBoardConfig? LoadBoardConfig(int shopId) =>
        GameEntry.Resource.LoadAssetSync<MergeBoardConfig>(AssetUtility.GetAsset(string.Format(BoardConfigPathFormat,
            shopId)));

    /// <summary>
    /// A board that can't be read must not close its floor: it is kept aside, and the player begins with a new one.
    /// </summary>
    private static MergeBoardModel? Restore(MergeBoardSaveData saved, MergeBoardConfig config)
    {
        if (MergeBoardArchive.CreateBoardFromSaveData(saved, config) is { } board) return board;
        Log.Warning($"The saved merge board of floor {saved.shopId} makes no sense; "
            + $"it is kept as \"{DamagedBoardKey}\", and the floor begins anew.");
        GameEntry.Setting.SetObject(DamagedBoardKey, saved);
        board = MergeBoardArchive.CreateBoardFromConfig(config);
        if (board is not null) board.RuntimeData.OpenedGiftBoxCount = Math.Max(0, saved.openedGiftBoxCount);
        return board;
    }

    private void OnCurrentBoardChanged(MergeBoardChangeSet change) => SaveCurrentBoard();
}
