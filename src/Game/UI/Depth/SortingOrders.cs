namespace LumoGame;

/// <summary>What the depth components share.</summary>
internal static class SortingOrders
{
    /// <summary>The order of the nearest canvas above a node; 0 without one.</summary>
    public static int Above(Node node) => node.FindUp<Canvas>(withSelf: false) is { } canvas ? canvas.ActualOrder : 0;

    public static void Apply(Node node, int order, bool isUI)
    {
        if (isUI) CanvasOf(node).Order = order;
        else
            foreach (var graphic in node.FindAll<Graphic>()) graphic.Order = order;
    }

    // A canvas that is added here only orders; taps go to a canvas that was made to take them.
    private static Canvas CanvasOf(Node node)
    {
        if (node.Get<Canvas>() is not { } canvas)
        {
            canvas = node.Add<Canvas>();
            canvas.TakesTaps = false;
        }
        canvas.OwnOrder = true;
        return canvas;
    }
}
