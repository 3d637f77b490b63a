/*
 * Books a won level for a running race, then reads IsEnd, so a win that ends the race returns no
 * balloon show.
 */
namespace LumoGame;

/// <summary>A win lifts the player's balloon.</summary>
public sealed class RaceLevels : ILevelEvent
{
    public EventTurn Turn => EventTurn.Race;

    public GainShow? BookWin(WonLevel win)
    {
        if (PopularityRaceManager.Instance is not { IsRacing: true } race) return null;
        race.LevelSucceed();
        return race.IsEnd ? null : PopularityRaceCell.Show((cell, done) => cell.ShowAnim(done));
    }
}
