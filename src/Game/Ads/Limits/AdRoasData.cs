namespace LumoGame;

/// <summary>What the player has watched, by placement.</summary>
public sealed class AdRoasData
{
    public Dictionary<string, AdStateData> adStateDataDict = [];

    /// <summary>When the cheaper offer to remove advertisements last began, in ticks of the wall clock.</summary>
    public long ADRoasDiscountStartTime;

    public SuccessDialogCount SuccessDialogCount = new();
}

public sealed class AdStateData
{
    public string tag = "";
    public int currentStage, currentStageCount, todayAdCount, totalAdCount;

    /// <summary>Unix seconds.</summary>
    public long lastTime;

    public AdProgressData? progressData;

    internal bool WasToday => TimeUtils.IsToday(lastTime);

    internal int CountToday => WasToday ? todayAdCount : 0;

    internal int CountIn(int stage) => stage == currentStage ? currentStageCount : 0;
}

public sealed class AdProgressData
{
    public int fullNum, progress;
    public bool isFull;
}

/// <summary>Rises with wins whose advertisement was passed over, and falls again from three.</summary>
public sealed class SuccessDialogCount
{
    private const int Rising = 1, Falling = 2, Peak = 3;

    public int version = 1, State = Rising, Count;

    public void Add(bool hasADReward)
    {
        Count = State == Falling ? Math.Max(0, Count - 1) : hasADReward ? 0 : Count + 1;
        State = Count switch { 0 => Rising, >= Peak => Falling, _ => State };
    }
}

public sealed record AdTotalInfo(AdStateData adStateData, AdConfig? adConfig);
