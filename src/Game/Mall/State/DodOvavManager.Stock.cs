/*
 * Access to what the stores make and what the warehouse holds, handed on to the production and
 * warehouse topics. Most methods put the topic's result into the out parameter and return whether
 * it is Success, so a caller can branch on the bool and still name the reason for a refusal. The
 * Can methods ask for a check, and their Try partners carry the action out.
 */
namespace LumoGame;

public sealed partial class DodOvavManager
{
    /// <summary>
    /// 4 columns of 5 rows make 20 slots.
    /// </summary>
    public const int WarehouseColumnCount = 4, WarehouseRowCount = 5,
        WarehouseSlotCapacity = WarehouseColumnCount * WarehouseRowCount;

    /// <summary>
    /// Counts entries and not pieces: 30 pieces in one entry take one slot.
    /// </summary>
    public int WarehouseUsedSlotCount => Warehouse.Items.Count;

    /// <summary>
    /// Stays at 0 should a record hold more entries than there are slots.
    /// </summary>
    public int WarehouseRemainingSlotCount => Math.Max(0, WarehouseSlotCapacity - WarehouseUsedSlotCount);

    private MallProduction Production => Topics.Production;

    private MallWarehouse Warehouse => Topics.Warehouse;

    public bool TryGetProductionSnapshot(int floorId, out DodOvavProductionSnapshot snapshot) =>
        Production.TryLook(floorId, out snapshot);

    public void FillProductionSnapshots(Dictionary<int, DodOvavProductionSnapshot> snapshotsByFloorId)
    {
        ArgumentNullException.ThrowIfNull(snapshotsByFloorId);
        snapshotsByFloorId.Clear();
        // Add throws on a floor that is already there, so the old content has to go first and
        // LookAtAll must give each floor once.
        foreach (var batch in Production.LookAtAll()) snapshotsByFloorId.Add(batch.FloorId, batch);
    }

    /// <param name="nextReadyAtUnixSeconds">0 when something is ready, or when nothing is made.</param>
    public bool HasCollectableProduction(out long nextReadyAtUnixSeconds)
    {
        // The batch that is ready first decides for all: if it still needs 60 seconds, its time is
        // handed out and the answer is false. With no batch, the default has neither remaining
        // seconds nor a floor, which gives 0 and false.
        var next = Production.LookAtAll().OrderBy(static batch => batch.ReadyAtUnixSeconds).FirstOrDefault();
        nextReadyAtUnixSeconds = next.RemainingSeconds > 0 ? next.ReadyAtUnixSeconds : 0;
        return next is { FloorConfig: not null, IsReady: true };
    }

    public bool TryCollectProduction(int floorId, out DodOvavProductionCollectResult result) =>
        (result = Production.Collect(floorId)) == DodOvavProductionCollectResult.Success;

    public bool TryGetProductionAccelerationSnapshot(int floorId, out DodOvavProductionAccelerationSnapshot snapshot) =>
        Production.TryLookAtHurry(floorId, out snapshot);

    public bool CanAccelerateProduction(int floorId, DodOvavProductionAccelerationPayment payment,
        out DodOvavProductionAccelerateResult result) =>
        (result = Production.CheckHurry(floorId, payment)) == DodOvavProductionAccelerateResult.Success;

    public bool TryAccelerateProduction(int floorId, DodOvavProductionAccelerationPayment payment,
        out DodOvavProductionAccelerateResult result) =>
        (result = Production.Hurry(floorId, payment)) == DodOvavProductionAccelerateResult.Success;

    /// <summary>
    /// The list and its snapshots are new, so a caller who changes the list leaves the saved items
    /// alone.
    /// </summary>
    public IReadOnlyList<DodOvavWarehouseItemSnapshot> GetWarehouseItems() =>
        Warehouse.Items.ConvertAll(static item => new DodOvavWarehouseItemSnapshot(item.ProductId, item.Count));

    public int GetWarehouseProductCount(int productId) => Warehouse.Count(productId);

    public static DRDodOvavProduct? GetProductConfig(int productId) => MallWarehouse.Product(productId);

    public bool CanStoreWarehouseProduct(int productId, int count, out DodOvavWarehouseStoreResult result) =>
        (result = Warehouse.ValidateWarehouseStore(productId, count)) == DodOvavWarehouseStoreResult.Success;

    public bool TryAddWarehouseProduct(int productId, int count, out DodOvavWarehouseStoreResult result) =>
        (result = Warehouse.Add(productId, count)) == DodOvavWarehouseStoreResult.Success;

    /// <summary>
    /// Builds the amounts just as a check and throws them away; nothing leaves the warehouse.
    /// </summary>
    public bool CanConsumeWarehouseProducts(IReadOnlyList<DodOvavProductAmount> products,
        out DodOvavWarehouseConsumeResult result) =>
        (result = Warehouse.TryBuildConsumeAmounts(products, out _)) == DodOvavWarehouseConsumeResult.Success;

    public bool TryConsumeWarehouseProducts(IReadOnlyList<DodOvavProductAmount> products,
        out DodOvavWarehouseConsumeResult result) =>
        (result = Warehouse.Consume(products)) == DodOvavWarehouseConsumeResult.Success;

    /// <summary>
    /// Wrapped as a list of one, so a single product follows the same rules as a whole order.
    /// </summary>
    public bool TryConsumeWarehouseProduct(int productId, int count, out DodOvavWarehouseConsumeResult result) =>
        TryConsumeWarehouseProducts([new(productId, count)], out result);
}
