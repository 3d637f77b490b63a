using System.Text.Json;

namespace LumoGame;

/// <summary>Where everything in the town lies. Its points count from the upper left corner, downwards.</summary>
public sealed class TownPlan
{
    private const string File = "art/town/map/map.json";

    private static readonly PerGame<TownPlan?> read = new();

    private TownPlan(JsonElement plan)
    {
        Size = Point(plan.GetProperty("size"));
        Houses =
        [
            .. from house in plan.GetProperty("houses").EnumerateArray()
               select new House(Point(house.GetProperty("at")), Point(house.GetProperty("pivot")),
                   Points(house.GetProperty("people"))),
        ];
        Things =
        [
            .. from kind in plan.GetProperty("things").EnumerateObject()
               from at in Points(kind.Value.GetProperty("at"))
               select new Thing(kind.Name, at, Point(kind.Value.GetProperty("pivot"))),
        ];
        Roads = [.. plan.GetProperty("roads").EnumerateArray().Select(Points)];
        CarPivot = Point(plan.GetProperty("cars").GetProperty("pivot"));
    }

    public static TownPlan Current =>
        read.Value ??= new TownPlan(JsonSerializer.Deserialize<JsonElement>(App.Current.Files.ReadText(File)));

    public Vector2 Size { get; }

    /// <summary>By their ids.</summary>
    public IReadOnlyList<House> Houses { get; }

    public IReadOnlyList<Thing> Things { get; }

    /// <summary>Lanes from edge to edge.</summary>
    public IReadOnlyList<Vector2[]> Roads { get; }

    public Vector2 CarPivot { get; }

    /// <summary>Puts a node on a point of the plan; its parent spans the map.</summary>
    public static void Put(Node node, Vector2 at)
    {
        node.SetAnchors(Vector2.UnitY, Vector2.UnitY);
        node.AnchoredPosition = at with { Y = -at.Y };
    }

    /// <summary>Shows a picture with one of its own points on a point of the plan.</summary>
    public static void Stand(Image image, Sprite sprite, Vector2 pivot, Vector2 at)
    {
        image.Node.Pivot = new Vector2(pivot.X / sprite.Size.X, 1 - pivot.Y / sprite.Size.Y);
        Put(image.Node, at);
        image.Sprite = sprite;
        image.Node.Size = sprite.Size;
    }

    private static Vector2 Point(JsonElement pair) => new(pair[0].GetSingle(), pair[1].GetSingle());

    private static Vector2[] Points(JsonElement list) => [.. list.EnumerateArray().Select(Point)];

    /// <param name="People">The places in front of it.</param>
    public sealed record House(Vector2 At, Vector2 Pivot, Vector2[] People);

    public sealed record Thing(string Name, Vector2 At, Vector2 Pivot);
}
