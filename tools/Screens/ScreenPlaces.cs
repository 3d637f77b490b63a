namespace Tools;

/// <summary>
/// Where everything on a screen stands, to compare two windows of one size. What moves by itself or flies over the
/// screens is left out, and so is what lies in a list, which may have rolled, or points there.
/// </summary>
internal sealed class ScreenPlaces
{
    /// <summary>In pixels. Texts that count down change their width, and the sky moves a little with a list.</summary>
    private const float Slack = 10;

    /// <summary>What flies has shrunk to less at its start and end.</summary>
    private const float Least = 16;

    private const float Look = .1f;

    private readonly Dictionary<string, Place> places;

    /// <summary>The length of the half diagonal stays the same while a thing turns.</summary>
    private readonly record struct Place(Vector2 Middle, float Reach)
    {
        public bool IsNear(Place other, float slack) =>
            Vector2.Distance(Middle, other.Middle) <= slack && MathF.Abs(Reach - other.Reach) <= slack;
    }

    public ScreenPlaces(HeadlessHost host)
    {
        places = Read(host.App);
        host.Run(Look);
        var later = Read(host.App);
        foreach (var (path, place) in places)
            if (!later.TryGetValue(path, out var then) || !place.IsNear(then, .01f)) places.Remove(path);
    }

    /// <summary>Tells of the first thing that stands elsewhere in the other window.</summary>
    public string? Stray(ScreenPlaces other)
    {
        foreach (var (path, place) in places)
            if (other.places.TryGetValue(path, out var there) && !place.IsNear(there, Slack))
                return $"{path} lies at {place.Middle:0} and reaches {place.Reach:0}, "
                    + $"not at {there.Middle:0} and {there.Reach:0}";
        return null;
    }

    private static Dictionary<string, Place> Read(App app)
    {
        var places = new Dictionary<string, Place>();
        foreach (var graphic in app.Roots.SelectMany(root => root.FindAll<Graphic>()).Where(IsComparable))
        {
            var node = graphic.Node;
            var middle = node.ToScreen(node.Rect.Center);
            var reach = Vector2.Distance(middle, node.ToScreen(node.Rect.Max));
            if (reach > Least) places.TryAdd(node.Path, new Place(middle, reach));
        }
        return places;
    }

    private static bool IsComparable(Graphic graphic) =>
        graphic is Image or Label && graphic.ActiveAndEnabled
            && !IsUnder<ScrollView>(graphic) && !IsUnder<GuideView>(graphic)
            && !IsUnder<TipBubble>(graphic) && !IsUnder<TrailPlayUI>(graphic);

    private static bool IsUnder<T>(Graphic graphic) where T : Component => graphic.Node.FindUp<T>().Alive();
}
