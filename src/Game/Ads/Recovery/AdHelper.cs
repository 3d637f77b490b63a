/*
 * Keeps two records in the game's settings, one for the start of a show and one for its closing. A
 * show writes them with show set to true, may correct the platform later, and clears them by
 * writing an empty record. A record still set at the next start is reported through TLog and then
 * cleared. The leftover check must therefore run before a new show overwrites the evidence.
 */
namespace LumoGame;

/// <summary>
/// Notes a show while it lasts, so that the next start can tell that the game ended in the middle of it.
/// </summary>
public static class AdHelper
{
    /// <summary>The first record ends with the show's success or failure, the second when it is closed.</summary>
    public const string kAdPersistenceInfo = "AdPersistenceInfo", kAdPersistenceCloseInfo = "kAdPersistenceCloseInfo";

    private const string ShowTimesPrefix = "ADHelper_ShowTimes_";

    /// <summary>
    /// The show flag alone marks a record as live; the default values stand for no show in
    /// progress.
    /// </summary>
    public sealed record AdPersistenceInfo(
        bool show = false, int type = 0, string platform = "", string ad_space = "", string ad_tag = "", int tu = 0);

    public static void PersistenceAdInfo(int type, string plaform, string ad_space, string ad_tag, int tu = 0) =>
        Write(kAdPersistenceInfo, new(true, type, plaform, ad_space, ad_tag, tu));

    public static void PersistenceAdInfoClose(int type, string plaform, string ad_space, string ad_tag, int tu = 0) =>
        Write(kAdPersistenceCloseInfo, new(true, type, plaform, ad_space, ad_tag, tu));

    /// <summary>
    /// Changes the platform only while a record is live, so a late call can't revive a cleared one;
    /// nothing is logged in that case.
    /// </summary>
    public static void OnShowReplacePlatform(string platform)
    {
        if (Replace(kAdPersistenceInfo, platform) is { } record) Note("OnShow ", record);
    }

    public static void OnShowReplacePlatformClose(string platform) => Replace(kAdPersistenceCloseInfo, platform);

    public static void ClearPersistenceAdInfo(bool success)
    {
        // Logged first, since the next write wipes the type and platform that the log line needs.
        Note(success ? "ShowSuccess" : "ShowFail ", Read(kAdPersistenceInfo));
        Write(kAdPersistenceInfo, new());
    }

    public static void ClearPersistenceAdInfoClose() => Write(kAdPersistenceCloseInfo, new());

    public static void RecoardIfHasPersistence() => ReportLeftOver(kAdPersistenceInfo, TLog.ads_block);

    public static void RecoardIfHasPersistenceClose() => ReportLeftOver(kAdPersistenceCloseInfo, TLog.ads_block_close);

    public static void AddShowAdTimes(string adstuKey, int times) =>
        PrefsUtils.Count(ShowTimesPrefix + adstuKey, times);

    public static int GetShowAdTimes(string adstuKey) => PrefsUtils.GetInt(ShowTimesPrefix + adstuKey);

    private static void ReportLeftOver(string key, Action<int, string, string, string, int> report)
    {
        // A missing record reads as an empty one, so both cases end here without a report.
        if (Read(key) is not { show: true } record) return;
        report(record.type, record.platform, record.ad_space, record.ad_tag, record.tu);
        Write(key, new());
    }

    private static AdPersistenceInfo? Replace(string key, string platform) =>
        Read(key) is { show: true } record ? Write(key, record with { platform = platform }) : null;

    /// <summary>
    /// Any type other than Reward is logged as Inter, including the 0 of an empty record.
    /// </summary>
    private static void Note(string moment, AdPersistenceInfo record) => DebugLogHelper.LogCommond(
        $"【AD】{moment}- Type:{(record.type == (int)ADType.Reward ? "Reward" : "Inter")}  Platform:{record.platform}");

    private static AdPersistenceInfo Read(string key) => GameEntry.Setting.GetObject<AdPersistenceInfo>(key) ?? new();

    private static AdPersistenceInfo Write(string key, AdPersistenceInfo record)
    {
        GameEntry.Setting.SetObject(key, record);
        return record;
    }
}
