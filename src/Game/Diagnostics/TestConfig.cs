namespace LumoGame;

public static class TestConfig
{
    private const string Key = "RT_EnableTestMode";

    /// <summary>The test mode: buttons and lines that players don't see.</summary>
    public static bool ShowTestButton => GameEntry.Setting.GetBool(Key);

    /// <summary>Generators deal out their colours evenly: on every so many moves, with such a chance.</summary>
    public static bool UseInhibitionCombo => PrefsUtils.GetInt("InhibitionCombo_ForTest") > 0;
    public static int InhibitionComboMoves => PrefsUtils.GetInt("InhibitionCombo_Moves_ForTest", 3);
    public static int InhibitionComboPercent => PrefsUtils.GetInt("InhibitionCombo_Percent_ForTest", 75);

    /// <summary>On a test board, colours are favoured only on request, and then by a fixed rate.</summary>
    public static bool UsePromoteCombo => PrefsUtils.GetInt("PromoteCombo_ForTest") > 0;

    public static float PromoteComboWeight => PrefsUtils.GetFloat("PromoteCombo_Weight_ForTest", 3);
}
