namespace Merge;

/// <summary>Merging builds the floor: each merge counts for its pass, and the first one of every next level moves the floor on.</summary>
internal sealed class MergeDodOvavProgressBridge(int shopId)
{
    private bool isActive;

    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value) return;
            isActive = value;
            if (value) GameEntry.Event.Subscribe(MergeItemMergedEventArgs.EventId, OnMerged);
            else GameEntry.Event.Unsubscribe(MergeItemMergedEventArgs.EventId, OnMerged);
        }
    }

    private void OnMerged(object? sender, FrameworkEventArgs args)
    {
        if (args is not MergeItemMergedEventArgs { ItemId: var itemId, ItemType: var chain, MergedLevel: var level } merged || merged.ShopId != shopId) return;
        DodOvavMergePassManager.Instance.RecordSuccessMerge(shopId, itemId);
        var mall = DodOvavManager.Instance;
        if (chain != MergeItemType.A || mall.CurrentFloorId != shopId || mall.IsCurrentMaxProgress() || level != mall.CurrentProgress + 1) return;
        var progress = mall.AddProgress();
        TLog.dodovav_deco_upgrade(shopId, itemId);
        EventManager.Instance.NotifyEvent(Constant.Event.OnDodOvavMergeLevelUp, progress);
    }
}
