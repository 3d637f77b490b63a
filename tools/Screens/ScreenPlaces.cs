namespace Tools;

/// <summary>Where everything on a screen stands, to compare two windows of one size.</summary>
internal sealed class ScreenPlaces
{
    /// <summary>In pixels. Texts that count down are wider at one moment than at another.</summary>
    private const float Slack = 6;

    private readonly Dictionary<string, Place> places = [];

    /// <summary>The length of the half diagonal stays the same while a thing turns.</summary>
    private readonly record struct Place(Vector2 Middle, float Reach);

    public ScreenPlaces(App app)
    {
        foreach (var graphic in app.Roots.SelectMany(root => root.FindAll<Graphic>()))
        {
            if (graphic is not (Image or Label) || !graphic.ActiveAndEnabled) continue;
            var node = graphic.Node;
            var middle = node.ToScreen(node.Rect.Center);
            places.TryAdd(node.Path, new Place(middle, Vector2.Distance(middle, node.ToScreen(node.Rect.Max))));
        }
    }

    /// <summary>Tells of the first thing that stands elsewhere in the other window.</summary>
    public string? Stray(ScreenPlaces other)
    {
        foreach (var (path, place) in places)
            if (other.places.TryGetValue(path, out var there) && IsElsewhere(place, there))
                return $"{path} lies at {place.Middle:0} and reaches {place.Reach:0}, "
                    + $"not at {there.Middle:0} and {there.Reach:0}";
        return null;
    }

    private static bool IsElsewhere(Place one, Place other) =>
        Vector2.Distance(one.Middle, other.Middle) > Slack || MathF.Abs(one.Reach - other.Reach) > Slack;
}
