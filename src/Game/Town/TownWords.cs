/*
 * Holds the debug commands and situation words that put the town into a wanted state. Most work on
 * the task board: they get its record through Record or a task through At, change it, and then
 * save or tell the screens. Record and At throw a FormatException when the town is closed or the
 * slot is empty, so a word that needs the town must come after the one that opens it.
 */
namespace LumoGame;

internal static class TownWords
{
    /// <summary>
    /// Any chapter above TownletManager.UnlockChapter would open the town.
    /// </summary>
    private const int StoryEnd = 99;

    private static TownletManager Town => TownletManager.Instance;

    private static TownletTaskManager Board => TownletTaskManager.Instance;

    [Settled]
    private static void SkipGuide(Situation situation)
    {
        // A situation that names the guide has chosen its step, and a stored step is kept.
        // Otherwise the guide is marked as over, or the first question about it would start it at
        // step 1.
        if (!situation.Says("town-guide") && !App.Current.Store.Has(TownletManager.TownletPlayerGuideKey))
            Town.ForeceSetNewPlayerGuide(TownletManager.GuideOver);
    }

    [SituationWord("town", "the town is open, with its first two tasks: level 125 at least, and the story at its end")]
    [Command("town", "Open the town", DebugDialog.TownletGroup)]
    private static void Open()
    {
        // The level goes first, because IsEnable is false below it whatever the chapter, and the
        // story would then be moved to its end even where it had already come far enough.
        if (PuzzleMatchManager.CurrentLevel < TownletManager.UnlockLevel)
            new Situation($"level {TownletManager.UnlockLevel}").ApplyNow();
        if (!Town.IsEnable) new Situation($"chapter {StoryEnd}").ApplyNow();
        // Both managers make their data only for an open town, so this comes after the level and
        // the story.
        Town.TryInit();
        Board.Check();
    }

    [SituationWord("town-guide", "the town's guide stands at this step; 1 is its introduction at home")]
    private static void Guide(int step = TownletManager.FirstGuideStep) => Town.ForeceSetNewPlayerGuide(step);

    [SituationWord("town-task", "slot 0 to 2 holds the task of this row, offered; after town")]
    private static void SetTask(int slot, int id)
    {
        var row = GameEntry.DataTable.Row<DRTownTask>(id) ?? throw new FormatException($"There is no task {id}");
        var task = TownletTaskManager.Make(row);
        // A slot equal to the count, and below TaskCount, adds a task and has no predecessor. With
        // two tasks on the board, slot 1 replaces one and notes its type, while slot 3 fails in At
        // before anything is put.
        if (slot != Record().TaskList.Count || slot >= TownletTaskManager.TaskCount)
            task.PreTaskType = At(slot).TaskType;
        Board.Put(slot, task);
        TownScreens.TasksChanged();
    }

    [SituationWord("town-timed", "the slot's task is a timed one")]
    private static void MakeTimed(int slot)
    {
        At(slot).IsTimeLimit = true;
        Board.Check();
    }

    [SituationWord("town-progress", "the slot's task is accepted and has come so far; without a number it is finished")]
    [Command("town-progress", "Set progress", DebugDialog.TownletGroup)]
    private static void SetProgress(int slot, int progress = int.MaxValue)
    {
        // The slot is pulled into the list: with three tasks, slot 9 means the last one, at index
        // 2.
        var task = At(Math.Clamp(slot, 0, Record().TaskList.Count - 1));
        task.SetProcess(progress);
        Board.AccessTask(task.TaskID);
        Board.Save();
        TownScreens.TasksChanged();
    }

    [SituationWord("town-week", "so many tasks are claimed for this chest of the week; those before it are paid")]
    [Command("town-week", "Set tasks done", DebugDialog.TownletGroup)]
    private static void SetWeek(int count, int? chest = null)
    {
        var data = Record();
        // A negative count becomes 0. Without a chest only this count changes, and the current
        // chest and the paid marks stay.
        data.WeeklyTaskCurrentCount = Math.Max(0, count);
        if (chest is { } id)
        {
            // Chest ids count from 1, unlike slots. For chest 3, the current id becomes 3, chests
            // 1 and 2 are marked as claimed, and the later ones as unclaimed.
            data.WeeklyTaskCurrentID = Math.Clamp(id, 1, data.WeeklyTaskList.Count);
            data.WeeklyTaskList.ForEach(step => step.IsClaim = step.ID < id);
        }
        Board.Save();
        TownScreens.BoardChanged();
    }

    [Act("town-gain", "reports progress of a type to the town, with its toast")]
    private static void Gain(TownletTaskType type, int amount) => Board.TryAddTaskProcess(type, amount);

    [Command("town-draw", "Draw a task of a type", DebugDialog.TownletGroup)]
    private static void DrawTask(int slot, TownletTaskType type)
    {
        var rows = GameEntry.DataTable.Rows<DRTownTask>()
            .Where(row => row.Type == (int)type && Board.CanRandomTask(row.Id));
        // The pattern asks for at least one row, so the random choice below has something to
        // choose from.
        if (rows.ToList() is not [_, ..] possible) throw new FormatException($"No task of {type} can be asked for now");
        SetTask(slot, possible.RandomOne().Id);
    }

    /// <summary>
    /// Unlike the situation word of the same name, the command refuses a task that the board would
    /// not draw now.
    /// </summary>
    [Command("town-task", "Put a task by its id", DebugDialog.TownletGroup)]
    private static void PutTask(int slot, int id) =>
        SetTask(slot, Board.CanRandomTask(id) ? id : throw new FormatException($"Task {id} can't be asked for now"));

    [Command("town-info", "Log tasks and goals", DebugDialog.TownletGroup)]
    private static string Info()
    {
        // The details go to the log, and the returned text is the short form, such as \"12: 3/10\"
        // for task 12 with 3 of 10.
        Log.Info(string.Join('\n', Record().TaskList) + '\n' + TownletMatchGameLevelHelper.GetTownletTaskInfo());
        return string.Join(", ",
            Board.Tasks.Select(static task => $"{task.TaskID}: {task.TaskProcess}/{task.TaskCoefficient}"));
    }

    [Command("town-clear-tasks", "Clear tasks", DebugDialog.TownletGroup, Deletes = true)]
    private static void ClearTasks()
    {
        // The save is removed before Init, so that Init can't read the old tasks back.
        GameEntry.Setting.RemoveSetting(TownletTaskManager.SaveKey);
        Board.Init();
        TownScreens.TasksChanged();
    }

    [Command("town-clear", "Clear houses and looks", DebugDialog.TownletGroup, Deletes = true)]
    private static void Clear()
    {
        // With its save gone, Init founds new data if the town is open and leaves Data null if
        // not. The guide's step lies under its own key and stays.
        GameEntry.Setting.RemoveSetting(TownletManager.SaveKey);
        Town.Init();
    }

    [Command("town-intro", "Show the introduction", DebugDialog.TownletGroup, Closes = true)]
    private static void Introduce() => TownAtHome.Introduce(static () => { });

    [Command("town-week-guide", "Explain the week's bar", DebugDialog.TownletGroup, Closes = true)]
    private static void ExplainWeek() => TownletPanel.TryShowFinalGuide();

    /// <summary>
    /// Data alone is not enough: the board must also be enabled, so the words can't change a closed
    /// town.
    /// </summary>
    private static TownletTaskManagerData Record() =>
        Board is { IsEnable: true, Data: { } data } ? data : throw new FormatException("The town is not open");

    private static TownletTaskData At(int slot) =>
        Record().TaskList.ElementAtOrDefault(slot) ?? throw new FormatException($"There is no slot {slot}");
}
