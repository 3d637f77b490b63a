namespace LumoGame;

// A feature's request for a rewarded advertisement, up to the moment at which the provider takes over.
public sealed partial class AdManager
{
    /// <summary>Failures that are the game's own; all other codes are the provider's.</summary>
    public const int NoAdvertisement = -1, ClosedEarly = -2, TooSoon = -3;

    private const string TextNoAdvertisement = "30119";
    private const float tryShowAdsInterval = 1, OpeningVeilSeconds = 2, LoadingVeilSeconds = 12, AnswerSeconds = 15;

    /// <summary>Who waits for a show. Each callback is dropped when it has been called.</summary>
    private sealed class RewardRequest(string placement)
    {
        public string Placement => placement;

        public Action<string>? Shown, Click, Close;
        public Action<string, AdReward>? Reward;
        public Action<string, int>? Fail;
    }

    private RewardRequest showing = new("");
    private RewardRequest? waiting;
    private OwnedTimer? waitingTimeout;
    private double lastTryShowAdsTimeStamp = double.NegativeInfinity;

    /// <summary>Buttons that lead to an advertisement are shown only while this holds.</summary>
    public bool OffersRewardedAds => ABTestManager.Instance.NoAdRetryRequestExceptDoubleMachine
        || hasCachedAds(ADType.Reward);

    private double Now => Node.App.Clock.RealNow;

    /// <summary>
    /// Exactly one of <paramref name="grant"/> and <paramref name="failCallBack"/> comes: every end without a reward is
    /// a failure here.
    /// </summary>
    /// <param name="grant">
    /// Records what the film pays, wherever the player is by then, and returns what there is to show.
    /// </param>
    /// <param name="show">The screen's own way to show that. Without it, or behind its end, the popup does.</param>
    public void ShowRewardedAD(string pm, Func<List<RewardItem>> grant, Showing? show = null,
        Action<int>? failCallBack = null, bool RetryAdWhenNoCache = true)
    {
        var rewarded = false;
        ShowRewardedAD(pm, shownCallBack: null, clickCallBack: null,
            closeCallBack: _ =>
            {
                if (!rewarded) failCallBack?.Invoke(ClosedEarly);
            },
            rewardCallBack: (_, _) =>
            {
                rewarded = true;
                var granted = grant();
                if (show?.Invoke(granted) != true && granted.Count > 0) UIManager.ShowGranted(granted);
            },
            (_, code) => failCallBack?.Invoke(code), () => failCallBack?.Invoke(TooSoon), RetryAdWhenNoCache);
    }

    /// <summary>A show that the player closes early calls only <paramref name="closeCallBack"/>.</summary>
    public void ShowRewardedAD(string pm, Action<string>? shownCallBack, Action<string>? clickCallBack,
        Action<string>? closeCallBack, Action<string, AdReward>? rewardCallBack, Action<string, int>? failCallBack,
        Action? timestampTooShortCallBack = null, bool RetryAdWhenNoCache = true, bool checkTimeTooShort = true)
    {
        var busy = isShowingAds || isClickShowewAd || waiting is not null;
        if (busy || (checkTimeTooShort && Now - lastTryShowAdsTimeStamp < tryShowAdsInterval))
        {
            DebugLogUtils.Log($"ShowRewardedAD-timestampTooShortCallBack-{lastTryShowAdsTimeStamp}");
            timestampTooShortCallBack?.Invoke();
            return;
        }
        ad_respond_time = Now;
        _ShowRewardedAD(new RewardRequest(pm)
        {
            Shown = shownCallBack,
            Click = clickCallBack,
            Close = closeCallBack,
            Reward = rewardCallBack,
            Fail = failCallBack,
        }, RetryAdWhenNoCache);
    }

    private void _ShowRewardedAD(RewardRequest request, bool retry)
    {
        var unit = AdsTuKey.AD_UNIT_REWARD;
        lastTryShowAdsTimeStamp = Now;
        TryEnterRewardExperiment();
        gdgRecordShouldShow(unit, request.Placement);
        if (hasCachedAds(ADType.Reward, unit)) doShowRewardedAD(request, unit);
        else if (retry) LoadBehindVeil(request);
        else
        {
            DebugLogUtils.Log("ShowRewardedAD-NoRetry-NoCache");
            loadRewardedAD(unit);
            GiveUp(request, unit);
        }
    }

    private void doShowRewardedAD(RewardRequest request, string adUnit)
    {
        DebugLogUtils.Log("ShowRewardedAD-hasCachedAds-Show");
        showing = request;
        currentShowingPlacementId = request.Placement;
        isClickShowewAd = true;
        RememberShow(ADType.Reward, adUnit);
        AdHelper.AddShowAdTimes(request.Placement, 1);
        OopsManage.Instance.SetOopsKey(request.Placement);
        UIManager.ShowLoading(dog: false, OpeningVeilSeconds);
        Provider.Show(ADType.Reward, adUnit, request.Placement);
        After(AnswerSeconds, () => GiveUpShow(request, adUnit), realTime: true);
    }

    // A provider that never answers must not keep its caller waiting, nor everybody who asks later.
    private void GiveUpShow(RewardRequest request, string adUnit)
    {
        if (!isClickShowewAd || showing != request) return;
        OnRewardedAdFailedToDisplay(adUnit, new AdError(NoAdvertisement, "timeout"));
        // Whoever hears of it may have asked for the next show.
        if (showing == request) showing = new RewardRequest("");
    }

    // The time limit is not the veil's, which anybody may close.
    private void LoadBehindVeil(RewardRequest request)
    {
        DebugLogUtils.Log("ShowRewardedAD-Retry");
        waiting = request;
        currentrequestPlacementId = request.Placement;
        UIManager.ShowLoading(dog: false);
        waitingTimeout = After(LoadingVeilSeconds, () =>
        {
            TLog.gbg_ad_request_fail(currentrequestPlacementId, "timeout", "0", "", "");
            RetryFail();
        }, realTime: true);
        loadRewardedAD(AdsTuKey.AD_UNIT_REWARD);
    }

    private void RetrySucceed()
    {
        if (EndWaiting() is not { } request) return;
        BlockAdCache = false;
        _ShowRewardedAD(request, retry: false);
    }

    private void RetryFail()
    {
        if (EndWaiting() is not { } request) return;
        DebugLogUtils.Log("ShowRewardedAD-RetryFail");
        GiveUp(request, AdsTuKey.AD_UNIT_REWARD);
    }

    private RewardRequest? EndWaiting()
    {
        if (waiting is null) return null;
        waitingTimeout?.Cancel();
        UIManager.CloseLoading();
        return Take(ref waiting);
    }

    private static void GiveUp(RewardRequest request, string adUnit)
    {
        UIManager.ToastLocalized(TextNoAdvertisement);
        request.Fail?.Invoke(adUnit, NoAdvertisement);
    }

    private static T? Take<T>(ref T? held) where T : class => Interlocked.Exchange(ref held, null);
}
