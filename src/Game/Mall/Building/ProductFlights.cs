namespace LumoGame;

/// <summary>Products on their way from a store to the warehouse's button.</summary>
[NotBuilt]
public sealed class ProductFlights : MallPart
{
    public void PlayProductFlyToWarehouse(Sprite? product, Node source, Action? completed) => completed?.Invoke();
}
