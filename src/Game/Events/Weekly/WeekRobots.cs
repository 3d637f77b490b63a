/*
 * Lets the rivals move whenever their next stamp falls due; there is none once the week is over.
 */
namespace LumoGame;

/// <summary>The week's rivals play on.</summary>
public sealed class WeekRobots : ITimed
{
    public long? Ends => WeeklyCompetitionManager.Instance.NextMove;

    public IReadOnlyList<UIFormType> Pages { get; } = [UIFormType.WeeklyCompetitionDialog];

    public void Turn() => WeeklyCompetitionManager.Instance.RobotMove();
}
