namespace LumoGame;

/// <summary>
/// The shop's gift: the first of a day for nothing, each further one for an advertisement, after a pause.
/// </summary>
public static class FreeDiamonds
{
    public const int Amount = 100, DailyAdCount = 10, DailyAdTime = 600;

    /// <summary>The record tells when the pause after the last ended, and so when that was.</summary>
    public static int TakenToday => TimeUtils.IsToday(Shop.ctime - DailyAdTime) ? Shop.shopAdInfo!.count : 0;

    public static int Left => Math.Max(0, DailyAdCount - TakenToday);

    public static long SecondsToWait => TakenToday > 0 ? Math.Max(0, Shop.ctime - Now) : 0;

    public static bool IsReady => Left > 0 && SecondsToWait == 0;

    private static ShopManager Shop => ShopManager.Instance;

    private static long Now => TimeUtils.GetTimeStamp(true);

    public static void FreeAdDiamond()
    {
        if (!IsReady) return;
        if (TakenToday == 0)
        {
            Grant();
            Show();
            return;
        }
        var day = TimeUtils.Now.Date;
        AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_shop_free_ads, () => Grant(day), _ => Show());
    }

    /// <summary>
    /// A film that ends behind midnight pays too, but doesn't count: the new day's first gift needs none.
    /// </summary>
    private static List<RewardItem> Grant(DateTime? watchedOn = null)
    {
        ProxyManager.userProxy.AddDiamond(Amount, notify: false);
        if (watchedOn is { } day && day != TimeUtils.Now.Date) return [];
        Shop.shopAdInfo!.count = TakenToday;
        Shop.AddAdTime(Now + DailyAdTime);
        EventManager.Instance.NotifyEvent(Constant.Event.RefreshRedDot);
        return [];
    }

    private static bool Show()
    {
        CommonRewardDialog.Show(new(Amount, 0, "shop"));
        return true;
    }
}
