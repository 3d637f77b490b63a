/*
 * Answers how many gift boxes a won level brings; GiftBoxesOf turns a position into two difficulty
 * flags and reads a refusal as 0.
 */
namespace Merge;

[NotBuilt]
public sealed class MergeManager : TSingleton<MergeManager>
{
    private MergeManager() { }

    /// <summary>
    /// Returns false with a count of 0.
    /// </summary>
    public bool TryGetLevelGiftBoxRewardCount(bool isHardLevel, bool isSuperHardLevel, out int count)
    {
        count = 0;
        return false;
    }

    /// <summary>The gift boxes of a won level of that difficulty.</summary>
    public int GiftBoxesOf(int position) =>
        TryGetLevelGiftBoxRewardCount(position == LevelPosition.Hard, position == LevelPosition.SuperHard, out var count) ? count : 0;

    public void TryAddGiftBoxCount(int count) { }
}
