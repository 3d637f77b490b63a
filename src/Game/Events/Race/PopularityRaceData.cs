namespace LumoGame;

/// <summary>The saved race day. Times are Unix seconds, and places count from 0.</summary>
public sealed class PopularityRaceData
{
    public const int CurrentVersion = 2, Stages = 3, RobotCount = 4, Balloons = RobotCount + 1, NotFinished = -1;

    public bool OpenInNextDay;

    /// <summary>0 while the event is off.</summary>
    public long StartTime;

    public int Stage = 1;
    public bool IsRacing;

    /// <summary>The wins of this race, and those that its screen has shown.</summary>
    public int PassLevels, OldPassLevels;

    public int FinishedIndex = NotFinished;
    public List<PopularityRaceRobot> Robots = [];

    /// <summary>What was spent in the store today.</summary>
    public float Cumulative;

    public bool HasRegister, HasGainReward, ToDayHasFinish;
    public int Version = CurrentVersion;
    public int ConsecutiveFailCount = -1;
    public int PassActivityCount;
    public bool NewActivityTips;

    public static bool IsSound(PopularityRaceData data) =>
        data is { Stage: >= 1 and <= Stages, PassLevels: >= 0, Robots: not null, FinishedIndex: <= RobotCount }
        && data.Robots.Count == (data.IsRacing ? RobotCount : 0)
        && data.Robots.TrueForAll(static robot => robot is { KidID: >= 2 and <= RobotCount + 1, NeedTime: >= 0 });
}

public sealed class PopularityRaceRobot
{
    public int AvatarID, NickID;
    public Language language;
    public Difficulty Mode;
    public int PassLevels, OldPassLevels;

    /// <summary>The seconds that its level takes, from <see cref="StartTime"/> on.</summary>
    public int NeedTime;

    public long StartTime;

    /// <summary>Who rides its balloon; the player's rider is 1.</summary>
    public int KidID;

    public int FinishedIndex = PopularityRaceData.NotFinished;

    internal long ArrivalTime => StartTime + NeedTime;

    public enum Difficulty { Weak, Ordinary, Powerful }
}

/// <summary>A line of the standings.</summary>
/// <param name="Index">The lane, from the left.</param>
/// <param name="Robot">None for the player.</param>
public sealed record PopularityRacePlayer(int Index, int PassLevel, int FinishedIndex, PopularityRaceRobot? Robot)
{
    public bool IsRobot => Robot is not null;

    public int KidID => Robot?.KidID ?? 1;

    public RankingLine Line => Robot is null
        ? RankingLine.OfPlayer(PassLevel)
        : new(AvatarAndNickHelper.GetRobotNickName(Robot.NickID, Robot.language),
            AvatarAndNickHelper.GetAvatarSprite(Robot.AvatarID), PassLevel);

    public override string ToString() => $"Index:{Index},PassLevel:{PassLevel},IsRobot:{IsRobot}";
}
