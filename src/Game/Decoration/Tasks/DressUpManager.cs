namespace LumoGame;

/// <summary>The open tasks of the player's chapter, and the way from group to group to the chapter's end.</summary>
public sealed partial class DressUpManager : MonoSingleton<DressUpManager>
{
    private const int Heroine = 1;

    private static readonly int[] Line1Chapters =
        [30001, 30002, 30003, 30004, 30005, 20006, 20007, 20008, 30009, 30010, 30011];

    private readonly Dictionary<int, int> tasksOrder = [];

    /// <summary>
    /// The chapter whose tasks are held. The player's chapter is the next one as soon as this one has ended.
    /// </summary>
    private int heldChapter;

    public string[] tasksFinishToast { get; private set; } = [];

    public List<DressUpSectionModel> CurrentTaskList { get; private set; } = [];

    public DressUpChapterConfigModel CurrentConfigModel { get; private set; } = new() { characterID = Heroine };

    /// <summary>The chapter that was played before.</summary>
    public DressUpChapterConfigModel? LastConfigModel { get; private set; }

    public MakeUpType[] wardrobeMakeUpTypes { get; } = [.. new[] { 0, 5, 6, 30, 35 }.Cast<MakeUpType>()];

    public DressUpType[] wardrobeDressUpTypes { get; } =
        [.. new[] { 0, 1, 2, 3, 4, 5, 7, 8, 9, 12, 15, 16, 17, 19, 36 }.Cast<DressUpType>()];

    /// <summary>The story has moved on, and the tasks that are held are still those of the chapter before.</summary>
    public bool HasChapterEnded => heldChapter != Player.Model.ChapterID;

    public bool IsChapterDone => CurrentTaskList.Count == 0 && Group >= CurrentConfigModel.sections.Length - 1;

    private static UserProxy Player => ProxyManager.userProxy;

    private int Group => Player.Model.TaskListGroupID;

    public void Init() => TakeUpRecord();

    /// <summary>
    /// Builds the list anew from the player's record; with a change of chapter that record begins afresh.
    /// </summary>
    public void SwitchChapterOrTaskGroup(bool isChangeChapter, bool isReachAllEnd)
    {
        heldChapter = Player.Model.ChapterID;
        // A chapter whose file is lost has no tasks: the home screen finds it done and leads on to the next story.
        CurrentConfigModel = DressUpHelper.LoadChapter(heldChapter) ?? new() { characterID = Heroine };
        if (StoryLineManager.Instance.LastStoryLineDB is not { } last) LastConfigModel = null;
        else if (DressUpHelper.LoadLastTaskData() is not null)
            LastConfigModel = DressUpHelper.LoadChapter(last.Id) ?? LastConfigModel;

        if (isChangeChapter && isReachAllEnd) Player.ResetGroupID();
        else if (isChangeChapter) BeginChapter();

        tasksOrder.Clear();
        foreach (var (index, row) in CurrentConfigModel.Rows.Index()) tasksOrder[row.taskId] = index + 1;
        CurrentTaskList = [.. OpenTasks()];
        // A price stays as it was when its task first stood in the list.
        foreach (var entry in CurrentTaskList) GetRealUnlockCost(entry.task);
        DressUpHelper.CurrentCharacterID = CurrentConfigModel.characterID;
    }

    /// <summary>
    /// Pays for an open task and records it as done; any other is left alone, so nothing is paid twice.
    /// </summary>
    public void RemoveTask(DressUpSectionModel? task)
    {
        if (task is null || !CurrentTaskList.Remove(task)) return;
        var cost = GetRealUnlockCost(task.task);
        Player.AddFinishTask(task.task.Id);
        // Whoever closes the game over the last lines has the chapter's show before her at the next start.
        if (IsChapterDone && EndsInFinishScene) Player.AwaitChapterFinish();
        Player.AddCoin(-cost);
        EventManager.Instance.NotifyEvent(Constant.Event.CurrentTaskFinishNotify);
        TLog.coin_use("task_unlocked", cost);
        TLog.coin_cost("task_unlocked", cost);
    }

    /// <summary>Once no task is open: goes on to the next group, or ends the chapter.</summary>
    public void CheckNeedSwitchTaskList(bool autoShowChangeFinishScene, bool autoEnterStory)
    {
        if (CurrentTaskList.Count > 0 || HasChapterEnded) return;
        if (!IsChapterDone)
        {
            Player.SetTaskListGroupID(Group + 1);
            SwitchChapterOrTaskGroup(false, false);
            KeepToast(Group - 1);
            EventManager.Instance.NotifyEvent(Constant.Event.CurrentTaskGroupFinishNotify);
            KeepToast(Group);
            return;
        }
        KeepToast(Group);
        if (!Player.Model.IsReachAllStroyEnd) EndChapter(autoShowChangeFinishScene, autoEnterStory);
    }

    /// <summary>The tasks of this chapter whose look can be chosen again; -1 takes those of every character.</summary>
    public List<DressUpSectionModel> GetUnlockedTaskList(ChangeSectionType sceneType, int characterId = -1) =>
    [
        .. GameEntry.DataTable.Rows<DRTasks>()
            .Where(row => row.SceneType == (int)sceneType && !row.HideInHomeRightBar)
            .Where(row => row.TaskType == (int)TaskType.TaskTypeNormal && Player.Model.FinishTaskIDs.Contains(row.Id))
            .Select(row => new DressUpSectionModel(row))
            .Where(entry => characterId == -1 || entry.CharacterID == characterId),
    ];

    /// <summary>The place of a task in its chapter, from 1; 0 for a task of another chapter.</summary>
    public int GetTaskOrderById(int id) => tasksOrder.GetValueOrDefault(id);

    public bool IsStoryLine1() => Line1Chapters.Contains(Player.Model.ChapterID);

    private IEnumerable<DressUpSectionModel> OpenTasks() =>
        from row in CurrentConfigModel.sections.ElementAtOrDefault(Group)?.list ?? []
        let task = GameEntry.DataTable.Row<DRTasks>(row.taskId)
        where task is not null && !Player.Model.FinishTaskIDs.Contains(row.taskId)
        select new DressUpSectionModel(task)
        {
            taskToast = row.taskToast,
            isToBeContinueTask = CurrentConfigModel.isToBeContinue,
        };

    private void KeepToast(int group) =>
        tasksFinishToast = CurrentConfigModel.sections.ElementAtOrDefault(group)?.sectionToast ?? tasksFinishToast;
}
