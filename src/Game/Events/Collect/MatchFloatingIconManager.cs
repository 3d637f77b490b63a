/*
 * Keeps the level's CollectCount and shows the finds with a pool of icons copied from one
 * template. BeginLevel sets the kind, and ShowFloatingIcon then checks each find against it,
 * counts it and lets an icon rise. Between StartColorBombing and FinishColorBombing one large icon
 * takes up the finds instead.
 */
namespace LumoGame;

/// <summary>Counts what a level gathers for the sweet machine, and lets each find rise from the board.</summary>
public sealed partial class MatchFloatingIconManager : Component
{
    private static readonly PerGame<MatchFloatingIconManager?> instance = new();

    public MatchFloatingIcon Icon = null!;

    private readonly List<MatchFloatingIcon> icons = [];

    /// <summary>What this level gathers; none while the event is off.</summary>
    private CollectKind? kind;

    /// <summary>While a rainbow ball goes off, one large icon counts all that it strikes.</summary>
    private MatchFloatingIcon? colorBombingIcon;

    public static MatchFloatingIconManager? Instance => instance.Value.OrNone();

    public int CollectCount { get; set; }

    private static MatchGameScene Scene => MatchGameScene.Instance;

    private static bool IsOver => Scene.IsGameFinish() && !Scene.GetFlag(Flag.BomberPlane);

    public void BeginLevel()
    {
        var collect = TileCollectManager.Instance;
        ResetCount();
        // With no kind, IsCollecting is false for every type, so nothing is counted. A new round
        // calls this method too, which changes the kind in the middle of a level.
        kind = collect.IsCollectEnable ? collect.Kind : null;
        colorBombingIcon = null;
        foreach (var icon in icons) icon.OnClear();
    }

    public void ResetCount() => CollectCount = 0;

    public bool IsCollecting(TileCollectType type) => kind?.Type == type;

    public void CheckShowCandy(Candy candy)
    {
        if (candy.color == CandyColor.Blue) ShowFloatingIcon(candy, TileCollectType.BlueCandy, null, 1);
    }

    public void ShowFloatingIcon(Tile tile, TileCollectType type, List<Tile>? match, int defaultNum)
    {
        if (!IsCollecting(type) || !tile.Alive() || tile.hasCollect || IsOver) return;
        // Compares the exact class, so a blue tile of a class derived from Candy is refused.
        if (type == TileCollectType.BlueCandy && tile.GetType() != typeof(Candy)) return;
        // A match counts by its size, whatever defaultNum says: a tapped group of 5 gives 5. An
        // empty match or a count of 0 ends here.
        if ((match?.Count ?? defaultNum) is not (> 0 and var count)) return;
        CollectCount += count;
        if (colorBombingIcon.Alive()) colorBombingIcon.AddCount(count);
        else
        {
            // A later call for this tile returns at the first check, so it is not counted twice.
            tile.hasCollect = true;
            ShowAt(tile, count).DoFloatingAnimation();
        }
    }

    public void StartColorBombing(Tile tile, int value)
    {
        if (!IsCollecting(TileCollectType.ColoredBoomCandy) || colorBombingIcon.Alive() || IsOver) return;
        CollectCount += value;
        colorBombingIcon = ShowAt(tile, value);
        colorBombingIcon.StartColorBombing();
    }

    public void AddColorBombingCount(int count, float duration)
    {
        if (!colorBombingIcon.Alive()) return;
        // The total rises at once; only the label takes the duration to catch up.
        CollectCount += count;
        colorBombingIcon.CountUp(count, duration);
    }

    public void FinishColorBombing()
    {
        if (colorBombingIcon.Alive()) colorBombingIcon.DoFloatingAnimation();
        // Without the reference, later finds get icons of their own again.
        colorBombingIcon = null;
    }

    protected override void OnCreated() => instance.Value = this;

    private MatchFloatingIcon ShowAt(Tile tile, int count)
    {
        // The pool grows only when no icon is hidden.
        if (icons.Find(static icon => !icon.Node.Active) is not { } free)
            icons.Add(free = Icon.Node.Copy(Node).Get<MatchFloatingIcon>()!);
        // A part of a larger tile shows its find at the owner's place.
        var source = tile is MultiTilePart part && part.Owner.Alive() ? part.Owner.Node : tile.Node;
        // The kind is set here, as both callers have passed IsCollecting.
        free.Show(kind!.Icon, Scene.BoardToInterface(source.WorldPosition, Node), count);
        return free;
    }
}
