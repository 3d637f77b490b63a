/*
 * Puts the win streak into a wanted state for testing. Some commands write the record directly
 * through Change, which skips the manager's rules; others call its regular methods, where the
 * level check and the clamp to the ladder's top apply. Theme and Reset redraw the hub entry
 * afterwards.
 */
using static LumoGame.DebugDialog;

namespace LumoGame;

/// <summary>The win streak in situations and in the console.</summary>
internal static class WinStreakCommands
{
    private static StreakWinManager Streak => StreakWinManager.Instance;

    [Settled]
    private static void SkipGuides() => Streak.EntranceGuideShown = Streak.PageGuideShown = true;

    [SituationWord("ladder", "the win streak opens its dialogs; so many wins are seen and paid, and more are not yet")]
    private static void Ladder(int seen = 0, int unseen = 0)
    {
        Sleeper.WinStreak.Wake();
        // Ladder(3, 2) first sets the count, the highest step and the claimed step to 3 and marks
        // 3 as shown. The add then raises only the count and the highest step to 5, so gifts on
        // steps 4 and 5 can be claimed, provided the ladder is that high.
        Streak.Change(data => data.streakWinCount = data.maxState = data.hasGotRewardLevel = seen);
        Streak.UpdateLastShowStreakWinCount();
        Streak.AddStreakWinCount(unseen);
    }

    [SituationWord("ladder-guide", "the win streak introduces itself")]
    [Command("ladder-guide", "Guides again", StreakWinGroup)]
    private static void Guide()
    {
        Sleeper.WinStreak.Wake();
        Streak.EntranceGuideShown = Streak.PageGuideShown = false;
    }

    [SituationWord("ladder-theme", "the win streak's season, 0 to 3")]
    [Command("ladder-theme", "Season 0–3", StreakWinGroup)]
    private static void Theme(int theme)
    {
        // Brings other numbers into range: 5 gives 1, and -5 leaves -1, which becomes 1.
        Streak.Change(data => data.theme = Math.Abs(theme % StreakWinManager.Themes));
        RefreshEntry();
    }

    [Command("streak", "Add wins", LevelGroup)]
    private static void AddConsecutiveSuccessCount(int count = 1)
    {
        // A negative count lowers the streak, at most to 0, but not maxState, so gifts already
        // reached stay claimable.
        Streak.AddStreakWinCount(count);
        SuperLightBallManager.Instance.AddSuccessCount(count);
        CoinRushManager.Instance.AddLevel();
        PuzzleMatchManager.WinStreakCount = count;
    }

    [Command("ladder-preview", "Preview", StreakWinGroup, Closes = true)]
    private static void Preview() => GameEntry.UI.OpenUIForm(UIFormType.StreakWinPreview);

    [Command("ladder-end", "End dialog, season", StreakWinGroup, Closes = true)]
    private static void End(int? theme = null)
    {
        Streak.LastEndTheme = Math.Clamp(theme ?? Streak.CurrentTheme, 0, StreakWinManager.Themes - 1);
        StreakWinManager.OpenEndDialog(Streak.GetCurWinCount());
    }

    [Command("ladder-retry", "Retry dialog", StreakWinGroup, Closes = true)]
    private static void Retry() => Streak.OpenRetryDialog(null);

    [Command("ladder-reset", "Back to the foot", StreakWinGroup, Deletes = true)]
    private static void Reset()
    {
        // The theme and the end time stay, so the running cycle goes on.
        Streak.Change(data => data.retryCount = data.maxState = data.streakWinCount = data.streakWinCountBeforeFail =
            data.hasGotRewardLevel = data.lastShowStreakWinCount = 0);
        RefreshEntry();
    }

    private static void RefreshEntry()
    {
        if (WinStreakEntry.Instance is { } entry) entry.Refresh();
    }
}
