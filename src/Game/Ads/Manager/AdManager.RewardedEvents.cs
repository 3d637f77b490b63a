using System.Globalization;

namespace LumoGame;

// Keeps one rewarded advertisement loaded, and passes on what the provider tells of it.
public sealed partial class AdManager
{
    private const int maxRewardedRetryAttempt = 10;

    private readonly LoadBackOff rewardedRetry = new(maxRewardedRetryAttempt);

    /// <summary>The provider was asked to show, and has not answered yet.</summary>
    private bool isClickShowewAd;

    /// <summary>
    /// When the show was first asked for, on the running clock, which stands still in the background.
    /// </summary>
    private double ad_respond_time;

    private string SecondsSinceRequest => (Now - ad_respond_time).ToString("F1", CultureInfo.InvariantCulture);

    protected override void OnAppPaused(bool paused)
    {
        if (paused && isClickShowewAd) TLog.gbg_ad_shown_time_backstage(currentShowingPlacementId);
    }

    private void initRewardedAD() => Provider.Listen(ADType.Reward, new AdCallbacks
    {
        Loaded = OnRewardedAdLoaded,
        LoadFailed = OnRewardedAdLoadFailed,
        Displayed = OnRewardedAdDisplayed,
        DisplayFailed = OnRewardedAdFailedToDisplay,
        Clicked = OnRewardedAdClicked,
        Rewarded = OnRewardedAdReceivedReward,
        Hidden = OnRewardedAdDismissed,
        RevenuePaid = (unit, info) => OnRevenuePaid(unit, info, ADFormat.REWARDED),
    });

    private void loadRewardedAD(string adUnitID)
    {
        if (!hasCachedAds(ADType.Reward, adUnitID)) Request(ADType.Reward, adUnitID);
    }

    private void CheckRewardedAdOnUpdate()
    {
        if (rewardedRetry.TakeDelay() is { } seconds) After(seconds, () => loadRewardedAD(AdsTuKey.AD_UNIT_REWARD));
    }

    private void OnRewardedAdLoaded(string unit, AdInfo info)
    {
        DebugLogUtils.Log("Rewarded ad loaded");
        RecordAdLoadedRevenue(unit, info, ADFormat.REWARDED);
        if (unit == AdsTuKey.AD_UNIT_REWARD) NoteRevenue(info);
        rewardedRetry.Succeeded();
        RetrySucceed();
    }

    private void OnRewardedAdLoadFailed(string unit, AdError error)
    {
        DebugLogUtils.Log($"Rewarded ad failed to load with error code: {error.Code}");
        OopsManage.Instance.ResetOopsKey();
        rewardedRetry.Failed();
        var unasked = waiting is null ? "1" : "0";
        TLog.gbg_ad_request_fail(currentrequestPlacementId, error.Message, unasked, error.NetworkName,
            error.PlacementId);
        RetryFail();
    }

    private void OnRewardedAdDisplayed(string unit, AdInfo info)
    {
        DebugLogUtils.Log("Rewarded ad displayed");
        // A provider may tell everything twice.
        if (isShowingAds) return;
        if (unit == AdsTuKey.AD_UNIT_REWARD) recordShown(ADType.Reward, info);
        isClickShowewAd = false;
        BeginShow(() =>
        {
            // Who hears now that it was closed must not be paid later.
            showing.Reward = null;
            OnRewardedAdDismissed(unit, info);
        });
        RewardAdShownTotalCount++;
        Node.App.Post(() => UserArpManager.Instance.OnUserAdIpuChange(RewardAdShownTotalCount));
        RememberNetwork(info);
        UIManager.CloseLoading();
        ActivityEventManager.OnRewardedAdDisplayedEvent();
        TLog.gbg_ad_shown_time(currentShowingPlacementId, SecondsSinceRequest);
        OopsManage.Instance.ResetOopsKey();
        ProxyManager.InterAdProxy.SetLastRewardAdShowTime(TimeUtils.Now);
        Take(ref showing.Shown)?.Invoke(unit);
    }

    private void OnRewardedAdFailedToDisplay(string unit, AdError error)
    {
        DebugLogUtils.Log($"Rewarded ad failed to display with error code: {error.Code}");
        AdHelper.ClearPersistenceAdInfo(success: false);
        EndRewardedShow(unit);
        TLog.gbg_ad_shown_fail(currentShowingPlacementId, error.Message, SecondsSinceRequest, error.NetworkName,
            error.PlacementId);
        UIManager.ToastLocalized(TextNoAdvertisement);
        Take(ref showing.Fail)?.Invoke(unit, error.Code);
    }

    private void OnRewardedAdClicked(string unit, AdInfo info)
    {
        DebugLogUtils.Log("Rewarded ad clicked");
        if (unit == AdsTuKey.AD_UNIT_REWARD) recordClick(info);
        Take(ref showing.Click)?.Invoke(unit);
    }

    private void OnRewardedAdReceivedReward(string unit, AdReward reward)
    {
        DebugLogUtils.Log("Rewarded ad received reward");
        AdHelper.ClearPersistenceAdInfo(success: true);
        OopsManage.Instance.ResetOopsKey();
        // A feature that fails here must not leave the advertisement counted as showing.
        if (Take(ref showing.Reward) is { } pay) Node.App.Guard(this, () => pay(unit, reward));
    }

    // The caller hears of it a step later, so that the reward is first in whichever order the provider tells the two.
    private void OnRewardedAdDismissed(string unit, AdInfo info)
    {
        DebugLogUtils.Log("Rewarded ad dismissed");
        if (!isShowingAds && !isClickShowewAd) return;
        AdHelper.ClearPersistenceAdInfoClose();
        EndRewardedShow(unit);
        if (Take(ref showing.Close) is { } closed) Node.App.Post(() => closed(unit));
    }

    private void EndRewardedShow(string unit)
    {
        if (isClickShowewAd) UIManager.CloseLoading();
        isClickShowewAd = false;
        EndShow();
        OopsManage.Instance.ResetOopsKey();
        loadRewardedAD(unit);
    }
}
