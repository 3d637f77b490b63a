namespace LumoGame;

/// <summary>Which skins must be unlocked with diamonds or an advertisement, and at what price.</summary>
public static class IAPLockTaskHelper
{
    public static bool IsLockItem(int itemID) => ProxyManager.userProxy.Model.IAPLockTaskItemIDList.Contains(itemID);

    public static int GetUnlockDiamondCount(int SkinId) =>
        ProxyManager.LockTaskDiamondProxy.GetLockTaskDiamondCount(SkinId);

    /// <summary>
    /// Locks one look of a task when it is first started. Starting it again locks nothing more, nor what was
    /// bought.
    /// </summary>
    public static void AddIAPLockItem(DressUpSectionModel entry)
    {
        var id = DressUpHelper.GetIAPLockID(entry.task);
        if (id < 0 || id == 0 && entry.skins.Length == 0 || !ProxyManager.LockTaskDiamondProxy.NoteStart(entry.task.Id))
            return;
        ProxyManager.userProxy.AddIAPLockID(id > 0
            ? id
            : entry.skins[App.Current.Rules.Range(0, entry.skins.Length)].Id);
    }

    /// <summary>No server sets prices at present, so nothing is asked for and nothing is answered.</summary>
    public static void RequestData(string[] keyArr, Action? success) { }

    public static void IAPUnlockTaskItem(int skinId) => ProxyManager.userProxy.RemoveIAPLockID(skinId);
}
