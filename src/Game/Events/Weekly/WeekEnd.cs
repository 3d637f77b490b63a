namespace LumoGame;

/// <summary>The week is over, and waits for the claim that begins the next.</summary>
public sealed class WeekEnd : ITimed
{
    public long? Ends => WeeklyCompetitionManager.Instance.End;

    public IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.WeeklyCompetitionDialog];

    public void Turn() => WeeklyCompetitionManager.Instance.RobotMove();
}
