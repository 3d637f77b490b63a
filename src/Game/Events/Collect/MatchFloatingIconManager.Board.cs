namespace LumoGame;

// Which of the board's news are finds.
public sealed partial class MatchFloatingIconManager : IBoardWatcher
{
    public void OnGroupTapped(Tile tapped, Match group)
    {
        if (tapped is Candy { color: CandyColor.Blue })
            ShowFloatingIcon(tapped, TileCollectType.BlueCandy, group.tiles, 1);
    }

    public void OnBurst(Candy candy) => CheckShowCandy(candy);

    public void OnLines(Tile from, int count) => ShowFloatingIcon(from, TileCollectType.StripedCandy, null, count);

    public void OnStripedMade(StripedCandy piece) => piece.hasCollect = IsCollecting(TileCollectType.StripedCandy);

    public void OnStruck(Tile tile) => ShowFloatingIcon(tile, TileCollectType.ColoredBoomCandy, null, 1);

    /// <summary>Counts up all that can break, in the spotlight above the darkened board.</summary>
    public void OnWholeBoard(Tile bomb, int passes, float duration)
    {
        Scene.HighlightObject(Node);
        StartColorBombing(bomb, 0);
        AddColorBombingCount(passes * Scene.tiles.Count(static tile => tile is { destructable: true }), duration);
    }

    public void AddTo(LevelWin win) => win.Collected = CollectCount;
}

public static class CollectOnBoard
{
    extension(MatchGameScene scene)
    {
        /// <summary>What this try has gathered for the event.</summary>
        public int collectNum =>
            scene.Watchers.OfType<MatchFloatingIconManager>().Single().CollectCount;
    }
}
