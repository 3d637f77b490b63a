/*
 * Decides which of the win streak's dialogs open by themselves, and remembers which were seen. The
 * retry offer, the preview and the end of a cycle have a check each. CheckEndAndStart ties a
 * cycle's end to the next ladder: lastCycleMaxLevel holds a result not yet told, and
 * ShownEndDialog says that it was told early, when all gifts were claimed.
 */
namespace LumoGame;

// What the win streak opens by itself.
public sealed partial class StreakWinManager
{
    public const string EntranceGuideKey = "Win_Streak_EntranceGuideShown";

    private const string PageGuideKey = "Win_Streak_PageGuideShown", EndDialogKey = "Win_Streak_ShowEndDialog",
        PreviewKey = "has_shown_win_streak_preview";

    private const int LeastForRetry = 8, LeastLostForRetry = 2;

    public int LastEndTheme { get; set; }

    /// <summary>There is one offer for each level that is played.</summary>
    public bool HasShownRetry { get; set; } = true;

    public bool EntranceGuideShown
    {
        get => FirstTimes.IsOver(EntranceGuideKey);
        set => FirstTimes.Set(EntranceGuideKey, value);
    }

    public bool PageGuideShown
    {
        get => FirstTimes.IsOver(PageGuideKey);
        set => FirstTimes.Set(PageGuideKey, value);
    }

    public bool ShownEndDialog
    {
        get => Setting.GetBool(EndDialogKey, false);
        set => Setting.SetBool(EndDialogKey, value);
    }

    private static SettingComponent Setting => GameEntry.Setting;

    public bool CheckShowRetryDialog(Action? checkDone)
    {
        // The offer needs a loss worth its price: with a safe step of 8, falling from 9 costs one
        // step and isn't enough, from 10 it is. With no safe step, any loss counts. The streak
        // shown last must also be 8 or more.
        var (before, safe) = (Data.streakWinCountBeforeFail, GetCurrentSafeZoneLevel(Data.streakWinCountBeforeFail));
        var worthIt = before > Data.streakWinCount && (safe == 0 || before - safe >= LeastLostForRetry);
        if (HasShownRetry || Data.lastShowStreakWinCount < LeastForRetry || !worthIt)
        {
            // With no offer the caller goes on at once; otherwise checkDone travels with the
            // dialog.
            checkDone?.Invoke();
            return false;
        }
        OpenRetryDialog(checkDone);
        return true;
    }

    public void OpenRetryDialog(Action? closed) => GameEntry.UI.OpenUIForm(UIFormType.StreakWinRetryDialog,
        new StreakWinRetryDialog.Data(closed, RetryDiamondCost, GetNextBoxLevel(RetryStep)));

    public void CheckShowPreviewDlg()
    {
        if (Sleeper.WinStreak.Rests()) return;
        if (PuzzleMatchManager.CurrentLevel != Preview_Level + 1 || FirstTimes.IsOver(PreviewKey)) return;
        // The key is set by the answer, not by the opening.
        GameEntry.UI.OpenUIForm(UIFormType.StreakWinPreview, answered: static () => FirstTimes.Set(PreviewKey, true));
    }

    /// <summary>Pays what the last cycle owes, and says goodbye to one that is over.</summary>
    public void CheckEndAndStart()
    {
        if (!Enable || Sleeper.WinStreak.Rests()) return;
        RewardItemGroup.GainRecordReward(Source);
        if (Data.lastCycleMaxLevel is >= 0 and var best)
        {
            // The theme has moved on by one since that cycle: with four themes, 0 now means 3
            // then.
            LastEndTheme = (CurrentTheme + Themes - 1) % Themes;
            // If the end was told when the last gift was claimed, the ladder opens straight away.
            // Otherwise it waits until the farewell closes.
            if (ShownEndDialog)
            {
                ForgetLastCycle();
                OpenLadder();
            }
            else OpenEndDialog(best, OpenLadder, ForgetLastCycle);
        }
        else if (!ShownEndDialog && AllClaimed)
        {
            // This cycle is still the current one, so its own theme is used, and the flag spares
            // the player a second farewell later.
            LastEndTheme = CurrentTheme;
            OpenEndDialog(Data.maxState, answered: () => ShownEndDialog = true);
        }

        static void OpenLadder() => GameEntry.UI.OpenUIForm(UIFormType.StreakWinDialog);
    }

    public static void OpenEndDialog(int best, Action? closed = null, Action? answered = null) =>
        GameEntry.UI.OpenUIForm(
            UIFormType.StreakWinOverDialog, new StreakWinOverPanel.Data(best, closed), answered: answered);

    private void ForgetLastCycle()
    {
        // Both are reset together, or the next cycle's end would count as told.
        ShownEndDialog = false;
        record.Change(static data => data.lastCycleMaxLevel = -1);
    }
}
