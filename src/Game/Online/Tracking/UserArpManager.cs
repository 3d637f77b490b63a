/*
 * Adds up revenue from advertisements and purchases, in stored sums for the whole install and for
 * the current day. RecordArp raises both sums and then lets TLog check the milestones. Each
 * addition to the day's sum first compares the stored date with today; when they differ, the old
 * day is reported and its sums are set to zero before the new amount goes in. CheckRecordArp takes
 * the same path with an amount of 0.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>
/// The revenue that this install has brought, in dollars: in all and today. A day is reported when the next begins.
/// </summary>
public sealed class UserArpManager : Singleton<UserArpManager>
{
    /// <summary>
    /// The values are single bits, so a milestone can name both kinds as 3. The sums are stored by
    /// the kind's name, so recording needs exactly one: AD goes to "user_arp_AD", while both
    /// together would get a key that the reports don't read.
    /// </summary>
    [Flags]
    public enum ArpType { NONE = 0, AD = 1, IAP = 2 }

    /// <summary>
    /// The first two are prefixes, completed by the kind's name; the third is a whole key and holds
    /// the day that today's sums belong to.
    /// </summary>
    private const string TotalKey = "user_arp_", TodayKey = "today_user_arp_", DateKey = "taichi_arp_date";
    private const double LeastReported = .01;

    /// <summary>An amount from here on is taken for a fault.</summary>
    private const int Incredible = 1000;

    /// <summary>
    /// The steps add up: a day sends an event for every threshold it has reached, not just the
    /// highest. The names are sent as written, capitals included.
    /// </summary>
    private static readonly (double Threshold, string Name)[] taichiEvent =
    [
        (.01, "taichi_arpu_001"), (.02, "taichi_arpu_002"), (.04, "taichi_arpu_004"), (.06, "taichi_arpu_006"),
        (.1, "taichi_arpu_01"), (.15, "taichi_arpu_015"), (.2, "taichi_arpu_02"), (.25, "Taichi_Arpu_025"),
        (.3, "Taichi_Arpu_03"), (.5, "Taichi_Arpu_05"), (.6, "Taichi_Arpu_06"), (.8, "Taichi_Arpu_08"),
        (1, "Taichi_Arpu_1"), (2, "Taichi_Arpu_2"),
    ];

    private static Store Store => App.Current.Store;

    public void RecordArp(ArpType type, decimal value)
    {
        DebugLogUtils.Log($"RecordArp {type} {value}");
        if (type == ArpType.NONE) return;
        // The total is written before the milestones are checked below, so the check sees the new
        // amount.
        SetCurrentArpValue(type, GetCurrentArpValue(type) + value);
        SetTodayADArpValue(type, value);
        OnUserArpChanged();
    }

    /// <summary>Begins a new day, if one has come, without any revenue.</summary>
    public void CheckRecordArp() => SetTodayADArpValue(ArpType.AD, 0);

    public void OnUserAdIpuChange(int count) => TLog.RecordOnUserAdIpuChange(count);

    public decimal GetCurrentArpValue(ArpType type) => Read(TotalKey + type);

    public decimal GetToadyCurrentArpValue(ArpType type) => Read(TodayKey + type);

    public void SetCurrentArpValue(ArpType type, decimal value) => Write(TotalKey + type, value);

    public void SetTodayCurrentArpValue(ArpType type, decimal value) => Write(TodayKey + type, value);

    private void SetTodayADArpValue(ArpType type, decimal value)
    {
        // The invariant culture keeps a change of the device's language from looking like a new
        // day.
        var today = TimeUtils.Now.Date.ToString(CultureInfo.InvariantCulture);
        if (Store.GetString(DateKey) != today)
        {
            // Has to come before the day's sums are set to zero, since it reads them from the
            // store.
            LogToShushu();
            Store.SetString(DateKey, today);
            if (type == ArpType.AD) CheckTaichiRemoteEvent((double)GetToadyCurrentArpValue(ArpType.AD));
            SetTodayCurrentArpValue(ArpType.AD, 0);
            SetTodayCurrentArpValue(ArpType.IAP, 0);
        }
        // On a new day this adds to the zero just written, so the amount counts for the new day
        // alone.
        SetTodayCurrentArpValue(type, GetToadyCurrentArpValue(type) + value);
    }

    private void LogToShushu()
    {
        var (dayAd, dayIap) = (GetToadyCurrentArpValue(ArpType.AD), GetToadyCurrentArpValue(ArpType.IAP));
        var (ad, iap) = (GetCurrentArpValue(ArpType.AD), GetCurrentArpValue(ArpType.IAP));
        // The largest of the four decides: one sum of 1000 or more holds back the whole report,
        // and one above zero is enough to send it.
        if (new[] { dayAd, dayIap, ad, iap }.Max() is <= 0 or >= Incredible) return;
        TLog.Record("user_arp", new()
        {
            ["daily_ad_arp"] = (float)dayAd,
            ["daily_iap_arp"] = (float)dayIap,
            ["daily_total_arp"] = (float)(dayAd + dayIap),
            ["ad_arp"] = (float)ad,
            ["iap_arp"] = (float)iap,
            ["total_arp"] = (float)(ad + iap),
        });
    }

    private static void CheckTaichiRemoteEvent(double value)
    {
        DebugLogUtils.Log($"CheckTaichiRemoteEvent {value}");
        // Both ends are excluded: exactly .01 sends nothing, and neither does 1000.
        if (value is <= LeastReported or >= Incredible) return;
        var values = new Dictionary<string, object?> { ["value"] = value, ["currency"] = "USD" };
        // A day of .05 passes .01, .02 and .04 and sends three events, each with the value .05.
        foreach (var (_, name) in taichiEvent.Where(step => step.Threshold <= value))
            OutsideServices.Instance.RemoteValues.LogEvent(name, values);
    }

    private static void OnUserArpChanged() => TLog.RecordOnUserArpValueChange();

    /// <summary>
    /// A sum that is missing or can't be read counts as 0.
    /// </summary>
    private static decimal Read(string key) =>
        decimal.TryParse(Store.GetString(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var amount)
            ? amount
            : 0;

    /// <summary>
    /// Written in the invariant culture because Read parses it that way; a decimal comma would not
    /// come back as the same amount.
    /// </summary>
    private static void Write(string key, decimal amount) =>
        Store.SetString(key, amount.ToString(CultureInfo.InvariantCulture));
}
