/*
 * Adds two debug commands: one reloads the saved record, the other pretends an active day, which a
 * reload drops again.
 */
namespace LumoGame;

internal static class ThemeWords
{
    [Command("reload-bundles", "Reload the bundles", DebugDialog.ActivityGroup)]
    private static void Reload() => VibeThemeManager.Instance.ForceReload();

    [Command("aday", "Active day for the theme offers")]
    private static void ActiveDay(int day) => VibeThemeManager.Instance.GmInfo(day);
}
