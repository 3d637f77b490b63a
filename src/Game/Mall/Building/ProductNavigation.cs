/*
 * Takes the view to the store that makes an ordered product and lets that floor do the leading,
 * keeping the floor in one field while it lasts. A start first cancels what is running, then looks
 * for a floor among the production snapshots, zooms in and begins. If the floor refuses, the view
 * glides back to the overview. When the floor reports the end through its callback, the field is
 * cleared before the view zooms out.
 */
namespace LumoGame;

/// <summary>Leads from an order to the store that makes its product.</summary>
public sealed class ProductNavigation : MallPart
{
    private DodOvavFloor? store;

    public bool IsActive => store.Alive();

    public bool CanNavigateToOrderProduct(int productId) => TryGetOrderProductFloor(productId, out _);

    public bool TryStartOrderProductNavigation(int productId)
    {
        CancelOrderProductNavigation();
        // The search writes straight into the field, so when it finds no floor the field is null
        // and IsActive is false.
        if (!TryGetOrderProductFloor(productId, out store)) return false;
        Panel.MergeEntryGuide.StopMergeEntryGuide(restoreGuideBubbles: true);
        ShowStore();
        if (store.BeginOrderProductNavigation(CompleteOrderProductNavigation)) return true;
        store = null;
        ShowAll();
        return false;
    }

    public void ShowStore()
    {
        Panel.Zoom.StopViewScaleTransition();
        Panel.Zoom.ApplySystemViewScale(Panel.Zoom.GetDefaultViewScale(), forceOverviewView: false);
        Panel.Floors.FocusFloor(store!);
    }

    public void CancelOrderProductNavigation()
    {
        if (store.Alive()) store.CancelOrderProductNavigation();
        store = null;
    }

    public override void Stop() => CancelOrderProductNavigation();

    private void CompleteOrderProductNavigation()
    {
        // A report that comes after the field was cleared must not move the view.
        if (!IsActive) return;
        store = null;
        if (!ActiveAndEnabled) return;
        ShowAll();
        Panel.MergeEntryGuide.ScheduleMergeEntryGuide();
    }

    private void ShowAll() =>
        Panel.Zoom.PlayViewScaleTransition(Panel.Zoom.GetOverviewViewScale(), forceOverviewView: true, completed: null);

    /// <summary>Of two stores that make it, the one that opened first.</summary>
    private bool TryGetOrderProductFloor(int productId, [NotNullWhen(true)] out DodOvavFloor? floor)
    {
        Panel.Floors.SyncProductionSnapshots();
        floor = Panel.Floors.Production.Values.Where(made => made.ProductId == productId)
            .Select(made => Panel.Floors.GetFloorViewById(made.FloorId)).FirstOrDefault(static floor => floor.Alive());
        return floor.Alive();
    }
}
