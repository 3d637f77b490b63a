namespace LumoGame;

/// <summary>
/// The shop's gift: the first of a day for nothing, each further one for an advertisement, after a pause.
/// </summary>
public static class FreeDiamonds
{
    public const int Amount = 100, DailyAdCount = 10, DailyAdTime = 600;

    public static int TakenToday => Today().count;

    public static int Left => Math.Max(0, DailyAdCount - TakenToday);

    /// <summary>A clock that went back does not lengthen the pause.</summary>
    public static long SecondsToWait =>
        TakenToday > 0 && Shop.ctime - Now is > 0 and <= DailyAdTime and var left ? left : 0;

    public static bool IsReady => Left > 0 && SecondsToWait == 0;

    private static ShopManager Shop => ShopManager.Instance;

    private static long Now => TimeUtils.GetTimeStamp(true);

    public static void FreeAdDiamond()
    {
        if (!IsReady) return;
        if (TakenToday == 0) FreeAdDiamondReward();
        else AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_shop_free_ads, FreeAdDiamondReward);
    }

    private static void FreeAdDiamondReward()
    {
        if (!IsReady) return;
        Shop.AddAdTime(Shop.ctime = Now + DailyAdTime);
        EventManager.Instance.NotifyEvent(Constant.Event.RefreshRedDot);
        CommonRewardDialog.ShowDialog(Amount, 0, "shop");
    }

    // The record holds only the end of the pause; the day that counts is that of the claim before it.
    private static ShopAdInfo Today()
    {
        var info = Shop.shopAdInfo!;
        Shop.ctime = long.TryParse(info.countdown, out var end) ? end : 0;
        var (claimed, midnight) = (Shop.ctime - DailyAdTime, Now - (long)TimeUtils.Now.TimeOfDay.TotalSeconds);
        if (claimed < midnight || claimed >= midnight + TimeSpan.SecondsPerDay)
            (info.count, info.countdown, Shop.ctime) = (0, "0", 0);
        return info;
    }
}
