using LumoGame;

namespace Merge;

[NotBuilt]
public sealed class MergeManager : TSingleton<MergeManager>
{
    private MergeManager() { }

    public bool TryGetLevelGiftBoxRewardCount(bool isHardLevel, bool isSuperHardLevel, out int count)
    {
        count = 0;
        return false;
    }

    public void TryAddGiftBoxCount(int count) { }
}
