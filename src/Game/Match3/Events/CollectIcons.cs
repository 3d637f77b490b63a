namespace MatchGame.Common;

/// <summary>What the board tells the collect event, when one runs.</summary>
internal static class CollectIcons
{
    public static void BeginLevel() => Tell(static icons => icons.BeginLevel());

    public static void Tapped(Tile tapped, Match group)
    {
        if (tapped is Candy { color: CandyColor.Blue } && MatchFloatingIconManager.Instance is { } icons)
            icons.ShowFloatingIcon(tapped, TileCollectType.BlueCandy, group.tiles, 1);
    }

    /// <summary>Something other than a tap has cleared it.</summary>
    public static void Burst(Candy candy)
    {
        if (MatchFloatingIconManager.Instance is { } icons) icons.CheckShowCandy(candy);
    }

    public static void Striped(Tile at, int count) =>
        Tell(icons => icons.ShowFloatingIcon(at, TileCollectType.StripedCandy, null, count));

    public static void Struck(Tile tile) =>
        Tell(icons => icons.ShowFloatingIcon(tile, TileCollectType.ColoredBoomCandy, null, 1));

    /// <summary>
    /// Whether striped pieces are collected; this one is then counted by its combo, and not again by its line.
    /// </summary>
    public static bool ClaimStriped(Tile striped) =>
        striped.hasCollect = MatchFloatingIconManager.Instance is { } icons
            && icons.IsCollecting(TileCollectType.StripedCandy);

    public static void StartColorBombing(Tile bomb, int count) => Tell(icons => icons.StartColorBombing(bomb, count));

    public static void FinishColorBombing() => Tell(static icons => icons.FinishColorBombing());

    /// <summary>Counts up all that can break, in the spotlight above the darkened board.</summary>
    public static void WholeBoard(MatchGameScene scene, Tile bomb, int passes, float duration) => Tell(icons =>
    {
        scene.HighlightObject(icons.Node);
        icons.StartColorBombing(bomb, 0);
        icons.AddColorBombingCount(passes * scene.tiles.Count(static tile => tile is { destructable: true }), duration);
    });

    private static void Tell(Action<MatchFloatingIconManager> news)
    {
        if (MatchFloatingIconManager.Instance is { } icons) news(icons);
    }
}
