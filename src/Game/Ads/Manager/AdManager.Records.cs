/*
 * Counts shows and reports the requests, loads, impressions and revenue of advertisements. Request
 * gives a unit an id and starts the load. RecordAdLoadedRevenue reports that load under the id,
 * and OnRevenuePaid uses the id up with the impression, which is how a repeated revenue report is
 * recognised outside banners. Counts live in Store and outlast the run, while the ids and the set
 * of reported loads are held in memory. The provider's callbacks for displayed, clicked and paid
 * drive the rest.
 */
namespace LumoGame;

// What is counted and reported of requests, shows and revenue.
public sealed partial class AdManager
{
    /// <summary>
    /// The names themselves are sent as ad_type, so renaming a member changes what is reported.
    /// </summary>
    public enum ADFormat { BANNER, MREC, INTER, REWARDED }

    /// <summary>
    /// The counts are found in Store by these keys alone; a changed key loses touch with what a
    /// player has saved.
    /// </summary>
    private const string AdShownTotalCountInLT = "AdShownTotalCountInLT";
    private const string InterTotalKey = "InterAd_Shown_TotalCount", RewardTotalKey = "RewardAd_Shown_TotalCount";
    private const string InterTodayKey = "Today_InterAd_Shown_TodayCount",
        RewardTodayKey = "Today_RewardAd_Shown_TodayCount";
    private const string Currency = "USD", Mediation = "local_mediation";

    /// <summary>No single impression earns so many dollars: such a report is a mistake.</summary>
    private const double ImplausibleRevenue = 10;

    /// <summary>By unit, the id that ties a load to its impression.</summary>
    private readonly Dictionary<string, string> adReqCache = [];

    /// <summary>The units whose last load is reported.</summary>
    private readonly HashSet<string> reportedLoads = [];

    /// <summary>
    /// The first is set before the provider is asked to show, and EndRewardedShow leaves it, so
    /// revenue told after the close still carries its placement. LoadBehindVeil replaces the second
    /// with the placement that waits.
    /// </summary>
    private string currentShowingPlacementId = "", currentrequestPlacementId = "loading_request";

    public int InterAdShownTotalCount { get => Store.GetInt(InterTotalKey); set => Store.SetInt(InterTotalKey, value); }

    /// <summary>
    /// OnRewardedAdDisplayed raises this for whichever rewarded unit is shown, but calls
    /// recordShown, and so raises the overall count, only for AD_UNIT_REWARD.
    /// </summary>
    public int RewardAdShownTotalCount
    {
        get => Store.GetInt(RewardTotalKey);
        set => Store.SetInt(RewardTotalKey, value);
    }

    private Store Store => Node.App.Store;

    public int GetAdTotalShownCount() => Store.GetInt(AdShownTotalCountInLT);

    /// <summary>
    /// Only Reward and FullScreen have a key for today. Other types read as 0, and
    /// AddTodayAdShownCount passes them over.
    /// </summary>
    public int GetTodayAdShownCount(ADType type) => TodayKey(type) is { } key ? Store.GetInt(key) : 0;

    public void AddTodayAdShownCount(ADType type)
    {
        if (TodayKey(type) is { } key) PrefsUtils.Count(key);
    }

    /// <summary>Counts anew, and loads the interstitial that yesterday's limit may have held back.</summary>
    internal void BeginDay()
    {
        // Only today's two counts go back to 0; the totals run on.
        Store.SetInt(InterTodayKey, 0);
        Store.SetInt(RewardTodayKey, 0);
        // Before the provider is ready nothing is lost by skipping this, because OnProviderReady
        // schedules the same check through PreloadAds.
        if (Provider.IsInitialized) CheckLoadInterAd();
    }

    private static string? TodayKey(ADType type) =>
        type switch { ADType.Reward => RewardTodayKey, ADType.FullScreen => InterTodayKey, _ => null };

    private void Request(ADType type, string adUnitId)
    {
        // Forgetting the last report has to come before the load, or RecordAdLoadedRevenue would
        // drop the new one as a repeat.
        reportedLoads.Remove(adUnitId);
        GenerateAdReqId(adUnitId);
        gdgRecordRequest(adUnitId, currentrequestPlacementId);
        Provider.Load(type, adUnitId);
    }

    /// <summary>
    /// An id still held is used again. A load that fails and is retried 2 seconds later keeps its
    /// id until an impression takes it.
    /// </summary>
    private string GenerateAdReqId(string adUnitId) =>
        adReqCache.GetValueOrDefault(adUnitId) ?? (adReqCache[adUnitId] = Guid.NewGuid().ToString());

    /// <summary>
    /// Taking the id also removes it. A banner's further impression, with no load in between to set
    /// a new id, is sent with an empty one.
    /// </summary>
    private string PollAdReqId(string adUnitId) => adReqCache.Remove(adUnitId, out var id) ? id : "";

    /// <summary>
    /// Runs before the provider shows anything, so the network is still "none"; RememberNetwork
    /// passes its name on display. The two records are separate because the reward clears one and
    /// the dismissal the other.
    /// </summary>
    private void RememberShow(ADType type, string adUnit)
    {
        AdHelper.PersistenceAdInfo((int)type, "none", adUnit, currentShowingPlacementId);
        AdHelper.PersistenceAdInfoClose((int)type, "none", adUnit, currentShowingPlacementId);
    }

    private static void RememberNetwork(AdInfo info)
    {
        AdHelper.OnShowReplacePlatform(info.NetworkName);
        AdHelper.OnShowReplacePlatformClose(info.NetworkName);
    }

    private void recordShown(ADType type, AdInfo info)
    {
        NoteRevenue(info);
        PrefsUtils.Count(AdShownTotalCountInLT);
        AddTodayAdShownCount(type);
        // Read after the counting above, so that the number includes this show.
        TLog.activeD_ad_shown_T(GetAdTotalShownCount());
        TLog.AddAdShowCount();
    }

    private void recordClick(AdInfo info)
    {
        NoteRevenue(info);
        gdgRecordClick(info.AdUnitIdentifier, currentShowingPlacementId, info.NetworkName);
        TLog.activeD_ad_click_T(GetAdTotalShownCount());
        TLog.AddAdClickCount();
    }

    /// <summary>
    /// The invariant format keeps the decimal point in every language: 0.0123, not 0,0123.
    /// </summary>
    private static void NoteRevenue(AdInfo info) =>
        DebugLogHelper.LogCommond(FormattableString.Invariant($"gbg_ad_click = revenue: {info.Revenue:R}"));

    private static string GetRecordAdType(string adUnitId) =>
        adUnitId == AdsTuKey.AD_UNIT_REWARD || adUnitId == AdsTuKey.GetRewardAdUnitIdS()
            || AdsTuKey.IsPricedRewardUnit(adUnitId)
            ? "Rewarded"
            : adUnitId == AdsTuKey.AD_UNIT_INTER ? "Interstitial" : "Unknown";

    /// <summary>
    /// _ShowRewardedAD calls this before it looks for a loaded advertisement, so wishes that end
    /// without a show are recorded too.
    /// </summary>
    private static void gdgRecordShouldShow(string adUnitId, string placement) => TLog.Record("ad_should_show", new()
    {
        ["ad_unit_id"] = adUnitId is "" ? "none" : adUnitId,
        ["ad_scene_name"] = placement,
        ["ad_type"] = GetRecordAdType(adUnitId),
    });

    private void RecordAdLoadedRevenue(string adUnitId, AdInfo info, ADFormat adFormat)
    {
        // Add returns false for a unit already in the set, which drops a load told twice.
        if (!reportedLoads.Add(adUnitId)) return;
        TLog.Record("ad_loaded", new(Describe(info, GenerateAdReqId(adUnitId), adFormat))
        {
            ["revenue_before_fix"] = info.Revenue,
        });
    }

    private void AdRecordShown(double adRevenue) => TLog.Record("ad_record",
        new() { ["ad_tag"] = currentShowingPlacementId, ["ad_state"] = "shown", ["ad_revenue"] = adRevenue });

    /// <summary>
    /// Polling the id here is what makes the next report for this unit fail the test in
    /// OnRevenuePaid.
    /// </summary>
    private void RecordAdImpressionRevenue(string adUnitId, AdInfo info, ADFormat adFormat) =>
        TLog.Record("ad_impression", Describe(info, PollAdReqId(adUnitId), adFormat));

    /// <summary>
    /// Revenue from 0 up to, but not including, 10 is accepted. Reports of -1, 10 or NaN end before
    /// the id is touched, so a plausible one that follows still counts.
    /// </summary>
    private void OnRevenuePaid(string adUnitId, AdInfo info, ADFormat adFormat)
    {
        // A report below zero says that the revenue is not known.
        if (info.Revenue is not (>= 0 and < ImplausibleRevenue)) return;
        if (adFormat != ADFormat.BANNER)
        {
            // An impression counts once, however often it is told; only a banner has many.
            if (!adReqCache.ContainsKey(adUnitId)) return;
            AdRecordShown(info.Revenue);
            RecordAdImpressionRevenue(adUnitId, info, adFormat);
        }
        // These reports run a step later and use only info, so a change of the current placement
        // by then does not matter to them. Banners reach them as well.
        Node.App.Post(() =>
        {
            UserArpManager.Instance.RecordArp(UserArpManager.ArpType.AD, (decimal)info.Revenue);
            RecordAdRevenueToAdjust(info);
            RecordRemoteImpression(info);
        });
    }

    private static void RecordAdRevenueToAdjust(AdInfo info) =>
        OutsideServices.Instance.Attribution.TrackAdRevenue(new Dictionary<string, object?>
        {
            ["source"] = Mediation,
            ["revenue"] = info.Revenue,
            ["currency"] = Currency,
            ["network"] = info.NetworkName,
            ["unit"] = info.AdUnitIdentifier,
            ["placement"] = info.Placement,
        });

    /// <summary>
    /// Impressions before the remote configuration is ready are dropped, not kept for later. This
    /// event shares its name with the one in TLog but has no request id or placement.
    /// </summary>
    private static void RecordRemoteImpression(AdInfo info)
    {
        if (!FBRemoteConfigManager.Instance.isRemoteInitialized) return;
        OutsideServices.Instance.RemoteValues.LogEvent("ad_impression",
            new Dictionary<string, object?>(Describe(info)) { ["ad_platform"] = Mediation });
    }

    private Dictionary<string, object?> Describe(AdInfo info, string requestId, ADFormat adFormat) =>
        new(Describe(info))
        {
            ["req_id"] = requestId, ["ad_tag"] = currentShowingPlacementId, ["ad_type"] = $"{adFormat}"
        };

    private static Dictionary<string, object?> Describe(AdInfo info) => new()
    {
        ["ad_source"] = info.NetworkName,
        ["ad_unit_name"] = info.AdUnitIdentifier,
        ["ad_format"] = info.AdFormat,
        ["value"] = info.Revenue,
        ["currency"] = Currency,
    };
}
