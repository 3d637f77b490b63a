namespace LumoGame;

/// <summary>What flies over the order board: goods into trucks, and points to their bar.</summary>
public sealed class OrderFlights : Component
{
    /// <summary>Hidden; each flight takes a copy.</summary>
    public Image Flyer = null!;

    /// <summary>Flies in a bow, from the middle of one node to that of the other.</summary>
    public Sequence Fly(Sprite? sprite, Node from, Node to, float size, float endSize, float height, float seconds)
    {
        var flyer = Flyer.Node.Copy(Node);
        (flyer.Get<Image>()!.Sprite, flyer.Size) = (sprite, new Vector2(size));
        flyer.LocalPosition = PlaceOf(from);
        flyer.Active = true;
        return Motion.Sequence().OwnedBy(flyer)
            .Append(flyer.JumpTo(PlaceOf(to), height, 1, seconds, Space.Local).Ease(Ease.InSine))
            .Join(flyer.ScaleTo(endSize / size, seconds).Ease(Ease.InQuad))
            .Call(flyer.Destroy);
    }

    protected override void OnDisabled()
    {
        foreach (var flyer in Node.Children.Where(child => child != Flyer.Node).ToList()) flyer.Destroy();
    }

    private Vector2 PlaceOf(Node node) => Node.ToLocal(node.ToWorld(node.Rect.Center));
}
