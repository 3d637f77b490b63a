/*
 * Loads the banner through the provider and shows it when the level, the remote switch and the
 * removal of advertisements allow it. CheckLoadBanner starts a load, the provider's callbacks then
 * set HasLoadBannerAdSuccess or schedule a retry, and ShowBanner needs that flag as well as
 * ShouldShowBanner.
 */
namespace LumoGame;

// The banner under a level. Once hidden, it stays away until the next level begins.
public sealed partial class AdManager
{
    private const int BANNER_AD_RETRY_COUNT = 6, Keep = -1;
    private const float BannerRetrySeconds = 3;

    private int ShowBannerAds = 1, retryCount;
    private bool HasLoadBannerAdSuccess, isRequestBanner;

    /// <summary>The first level with a banner; the player's tier and the remote values set it.</summary>
    public int BannerLimitLevel { get; private set; } = 30;

    public int BannerStarLevel => BannerLimitLevel;

    public void SetBannerStartLevel(int level) => BannerLimitLevel = level;

    public bool ShouldShowBanner() =>
        ServiceSettings.Current.Ads.Banner && !Sleeper.Adverts.Rests() && ShowBannerAds == 1
        && PuzzleMatchManager.CurrentLevel >= BannerLimitLevel && !AdRoasManger.Instance.CanRemoveAds();

    public bool CanShowBanner() => HasLoadBannerAdSuccess && ShouldShowBanner();

    public void ShowBanner()
    {
        if (CanShowBanner()) Provider.ShowBanner(AdsTuKey.AD_UNIT_BANNER);
    }

    public void HideBanner()
    {
        if (Provider.IsInitialized) Provider.HideBanner(AdsTuKey.AD_UNIT_BANNER);
    }

    /// <summary>
    /// Without an Android section nothing changes, and -1 in either field leaves that setting
    /// alone, so the switch and the level can be overridden separately.
    /// </summary>
    public void UpdateBannerInfo(BannerAdConfigModel bannerAdConfig)
    {
        if (bannerAdConfig.Android is not { } remote) return;
        if (remote.ads != Keep) ShowBannerAds = remote.ads;
        if (remote.level != Keep) SetBannerStartLevel(remote.level);
    }

    public void CheckLoadBanner()
    {
        if (!Provider.IsInitialized || ProxyManager.userProxy is null) return;
        if (!HasLoadBannerAdSuccess && ShouldShowBanner()) LoadBanner();
    }

    private void InitializeBannerAds() => Provider.Listen(ADType.Banner, new AdCallbacks
    {
        Loaded = (_, _) =>
        {
            isRequestBanner = false;
            HasLoadBannerAdSuccess = true;
        },
        LoadFailed = (_, _) =>
        {
            isRequestBanner = false;
            // Failures one to five each schedule another load; the sixth does not, as 6 < 6 is
            // false. CheckLoadBanner can still start one later.
            if (++retryCount < BANNER_AD_RETRY_COUNT && !HasLoadBannerAdSuccess) After(BannerRetrySeconds, LoadBanner);
        },
        RevenuePaid = (unit, info) => OnRevenuePaid(unit, info, ADFormat.BANNER),
    });

    private void LoadBanner()
    {
        // A delayed retry may meet a load begun by CheckLoadBanner; the flag drops the second
        // request.
        if (isRequestBanner) return;
        isRequestBanner = true;
        Provider.Load(ADType.Banner, AdsTuKey.AD_UNIT_BANNER);
    }
}
