namespace LumoGame;

public static partial class BoosterHelper
{
    // Badges ask all the time, and a resting screen takes no memory.
    private static readonly IReadOnlyDictionary<BoosterType, string> EndKeys = Enum.GetValues<BoosterType>()
        .ToDictionary(static type => type, static type => $"num_candy_boosters_time{type:D}Utc");

    private static long Now => TimeUtils.GetTimeStamp(true);

    /// <summary>Makes a booster free for so many more seconds.</summary>
    public static void AddTimelimitBoardBooster(BoosterType boosterType, int time) =>
        SetEnd(boosterType, Math.Max(Now, EndOf(boosterType)) + time);

    /// <summary>Seconds for which the booster is still free.</summary>
    public static int GetTimelimitBoardBooster(BoosterType boosterType) =>
        (int)Math.Max(0, EndOf(boosterType) - Now);

    public static bool HasDoubleRewardBooster() => GetTimelimitBoardBooster(BoosterType.DoubleReward) > 0;

    internal static void SetEnd(BoosterType type, long stamp) => Store.SetLong(EndKeys[type], stamp);

    private static long EndOf(BoosterType type) => Store.GetLong(EndKeys[type]);
}
