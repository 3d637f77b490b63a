namespace LumoGame;

/// <summary>What flies over the order board: goods into trucks, and points to their bar.</summary>
public sealed class OrderFlights : Component
{
    /// <summary>Hidden; each flight takes a copy.</summary>
    public Image Flyer = null!;

    /// <summary>Flies in a bow, from the middle of one node to that of the other.</summary>
    /// <param name="row">Of flights.templates.</param>
    public void Fly(string row, Sprite? sprite, Node from, Node to, float size)
    {
        var flyer = Flyer.Node.Copy(Node);
        flyer.Get<Image>()!.Sprite = sprite;
        flyer.Size = new Vector2(size);
        flyer.LocalPosition = PlaceOf(from);
        flyer.Active = true;
        flyer.FlyTo(row, PlaceOf(to), Space.Local).Call(flyer.Destroy);
    }

    protected override void OnDisabled()
    {
        foreach (var flyer in Node.Children.Where(child => child != Flyer.Node).ToList()) flyer.Destroy();
    }

    private Vector2 PlaceOf(Node node) => Node.ToLocal(node.ToWorld(node.Rect.Center));
}
