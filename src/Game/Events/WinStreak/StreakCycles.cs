namespace LumoGame;

/// <summary>Cycles of five days follow one another; one whose gifts are all claimed gives way sooner.</summary>
public sealed class StreakCycles : ITimed
{
    private static StreakWinManager Streak => StreakWinManager.Instance;

    // The first is due as soon as the player has come to its level.
    public long? Ends => Streak.Enable ? Streak.EndTime : null;

    public IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.StreakWinDialog, UIFormType.StreakWinRetryDialog];

    public void Turn()
    {
        if (Streak.EndTime == 0) Streak.StartFirstCycle();
        else Streak.StartNewCycle();
    }

    public void BeginDay()
    {
        if (Streak.AllClaimed) Streak.StartNewCycle();
    }
}
