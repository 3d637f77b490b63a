namespace Engine;

public sealed partial class Pointer
{
    private readonly List<Graphic> found = [];

    /// <summary>Every node of the interface that takes taps at a pixel, topmost first.</summary>
    public List<Node> All(Vector2 pixel)
    {
        app.DrawList.At(pixel, found);
        var nodes = new List<Node>();
        foreach (var graphic in found)
            if (IsHit(graphic, pixel) && !nodes.Contains(graphic.Node)) nodes.Add(graphic.Node);
        return nodes;
    }

    public Node? TopAt(Vector2 pixel)
    {
        app.DrawList.At(pixel, found);
        foreach (var graphic in found)
            if (IsHit(graphic, pixel)) return graphic.Node;
        return null;
    }

    /// <summary>Pictures of the world, outside any canvas, are no part of the interface.</summary>
    private static bool IsHit(Graphic graphic, Vector2 pixel)
    {
        var node = graphic.Node;
        for (var i = 0; i < node.Components.Count; i++)
            if (node.Components[i] is ITapFilter filter && node.Components[i].ActiveAndEnabled
                && !filter.TakesTap(node.FromScreen(pixel)))
                return false;
        return node.FindUp<Canvas>().Alive();
    }

    /// <summary>
    /// Hands an event to a node or, when it has no handler of that kind, to the nearest one above that has.
    /// Returns the node that got it. By this an event can also be passed on to what lies below.
    /// </summary>
    public Node? Send<T>(Node? node, Action<T, PointerEvent> call) where T : class
    {
        var taker = Taker<T>(node);
        if (taker.Alive()) Tell(taker, call);
        return taker;
    }

    /// <summary>The node itself, or the next one above it that handles such events.</summary>
    public static Node? Taker<T>(Node? node) where T : class
    {
        for (; node.Alive(); node = node.Parent)
            for (var i = 0; i < node.Components.Count; i++)
                if (node.Components[i] is T && node.Components[i].ActiveAndEnabled) return node;
        return null;
    }

    private void Tell<T>(Node node, Action<T, PointerEvent> call) where T : class
    {
        if (node.Get<T>() is null) return;
        // A handler may add or remove components, its own included.
        foreach (var component in node.Components.ToArray())
        {
            if (component is not T handler || !component.ActiveAndEnabled) continue;
            try
            {
                call(handler, now);
            }
            catch (Exception e)
            {
                app.Report(component, e);
            }
        }
    }
}
