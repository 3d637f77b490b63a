/*
 * Keeps finished goods as entries of product and count in the mall's saved record. Each change is
 * checked in full before anything is altered: storing goes through ValidateWarehouseStore,
 * consuming through TryBuildConsumeAmounts and then ApplyWarehouseConsumeAmountsWithoutSave. Add
 * and Consume wrap these steps, save and raise the change event; a caller of the WithoutSave
 * methods has to do both itself. Lookups take the first entry of a product, so the code relies on
 * one entry for each, which Ensure restores after loading.
 */
using static LumoGame.DodOvavWarehouseConsumeResult;

namespace LumoGame;

/// <summary>
/// What the stores have made and nobody has ordered yet: a place for each product, for any number of it.
/// </summary>
public sealed class MallWarehouse(DodOvavManager mall) : MallTopic(mall)
{
    public List<DodOvavWarehouseItemData> Items => Data.WarehouseItems;

    public static DRDodOvavProduct? Product(int productId) => GameEntry.DataTable.Row<DRDodOvavProduct>(productId);

    /// <summary>Drops what is no product and joins what lies in two places, the later of which it keeps.</summary>
    public override bool Ensure()
    {
        // Grouping runs backwards so that a product takes the place of its last entry, and the
        // second Reverse restores the order: 101:2, 102:5, 101:3 becomes 102:5, 101:5.
        var sums =
            from item in Enumerable.Reverse(Items)
            where item is { ProductId: > 0, Count: > 0 }
            group (long)item.Count by item.ProductId into counts
            let sum = Math.Min(int.MaxValue, counts.Sum())
            select new DodOvavWarehouseItemData { ProductId = counts.Key, Count = (int)sum };
        var sound = sums.Reverse().ToList();
        // Dropping or joining shortens the list, so an equal length proves that nothing needed
        // repair.
        if (sound.Count == Items.Count) return false;
        Data.WarehouseItems = sound;
        return true;
    }

    public int Count(int productId) => Find(productId)?.Count ?? 0;

    public DodOvavWarehouseStoreResult ValidateWarehouseStore(int productId, int count)
    {
        if (count < 1) return DodOvavWarehouseStoreResult.InvalidCount;
        if (Product(productId) is null) return DodOvavWarehouseStoreResult.InvalidProduct;
        // The slot limit counts only for a product that has no entry yet; more of a held one fits
        // even when all slots are used.
        if (Find(productId) is not { } held)
            return Items.Count < DodOvavManager.WarehouseSlotCapacity
                ? DodOvavWarehouseStoreResult.Success
                : DodOvavWarehouseStoreResult.WarehouseFull;
        // Subtracting avoids the overflow that adding would cause: with 2147483600 held, 47 more
        // fit and 50 are refused.
        return int.MaxValue - held.Count < count
            ? DodOvavWarehouseStoreResult.StackOverflow
            : DodOvavWarehouseStoreResult.Success;
    }

    /// <summary>Neither saves nor tells.</summary>
    public DodOvavWarehouseStoreResult TryAddWarehouseProductWithoutSave(int productId, int count)
    {
        var result = ValidateWarehouseStore(productId, count);
        if (result != DodOvavWarehouseStoreResult.Success) return result;
        if (Find(productId) is { } held) held.Count += count;
        else Items.Add(new() { ProductId = productId, Count = count });
        return result;
    }

    public DodOvavWarehouseStoreResult Add(int productId, int count)
    {
        var result = TryAddWarehouseProductWithoutSave(productId, count);
        if (result != DodOvavWarehouseStoreResult.Success) return result;
        Mall.Save();
        Tell(Constant.Event.OnDodOvavWarehouseChanged, productId, count);
        return result;
    }

    /// <summary>Adds up what is asked for, and whether all of it is there.</summary>
    public DodOvavWarehouseConsumeResult TryBuildConsumeAmounts(IReadOnlyList<DodOvavProductAmount>? products,
        out Dictionary<int, int> amounts)
    {
        amounts = [];
        if (products is null or [] || products.Any(static asked => asked.ProductId < 1 || asked.Count < 1))
            return InvalidCount;
        foreach (var same in products.GroupBy(static asked => asked.ProductId))
        {
            // Requests for the same product are summed first, so 101:2 and 101:3 need 5 in stock
            // together; long keeps the sum itself from overflowing.
            var sum = same.Sum(static asked => (long)asked.Count);
            if (sum > int.MaxValue) return InvalidCount;
            amounts[same.Key] = (int)sum;
        }
        return amounts.All(pair => Count(pair.Key) >= pair.Value) ? Success : InsufficientProduct;
    }

    /// <summary>Only for what <see cref="TryBuildConsumeAmounts"/> has found there. Neither saves nor tells.</summary>
    public void ApplyWarehouseConsumeAmountsWithoutSave(Dictionary<int, int> amounts)
    {
        foreach (var (productId, count) in amounts) Find(productId)!.Count -= count;
        // An emptied entry would go on occupying a slot.
        Items.RemoveAll(static item => item.Count == 0);
    }

    public DodOvavWarehouseConsumeResult Consume(IReadOnlyList<DodOvavProductAmount>? products)
    {
        var result = TryBuildConsumeAmounts(products, out var amounts);
        if (result != Success) return result;
        ApplyWarehouseConsumeAmountsWithoutSave(amounts);
        Mall.Save();
        Tell(Constant.Event.OnDodOvavWarehouseChanged);
        return result;
    }

    private DodOvavWarehouseItemData? Find(int productId) => Items.Find(item => item.ProductId == productId);
}
