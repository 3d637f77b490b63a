namespace LumoGame;

/// <summary>Tells on a level's start dialog that the level has none of the pieces that the machine wants.</summary>
public sealed class CollectHint() : EventView(Constant.Event.RefreshTileCollect)
{
    public Label NoBlue = null!;

    private static TileCollectManager Collect => TileCollectManager.Instance;

    private static CandyLevel Level =>
        LevelConfigManager.Instance.LoadCandyLevelConfig(PuzzleMatchManager.CurrentLevel);

    /// <summary>Special pieces can be made in any level.</summary>
    public override void Refresh() => NoBlue.Node.Active = Collect.IsCollectEnable
        && Collect.Kind.Type == TileCollectType.BlueCandy && !Level.availableColors.Contains(CandyColor.Blue);
}
