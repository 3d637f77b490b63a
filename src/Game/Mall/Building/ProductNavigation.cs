namespace LumoGame;

/// <summary>Leads from an order to the store that makes its product.</summary>
[NotBuilt]
public sealed class ProductNavigation : MallPart
{
    public bool IsActive => false;

    public bool CanNavigateToOrderProduct(int productId) => false;

    public bool TryStartOrderProductNavigation(int productId) => false;

    public void CancelOrderProductNavigation() { }
}
