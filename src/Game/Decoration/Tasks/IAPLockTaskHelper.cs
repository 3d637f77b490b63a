namespace LumoGame;

/// <summary>Which skins must be unlocked with diamonds or an advertisement, and at what price.</summary>
public static class IAPLockTaskHelper
{
    public static bool IsLockItem(int itemID) => ProxyManager.userProxy.Model.IAPLockTaskItemIDList.Contains(itemID);

    public static int GetUnlockDiamondCount(int SkinId) => ProxyManager.LockTaskDiamondProxy.GetLockTaskDiamondCount(SkinId);

    public static void IAPUnlockTaskItem(int skinId) => ProxyManager.userProxy.RemoveIAPLockID(skinId);
}
