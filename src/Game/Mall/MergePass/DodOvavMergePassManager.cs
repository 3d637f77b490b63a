namespace LumoGame;

/// <summary>The pass of the floor that is being built.</summary>
[NotBuilt]
public sealed class DodOvavMergePassManager : Singleton<DodOvavMergePassManager>
{
    /// <summary>With the floor whose pass has changed.</summary>
    public event Action<int>? StateChanged;

    /// <summary>With the floor whose pass has never been shown.</summary>
    public event Action<int>? FirstDialogRequested;

    /// <summary>The pass's record is loaded.</summary>
    public bool HasData => false;

    public void Init(bool isNewDodOvavData) { }

    public void OnFloorUnlocked(int floorId) => StateChanged?.Invoke(floorId);

    public bool RecordSuccessMerge(int floorId, int itemId)
    {
        FirstDialogRequested?.Invoke(floorId);
        return false;
    }

    /// <summary>Whether that product has opened the premium row of the present floor.</summary>
    public bool RecordPurchaseSuccess(int shopId) => false;

    public bool IsPassActive(int floorId) => false;

    public bool CanShowFirstDialog(int floorId) => false;

    public bool CanShowDailyDialog(int floorId) => false;

    public int GetClaimableRewardCount(int floorId) => 0;

    public bool TryClaimFinalRewards(int floorId, out List<RewardItem> rewards)
    {
        rewards = [];
        return false;
    }
}
