/*
 * Adds up impression revenue in Store, so the sums outlast a run, and sends events as they grow.
 * LogAdImpressionRevenue is the way in: its first switch guards everything there, the second only
 * the ranks.
 */
namespace LumoGame;

/// <summary>Tells the remote analytics when impressions have added up to certain sums. Both switches are off.</summary>
[StandsReady]
public static class AdRevenueThresholds
{
    private const string BatchKey = "Data_TaichiTroasCache", TotalKey = "TaichitCPAOnedayAdRevenueCache";
    private const float Batch = .01f;

    /// <summary>
    /// The percentage becomes part of the event's name, the dollars its value.
    /// </summary>
    private static readonly (float Dollars, int TopPercent)[] Ranks =
        [(.15f, 50), (.26f, 40), (.35f, 30), (.47f, 20), (.72f, 10)];

    private static Store Store => App.Current.Store;

    public static void LogAdImpressionRevenue(AdInfo adInfo, AdManager.ADFormat adFormat)
    {
        if (!ABTestManager.Instance.LogRemoteAdImprRevenue) return;
        foreach (var name in (string[])["Ad_Impression_Revenue", "Ad_Impression_Revenue2"])
            Send(name, adInfo.Revenue, new() { ["adNetwork"] = adInfo.NetworkName, ["adFormat"] = $"{adFormat}" });
        CheckLogTotalAdsRevenue001((float)adInfo.Revenue);
        if (ABTestManager.Instance.LogRemoteTCPA) CheckTCPARevenue((float)adInfo.Revenue);
    }

    /// <summary>Saves up until there is a cent to report.</summary>
    public static void CheckLogTotalAdsRevenue001(float revenue)
    {
        var sum = Store.GetFloat(BatchKey) + revenue;
        // The whole sum is sent and nothing is carried over: .004 and .004 are saved as .008, and
        // another .004 sends .012 and stores 0.
        Store.SetFloat(BatchKey, sum < Batch ? sum : 0);
        if (sum < Batch) return;
        Send("Total_Ads_Revenue_001", sum, []);
        Send("Total_Ads_Revenue_002", sum, []);
    }

    /// <summary>Reports each rank that the total passes.</summary>
    public static void CheckTCPARevenue(float revenue)
    {
        var before = Store.GetFloat(TotalKey);
        Store.SetFloat(TotalKey, before + revenue);
        // A rank counts when the total reaches or passes it, and not again as the total grows.
        // From .10 to .30 both .15 and .26 are sent, each with its own sum instead of the total.
        foreach (var (dollars, top) in Ranks.Where(rank => before < rank.Dollars && rank.Dollars <= before + revenue))
            Send($"AdLTV_OneDay_Top{top}Percent", dollars, []);
    }

    private static void Send(string name, double dollars, Dictionary<string, object?> values)
    {
        values["value"] = dollars;
        values["currency"] = "USD";
        OutsideServices.Instance.RemoteValues.LogEvent(name, values);
    }
}
