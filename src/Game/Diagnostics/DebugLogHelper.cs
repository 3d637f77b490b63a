namespace LumoGame;

/// <summary>The developer's diary of what happened to a player. It is kept in the test mode only.</summary>
public static class DebugLogHelper
{
    private const string Key = "commondMsg";
    private const int MostEntries = 300;

    public static void LogCommond(string commsg) => RawLogCommond($"执行了[{commsg}]指令");

    public static void RawLogCommond(string commsg, bool logConsole = false)
    {
        if (!TestConfig.ShowTestButton) return;
        var earlier = App.Current.Store.GetString(Key).Split('&', StringSplitOptions.RemoveEmptyEntries);
        App.Current.Store.SetString(Key, string.Join('&', earlier.Append($"[{TimeUtils.Now:s}]:{commsg}").TakeLast(MostEntries)));
        if (logConsole) DebugLogUtils.Log(commsg);
    }
}
