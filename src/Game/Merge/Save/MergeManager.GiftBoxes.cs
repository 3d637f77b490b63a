namespace Merge;

public sealed partial class MergeManager
{
    private const int NormalLevelBoxes = 3, HardLevelBoxes = 5, SuperHardLevelBoxes = 6;

    /// <summary>With the new number.</summary>
    public event Action<int>? GiftBoxCountChanged
    {
        add => giftBoxWallet.CountChanged += value;
        remove => giftBoxWallet.CountChanged -= value;
    }

    public int GiftBoxCount => giftBoxWallet.Count;

    public MergeGiftBoxWallet GiftBoxWallet => giftBoxWallet;

    /// <summary>Boxes may come before the player has ever seen the mall.</summary>
    public bool TryAddGiftBoxCount(int amount)
    {
        Init();
        return giftBoxWallet.TryAddCount(amount);
    }

    public bool TrySetGiftBoxCount(int count) => giftBoxWallet.TrySetCount(count);

    /// <summary>The mall is open and has something left to merge for.</summary>
    public static bool CanReceiveLevelGiftBoxReward() =>
        DodOvavManager.Instance is var mall && mall.IsDodOvavUnlocked() && mall.HasAvailableMergeContent();

    public bool TryGetLevelGiftBoxRewardCount(bool isHardLevel, bool isSuperHardLevel, out int count)
    {
        count = 0;
        if (!CanReceiveLevelGiftBoxReward()) return false;
        if (isHardLevel) count = HardLevelBoxes;
        else count = isSuperHardLevel ? SuperHardLevelBoxes : NormalLevelBoxes;
        return count > 0;
    }

    /// <summary>The gift boxes of a won level of that difficulty.</summary>
    public int GiftBoxesOf(int position) =>
        TryGetLevelGiftBoxRewardCount(position == LevelPosition.Hard, position == LevelPosition.SuperHard,
            out var count)
            ? count
            : 0;
}
