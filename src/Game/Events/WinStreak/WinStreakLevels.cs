namespace LumoGame;

/// <summary>A win is one rung up, a loss ends the streak.</summary>
public sealed class WinStreakLevels : ILevelEvent
{
    public EventTurn Turn => EventTurn.Streak;

    private static StreakWinManager Streak => StreakWinManager.Instance;

    public void BeginLevel() => Streak.HasShownRetry = false;

    public GainShow? BookWin(WonLevel win)
    {
        Streak.AddStreakWinCount(1);
        return WinStreakEntry.Show((entry, done) => entry.ShowAnim(done));
    }

    public void BookLoss() => Streak.ResetStreakWinCount();

    public void OpenDialogs()
    {
        if (!Sleeper.WinStreak.Rests() && Streak.CheckHasRewardCanGet())
            GameEntry.UI.OpenUIForm(UIFormType.StreakWinDialog);
    }

    /// <summary>After a loss, a streak that it has just ended may be bought back.</summary>
    public void ComeHome(bool won, Action done)
    {
        if (won || Sleeper.WinStreak.Rests() || !Streak.IsAfterFail()) done();
        else Streak.CheckShowRetryDialog(() =>
        {
            Dissolve.Begin();
            GameEntry.UI.OpenUIForm(UIFormType.StreakWinDialog);
            done();
        });
    }
}
