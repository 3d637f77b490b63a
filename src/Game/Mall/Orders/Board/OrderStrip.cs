/*
 * Picks one active order from all counters and shows its customer, goods and points, redrawing
 * when orders or the warehouse change. It hides when no order is active or the week's cycle is
 * completed.
 */
namespace LumoGame;

/// <summary>
/// The order that lacks the fewest goods, for a screen with little room. A tap opens the order board; while nobody
/// waits it hides.
/// </summary>
public sealed class OrderStrip()
    : EventView(Constant.Event.OnDodOvavOrderChanged, Constant.Event.OnDodOvavWarehouseChanged)
{
    public Button Face = null!;
    public OrderCustomer Customer = null!;
    public DodOvavOrderItemView[] Goods = [];
    public Label Points = null!;

    private static DodOvavManager Mall => DodOvavManager.Instance;

    protected override void OnCreated() =>
        Face.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.DodOvavOrderDialog));

    public override void Refresh()
    {
        List<DodOvavOrderSlotSnapshot> orders = [];
        Mall.FillOrderSlotSnapshots(orders);
        // Equal shortages are settled by the higher points. With no active order the default comes
        // out, whose IsActive is false, and the strip hides.
        var next = orders.Where(static order => order.IsActive).OrderBy(Missing)
            .ThenByDescending(static order => order.ServicePoint).FirstOrDefault();
        Face.Node.Active = next.IsActive && !Mall.GetOrderProgressSnapshot().IsCycleCompleted;
        if (!Face.Node.Active) return;
        Face.Get<LookSwitch>()!.Show(next.Quality == DodOvavOrderQuality.Advanced ? 1 : 0);
        Customer.Show(next);
        foreach (var (index, goods) in Goods.Index()) goods.Show(next.Items.ElementAtOrDefault(index));
        Points.Text = $"+{next.ServicePoint}";
    }

    /// <summary>
    /// A surplus of one product does not make up for another: asking for 5 and 2 while holding 3
    /// and 6 leaves 2 missing.
    /// </summary>
    private static int Missing(DodOvavOrderSlotSnapshot order) =>
        order.Items.Sum(static goods => Math.Max(0, goods.Count - Mall.GetWarehouseProductCount(goods.ProductId)));
}
