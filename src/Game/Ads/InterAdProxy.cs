/*
 * Holds a saved record of advertisement times, counts and lost levels, which the proxy alters
 * through Change and which begins with the values of FirstRun.
 */
namespace LumoGame;

/// <summary>When full-screen advertisements were shown, and how many.</summary>
public sealed class InterAdModel
{
    public bool noAdsUser;
    public DateTime lastInterAdShowTime, lastRewardAdShowTime;
    public int interAdShowTimesToday, dailyInterAdImpressions;
    public DateTime dailyInterAdDate;
    public bool hasShownInterAdGuideDlg;
    public DateTime lastPurchaseTime;
    public int LevelFailTime;
}

/// <summary>Keeps the player's record of full-screen advertisements.</summary>
[NotBuilt]
public sealed class InterAdProxy(string proxyName) : BaseProxy<InterAdModel>(proxyName, FirstRun)
{
    public void ResetAllInterAdCD() { }

    public void UpdateInfo(AdInterConfigModel config) { }

    public void SetLastPurchaseTime(DateTime time) => Change(model => model.lastPurchaseTime = time);

    public void AddLevelFailTime() => Change(static model => model.LevelFailTime++);

    private static InterAdModel FirstRun()
    {
        // Dates 100 days back lie 8,640,000 seconds in the past, so a cool-down of minutes or
        // hours measured from them is already over for a new player.
        var longAgo = TimeUtils.Now.AddDays(-100);
        return new InterAdModel { lastInterAdShowTime = longAgo, lastRewardAdShowTime = longAgo, lastPurchaseTime = longAgo };
    }
}
