namespace LumoGame;

/// <summary>The point that a win would bring.</summary>
public sealed class WeeklyStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        if (WeeklyCompetitionManager.Instance.IsActive) stakes.AddCell(StakeCell.Rank, "events/weekly/point");
    }
}
