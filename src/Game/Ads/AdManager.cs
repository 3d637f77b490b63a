/*
 * Answers no to questions about advertisements and ignores requests to load or show them, so
 * callers follow their path without any.
 */
namespace LumoGame;

/// <summary>Shows advertisements.</summary>
[NotBuilt]
public sealed class AdManager : MonoSingleton<AdManager>
{
    public const int NoAdvertisement = -1;

    public bool hasCachedAds => false;

    public bool CanShowBanner() => false;

    public bool ShouldShowBanner() => false;

    public void Init() { }

    public void ShowBanner() { }

    public void HideBanner() { }

    public void UpdateBannerInfo(BannerAdConfigModel bannerAdConfig) { }

    public void CheckLoadInterAndBannerAd() { }

    public void ClearRewardCallback(string adkey) { }

    /// <summary>
    /// The failure callback runs before this returns, with -1; the reward callback is left
    /// uncalled, so nothing is granted.
    /// </summary>
    public void ShowRewardedAD(string pm, Action? rewardCallBack, Action<int>? failCallBack = null) => failCallBack?.Invoke(NoAdvertisement);

    /// <summary>Buttons that lead to an advertisement are shown only while this holds.</summary>
    public bool OffersRewardedAds => false;
}
