namespace LumoGame;

/// <summary>
/// Keeps the pictures of an effect some orders above or below the canvas that it lies in, hidden ones included.
/// </summary>
[StandsReady]
public sealed class VFXUIDepth : Component
{
    public enum LayerType { BaseUI, UI }

    public int order;
    public bool RefreshOnEnable;
    public LayerType LayerMaskName;

    public bool IsRefreshed { get; private set; }

    [RuntimeOnly]
    public bool IsCovered { get; set; }

    protected override void OnEnabled()
    {
        if (RefreshOnEnable) Refresh();
    }

    protected override void OnStarted() => Refresh();

    public void Refresh()
    {
        if (IsCovered) return;
        Apply();
        IsRefreshed = true;
    }

    /// <summary>Also while covered; the pictures move to the chosen layer.</summary>
    public void ForceUpdate()
    {
        Apply();
        foreach (var graphic in Node.FindAll<Graphic>(withHidden: true))
            graphic.Node.Layer = Layers.Of(LayerMaskName.ToString());
    }

    public void Enable(bool enable)
    {
        if (enable) Refresh();
        else Node.Get<Canvas>()?.Destroy();
    }

    private void Apply()
    {
        var own = SortingOrders.Above(Node) + order;
        foreach (var graphic in Node.FindAll<Graphic>(withHidden: true))
            graphic.Order = own + (graphic.Get<VFXSubUIDepth>() is { } part ? part.order : 0);
    }
}

/// <summary>One picture's own distance within an effect.</summary>
[StandsReady]
public sealed class VFXSubUIDepth : Component
{
    public int order;

    public void Refresh()
    {
        if (Node.FindUp<VFXUIDepth>() is { } effect) effect.ForceUpdate();
    }
}

/// <summary>Sets the order of the element's canvas, once.</summary>
[StandsReady]
public sealed class UISortingOrder : Component
{
    private bool isChangeOrder;

    public int sortingOrder { get; private set; }

    public void ChangeOrder(int order)
    {
        if (isChangeOrder) return;
        sortingOrder = order;
        isChangeOrder = true;
        if (Node.Get<Canvas>() is { } canvas) canvas.Order = order;
    }
}
