namespace LumoGame;

/// <summary>One kind of goods that an order asks for, and how much of it is there.</summary>
public sealed class OrderGoods : Component
{
    public Image Icon = null!;
    public Label Count = null!;
    public Node Tick = null!;
    public Color ReadyOutline, MissingOutline;

    public int ProductId { get; private set; }

    public int Asked { get; private set; }

    /// <summary>How many pieces are still to be made.</summary>
    public int Missing { get; private set; }

    public void Show(DodOvavProductAmount? asked)
    {
        Node.Active = asked is not null;
        (ProductId, Asked, Missing, Node.Scale) = (asked?.ProductId ?? 0, asked?.Count ?? 0, 0, 1);
        if (asked is not { } goods) return;
        var held = DodOvavManager.Instance.GetWarehouseProductCount(goods.ProductId);
        Missing = Math.Max(0, goods.Count - held);
        Icon.Sprite = DodOvavManager.GetProductConfig(goods.ProductId) is { } product ? MallArt.Product(product) : null;
        (Count.Text, Tick.Active) = ($"{Math.Min(held, goods.Count)}/{goods.Count}", Missing == 0);
        Count.Get<Outline>()!.OutlineColor = Missing == 0 ? ReadyOutline : MissingOutline;
    }
}
