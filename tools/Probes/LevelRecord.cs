namespace Tools;

/// <summary>The bot's games in one level, beside the percentage of first tries that should be won.</summary>
internal sealed record LevelRecord(int Level, int Aim, List<Enum> Missing, List<Outcome> Games)
{
    private const int FirstLevels = 20, FirstAim = 85, FirstHardAim = 60, NormalAim = 75, HardAim = 55,
        SuperHardAim = 45;

    /// <summary>
    /// A level is off when it misses its aim by so many points, and by more than two deviations of chance on top.
    /// </summary>
    private const int Leeway = 8;

    public double Rate => 100.0 * Games.Count(game => game.Won) / Games.Count;

    public double? Left => Games.Where(game => game.Won).Average(game => (int?)game.Left);

    public string Verdict => Math.Abs(Rate - Aim) <= Leeway + 2 * Math.Sqrt(Aim * (100.0 - Aim) / Games.Count)
        ? ""
        : Rate > Aim ? "easy" : "hard";

    /// <summary>Each goal with the number of games that ended without it, the commonest first.</summary>
    public string OpenGoals => string.Join(", ", Games.SelectMany(game => game.GoalsLeft).CountBy(goal => goal.Subject)
        .OrderByDescending(goal => goal.Value).Select(goal => $"{goal.Key} in {goal.Value}"));

    /// <summary>What casual players should win at the first try.</summary>
    public static int AimOf(int level) => LevelConfigManager.Instance.GetPosition(level) switch
    {
        LevelPosition.Normal => level <= FirstLevels ? FirstAim : NormalAim,
        LevelPosition.Hard => level <= FirstLevels ? FirstHardAim : HardAim,
        _ => SuperHardAim,
    };
}
