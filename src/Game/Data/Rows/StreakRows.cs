namespace LumoGame;

/// <summary>A step of the winning streak.</summary>
public sealed class DRStreakWinReward : DataRow
{
    public int WinCount { get; private set; }
    public string RewardIcon { get; private set; } = "";
    public string Rewards { get; private set; } = "";

    /// <summary>1 keeps the streak from falling below.</summary>
    public int SafeZone { get; private set; }
}

/// <summary>A step of the storm; points count from the step before.</summary>
public sealed class DRStreakStormScoreReward : DataRow
{
    public int Level { get; private set; }
    public int NeedScores { get; private set; }
    public string Reward { get; private set; } = "";
    public string RewardIcon { get; private set; } = "";
}

/// <summary>The gift for a final place in the storm.</summary>
public sealed class DRStreakStormRankReward : DataRow
{
    public int Rank { get; private set; }
    public string Reward { get; private set; } = "";
}

/// <summary>A kind of rival in the storm, with columns as those of the week's competition.</summary>
public sealed class DRStreakStormRobot : DataRow
{
    public int Number { get; private set; }
    public int StartMin { get; private set; }
    public int StartMax { get; private set; }

    /// <summary>Chances of gaining 1, 5, 10, 20 and 100 points.</summary>
    public float AddNum1 { get; private set; }

    public float AddNum2 { get; private set; }
    public float AddNum3 { get; private set; }
    public float AddNum4 { get; private set; }
    public float AddNum5 { get; private set; }
    public float OnlineKeep { get; private set; }
    public float OnlineKeepCorrect { get; private set; }
    public float OnlineBase { get; private set; }
    public float OnlineCorrect { get; private set; }
    public float OutlineKeep { get; private set; }
    public float OutlineKeepCorrect { get; private set; }
    public float OutlineBase { get; private set; }
    public float OutlineCorrect { get; private set; }
    public int CatchUpHour { get; private set; }
    public float CatchUpRate { get; private set; }
    public float OriginRateMin { get; private set; }
    public float OriginRateMax { get; private set; }
    public float TargetOnlineKeep { get; private set; }
    public float TargetOnlineKeepCorrect { get; private set; }
    public float TargetOnlineBase { get; private set; }
    public float TargetOnlineCorrect { get; private set; }
    public float TargetOutlineKeep { get; private set; }
    public float TargetOutlineKeepCorrect { get; private set; }
    public float TargetOutlineBase { get; private set; }
    public float TargetOutlineCorrect { get; private set; }
    public float TargetRate { get; private set; }

    public int AddNumCount => CountNumbered();

    public float GetAddNum(int id) => ByNumber<float>(id);

    public float GetAddNumAt(int index) => ByPosition<float>(index);
}
