namespace LumoGame;

/// <summary>A win brings crowns.</summary>
public sealed class SeasonPassLevels : ILevelEvent
{
    private int wonLevel;

    public EventTurn Turn => EventTurn.Pass;

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        var crowns = Pass.ShowEntrance ? Pass.GetCrownByLevel(win.Level) : 0;
        if (crowns < 1 || Pass.TotalCrownInProgress < 1) return null;
        wonLevel = win.Level;
        Pass.AfterReachGrade |= Pass.CurrentCrownInProgress + crowns * win.Factor >= Pass.TotalCrownInProgress;
        Pass.AddCrownIfDataOutOfDate(crowns * win.Factor);
        return AmorelSeasonEntry.Show((entry, done) => entry.AddCrownOnTargetLevel(crowns, win.Doubled, done));
    }

    public void OpenDialogs()
    {
        if (!Pass.AfterReachGrade) return;
        Pass.AfterReachGrade = false;
        Pass.OpenReachedGradeDialog(wonLevel);
    }
}
