namespace LumoGame;

/// <summary>A product: what the table asks for it, what the store does, and a way to buy it.</summary>
public sealed class IAPPriceTestSelection : Component
{
    public Label purchaseIdTxt = null!, nameTxt = null!, priceTxt = null!;
    public Button purchaseBtn = null!;

    private string product = "";

    public void Show(DRShop row)
    {
        purchaseIdTxt.Text = product = row.PurchaseId;
        nameTxt.Text = FormattableString.Invariant($"Row {row.Id}  ·  type {row.Type}  ·  table ${row.Price:0.00}");
        priceTxt.ShowPrice(row);
    }

    protected override void OnCreated() => purchaseBtn.Clicked.Add(() =>
    {
        GameEntry.UI.CloseUIForm(UIFormType.DebugDialog);
        IAPManager.Instance.BuyProductID(product);
    });
}

/// <summary>Every row of the shop that costs money.</summary>
public sealed class IAPPriceTestView : Component
{
    public IAPPriceTestSelection row = null!;

    private SlotList<IAPPriceTestSelection> list => field ??= ConsoleList.Of(row);

    protected override void OnEnabled() => list.Fill(
        [.. GameEntry.DataTable.Rows<DRShop>().Where(static row => row.Price > 0)], static (slot, row) =>
            slot.Show(row));
}
