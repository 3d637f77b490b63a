namespace LumoGame;

// Who is an ad player, who is free of advertisements, and what their removal is offered for.
public sealed partial class AdRoasManger
{
    public const int EnableSpecialRelivedLevel = 15, NativeEnableLevel = 11, DiamondCostForSuperClear = 300;
    public const int ADSOfferLimitHour = 2, ADSOfferCDHour = 36;

    private const int VeteranLevel = 150, VeteranDays = 30, ManyRewarded = 60, ManyInterstitials = 100,
        InterstitialsForOffer = 60;

    private static readonly string[] T0Countrys = ["KR", "UK", "AU", "KW", "NZ", "TW", "SE", "MO", "CA"];
    private static readonly string[] T1Countrys = ["JP", "CH", "DE", "NL", "NO", "CN", "HK"];

    /// <summary>Came by a campaign for players who like advertisements.</summary>
    public bool IsRealAdRoasUser => ProxyManager.userProxy is { IsAdUser: true };

    public bool IsAdRoasUser => !HasBought && IsRealAdRoasUser;

    /// <summary>Has played long and watched much without ever buying.</summary>
    public bool IsCustomAdUser => !HasBought && PuzzleMatchManager.CurrentLevel >= VeteranLevel
        && ProxyManager.userProxy is null or { UserActiveDay: >= VeteranDays }
        && HasWatchedMuch;

    public bool IsAdUser => IsAdRoasUser || IsCustomAdUser;

    private static bool HasWatchedMuch => AdManager.Instance.RewardAdShownTotalCount >= ManyRewarded
        || AdManager.Instance.InterAdShownTotalCount >= ManyInterstitials;

    public bool IsT0US => !IsRealAdRoasUser && UserStateHelper.IsUSA;

    public bool IsT1US => IsRealAdRoasUser && UserStateHelper.IsUSA;

    public bool IsNoUsButAdUser => IsRealAdRoasUser && !UserStateHelper.IsUSA;

    public bool IsInT0Countrys => IsT0US || (!IsRealAdRoasUser && UserStateHelper.IsInCountrys(T0Countrys));

    public bool IsInT1Countrys => IsT1US || (!IsRealAdRoasUser && UserStateHelper.IsInCountrys(T1Countrys));

    public bool IsInT2Countrys => !IsInT0Countrys && !IsInT1Countrys && !IsNoUsButAdUser;

    public bool IsInT3Countrys => IsNoUsButAdUser;

    public bool CanPurchasAny2RemoveAds => IsNoUsButAdUser;

    public bool SuccessDialogShowCoinAndDiamond => IsAdUser;

    public long ADRoasDiscountStartTime => Data.ADRoasDiscountStartTime;

    /// <summary>How long the advertisements' removal still costs less.</summary>
    public TimeSpan LimitOfferLeft => TimeSpan.FromHours(ADSOfferLimitHour) - SinceLimitOffer;

    private static bool HasBought => ShopManager.Instance.HasPurChase();

    private TimeSpan SinceLimitOffer => TimeSpan.FromTicks(TimeUtils.Now.Ticks - ADRoasDiscountStartTime);

    /// <summary>The player has paid to be free of all advertisements that come unasked.</summary>
    public bool CanRemoveAds() => ShopManager.Instance.HasBuyRemoveADSOffer() || (CanPurchasAny2RemoveAds && HasBought);

    /// <summary>Whether their removal is cheaper just now. Asking opens a new window when one is due.</summary>
    public bool CanShowLimitADSOffer()
    {
        var days = IsInT0Countrys ? 60 : IsInT1Countrys ? 45 : 30;
        return !IsNoUsButAdUser && ProxyManager.userProxy.UserActiveDay >= days
            && PuzzleMatchManager.CurrentLevel >= VeteranLevel
            && AdManager.Instance.InterAdShownTotalCount >= InterstitialsForOffer && CheckLimitADSOfferTime();
    }

    private bool CheckLimitADSOfferTime()
    {
        // After a journey west it may have begun later than now.
        if (SinceLimitOffer.TotalHours is < 0 or > ADSOfferLimitHour + ADSOfferCDHour)
            Record.Change(static data => data.ADRoasDiscountStartTime = TimeUtils.Now.Ticks);
        return LimitOfferLeft > TimeSpan.Zero;
    }
}
