namespace LumoGame;

public sealed partial class DodOvavManager
{
    public const int WarehouseColumnCount = 4, WarehouseRowCount = 5, WarehouseSlotCapacity = WarehouseColumnCount * WarehouseRowCount;

    public int WarehouseUsedSlotCount => 0;

    public int WarehouseRemainingSlotCount => Math.Max(0, WarehouseSlotCapacity - WarehouseUsedSlotCount);

    public bool TryGetProductionSnapshot(int floorId, out DodOvavProductionSnapshot snapshot)
    {
        snapshot = default;
        return false;
    }

    public void FillProductionSnapshots(Dictionary<int, DodOvavProductionSnapshot> snapshotsByFloorId) => snapshotsByFloorId.Clear();

    /// <param name="nextReadyAtUnixSeconds">0 when something is ready, or when nothing is made.</param>
    public bool HasCollectableProduction(out long nextReadyAtUnixSeconds)
    {
        nextReadyAtUnixSeconds = 0;
        return false;
    }

    public bool TryCollectProduction(int floorId, out DodOvavProductionCollectResult result)
    {
        result = DodOvavProductionCollectResult.FloorNotOperating;
        return false;
    }

    public bool TryGetProductionAccelerationSnapshot(int floorId, out DodOvavProductionAccelerationSnapshot snapshot)
    {
        snapshot = default;
        return false;
    }

    public bool CanAccelerateProduction(int floorId, DodOvavProductionAccelerationPayment payment, out DodOvavProductionAccelerateResult result)
    {
        result = DodOvavProductionAccelerateResult.FloorNotOperating;
        return false;
    }

    public bool TryAccelerateProduction(int floorId, DodOvavProductionAccelerationPayment payment, out DodOvavProductionAccelerateResult result) =>
        CanAccelerateProduction(floorId, payment, out result);

    public IReadOnlyList<DodOvavWarehouseItemSnapshot> GetWarehouseItems() => [];

    public int GetWarehouseProductCount(int productId) => 0;

    public static DRDodOvavProduct? GetProductConfig(int productId) => GameEntry.DataTable.Row<DRDodOvavProduct>(productId);

    public bool CanStoreWarehouseProduct(int productId, int count, out DodOvavWarehouseStoreResult result)
    {
        result = DodOvavWarehouseStoreResult.InvalidProduct;
        return false;
    }

    public bool TryAddWarehouseProduct(int productId, int count, out DodOvavWarehouseStoreResult result) =>
        CanStoreWarehouseProduct(productId, count, out result);

    public bool TryConsumeWarehouseProducts(IReadOnlyList<DodOvavProductAmount> products, out DodOvavWarehouseConsumeResult result)
    {
        result = DodOvavWarehouseConsumeResult.InsufficientProduct;
        return false;
    }

    /// <summary>The sums by product, if all of them are there.</summary>
    internal bool TryBuildConsumeAmounts(IReadOnlyList<DodOvavProductAmount> products, out Dictionary<int, int> amounts,
        out DodOvavWarehouseConsumeResult result)
    {
        amounts = [];
        result = DodOvavWarehouseConsumeResult.InsufficientProduct;
        return false;
    }

    internal void ApplyWarehouseConsumeAmountsWithoutSave(Dictionary<int, int> amounts) { }

    internal bool TryAddWarehouseProductWithoutSave(int productId, int count, out DodOvavWarehouseStoreResult result) =>
        CanStoreWarehouseProduct(productId, count, out result);
}
