using System.Globalization;

namespace LumoGame;

/// <summary>The developer's diary of what happened to a player. It is kept in the test mode only.</summary>
public static class DebugLogHelper
{
    public const string commondMsg = nameof(commondMsg);
    public const int MostRecords = 200;

    private const char Separator = '&';

    public static void LogCommond(string commsg) => RawLogCommond($"ran [{commsg}]");

    public static void RawLogCommond(string commsg, bool logConsole = false)
    {
        if (!TestConfig.ShowTestButton) return;
        var records = GetLogCommond().Where(static record => record.Length > 0).Append($"[{GetNowTime()}]:{commsg}");
        PrefsUtils.SetString(commondMsg, string.Join(Separator, records.TakeLast(MostRecords)));
        if (logConsole) DebugLogUtils.Log(commsg);
    }

    /// <summary>The oldest first; an empty log is one empty record.</summary>
    public static List<string> GetLogCommond() => [.. PrefsUtils.GetString(commondMsg).Split(Separator)];

    public static void ClearLog() => PrefsUtils.SetString(commondMsg, "");

    public static string GetNowTime() => TimeUtils.Now.ToString("dd HH:mm:ss", CultureInfo.InvariantCulture);
}
