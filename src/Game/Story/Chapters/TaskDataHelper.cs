namespace LumoGame;

/// <summary>How far the tasks have come. A chapter without a finish scene shares its bar with the next one.</summary>
public static class TaskDataHelper
{
    public static int TotalTaskCount => DressUpManager.Instance.CurrentConfigModel.Rows.Count() + LastChapterTaskCount;

    public static int LastChapterTaskCount =>
        DressUpManager.Instance.LastConfigModel is { hasChapterFinishScene: false } last ? last.Rows.Count() : 0;

    public static int DoneTaskCount => HasFinishChapterOrNewStoryTask()
        ? TotalTaskCount
        : Math.Min(TotalTaskCount, Model.FinishTaskIDs.Count + LastChapterTaskCount);

    private static UserModel Model => ProxyManager.userProxy.Model;

    public static float GetProgress() =>
        Model.IsReachAllStroyEnd || TotalTaskCount == 0 ? 0 : (float)DoneTaskCount / TotalTaskCount;

    /// <summary>Where the bar will begin in the chapter that follows the present one.</summary>
    public static float GetFirstProgressOf(int nextChapter)
    {
        var ending = DressUpManager.Instance.CurrentConfigModel;
        var shared = ending.hasChapterFinishScene ? 0 : ending.Rows.Count();
        return shared == 0 || DressUpHelper.LoadChapter(nextChapter) is not { } next
            ? 0
            : (float)shared / (shared + next.Rows.Count());
    }

    public static bool HasFinishChapterOrNewStoryTask() =>
        !StoryLineManager.Instance.IsLastChapter() && Model.FinishTaskIDs
        .Select(id => (TaskType?)GameEntry.DataTable.Row<DRTasks>(id)?.TaskType)
        .Any(kind => kind is TaskType.TaskTypeFinishChapter or TaskType.TaskTypeNewStory);
}
