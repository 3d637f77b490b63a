/*
 * Adds a cell for each guest of a visit that is still open, and one for the gift boxes if the
 * difficulty brings any.
 */
using Merge;

namespace LumoGame;

/// <summary>The guests' stamps and the gift boxes that a win would bring.</summary>
public sealed class MallStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        // Two different guests get a cell each reading 3; one guest drawn twice gets a single cell
        // reading 6.
        if (stakes.Scene.levelNpcSession is { Closed: false } visit)
            foreach (var id in visit.NpcIds)
                stakes.AddCell<ActivityContinueCell>(StakeCell.Customer, "mall/guests/Stake",
                    cell => cell.Show(new Stake(DodOvavManager.Instance.GetNpcCard(id), $"{visit.StampsPerGuest}")));
        if (MergeManager.Instance.GiftBoxesOf(stakes.Difficulty) is > 0 and var boxes)
            stakes.AddCell(StakeCell.Merge, MallArt.GiftBox, $"{boxes}");
    }
}
