/*
 * Debug words and commands that put the daily gifts into a wanted state by writing through
 * DailyLoginManager, without granting anything themselves.
 */
namespace LumoGame;

internal static class DailyLoginCommands
{
    private static DailyLoginManager Login => DailyLoginManager.Instance;

    [SituationWord("daily", "the daily gifts come at their level; so many days were claimed before")]
    private static void Daily(int days = 0)
    {
        Sleeper.DailyLogin.Wake();
        // One number sets both counts, and SetDays wraps the week: 9 gives a total of 9, week day
        // 2 and round 1.
        Login.SetDays(days, days);
    }

    [SituationWord("daily-claimed", "today's gift was claimed")]
    private static void ClaimToday()
    {
        Login.LastLogin = TimeUtils.Now;
        Login.TodayCanPop = false;
    }

    [Command("daily-open", "Give another day", DebugDialog.DailyLoginGroup, Closes = true)]
    private static void Open()
    {
        // Only the due flag is raised. The counts stay, so a claim goes on from the current day.
        Login.TodayCanPop = true;
        GameEntry.UI.OpenUIForm(UIFormType.DailyLoginActivityDialog);
    }

    [Command("daily-total", "Set total days", DebugDialog.DailyLoginGroup)]
    private static void SetTotal(int days) => Login.SetDays(Math.Max(0, days), Login.DailyLoginData.sevenLoginDays);

    [Command("daily-time", "Tell the last visit", DebugDialog.DailyLoginGroup)]
    private static string TellTime() => Login.DailyLoginData.lastLoginTime is { Length: > 0 } time ? time : "Never";
}
