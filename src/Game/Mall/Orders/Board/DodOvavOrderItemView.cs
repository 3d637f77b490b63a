namespace LumoGame;

/// <summary>One kind of goods that an order asks for, and how much of it is there.</summary>
public sealed class DodOvavOrderItemView : Component
{
    public Image Icon = null!;
    public Label Count = null!;
    public Node Tick = null!;
    public Color ReadyOutline, MissingOutline;

    public int ProductId { get; private set; }

    public int Asked { get; private set; }

    /// <summary>How many pieces are still to be made.</summary>
    public int Missing { get; private set; }

    /// <param name="goods">None hides it.</param>
    public void Show(DodOvavProductAmount goods)
    {
        var held = DodOvavManager.Instance.GetWarehouseProductCount(goods.ProductId);
        ProductId = goods.ProductId;
        Asked = goods.Count;
        Missing = Math.Max(0, goods.Count - held);
        Node.Active = Asked > 0;
        Node.Scale = 1;
        Icon.Sprite = DodOvavManager.GetProductConfig(goods.ProductId) is { } product ? MallArt.Product(product) : null;
        Count.Text = $"{Math.Min(held, goods.Count)}/{goods.Count}";
        Tick.Active = Missing == 0;
        Count.Get<Outline>()!.OutlineColor = Missing == 0 ? ReadyOutline : MissingOutline;
    }
}
