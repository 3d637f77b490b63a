namespace LumoGame;

/// <summary>What a won level brings on the long road; levels ascend.</summary>
public sealed class DRLevelReward : DataRow
{
    public int Level { get; private set; }

    /// <summary>A LevelRewardType.</summary>
    public int RewardType { get; private set; }

    public int RewardItemID { get; private set; }
    public int RewardCount { get; private set; }
}

/// <summary>A grade of the season pass.</summary>
public sealed class DRPassReward : DataRow
{
    /// <summary>Crowns from the grade before.</summary>
    public int NeedCrown { get; private set; }

    public string FreeReward { get; private set; } = "";
    public string BonusReward { get; private set; } = "";
    public string PassReward { get; private set; } = "";
    public string PassRewardIcon { get; private set; } = "";
}

/// <summary>A gift of the daily calendar, the first row on the first day.</summary>
public sealed class DRSevenDays : DataRow
{
    public int Day { get; private set; }
    public string Reward { get; private set; } = "";
    public string Reward2 { get; private set; } = "";

    public int RewardCount => CountNumbered();

    public string GetReward(int id) => ByNumber<string>(id);

    public string GetRewardAt(int index) => ByPosition<string>(index);
}

/// <summary>A gift for days played in all.</summary>
public sealed class DRTotalDays : DataRow
{
    public int TotalDays { get; private set; }
    public string Reward { get; private set; } = "";
    public string Reward2 { get; private set; } = "";

    public int RewardCount => CountNumbered();

    public string GetReward(int id) => ByNumber<string>(id);

    public string GetRewardAt(int index) => ByPosition<string>(index);
}

public enum LevelRewardType { Normal = 0, NewBooster = 1, NewTile = 2, NewActivity = 3 }
