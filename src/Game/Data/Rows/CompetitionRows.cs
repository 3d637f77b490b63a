namespace LumoGame;

/// <summary>A stage of the race and its rivals. The Target columns take over after many lost races.</summary>
public sealed class DRRacing : DataRow
{
    public int Goal { get; private set; }
    public string FristReward { get; private set; } = "";
    public string SecondReward { get; private set; } = "";
    public string ThirdReward { get; private set; } = "";
    public int WeakRobotNum { get; private set; }
    public int OrdinaryRobotNum { get; private set; }
    public int PowerfulRobotNum { get; private set; }
    public int WeakRobotMinSeconds { get; private set; }
    public int WeakRobotMaxSeconds { get; private set; }
    public int OrdinaryRobotMinSeconds { get; private set; }
    public int OrdinaryRobotMaxSeconds { get; private set; }
    public int PowerfulRobotMinSeconds { get; private set; }
    public int PowerfulRobotMaxSeconds { get; private set; }
    public float WeakRobotJumpRate { get; private set; }
    public float OrdinaryRobotJumpRate { get; private set; }
    public float PowerfulRobotJumpRate { get; private set; }
    public int ConsecutiveFailNum { get; private set; }
    public int TargetWeakRobotMinSeconds { get; private set; }
    public int TargetWeakRobotMaxSeconds { get; private set; }
    public int TargetOrdinaryRobotMinSeconds { get; private set; }
    public int TargetOrdinaryRobotMaxSeconds { get; private set; }
    public int TargetPowerfulRobotMinSeconds { get; private set; }
    public int TargetPowerfulRobotMaxSeconds { get; private set; }
    public float TargetWeakRobotJumpRate { get; private set; }
    public float TargetOrdinaryRobotJumpRate { get; private set; }
    public float TargetPowerfulRobotJumpRate { get; private set; }
}

/// <summary>
/// How a made-up rival gains points. Online columns act while the game runs, Outline columns for each hour it was
/// closed; Target columns take over once the player has reached the goal.
/// </summary>
public abstract class RivalRow : DataRow
{
    public float OnlineKeep { get; protected set; }
    public float OnlineKeepCorrect { get; protected set; }
    public float OnlineBase { get; protected set; }
    public float OnlineCorrect { get; protected set; }
    public float OutlineKeep { get; protected set; }
    public float OutlineKeepCorrect { get; protected set; }
    public float OutlineBase { get; protected set; }
    public float OutlineCorrect { get; protected set; }
    public int CatchUpHour { get; protected set; }
    public float CatchUpRate { get; protected set; }
    public float OriginRateMin { get; protected set; }
    public float OriginRateMax { get; protected set; }
    public float TargetOnlineKeep { get; protected set; }
    public float TargetOnlineKeepCorrect { get; protected set; }
    public float TargetOnlineBase { get; protected set; }
    public float TargetOnlineCorrect { get; protected set; }
    public float TargetOutlineKeep { get; protected set; }
    public float TargetOutlineKeepCorrect { get; protected set; }
    public float TargetOutlineBase { get; protected set; }
    public float TargetOutlineCorrect { get; protected set; }
    public float TargetRate { get; protected set; }
}

/// <summary>A kind of rival in the week's competition.</summary>
public sealed class DRCompetition : RivalRow
{
    public int Number { get; private set; }
    public int StartMin { get; private set; }
    public int StartMax { get; private set; }
}

/// <summary>A step of a collecting event.</summary>
public sealed class DRCollectReward : DataRow
{
    public int CollectType { get; private set; }
    public int Level { get; private set; }

    /// <summary>Pieces from the level before.</summary>
    public int NeedFish { get; private set; }

    public string Reward { get; private set; } = "";
    public string RewardIcon { get; private set; } = "";
}

/// <summary>A step of a fortune plan.</summary>
public sealed class DRFortuneBoost : DataRow
{
    /// <summary>A FortuneBoostPlanType.</summary>
    public int PriceType { get; private set; }

    public int Level { get; private set; }
    public int NeedTokens { get; private set; }
    public string Reward { get; private set; } = "";
}

public enum FortuneBoostPlanType { HighPrice = 1, MiddlePrice = 2, LowPrice = 3 }
