namespace Merge;

/// <summary>Owns what lasts of the merge board: the record, the entered floor's board and the gift boxes.</summary>
[NotBuilt]
public sealed partial class MergeManager : TSingleton<MergeManager>, IMergeMaxLevelGuideTracker
{
    public const string SaveKey = "BrioMergeData_Save";

    private MergeManager() { }

    /// <summary>With the new number.</summary>
    public event Action<int>? GiftBoxCountChanged;

    /// <summary>None before <see cref="Init"/>.</summary>
    public MergeSaveData? Data { get; private set; }

    public bool IsInit => Data is not null;

    /// <summary>None while no floor is entered.</summary>
    public MergeBoardModel? CurrentBoard { get; private set; }

    public int CurrentShopId => CurrentBoard?.ShopId ?? 0;

    public int GiftBoxCount => 0;

    public void Init() { }

    public void SaveData() { }

    public void SaveCurrentBoard() { }

    public void EnterShop(int shopId) { }

    public void ExitShop() { }

    /// <summary>The gift boxes of a won level of that difficulty.</summary>
    public int GiftBoxesOf(int position) =>
        TryGetLevelGiftBoxRewardCount(position == LevelPosition.Hard, position == LevelPosition.SuperHard, out var count) ? count : 0;

    public bool TryGetLevelGiftBoxRewardCount(bool isHardLevel, bool isSuperHardLevel, out int count)
    {
        count = 0;
        return false;
    }

    public void TryAddGiftBoxCount(int count) => GiftBoxCountChanged?.Invoke(GiftBoxCount);

    public bool HasShown(int shopId, MergeItemType itemType) => false;

    public bool TryMarkShown(int shopId, MergeItemType itemType) => false;
}
