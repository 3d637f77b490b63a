/*
 * Answers yes-or-no questions about the running program from the app's clock and one test setting,
 * which both debug switches read, and looks up character names, giving an empty text when no name
 * is found.
 */
namespace LumoGame;

public static class GameUtil
{
    public static bool IsNormalPlaying() => App.Current.Clock.Now > 0;

    public static bool IsApplicationQuiting() => !IsNormalPlaying();

    public static bool ShowDebugDialog() => TestConfig.ShowTestButton;

    public static bool ShowLevelDataInfo() => TestConfig.ShowTestButton;
}

[StandsReady]
public static class GameUIUtil
{
    public static bool IsNewWardrobe() => true;
}

[StandsReady]
public static class HeroUtil
{
    /// <summary>A character's name as the directory shows it.</summary>
    public static string GetNameById(int id) =>
        GameEntryExtension.GetTableData<DRCharacters>(id)?.CharacDirSysName ?? "";
}
