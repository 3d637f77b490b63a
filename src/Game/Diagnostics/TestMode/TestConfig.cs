namespace LumoGame;

/// <summary>The test mode and the switches for test boards, straight from the store.</summary>
public static class TestConfig
{
    private const string Key = "RT_EnableTestMode", Inhibition = "InhibitionCombo_ForTest";
    private const string Moves = "InhibitionCombo_Moves_ForTest", Percent = "InhibitionCombo_Percent_ForTest";
    private const string Promote = "PromoteCombo_ForTest", Weight = "PromoteCombo_Weight_ForTest";

    public static bool EnableTestMode { get => Store.GetBool(Key); set => Store.SetBool(Key, value); }

    /// <summary>The test mode: buttons and lines that players don't see.</summary>
    public static bool ShowTestButton => EnableTestMode;

    /// <summary>Generators deal out their colours evenly: on every so many moves, with such a chance.</summary>
    public static bool UseInhibitionCombo
    {
        get => Store.GetInt(Inhibition) > 0;
        set => Store.SetBool(Inhibition, value);
    }

    public static int InhibitionComboMoves { get => Store.GetInt(Moves, 3); set => Store.SetInt(Moves, value); }

    public static int InhibitionComboPercent { get => Store.GetInt(Percent, 75); set => Store.SetInt(Percent, value); }

    /// <summary>On a test board, colours are favoured only on request, and then by a fixed rate.</summary>
    public static bool UsePromoteCombo { get => Store.GetInt(Promote) > 0; set => Store.SetBool(Promote, value); }

    public static float PromoteComboWeight { get => Store.GetFloat(Weight, 3); set => Store.SetFloat(Weight, value); }

    private static Store Store => App.Current.Store;

    [SituationWord("test-mode", "the test buttons are shown, and lead to the console", SituationMoment.Device)]
    private static void SwitchOn() => DebugLogUtils.LogEnalbe = EnableTestMode = true;
}
