/*
 * Books a won level to the week while it is active, and returns the rank entry's animation unless
 * the week is over afterwards.
 */
namespace LumoGame;

/// <summary>A win is one point of the week.</summary>
public sealed class WeeklyLevels : ILevelEvent
{
    public EventTurn Turn => EventTurn.Weekly;

    private static WeeklyCompetitionManager Week => WeeklyCompetitionManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        if (!Week.IsActive) return null;
        Week.LevelSucceed();
        return Week.IsOver ? null : RankEntry.Show((entry, done) => entry.ShowAnim(done));
    }
}
