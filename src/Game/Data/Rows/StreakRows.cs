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

/// <summary>A kind of rival in the storm.</summary>
public sealed class DRStreakStormRobot : RivalRow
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

    public int AddNumCount => CountNumbered();

    public float GetAddNum(int id) => ByNumber<float>(id);

    public float GetAddNumAt(int index) => ByPosition<float>(index);
}
