namespace LumoGame;

/// <summary>Keeps an element some orders above or below the canvas that it lies in, wherever the form stands.</summary>
public sealed class UIDepth : Component
{
    public int order;

    /// <summary>The element gets a canvas of its own; otherwise every picture on and under it gets the order.</summary>
    public bool isUI = true;

    public bool ForceRefreshOnenable;

    public bool IsRefreshed { get; private set; }

    /// <summary>Somebody else rules the order for now.</summary>
    [RuntimeOnly]
    public bool IsCovered { get; set; }

    protected override void OnEnabled()
    {
        if (ForceRefreshOnenable) Refresh();
    }

    protected override void OnStarted() => Refresh();

    public void Refresh()
    {
        if (IsCovered) return;
        SortingOrders.Apply(Node, SortingOrders.Above(Node) + order, isUI);
        IsRefreshed = true;
    }

    /// <summary>Without it the element falls back into the canvas above.</summary>
    public void Enable(bool enable)
    {
        if (enable) Refresh();
        else Node.Get<Canvas>()?.Destroy();
    }
}
