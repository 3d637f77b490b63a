/*
 * Takes an interstitial from request to dismissal. loadInterstitialAD requests one when
 * InterAdUtils permits and none is cached; showInterstitialAD checks the conditions, keeps the
 * caller's callback and hands over to the provider. From then on the provider's callbacks drive
 * the flow: the display begins the show and its records, the dismissal ends it, requests the next
 * one and calls the caller back. Failed loads go through interstitialRetry.
 */
namespace LumoGame;

// Loads and shows interstitials. When that is allowed is up to InterAdUtils.
public sealed partial class AdManager
{
    private const int maxInterstitialRetryAttempt = 8;

    /// <summary>A provider that has not begun by then has failed without a word.</summary>
    private const float LongestOpeningSeconds = 2;

    private readonly LoadBackOff interstitialRetry = new(maxInterstitialRetryAttempt);
    private Action<string>? interstitialCloseAction;
    private OwnedTimer? interstitialOpening;

    public void CheckLoadInterAd()
    {
        // On a slow start the player's records are not there yet; the first level checks again.
        if (ProxyManager.InterAdProxy is null) return;
        AdStrategyController.Instance.Check();
        InterAdUtils.CheckInterAdConfig(PuzzleMatchManager.CurrentLevel, InterAdUtils.Chapter, delayLoad: 0);
    }

    public void loadInterstitialAD(string adUnitID, float delayTime = 0)
    {
        if (!InterAdUtils.CouldRequestAd() || hasCachedAds(ADType.FullScreen, adUnitID)) return;
        // The delayed call passes no delay of its own, so after the wait it repeats the checks
        // above and then requests, instead of waiting again.
        if (delayTime > 0)
        {
            After(delayTime, () => loadInterstitialAD(adUnitID));
            return;
        }
        Request(ADType.FullScreen, adUnitID);
        DebugLogHelper.RawLogCommond("开始请求插屏广告");
    }

    /// <summary>True when the show has begun.</summary>
    public bool showInterstitialAD(string pm, Action<string>? closeCallBack = null)
    {
        if (isShowingAds || isClickShowewAd || !InterAdUtils.CouldShowAd()) return false;
        // Compares the level before the current one: with a strategy level of 10, level 10 gives 9
        // and is refused, and level 11 is the first to pass.
        if (PuzzleMatchManager.CurrentLevel - 1 < ProxyManager.InterAdProxy.Model.strategy.level) return false;
        DebugLogHelper.RawLogCommond("满足展示插屏广告的条件，尝试展示");
        var unit = AdsTuKey.AD_UNIT_INTER;
        // Recorded before the cache is looked at, so occasions when nothing was loaded are counted
        // too.
        gdgRecordShouldShow(unit, pm);
        if (!hasCachedAds(ADType.FullScreen, unit)) return false;
        DebugLogHelper.RawLogCommond("插屏广告有缓存，开始展示插屏广告");
        currentShowingPlacementId = pm;
        // Kept only once a show is certain to be tried. When the method returns false the callback
        // is neither kept nor called, so the caller must carry on by itself.
        interstitialCloseAction = closeCallBack;
        RememberShow(ADType.FullScreen, unit);
        interstitialOpening = After(LongestOpeningSeconds, static () => { }, realTime: true);
        Provider.Show(ADType.FullScreen, unit, pm);
        return true;
    }

    // The game's sound goes on under an advertisement.
    public static void OnMuteAudioAdStart() { }

    public static void OnMuteAudioAdFinish() { }

    private void InitInterstitialAD() => Provider.Listen(ADType.FullScreen, new AdCallbacks
    {
        Loaded = OnInterstitialLoaded,
        LoadFailed = OnInterstitialLoadFailed,
        Displayed = OnInterstitialDisplayed,
        DisplayFailed = OnInterstitialFailedToDisplay,
        Clicked = OnInterstitialClicked,
        Hidden = OnInterstitialDismissed,
        RevenuePaid = (unit, info) => OnRevenuePaid(unit, info, ADFormat.INTER),
    });

    private void CheckInterAdOnUpdate()
    {
        // A failed load only reports to interstitialRetry; the reload is started here, once a
        // delay can be taken. It uses the current unit rather than the one that failed.
        if (interstitialRetry.TakeDelay() is { } seconds)
            After(seconds, () => loadInterstitialAD(AdsTuKey.AD_UNIT_INTER));
    }

    private void OnInterstitialLoaded(string unit, AdInfo info)
    {
        DebugLogHelper.RawLogCommond("插屏广告加载成功");
        RecordAdLoadedRevenue(unit, info, ADFormat.INTER);
        interstitialRetry.Succeeded();
    }

    private void OnInterstitialLoadFailed(string unit, AdError error)
    {
        DebugLogHelper.RawLogCommond($"插屏广告加载失败, 原因：{error.Code}");
        // Must come before Delay is read, so that the log tells the wait after this failure.
        interstitialRetry.Failed();
        if (interstitialRetry.Delay is { } seconds) DebugLogHelper.RawLogCommond($"预计{seconds}s后重新加载插屏广告");
    }

    private void OnInterstitialDisplayed(string unit, AdInfo info)
    {
        DebugLogHelper.RawLogCommond("插屏广告展示成功");
        // A provider may tell everything twice.
        if (isShowingAds) return;
        ProxyManager.InterAdProxy.RecordInterAdImpression();
        InterAdUtils.ValidLevelCount = 0;
        ActivityEventManager.OnInterstitialDisplayedEvent();
        recordShown(ADType.FullScreen, info);
        // Passes on the same handler that the provider's Hidden callback uses, so a show ended
        // either way gets the same clean-up.
        BeginShow(() => OnInterstitialDismissed(unit, info));
        RememberNetwork(info);
    }

    private void OnInterstitialClicked(string unit, AdInfo info)
    {
        DebugLogHelper.RawLogCommond("插屏广告点击");
        recordClick(info);
    }

    private void OnInterstitialFailedToDisplay(string unit, AdError error)
    {
        DebugLogHelper.RawLogCommond($"插屏广告展示失败，错误码：{error.Code}");
        interstitialOpening?.Cancel();
        // Asks for a replacement straight away, without the back-off, which only load failures
        // use.
        loadInterstitialAD(unit);
        AdHelper.ClearPersistenceAdInfo(success: false);
    }

    private void OnInterstitialDismissed(string unit, AdInfo info)
    {
        // Ignores a dismissal when no show is running, so a repeated one cannot request, record
        // and call back again.
        if (!isShowingAds) return;
        InterAdUtils.OnInterAdShown();
        loadInterstitialAD(unit);
        EndShow();
        AdHelper.ClearPersistenceAdInfo(success: true);
        AdHelper.ClearPersistenceAdInfoClose();
        // Comes last, after EndShow and the clearing of the saved information, so the caller's
        // code runs when the show has been wound up.
        Take(ref interstitialCloseAction)?.Invoke(unit);
    }
}
