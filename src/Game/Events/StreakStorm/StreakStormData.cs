namespace LumoGame;

/// <summary>
/// A storm as it is saved. The old values are those that the main panel last showed.
/// </summary>
public sealed class StreakStormData
{
    private const int LastPlace = 50;

    public int version = 1;

    /// <summary>Local ticks; 0 while no storm runs.</summary>
    public long startTime;

    public bool isMatching;
    public int oldScore, currentScore;
    public int oldRateIndex, currentRateIndex;

    /// <summary>The gifts of all levels below the old one are paid.</summary>
    public int oldLevel = 1, currentLevel = 1;

    public int oldRank = LastPlace, currentRank = LastPlace;

    /// <summary>Ticks in Greenwich.</summary>
    public long LastRefreshTime;

    public List<StreakStormRobot> robotList = [];

    /// <summary>The player's score from which the rivals play by their target columns; -1 is never.</summary>
    public int NewStateScore = -1;

    internal bool IsSound() =>
        this is { currentScore: >= 0, oldLevel: >= 1, robotList: not null }
        && this is { currentRateIndex: >= 0 and <= StreakStormManager.MaxRateIndex, oldRateIndex: >= 0 }
        && TimeUtils.IsDate(startTime) && TimeUtils.IsDate(LastRefreshTime) && !robotList.Contains(null!);
}

public sealed class StreakStormRobot : Rival
{
    public int version = 1;
    public int avatarID, nickID, model;

    internal override int Kind => model;

    internal override RankingLine Line => new(
        AvatarAndNickHelper.GetRobotNickNameFromStreakStorm(nickID, language),
        AvatarAndNickHelper.GetAvatarSprite(avatarID), Score);
}

/// <summary>
/// What the player saw when she last looked, and the gifts that she has been paid for getting further.
/// </summary>
public sealed record StormNews(int OldRateIndex, int OldScore, int OldRank, List<RewardItem> Gifts);

/// <summary>What the end of a storm has paid.</summary>
public sealed record StormResult(int Rank, List<RewardItem> Prize, List<RewardItem> Gifts);
