namespace LumoGame;

/// <summary>Items that no other record counts.</summary>
public sealed class ItemModel
{
    public List<Item> items = [];

    public sealed record Item(int itemId, int count);
}

/// <summary>Keeps the list of owned items. Nothing is granted into it: every reward has a keeper of its own.</summary>
public sealed class ItemProxy(string proxyName) : BaseProxy<ItemModel>(proxyName)
{
    public ItemModel.Item? GetItem(int itemId) => Model.items.Find(item => item.itemId == itemId);

    public int ItemCount(int itemId) => GetItem(itemId)?.count ?? 0;

    /// <summary>How many were taken in: none, see above.</summary>
    public int AddItem(int itemId, int count) => 0;
}
