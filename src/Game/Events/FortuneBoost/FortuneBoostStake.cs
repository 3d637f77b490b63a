/*
 * Adds a cell with the tokens for the level's difficulty to the stakes, from level 16 on and while
 * FortuneBoostLevels wants tokens.
 */
namespace LumoGame;

/// <summary>The tokens that a win would bring.</summary>
public sealed class FortuneBoostStake : ILevelStake
{
    private const int FirstLevel = 16;

    public void AddTo(LevelStakes stakes)
    {
        if (stakes.Level < FirstLevel || !FortuneBoostLevels.WantsTokens) return;
        var tokens = FortuneBoostManager.levelTokenDict[stakes.Difficulty];
        stakes.AddCell(StakeCell.Fortune, "offers/fortune/token", $"{tokens}");
    }
}
