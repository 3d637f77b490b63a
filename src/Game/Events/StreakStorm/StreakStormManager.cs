namespace LumoGame;

/// <summary>Multiplies points while levels are won without a break.</summary>
[NotBuilt]
public sealed class StreakStormManager : MonoSingleton<StreakStormManager>
{
    public const int BaseScore = 1;

    public bool isFirstWin;

    public bool IsEnable => false;

    public bool IsMatching => false;

    public int GetCurrentRate() => 0;

    public void UpdateRateIndex() { }

    public void ResetRateIndex() { }
}
