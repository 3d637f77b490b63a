/*
 * Builds the town's nodes from the plan and dresses them in a look. Build is to be called once,
 * before ShowTheme: it creates the things, lamp glows and houses and keeps them in lists, which
 * ShowTheme walks to set pictures and light. Cover only scales the finished map to the screen.
 */
namespace LumoGame;

/// <summary>The town as it is drawn: its ground, and houses and things from the far ones to the near.</summary>
public sealed class TownMap : Component
{
    private const string Lamp = "lamp";

    public Image BgView = null!, Railing = null!;
    public Node Standing = null!, Glows = null!, People = null!;
    public TrafficView trafficView = null!;
    public Node BuildingTemplate = null!, GlowTemplate = null!;
    public TownLetAvatar townLetAvatarPrefab = null!;

    private readonly List<TownLetBuilding> buildings = [];
    private readonly List<(TownPlan.Thing Thing, Image Image)> things = [];

    /// <summary>By their ids.</summary>
    public IReadOnlyList<TownLetBuilding> Buildings => buildings;

    public TownLetBuildingTheme? Theme { get; private set; }

    public IEnumerable<TownLetAvatar> Avatars => buildings.SelectMany(static building => building.Avatars);

    public void Build()
    {
        var plan = TownPlan.Current;
        List<(Node Node, float Y)> standing = [];
        foreach (var thing in plan.Things)
        {
            var image = new Node(thing.Name, Standing).Add<Image>();
            image.TakesTaps = false;
            things.Add((thing, image));
            standing.Add((image.Node, thing.At.Y));
            // Glows have a layer of their own, so ShowTheme can switch them all with one flag.
            if (thing.Name == Lamp) TownPlan.Put(GameEntry.Resource.Instantiate(GlowTemplate, Glows), thing.At);
        }
        foreach (var (id, house) in plan.Houses.Index())
        {
            var building = GameEntry.Resource.Instantiate(BuildingTemplate, Standing).Get<TownLetBuilding>()!;
            // The id is the place in the plan, which keeps Buildings in the order of ids.
            building.Init(townLetAvatarPrefab, id, People);
            buildings.Add(building);
            standing.Add((building.Node, house.At.Y));
        }
        // Things and houses are ordered together, so either can hide the other: one at Y 420 is
        // drawn over one at Y 300.
        foreach (var (node, _) in standing.OrderBy(static each => each.Y)) node.SetLast();
    }

    public void ShowTheme(int skinId)
    {
        var theme = Theme = TownLetBuildingTheme.Of(skinId);
        var railing = theme.Scenery("map/bridge-front");
        BgView.Sprite = theme.BGSprite;
        Glows.Active = theme.LampsAreLit;
        // The railing's picture carries its place in Origin, so it needs no pivot.
        TownPlan.Stand(Railing, railing, Vector2.Zero, railing.Origin);
        foreach (var (thing, image) in things)
            TownPlan.Stand(image, theme.Scenery("things/" + thing.Name), thing.Pivot, thing.At);
        foreach (var building in buildings) building.SetTheme(theme);
        // Looked up at each call, so drifters added since the last one get the light too.
        foreach (var drifter in Node.FindAll<TownDrifter>()) drifter.Picture.Color = theme.Light;
        trafficView.Light = theme.Light;
    }

    /// <summary>Grows until it covers the viewport; its parent is what scrolls.</summary>
    public void Cover(Vector2 viewport)
    {
        const float Spare = 2;
        var needed = (viewport + new Vector2(Spare)) / Node.Size;
        // The larger ratio leaves no gap: a map of 1000 by 2000 in a view of 1080 by 1920 needs
        // 1.082 and .961, and takes 1.082.
        Node.Scale = MathF.Max(needed.X, needed.Y);
        // Scaling leaves the map's own Height alone, so the scrolling parent is given the scaled
        // one.
        Node.Parent!.Height = Node.Height * Node.Scale;
    }
}
