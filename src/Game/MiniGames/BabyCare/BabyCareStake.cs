/*
 * Adds a cell with the hammers for a level of the stakes' difficulty, or nothing while hammers are
 * not wanted.
 */
namespace LumoGame;

/// <summary>The hammers that a win would bring.</summary>
public sealed class BabyCareStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        if (!BabyCareLevels.WantsHammers) return;
        var hammers = BabyCareManager.Instance.GetLevelToHammerCount(stakes.Difficulty);
        stakes.AddCell(StakeCell.Baby, "offers/hammer", $"{hammers}");
    }
}
