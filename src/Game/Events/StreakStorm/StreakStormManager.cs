namespace LumoGame;

/// <summary>Multiplies points while levels are won without a break.</summary>
[NotBuilt]
public sealed class StreakStormManager : MonoSingleton<StreakStormManager>
{
    public const int BaseScore = 1;

    public bool isFirstWin;

    /// <summary>The console's score for the next win.</summary>
    public int debugGloveScore;

    public bool IsEnable => false;

    public bool IsMatching => false;

    public int GetCurrentRate() => 0;

    public void UpdateRateIndex() { }

    public void ResetRateIndex() { }

    /// <summary>Adds the gloves of a win, and brings level, robots and rank up to date.</summary>
    public void CreditWin(int gloves) { }
}
