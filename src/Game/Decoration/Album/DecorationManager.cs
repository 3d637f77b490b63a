namespace LumoGame;

[NotBuilt]
public sealed class DecorationManager : MonoSingleton<DecorationManager>
{
    public bool isExitFromLevel;

    /// <summary>Until the album is there, no milestone gives its card packs.</summary>
    public bool IsOffered => false;

    public void Init() { }

    public bool IsDecorationUnLock() => false;

    public void CheckShowPackReward(List<RewardItem>? rewardItems, float delay = 0, Action? callback = null) => callback?.Invoke();

    public void RefreshRedDot() { }
}
