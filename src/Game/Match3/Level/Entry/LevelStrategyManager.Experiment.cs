/*
 * Turns win streaks and diamonds into a change of moves for players of the experiment.
 * GetRealSteps calls ApplyLevelStrategyExperimentSteps, which checks the start level, then scores
 * the player, maps the score to a difficulty, limits that by the level's position and adds the
 * table's offset for it. The streak counters behind the score are shared with the rest of the
 * class, so whatever resets or halves them also lowers the next difficulty.
 */
namespace LumoGame;

/// <summary>
/// The numeric order counts twice: each value is an index into a row's Offsets, and the limit by
/// position compares values with it.
/// </summary>
public enum LevelStrategyDifficulty { Normal, Hard, Nightmare, Hell }

// Players of the experiment get their moves by a score of streaks and wealth instead of the streak cuts.
public sealed partial class LevelStrategyManager
{
    private const string EARLY_LEVEL_STRATEGY_AD_WATCHED = "level_strategy_early_ad_watched";
    private const int DEFAULT_DIFFICULTY_BOOST_START_LEVEL = 26, EARLY_AD_DIFFICULTY_BOOST_START_LEVEL = 31;
    private const int LastEarlyLevel = 15, CoolingGroup = 2;

    public static bool IsLevelStrategyExperimentGroup() => ABExperimentManager.Instance.GetLevelStrategyGroup() > 0;

    public static int ApplyLevelStrategyExperimentSteps(int step, int position, int level) =>
        CanApplyDifficultyBoost(level)
            ? step + GetLevelStrategyStepOffset(level, GetExperimentDifficulty(position))
            : step;

    public static bool CanApplyDifficultyBoost(int level) => level >= GetLevelStrategyDifficultyBoostStartLevel();

    public static int GetLevelStrategyDifficultyBoostStartLevel() =>
        App.Current.Store.GetBool(EARLY_LEVEL_STRATEGY_AD_WATCHED)
            ? EARLY_AD_DIFFICULTY_BOOST_START_LEVEL
            : DEFAULT_DIFFICULTY_BOOST_START_LEVEL;

    /// <summary>
    /// Once set, the flag moves the first boosted level from 26 to 31; a call for level 16 or later
    /// changes nothing.
    /// </summary>
    public static void MarkEarlyLevelStrategyAdWatched(int level)
    {
        if (level <= LastEarlyLevel) App.Current.Store.SetBool(EARLY_LEVEL_STRATEGY_AD_WATCHED, true);
    }

    public static LevelStrategyDifficulty GetExperimentDifficulty(int position)
    {
        var score = GetLevelStrategyScore(PuzzleMatchManager.DirectWinStreakCount,
            PuzzleMatchManager.AddStepWinStreakCount, PuzzleMatchManager.WinStreakCount, Diamonds);
        // A difficulty from the perks replaces the scored one, but the limit by position still
        // holds for it.
        var difficulty = LevelEvents.Instance.AskPerks().Difficulty ?? GetLevelStrategyDifficultyByScore(score);
        return LimitDifficultyByLevelPosition(difficulty, position);
    }

    public static int GetDiamondCorrection(int diamondCount) =>
        diamondCount switch { >= 5000 => 6, >= 2000 => 4, >= 900 => 2, _ => 0 };

    /// <summary>
    /// A direct win also counts in the total, so it adds 3.5, and a win with added steps 1.5.
    /// </summary>
    public static float GetLevelStrategyHeat(int direct, int addStep, int total) => 3 * direct + addStep + total / 2f;

    /// <summary>
    /// With 3 direct wins, 1 with added steps, 4 in total and 2000 diamonds: 9 + 1 + 2 + 4 = 16,
    /// which is Nightmare.
    /// </summary>
    public static float GetLevelStrategyScore(int direct, int addStep, int total, int diamondCount) =>
        GetLevelStrategyHeat(direct, addStep, total) + GetDiamondCorrection(diamondCount);

    public static LevelStrategyDifficulty GetLevelStrategyDifficultyByScore(float score) => score switch
    {
        >= 19 => LevelStrategyDifficulty.Hell,
        >= 12 => LevelStrategyDifficulty.Nightmare,
        >= 6 => LevelStrategyDifficulty.Hard,
        _ => LevelStrategyDifficulty.Normal,
    };

    /// <summary>Levels that are hard by design are not made much harder.</summary>
    public static LevelStrategyDifficulty LimitDifficultyByLevelPosition(LevelStrategyDifficulty difficulty,
        int position) =>
        position is LevelPosition.Hard or LevelPosition.SuperHard && difficulty > LevelStrategyDifficulty.Hard
            ? LevelStrategyDifficulty.Hard
            : difficulty;

    public static int GetLevelStrategyStepOffset(int level, LevelStrategyDifficulty difficulty)
    {
        var ranges = GameEntry.DataTable.Rows<DRStepOffset>();
        // The first row that reaches the level wins, so rows must rise by UpToLevel; levels beyond
        // them all use the last row, and an empty table throws.
        return (ranges.FirstOrDefault(range => level <= range.UpToLevel) ?? ranges.Last()).Offsets[(int)difficulty];
    }

    /// <summary>For one group a won hard level halves the streaks, and a super hard one ends them.</summary>
    public static void ApplyLevelStrategyHeatAfterSuccess(int position)
    {
        if (ABExperimentManager.Instance.GetLevelStrategyGroup() != CoolingGroup) return;
        if (position == LevelPosition.SuperHard) ClearWinStreaks();
        if (position != LevelPosition.Hard) return;
        // Whole-number division rounds down: a streak of 5 becomes 2, and 1 becomes 0.
        PuzzleMatchManager.WinStreakCount /= 2;
        PuzzleMatchManager.DirectWinStreakCount /= 2;
        PuzzleMatchManager.AddStepWinStreakCount /= 2;
    }
}
