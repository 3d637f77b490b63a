namespace LumoGame;

/// <summary>
/// What the player meets once, and whether she has answered it: something that was only shown may have been closed with
/// the window. Each has a key of its own in the settings, as it always had.
/// </summary>
public static class FirstTimes
{
    private static SettingComponent Setting => GameEntry.Setting;

    public static bool IsOver(string key) => Setting.GetBool(key, false);

    /// <summary>It was put before the player and still waits for her answer; false for what never came up.</summary>
    public static bool IsAwaited(string key) => Setting.HasSetting(key) && !IsOver(key);

    public static void Set(string key, bool isOver) => Setting.SetBool(key, isOver);
}
