/*
 * Decides what a tap on a row does. An advertisement's row plays its video, the row after the last
 * written task tells about the next chapter, and a task is checked against the player's coins. If
 * they suffice, FlyCoins plays the flight and Start then closes the list and leads on to the
 * story, the finishing scene or the looks. No coins are taken on this path. The field starting
 * blocks further taps from the first one until the dialog closes or opens anew.
 */
using static LumoGame.NewPlayerGuideStep;

namespace LumoGame;

public sealed partial class TaskDialog
{
    private const string TextNewChapter = "10249", TextNewChapterBody = "10252", TextUpdate = "10251";
    private const string TextComingSoon = "10253", TextComingSoonBody = "10255";
    private const int FromNewStoryTask = 2;

    /// <summary>Stands for the tap whose coins are in the air; a flight of an earlier opening starts nothing.</summary>
    private object? starting;

    public void ClickCell(DressUpSectionModel cellData, TaskCell cell)
    {
        // During a tile game a tap on whichever row only closes the list.
        if (TileEntryManager.InTileGame) Close(ignoreFade: true);
        else if (cellData.type == DressUpTaskType.DressUpTaskTypeAd) WatchForCoins(cellData);
        else if (cellData.isToBeContinueTask)
        {
            ShowComingSoon();
            Close(ignoreFade: true);
        }
        else if (starting is null)
        {
            var cost = Tasks.GetRealUnlockCost(cellData.task);
            // A purse that just equals the price is enough. If it isn't, starting stays null and
            // the row can be tapped again.
            var enough = Player.Model.CoinCount >= cost;
            NewPlayerGuideUI.CloseGuide(TaskItemClick, Dimen1, Dimen2);
            NewPlayerGuideUI.CloseGuide(TaskItemClick2, Dimen1, Dimen2);
            TLog.todo_list_click(data.source, $"{cellData.task.Id}", enough ? "success" : "out_of_coins");
            if (enough) FlyCoins(cellData, cost, cell.CoinIcon);
            else ShowCoinNotEnough(cellData.task);
        }
    }

    private void FlyCoins(DressUpSectionModel entry, int cost, Node? to)
    {
        // A new object for each tap, compared by reference, so that a landing can tell its own tap
        // from a later one.
        var tap = starting = new object();
        // A free task, or a missing icon or purse, has nothing to fly and starts at once.
        if (cost > 0 && to.Alive() && RewardCounters.OfHub().Coin is { } purse)
        {
            // Only the shown number drops: with 500 coins and a price of 120 it reads 380, while
            // the model keeps 500. OnClose refreshes it.
            purse.FindUp<CoinCurrentCell>()?.Show(Player.Model.CoinCount - cost);
            TrailPlayUI.Instance.ShowCoin(purse, to, consume: true, Landed);
        }
        else Landed();

        void Landed()
        {
            if (starting == tap) Start(entry);
        }
    }

    private void Start(DressUpSectionModel entry)
    {
        var task = entry.task;
        TLog.task_unlocked(task.Id, task.UnlockCost, entry.LockKind, task.Name, Tasks.CurrentConfigModel.sectionId,
            Tasks.GetTaskOrderById(task.Id));
        // Taken before anything below can change the current list. ShowCells later compares this
        // very list to see whether the task's row may be stamped.
        var started = (entry, Tasks.CurrentTaskList);
        AnimaClose();
        switch (entry.Kind)
        {
            case TaskType.TaskTypeFinishChapter:
                // This kind has no look to save, so the task is taken off here, before the check
                // that looks for the end of the chapter.
                Tasks.RemoveTask(entry);
                Tasks.CheckNeedSwitchTaskList(autoShowChangeFinishScene: true, autoEnterStory: true);
                break;
            case TaskType.TaskTypeNewStory:
                // The task stays in the list for now, and lastStarted is set only if the story
                // calls back.
                GameEntry.UI.OpenUIForm(UIFormType.StoryCharacterDirSystemUI,
                    new StoryDirSystemUI.Data(FromNewStoryTask, entry, () => lastStarted = started,
                        ReturnFromStory: true));
                break;
            case var kind when Enum.IsDefined(kind):
                // All others are paid in the frame in which their look is saved.
                if (kind is TaskType.TaskTypeNailArt or TaskType.TaskTypeRoomFinish or TaskType.TaskTypePumpkin)
                    Tasks.RemoveTask(entry);
                if (!DebugDialog.UITesting) IAPLockTaskHelper.AddIAPLockItem(entry);
                lastStarted = started;
                if (UIManager.TryGetMainPageUI(out var hub)) hub.RouteToSkinView(entry);
                break;
        }
    }

    /// <summary>
    /// The task list stays open behind this dialog and is closed only if the player chooses to go
    /// and play for coins.
    /// </summary>
    private static void ShowCoinNotEnough(DRTasks task)
    {
        GameEntry.UI.OpenUIForm(UIFormType.NotEnoughCoinDialog, new NotEnoughCoinDlgData
        {
            OnClickStartBtn = static () =>
            {
                GameEntry.UI.CloseUIForm(UIFormType.TaskDialog);
                ThreeMatchUtils.JumpTosThreeMatch("task");
            },
        }, isEnQueue: false);
        TLog.game_entrance("coin_shortage_popup", "show", $"{PuzzleMatchManager.instance.lastSelectedLevel}",
            $"{task.Id}");
    }

    private static void ShowComingSoon()
    {
        const int ComingSoon = 1, Published = 2;
        // Decides on the text, the button and the log: a published chapter logs the tap on the
        // bottom button, one still to come logs the closing.
        var published = FBRemoteConfigManager.Instance.NewChapterHasUpadated();
        GameEntry.UI.OpenUIForm(UIFormType.ToBeContinueDialog, published
            ? new ToBeContinueDialogData
            {
                Title = TextNewChapter.ToLocalizedString(),
                Content = TextNewChapterBody.ToLocalizedString(),
                ConfirmBtnText = TextUpdate.ToLocalizedString(),
                ClickBottomAction = static () => TLog.chapter_upgrade("click", Published),
            }
            : new ToBeContinueDialogData
            {
                Title = TextComingSoon.ToLocalizedString(),
                Content = TextComingSoonBody.ToLocalizedString(),
                IsShowUnlockBtn = true,
                ClickCloseAction = static () => TLog.chapter_upgrade("click", ComingSoon),
            });
        TLog.chapter_upgrade("show", published ? Published : ComingSoon);
        if (!published) TLog.chapter_comingsoon();
    }
}
