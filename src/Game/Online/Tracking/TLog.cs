namespace LumoGame;

/// <summary>Tells what the player does. Events wait until the services that hear them have started.</summary>
[NotBuilt]
public static partial class TLog
{
    /// <summary>The player has agreed: what has waited is told.</summary>
    public static void Start() { }

    public static void device_active() { }

    public static void loading_page_enter() { }

    public static void loading_page_show(int type) { }

    public static void language_record(string sourceType) { }

    public static void match_level_step(int level, int step, string action) { }

    public static void ShowPageDuration(GuiForm form) { }
}
