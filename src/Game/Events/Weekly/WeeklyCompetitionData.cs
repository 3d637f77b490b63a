namespace LumoGame;

/// <summary>A week as it is saved. Times are Unix seconds, and -1 before the first week.</summary>
public sealed class WeeklyCompetitionData
{
    private const long LatestTime = 200_000_000_000;

    public long StartTime = -1;

    /// <summary>Ticks of the date at whose beginning the week is over, wherever the player is by then.</summary>
    public long EndDate;

    public bool IsActive;
    public int Score;
    public long LastRefreshTime = -1;

    /// <summary>The player's place, from 0, when the hint on the tab last looked.</summary>
    public int UserLastRank;

    public int Version = 1;
    public List<WeeklyCompetitionRobot> Robots = [];

    /// <summary>The player's score from which the rivals play by their target columns; -1 is never.</summary>
    public int NewStateScore = -1;

    internal bool IsSound() =>
        this is { Score: >= 0, Robots: not null }
        && StartTime is >= -1 and < LatestTime
        && LastRefreshTime is >= -1 and < LatestTime
        && TimeUtils.IsDate(EndDate)
        && IsActive == Robots.Count > 0 && !Robots.Contains(null!);
}

public sealed class WeeklyCompetitionRobot : Rival
{
    public int AvatarID, NickID, Model;

    internal override int Kind => Model;

    internal override RankingLine Line =>
        new(AvatarAndNickHelper.GetRobotNickName(NickID, language),
            AvatarAndNickHelper.GetAvatarSprite(AvatarID), Score);
}
