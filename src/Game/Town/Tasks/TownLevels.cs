/*
 * Books a won level as progress for up to three types of task, and returns null in each case.
 */
namespace LumoGame;

/// <summary>A win moves the town's tasks on.</summary>
public sealed class TownLevels : ILevelEvent
{
    public GainShow? BookWin(WonLevel win)
    {
        Add(TownletTaskType.NomralCollect, TownletMatchGameLevelHelper.GetTownletTaskGainAmount(win.Level));
        Add(TownletTaskType.SpecialCollect, win.Collected * win.Factor);
        if (win.Difficulty == LevelPosition.SuperHard) Add(TownletTaskType.SuperHardWin, 1);
        return null;
    }

    /// <summary>
    /// A win with nothing collected gives 0 times its factor, and the manager isn't called.
    /// </summary>
    private static void Add(TownletTaskType task, int amount)
    {
        if (amount > 0) TownletTaskManager.Instance.TryAddTaskProcess(task, amount);
    }
}
