using System.Collections.Frozen;
using System.Globalization;

namespace LumoGame;

/// <summary>The one door for analytics: a method an event, on top of the two ways to send that stand here.</summary>
public static partial class TLog
{
    private const string DodOvavOpenPropertyName = "dodovav_open", AdjustRecordOnceKey = "adjust_recorded_";

    private static readonly FrozenSet<string> NonReportingRegions =
        FrozenSet.Create(StringComparer.OrdinalIgnoreCase, "PL", "RO", "IN", "MX", "VN");

    /// <summary>In place of a value: the parameter is left out.</summary>
    private static readonly object Omitted = new();

    private static readonly PerGame<bool> started = new();
    private static readonly PerGame<List<Action>> waiting = new(() => []);

    /// <summary>Analytics and attribution have been started, which they are only after consent.</summary>
    public static bool adjustInited { get => started.Value; set => started.Value = value; }

    public static string CurrentReportRegion => UserStateHelper.GetCountry().Trim().ToUpperInvariant();

    private static OutsideServices Services => OutsideServices.Instance;

    private static UserModel? Player => ProxyManager.userProxy?.Model;

    private static int Level => PuzzleMatchManager.CurrentLevel;

    public static bool ShouldReportForCurrentRegion() => !NonReportingRegions.Contains(CurrentReportRegion);

    /// <summary>With the player's level, chapter and day where the caller gives none.</summary>
    public static void Record(string path, Dictionary<string, object?>? paras = null, string? adjustEventToken = "")
    {
        paras ??= [];
        paras.TryAdd("user_level", Level);
        if (Player is { } player) paras.TryAdd("chapter", player.StroyLineHistroy?.Count ?? 0);
        paras.TryAdd("active_day", UserLTManager.Instance.LT);
        paras.TryAdd("townlet_open", App.Current.Store.GetInt("TownletEnter"));
        RecordInternal(path, paras, adjustEventToken);
    }

    public static void RecordInternal(string path, Dictionary<string, object?>? paramDic,
        string? adjustEventToken = "") => WhenStarted(() =>
    {
        paramDic ??= [];
        paramDic[DodOvavOpenPropertyName] = DodOvavManager.Instance.GetAnalyticsOpenState();
        if (!string.IsNullOrEmpty(adjustEventToken)) Services.Attribution.Track(adjustEventToken);
        var reported = ShouldReportForCurrentRegion();
        if (reported) Services.Analytics.Track(path, paramDic);
        if (!DebugLogUtils.LogEnalbe) return;
        DebugLogUtils.Log(reported
            ? $"埋点写入:path:{path},valueDic:{SavedRecord.Write(paramDic)}\n\n"
            : $"埋点已按国家过滤:path:{path},region:{CurrentReportRegion}");
    });

    /// <summary>For what has nothing to do with the player's progress, or comes before there is any.</summary>
    public static void SimpleRecord(string path, Dictionary<string, string>? paras = null,
        string adjustEventToken = "") =>
        RecordInternal(path, paras, adjustEventToken);

    public static void RecordInternal(
        string path, Dictionary<string, string>? paramDic, string adjustEventToken = "") =>
        RecordInternal(path, paramDic?.ToDictionary(pair => pair.Key, object? (pair) => pair.Value), adjustEventToken);

    /// <summary>Nobody outside hears of the player before she has answered the question of consent.</summary>
    public static void WhenStarted(Action report)
    {
        if (adjustInited) report();
        else waiting.Value.Add(report);
    }

    /// <summary>Sends what has waited, in its order.</summary>
    public static void AfterAdjustAndShushuInit()
    {
        var reports = waiting.Value;
        waiting.Reset();
        foreach (var report in reports) report();
        MultiCallAdLog.FlushDeferredRecords();
    }

    /// <summary>Once a token and install.</summary>
    public static void RecordToAdjustOnce(string adjustEventToken, string desc) => WhenStarted(() =>
    {
        var key = AdjustRecordOnceKey + adjustEventToken;
        if (App.Current.Store.GetInt(key) == 1) return;
        Services.Attribution.Track(adjustEventToken);
        App.Current.Store.SetInt(key, 1);
        DebugLogUtils.Log($"Milestone {adjustEventToken}: {desc}");
    });

    private static void Send(string path, params (string Key, object? Value)[] values) =>
        Record(path, values.Where(pair => pair.Value != Omitted).ToDictionary());

    private static object? When(bool sent, object? value) => sent ? value : Omitted;

    private static object? Given(string? text) => When(!string.IsNullOrEmpty(text), text);

    private static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
