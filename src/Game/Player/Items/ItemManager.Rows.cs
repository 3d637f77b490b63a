namespace LumoGame;

public sealed partial class ItemManager
{
    public static bool ItemIsCoin(int id) => id == Constant.Item.Coin;

    public static bool ItemIsDiamond(int id) => id == Constant.Item.Diamond;

    public static bool IDIsTimeLimitType(int rewardID) => Constant.Item.ItemIdIsTimeLimit(rewardID);

    public static Sprite? GetItemIcon(int id) => Instance.GetItem(id) is { } row ? BuiltinResources.Load<Sprite>(row.IconM) : null;

    public DRItem? GetItem(int id) => GameEntry.DataTable.Row<DRItem>(id);

    public DRItem? GetItem(string name) => GameEntry.DataTable.Rows<DRItem>().FirstOrDefault(row => row.Name == name);

    public string? GetItemImg(string name) => GetItem(name)?.IconM;
}
