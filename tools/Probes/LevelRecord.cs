namespace Tools;

/// <summary>The bot's games in one level, beside the percentage of first tries that should be won.</summary>
internal sealed record LevelRecord(int Level, int Aim, List<Enum> Missing, List<Outcome> Games)
{
    private const int FirstLevels = 10, FirstAim = 98, NewPieceAim = 93, EasyAim = 88, MediumAim = 74, HardAim = 50,
        SuperHardAim = 35;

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

    /// <summary>A hard level is followed by a new piece, an easy level and medium ones.</summary>
    public static int AimOf(int level)
    {
        var position = LevelConfigManager.Instance.GetPosition;
        return level <= FirstLevels ? FirstAim
            : position(level) is > 0 and var hard ? (hard == 1 ? HardAim : SuperHardAim)
            : position(level - 1) > 0 ? NewPieceAim
            : position(level - 2) > 0 ? EasyAim
            : MediumAim;
    }
}
