namespace LumoGame;

public sealed partial class ItemManager
{
    public static bool ItemIsCoin(int id) => id == Constant.Item.Coin;

    public static bool ItemIsDiamond(int id) => id == Constant.Item.Diamond;

    public static bool IDIsTimeLimitType(int rewardID) => Constant.Item.ItemIdIsTimeLimit(rewardID);

    public static Sprite? GetItemIcon(int id) => Instance.GetItem(id) is { } row ? BuiltinResources.Load<Sprite>(row.IconM) : null;

    /// <summary>The item's picture; the merge gift box looks like the mall's current floor.</summary>
    public static Sprite? GetSprite(int rewardID)
    {
        if (rewardID != Constant.Item.MergeGiftBox) return GetItemIcon(rewardID);
        var prefix = DodOvavManager.Instance.GetCurrentFloorAssetPrefix();
        if (string.IsNullOrEmpty(prefix)) throw new InvalidOperationException("AssetPrefix is null or empty");
        return AssetUtility.LoadAssetSync<Sprite>(string.Format(Instance.GetItem(rewardID)!.IconM, prefix));
    }

    public DRItem? GetItem(int id) => GameEntry.DataTable.Row<DRItem>(id);

    public DRItem? GetItem(string name) => GameEntry.DataTable.Rows<DRItem>().FirstOrDefault(row => row.Name == name);

    public string? GetItemImg(string name) => GetItem(name)?.IconM;
}
