/*
 * Adds the gloves at the current rate, such as 10 at rate index 2, and nothing while wins don't
 * score.
 */
namespace LumoGame;

/// <summary>The gloves that a win would bring.</summary>
public sealed class StreakStormStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        if (StreakStormManager.Instance is not { IsScoring: true } storm) return;
        var gloves = StreakStormManager.BaseScore * storm.GetCurrentRate();
        stakes.AddCell(StakeCell.Storm, "events/storm/glove", $"{gloves}");
    }
}
