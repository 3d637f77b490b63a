/*
 * Settles the number of moves for a level once and stores it, so that a retry shows the same
 * count. GetRealSteps returns the stored number if there is one; otherwise it adds the perks'
 * moves, then applies either the experiment's offset or the result of Cut, and stores the outcome.
 * Both ways read the streak counters in PuzzleMatchManager, which
 * UpdateLevelStrategyWinStreakAfterSuccess raises after a win and ClearWinStreaks sets to zero.
 */
namespace LumoGame;

public enum LevelMode { Normal, Hard, Bonus }

/// <summary>Decides how many moves a level really gets: a player on a winning run gets fewer.</summary>
public sealed partial class LevelStrategyManager : MonoSingleton<LevelStrategyManager>
{
    public const string FileLimitSwitch = "levelStrateygToggle";

    private const string SHOWN_STEP = "shown_steps_in_level_";
    private const int LeastSteps = 27, PressureCut = 2, RichDiamonds = 5000, RegionCutLevel = 9999;
    private const int StreakResetLevel = 50, StreakResetWins = 15;

    private static int Diamonds => ProxyManager.userProxy.Model.DiamondCount;

    public int GetPosition(int mappingLevel) => LevelConfigManager.Instance.GetPosition(mappingLevel);

    public LevelMode GetLevelMode(bool useTestLevelMode) =>
        useTestLevelMode && ABTestManager.Instance.LevelModeForTest() == ExpGroup.Exp_2
            ? LevelMode.Hard
            : LevelMode.Normal;

    /// <summary>
    /// The config version is part of the key, so a new version of the levels gets its moves worked
    /// out anew.
    /// </summary>
    public static string GetShownStepCacheKey(int configVersion, int level) => $"{SHOWN_STEP}{configVersion}_{level}";

    /// <summary>
    /// The first answer for a level is kept for good, so ask when the level starts and never for a preview.
    /// </summary>
    public int GetRealSteps(int originSteps, int position, int level)
    {
        // This runs before the stored number is looked up, so even a repeated call can end the
        // total streak; the direct and added-step streaks stay.
        if (!IsLevelStrategyExperimentGroup() && level >= StreakResetLevel
            && PuzzleMatchManager.WinStreakCount >= StreakResetWins)
            PuzzleMatchManager.WinStreakCount = 0;

        var key = GetShownStepCacheKey(LevelConfigManager.LevelVersion, level);
        // Only a stored number of 1 or more counts as an answer. With the switch at 1 the level's
        // own moves are returned instead, without perks, and the stored number stays.
        if (Node.App.Store.GetInt(key) is >= 1 and var shown)
            return GameEntry.Setting.GetInt(FileLimitSwitch, 0) == 1 ? originSteps : shown;

        var perks = LevelEvents.Instance.AskPerks();
        var steps = originSteps + perks.Moves;
        ABExperimentManager.Instance.TryEnterLevelStrategy();
        steps = IsLevelStrategyExperimentGroup()
            ? ApplyLevelStrategyExperimentSteps(steps, position, level)
            : steps - Cut(position, level, perks);
        // The floor holds for both ways and is what gets stored: 30 moves less a cut of 5 give 27,
        // and a level designed with 25 is raised to 27.
        steps = Math.Max(steps, LeastSteps);
        Node.App.Store.SetInt(key, steps);
        return steps;
    }

    private static int Cut(int position, int level, LevelPerks perks)
    {
        // The first matching row decides, so a row with stricter demands must stand before a
        // looser one that would match too.
        var streak = GameEntry.DataTable.Rows<DRStreakCut>()
            .FirstOrDefault(row => level >= row.FromLevel && WinsFor(row) >= row.LeastWins);
        var cuts = AdRoasManger.Instance.IsAdUser ? streak?.AdUserCuts : streak?.Cuts;
        // No matching row, or a position beyond the end of its cuts, means a cut of 0.
        var cut = cuts?.ElementAtOrDefault(position) ?? 0;
        // Either reason adds the 2 moves, but both together add them only once.
        if (perks.Difficulty == LevelStrategyDifficulty.Hell
            || (Diamonds >= RichDiamonds && position != LevelPosition.Normal))
            cut += PressureCut;
        // Applies only where no streak row matched; with Hell from the perks the cut then comes to
        // 4.
        if (level >= RegionCutLevel && position == LevelPosition.Normal && streak is null && UserStateHelper.IsUSA)
            cut += PressureCut;
        return cut;

        static int WinsFor(DRStreakCut row) =>
            row.DirectOnly ? PuzzleMatchManager.DirectWinStreakCount : PuzzleMatchManager.WinStreakCount;
    }

    /// <summary>Outside the experiment a win of one kind ends the run of the other kind.</summary>
    public static void UpdateLevelStrategyWinStreakAfterSuccess(bool usedAddStep)
    {
        PuzzleMatchManager.WinStreakCount++;
        if (usedAddStep) PuzzleMatchManager.AddStepWinStreakCount++;
        else PuzzleMatchManager.DirectWinStreakCount++;
        // The experiment's score weighs both kinds of win, so its players keep both streaks. For
        // others, 4 direct wins followed by one with added steps leave 5 in total, 0 direct and 1
        // with added steps.
        if (IsLevelStrategyExperimentGroup()) return;
        if (usedAddStep) PuzzleMatchManager.DirectWinStreakCount = 0;
        else PuzzleMatchManager.AddStepWinStreakCount = 0;
    }

    public static void ClearWinStreaks() =>
        PuzzleMatchManager.WinStreakCount = PuzzleMatchManager.DirectWinStreakCount =
            PuzzleMatchManager.AddStepWinStreakCount = 0;
}
