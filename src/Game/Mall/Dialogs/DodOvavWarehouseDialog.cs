/*
 * Shows the warehouse's stock in a fixed row of places. RefreshView asks the manager for the whole
 * stock, on opening and at each warehouse event, and gives every place its item or an empty one
 * through SetData.
 */
namespace LumoGame;

/// <summary>What lies in the warehouse, and how much room is left.</summary>
public sealed class DodOvavWarehouseDialog : BaseDialog
{
    public DodOvavWarehouseItemView[] Items = [];
    public Button HelpButton = null!;
    public Node Empty = null!;

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        HelpButton.Clicked.Add(static () =>
            GameEntry.UI.OpenUIForm(UIFormType.DodOvavWarehouseGuideDialog, isEnQueue: false));
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        AddEventListener(Constant.Event.OnDodOvavWarehouseChanged, _ => RefreshView());
        RefreshView();
    }

    private void RefreshView()
    {
        var stock = DodOvavManager.Instance.GetWarehouseItems();
        // With 3 items and 8 places, the first 3 are filled and the other 5 get a default item,
        // whose count of 0 clears them. Items beyond the last place are not drawn.
        foreach (var (index, place) in Items.Index()) place.SetData(index < stock.Count ? stock[index] : default);
        Empty.Active = stock.Count == 0;
    }
}

public sealed class DodOvavWarehouseGuideDialog : BaseDialog;

/// <summary>A place in the warehouse.</summary>
public sealed class DodOvavWarehouseItemView : Component
{
    private const string TextUsage = "31487";

    public Image Img_Icon = null!;
    public Label Txt_Count = null!;

    public void SetData(DodOvavWarehouseItemSnapshot item)
    {
        // One test sets button, picture and count together, so an empty place cannot be clicked
        // and hides its former picture. The Button must sit beside this component, or this line
        // throws.
        var taken = Get<Button>()!.Interactable = Img_Icon.Node.Active = Txt_Count.Node.Active = item.Count > 0;
        if (!taken) return;
        Txt_Count.Text = item.Count.Times();
        if (DodOvavManager.GetProductConfig(item.ProductId) is { } product) Img_Icon.Sprite = MallArt.Product(product);
    }

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(static () => UIManager.ToastLocalized(TextUsage));
}
