namespace LumoGame;

public static class TestConfig
{
    private const string Key = "RT_EnableTestMode";

    /// <summary>The test mode: buttons and lines that players don't see.</summary>
    public static bool ShowTestButton => GameEntry.Setting.GetBool(Key);

    /// <summary>On a test board, colours are favoured only on request, and then by a fixed rate.</summary>
    public static bool UsePromoteCombo => PrefsUtils.GetInt("PromoteCombo_ForTest") > 0;

    public static float PromoteComboWeight => PrefsUtils.GetFloat("PromoteCombo_Weight_ForTest", 3);
}
