namespace Merge;

/// <summary>
/// Merging builds the floor: each merge counts for its pass, and the first one of every next level moves the floor on.
/// </summary>
internal sealed class MergeDodOvavProgressBridge(int shopId)
{
    private bool isActive;

    public void Activate()
    {
        if (isActive) return;
        isActive = true;
        GameEntry.Event.Subscribe(MergeItemMergedEventArgs.EventId, OnMergeItemMerged);
    }

    public void Deactivate()
    {
        if (!isActive) return;
        isActive = false;
        GameEntry.Event.Unsubscribe(MergeItemMergedEventArgs.EventId, OnMergeItemMerged);
    }

    private void OnMergeItemMerged(object? sender, FrameworkEventArgs args)
    {
        if (args is not MergeItemMergedEventArgs merged || merged.ShopId != shopId) return;
        DodOvavMergePassManager.Instance.RecordSuccessMerge(shopId, merged.ItemId);
        var mall = DodOvavManager.Instance;
        if (merged.ItemType != MergeItemType.A || mall.CurrentFloorId != shopId || mall.IsCurrentMaxProgress()
            || merged.MergedLevel != mall.CurrentProgress + 1) return;
        var progress = mall.AddProgress();
        TLog.dodovav_deco_upgrade(shopId, merged.ItemId);
        EventManager.Instance.NotifyEvent(Constant.Event.OnDodOvavMergeLevelUp, progress);
    }
}
