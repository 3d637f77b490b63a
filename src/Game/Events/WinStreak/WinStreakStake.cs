namespace LumoGame;

/// <summary>The step that a win would reach, and the next gift.</summary>
public sealed class WinStreakStake : ILevelStake
{
    public void AddTo(LevelStakes stakes)
    {
        if (Sleeper.WinStreak.Rests() || StreakWinManager.Instance is not { ShowInMatchGame: true } streak) return;
        stakes.AddPage<StreakWinRetryItem>(StakePage.Streak, "streak/StakePage",
            scene => scene.Show(streak.GetNextLevel(), streak.GetNextBoxLevel()));
    }
}
