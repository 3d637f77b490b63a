namespace LumoGame;

/// <summary>The pieces that the level has counted, and the step that they would complete.</summary>
public sealed class CollectStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        var (collect, pieces) = (TileCollectManager.Instance, stakes.Scene.collectNum);
        if (pieces < 1 || !collect.HasCollect(stakes.Level)) return;
        stakes.AddCell(StakeCell.Collect, collect.GetCollectProcessIcon(), $"{pieces}");
        if (collect.ShowCollectProgressContinue(pieces))
            stakes.AddPage<CollectProgressBar>(StakePage.Collect, "collect/StakePage", static bar => bar.ShowMax());
    }
}
