namespace LumoGame;

public static partial class BoosterHelper
{
    private const string PauseTimeKey = "BoardBoosterPasueTime";

    internal static long UtcSeconds => TimeUtils.GetTimeStamp(true);

    /// <summary>Makes a booster free for so many more seconds.</summary>
    public static void AddTimelimitBoardBooster(BoosterType boosterType, int time)
    {
        EnergyCDManager.Instance.AddLeftTime(boosterType, time);
        UtcStamps.Set(EndKey(boosterType), Math.Max(UtcSeconds, EndOf(boosterType)) + time);
        SetTimelimitBoardBoosterTimeState(boosterType, 1);
    }

    /// <summary>Whole seconds for which the booster is still free.</summary>
    public static int GetTimelimitBoardBooster(BoosterType boosterType) =>
        GetTimelimitBoardBoosterTimeState(boosterType) == 0 ? 0
        : (int)(EnergyCDManager.Instance.LeftTimeOf(boosterType) ?? Math.Max(0, EndOf(boosterType) - UtcSeconds));

    public static bool HasDoubleRewardBooster() => GetTimelimitBoardBoosterTimeState(BoosterType.DoubleReward) > 0;

    public static int GetTimelimitBoardBoosterTimeState(BoosterType type) => Store.GetInt(StateKey(type));

    public static void SetTimelimitBoardBoosterTimeState(BoosterType type, int state) =>
        Store.SetInt(StateKey(type), state);

    public static float GetLeftTimeBoardBooster(BoosterType type) => Store.GetFloat(LeftKey(type));

    public static void SetLeftTimeBoardBooster(BoosterType type, float time)
    {
        if (time == 0) SetTimelimitBoardBoosterTimeState(type, 0);
        Store.SetFloat(LeftKey(type), time);
    }

    public static long GetBoardBoosterPasueTime() => UtcStamps.GetSeconds(PauseTimeKey);

    public static void SetBoardBoosterPasueTime() => UtcStamps.Set(PauseTimeKey, UtcSeconds);

    private static long EndOf(BoosterType type) => UtcStamps.GetSeconds(EndKey(type));

    private static string StateKey(BoosterType type) => $"num_candy_boosters_time_state{type:D}";

    private static string LeftKey(BoosterType type) => $"num_candy_boosters_lefttime_state{type:D}";

    private static string EndKey(BoosterType type) => $"num_candy_boosters_time{type:D}";
}
