using System.Text.Json.Serialization;

namespace LumoGame;

/// <summary>From where on interstitials come: the level is the last one completed.</summary>
public sealed record InterAdStrategy(int level = 30, int chapter = -1, int active_day = -1);

/// <summary>The limits of interstitials; all cool-downs are seconds.</summary>
public sealed record InterAdData
{
    /// <summary>Interstitials come only while this is above 0.</summary>
    public int ads { get; init; } = 1;

    /// <summary>How many a day; 0 is any number.</summary>
    public int cap { get; init; }

    public int validLevelCountRequired { get; init; } = 2;
    public int cd { get; init; } = 100;
    public int afterRewardAdCD { get; init; } = 100;
    public int appStartCD { get; init; }
    public int iapCD { get; init; }

    /// <summary>How many interstitials lie between two offers to remove them.</summary>
    public int intervalCountShowADSale { get; init; } = 5;
}

/// <summary>When interstitials were shown, and how many.</summary>
public sealed class InterAdModel
{
    // Every run gets its limits anew, from the player's tier and the remote values.
    [JsonIgnore]
    public InterAdStrategy strategy = new();

    [JsonIgnore]
    public InterAdData info = new();

    public bool noAdsUser;
    public DateTime lastInterAdShowTime, lastRewardAdShowTime;
    public int interAdShowTimesToday, dailyInterAdImpressions;
    public DateTime dailyInterAdDate;

    /// <summary>The day of the count. The last interstitial's time is cleared at each start.</summary>
    public DateTime interAdShowTimesDate;

    public bool hasShownInterAdGuideDlg;
    public DateTime lastPurchaseTime;
    public int LevelFailTime;
}

/// <summary>Keeps the player's record of interstitials.</summary>
public sealed class InterAdProxy(string proxyName) : BaseProxy<InterAdModel>(proxyName, FirstRun)
{
    private const int Keep = -1;

    /// <summary>The cool-down counts as over until the next advertisement of its kind.</summary>
    public bool IsInterAdCooldownCleared { get; private set; }

    public bool IsRewardAdCooldownCleared { get; private set; }

    public int Limit_Level => Model.strategy.level;

    public void UpdateStrategy(InterAdStrategy strategy) => Model.strategy = strategy;

    public void SetStartLevel(int level) => UpdateStrategy(Model.strategy with { level = level });

    public void SetCD(int cd, int afterRewardAdCD) =>
        UpdateInfo(Model.info with { cd = cd, afterRewardAdCD = afterRewardAdCD });

    public void UpdateInfo(InterAdData data) => Model.info = data;

    public void UpdateInfo(AdInterConfigModel config)
    {
        if (config.Android is not { } remote) return;
        var info = Model.info;
        SetStartLevel(Either(remote.level, Limit_Level));
        UpdateInfo(info with
        {
            ads = Either(remote.ads, info.ads),
            cd = Either(remote.cd, info.cd),
            afterRewardAdCD = Either(remote.afterRewardAdCD, info.afterRewardAdCD),
            appStartCD = Either(remote.appStartCD, info.appStartCD),
            intervalCountShowADSale = Either(remote.intervalCountShowADSale, info.intervalCountShowADSale),
            iapCD = Either(remote.iapCD, info.iapCD),
        });

        static int Either(int given, int known) => given == Keep ? known : given;
    }

    /// <summary>For trying interstitials out: none waits for a pause.</summary>
    public void SetDebugMode() => UpdateInfo(new InterAdData { cd = 0, afterRewardAdCD = 0 });

    public void ClearStrategyCooldowns() => IsInterAdCooldownCleared = IsRewardAdCooldownCleared = true;

    public void SetLastInterAdShowTime(DateTime time)
    {
        IsInterAdCooldownCleared = false;
        Change(model => model.lastInterAdShowTime = time);
    }

    public void SetLastRewardAdShowTime(DateTime time)
    {
        IsRewardAdCooldownCleared = false;
        Change(model => model.lastRewardAdShowTime = time);
    }

    public void SetLastPurchaseTime(DateTime time) => Change(model => model.lastPurchaseTime = time);

    public void ResetAllInterAdCD() =>
        Change(static model => model.lastInterAdShowTime = model.lastRewardAdShowTime = TimeUtils.Now.AddDays(-1));

    public bool ResetDailyInterAdCountIfNeeded()
    {
        if (TimeUtils.IsToday(Model.dailyInterAdDate)) return false;
        SetDailyInterAdImpressions(0);
        return true;
    }

    public void RecordInterAdImpression()
    {
        ResetDailyInterAdCountIfNeeded();
        SetDailyInterAdImpressions(Model.dailyInterAdImpressions + 1);
    }

    public void SetDailyInterAdImpressions(int count)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(count);
        Change(model =>
        {
            model.dailyInterAdDate = TimeUtils.GetToday();
            model.dailyInterAdImpressions = count;
        });
    }

    public bool IsInterAdShowTimesReachLimit()
    {
        ResetDailyInterAdCountIfNeeded();
        return Model.info.cap > 0 && Model.dailyInterAdImpressions >= Model.info.cap;
    }

    public void SetInterAdShowTimesToday(int times) => Change(model =>
    {
        model.interAdShowTimesToday = times;
        model.interAdShowTimesDate = TimeUtils.GetToday();
    });

    /// <summary>Kept with the record; no rule reads it.</summary>
    public void SetNoAdsUser(bool noAds) => Change(model => model.noAdsUser = noAds);

    public void SetHasShownInterAdGuideDlg(bool show) => Change(model => model.hasShownInterAdGuideDlg = show);

    public void AddLevelFailTime() => Change(static model => model.LevelFailTime++);

    public void ClearLevelFailTime() => Change(static model => model.LevelFailTime = 0);

    private static InterAdModel FirstRun()
    {
        var longAgo = TimeUtils.Now.AddDays(-100);
        return new() { lastInterAdShowTime = longAgo, lastRewardAdShowTime = longAgo, lastPurchaseTime = longAgo };
    }
}
