using static LumoGame.TownletTaskType;

namespace LumoGame;

// The ways from a task to the screens on which it is talked about and moved on.
public sealed partial class TownletTaskManager
{
    private const string TextDressUp = "30854", TextNoOther = "730008";
    private const int PassFromTown = 1;

    public void TryShowTalk(int taskId, Action? closeAction)
    {
        if (TryGetTask(taskId, out var task)) TownletPanel.TryShowNpcTalk(task, closeAction);
    }

    /// <summary>A task without a successor stays on the board with its person, and a toast says so.</summary>
    public bool TryGiveUp(TownletTaskData task)
    {
        // It may have run out while the player thought about it.
        if (!Tasks.Contains(task)) return false;
        TLog.Townlet_RefreshTask(task.TaskID, task.IsTimeLimit);
        if (TryRepleaceTask(task.TaskID, out var next)) TownScreens.TaskReplaced(task, next);
        else UIManager.ToastLocalized(TextNoOther);
        return next is not null;
    }

    /// <summary>
    /// Leaves the town for the task's event if something can be done there now; else points to the levels.
    /// </summary>
    public void TryHelpTask(int taskId)
    {
        if (!TryGetTask(taskId, out var task)) return;
        AccessTask(taskId);
        if (task.TaskType == DressUp)
        {
            UIManager.ToastLocalized(TextDressUp);
        }
        else if (WayToEvent(task.TaskType) is { } open)
        {
            TownScreens.LeaveTown();
            open();
        }
        else
        {
            GameEntry.UI.OpenUIForm(UIFormType.TownletCollectTipsDialog, new TownletCollectTipsDialog.TipsData(task),
                isEnQueue: false);
        }
    }

    private static Action? WayToEvent(TownletTaskType type) => type switch
    {
        StreakWin when StreakWinManager.Instance.CheckHasRewardCanGet() => WinStreakAtHome.ClickWinStreak,
        CoinRush or GemRush when CoinRushManager.Instance.IsPotOwed =>
            static () => CoinRushManager.Instance.CheckShowDialog(true, null),
        CoinRush or GemRush when CoinRushManager.Instance.CanStart =>
            static () => GameEntry.UI.OpenUIForm(UIFormType.CoinRushStartDialog),
        PopularityRace when PopularityRaceManager.Instance is { IsEnd: true } or { CanEnrol: true } =>
            static () => PopularityRaceManager.Instance.OpenDiaolg(),
        Pass when AmorelSeasonManager.Instance.NowCanGetADSOrFreeReward() =>
            static () => AmorelSeasonManager.Instance.OpenUI(PassFromTown),
        NormalLuckySpin when !LuckySpinManager.Instance.ProIsFull =>
            static () => LuckySpinManager.Instance.OpenUI(SpinSource.TownTask),
        PhotoPuzzle when PhotoPuzzleManager.Instance.IsEnable && PhotoPuzzleEntry.Instance is { } entry =>
            entry.OnClickEntry,
        _ => null,
    };
}
