/*
 * Looks up the table rows, pictures and names of items. Lookups by id go to the row directly,
 * those by name search the table.
 */
namespace LumoGame;

public sealed partial class ItemManager
{
    private const string TextBoosters = "30893";

    public static bool ItemIsCoin(int id) => id == Constant.Item.Coin;

    public static bool ItemIsDiamond(int id) => id == Constant.Item.Diamond;

    public static bool IDIsTimeLimitType(int rewardID) => Constant.Item.ItemIdIsTimeLimit(rewardID);

    /// <summary>
    /// The merge gift box has its own picture and needs no row; another id without a row gives
    /// null.
    /// </summary>
    public static Sprite? GetItemIcon(int id) =>
        id == Constant.Item.MergeGiftBox ? MallArt.GiftBox
        : Instance.GetItem(id) is { } row ? BuiltinResources.Load<Sprite>(row.IconM)
        : null;

    public DRItem? GetItem(int id) => GameEntry.DataTable.Row<DRItem>(id);

    /// <summary>
    /// Of several rows with one name the first counts; without a match it is null.
    /// </summary>
    public DRItem? GetItem(string name) => GameEntry.DataTable.Rows<DRItem>().FirstOrDefault(row => row.Name == name);

    public string? GetItemImg(string name) => GetItem(name)?.IconM;

    /// <summary>What a tool is called; the boosters for the board share one name.</summary>
    public string GetLocalizeName(BoosterType type) =>
        (GameEntry.DataTable.Row<DRBooster>(BoosterHelper.GetItemIdByBoosterType(type))?.Name ?? TextBoosters)
            .ToLocalizedString();
}
