namespace LumoGame;

/// <summary>
/// Remembers a rewarded advertisement that is about to appear, to say sorry if the game ends over it.
/// </summary>
public sealed class OopsManage : MonoSingleton<OopsManage>
{
    private const string ShowAdTag = "Show_Ad_Tag", ShowAdReward = "Show_Ad_Reward", ShowAdTime = "Show_Ad_Time";
    private const int RememberedSeconds = 600;

    private Store Store => Node.App.Store;

    public bool CanOpenOops() => ABTestManager.Instance.AdCrashOptimizationExp > ExpGroup.Ref
        && TimeUtils.GetTimeStamp(true) - Store.GetLong(ShowAdTime) < RememberedSeconds;

    public void SetOopsKey(string pm)
    {
        Store.SetString(ShowAdTag, pm);
        Store.SetLong(ShowAdTime, TimeUtils.GetTimeStamp(true));
    }

    public string GetOopsKey() => Store.GetString(ShowAdTag);

    public void ResetOopsKey() => Store.SetString(ShowAdTag, "");

    public void SetOopsRewardCount(int count) => Store.SetInt(ShowAdReward, count);

    public int GetOopsRewardCount() => Store.GetInt(ShowAdReward);

    public void ResetOopsRewardCount() => SetOopsRewardCount(0);
}
