namespace LumoGame;

/// <summary>What a tool or a board booster costs and is called, by its item id.</summary>
public sealed class DRBooster : DataRow
{
    /// <summary>Diamonds for three.</summary>
    public int Price { get; private set; }

    public int ShopId { get; private set; }
    public string Name { get; private set; } = "";
    public string Offer { get; private set; } = "";
    public string Use { get; private set; } = "";

    public static DRBooster Of(BoosterType type) =>
        GameEntry.DataTable.Row<DRBooster>(BoosterHelper.GetItemIdByBoosterType(type))!;
}
