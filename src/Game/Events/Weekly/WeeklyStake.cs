namespace LumoGame;

/// <summary>The point that a win would bring.</summary>
public sealed class WeeklyStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        if (WeeklyCompetitionManager.Instance is { IsActive: true, IsOver: false })
            stakes.AddCell(StakeCell.Rank, "events/weekly/point");
    }
}
