namespace LumoGame;

public static class TestConfig
{
    private const string Key = "RT_EnableTestMode";

    /// <summary>The test mode: buttons and lines that players don't see.</summary>
    public static bool ShowTestButton => GameEntry.Setting.GetBool(Key);
}
