using Merge;

namespace LumoGame;

/// <summary>The customers' stamps and the gift boxes that a win would bring.</summary>
public sealed class MallStake : ILevelStake
{
    private const int Stamps = 6;

    public void AddTo(LevelStakes stakes)
    {
        var customers = stakes.Scene.levelNpcSession is { Closed: false } visit ? visit.npcIds : [];
        var stamps = customers.Count > 1 ? Stamps / 2 : Stamps;
        foreach (var id in customers)
            stakes.AddCell(StakeCell.Customer, DodOvavManager.Instance.GetNpcCard(id), $"{stamps}");
        if (MergeManager.Instance.GiftBoxesOf(stakes.Position) is > 0 and var boxes)
            stakes.AddCell(StakeCell.Merge, "parts/gift", $"{boxes}");
    }
}
