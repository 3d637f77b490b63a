namespace LumoGame;

/// <summary>The saved record of one cycle of the win streak.</summary>
public sealed class StreakWinData
{
    public int retryCount;

    /// <summary>The best streak of the cycle.</summary>
    public int maxState;

    public int streakWinCount;

    /// <summary>Every step up to this one is paid.</summary>
    public int hasGotRewardLevel;

    public int lastShowStreakWinCount, streakWinCountBeforeFail;

    /// <summary>Unix seconds; 0 before the first cycle.</summary>
    public long endTime;

    /// <summary>The cycle's look, 0 to 3. They come round in turn.</summary>
    public int theme;

    /// <summary>The best streak of the cycles that have ended, until the player has heard of it; then -1.</summary>
    public int lastCycleMaxLevel = -1;

    public int Version = 1;

    public bool IsSound() => theme >= 0 && endTime >= 0 && retryCount >= 0
        && streakWinCount >= 0 && hasGotRewardLevel >= 0 && lastShowStreakWinCount >= 0 && maxState >= streakWinCount;
}
