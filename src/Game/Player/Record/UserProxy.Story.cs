/*
 * Records where the player stands in the story: chapter, task group, scene status, tasks, locked
 * items and history. Lists that must not hold an item twice are filled through AddOnce. That a
 * chapter's finish is ahead is kept outside the model, as a chapter number in GameEntry.Setting;
 * SetSceneStatus removes it and AwaitChapterFinish writes it.
 */
namespace LumoGame;

public sealed partial class UserProxy
{
    private const string FinishAheadKey = "ChapterFinishAhead";
    /// <summary>
    /// Returned when no chapter is stored, so that a missing setting is not taken for chapter 0.
    /// </summary>
    private const int NoChapter = -1;

    /// <summary>Some versions had a third status for what <see cref="HasChapterFinishAhead"/> tells now.</summary>
    internal const int EarlierFinishStatus = 2;

    /// <summary>The game does not go on at home, but in the scene that ends the chapter.</summary>
    public bool HasChapterFinishAhead => GameEntry.Setting.GetInt(FinishAheadKey, NoChapter) == Model.ChapterID;

    public void SetChapterID(int id) => Change(model => model.ChapterID = id);

    public void SetTaskListGroupID(int id) => Change(model => model.TaskListGroupID = id);

    public void ResetGroupID() => SetTaskListGroupID(0);

    public void SetSceneStatus(UserModel.Status status)
    {
        GameEntry.Setting.RemoveSetting(FinishAheadKey);
        Change(model => model.status = status);
    }

    public void AwaitChapterFinish()
    {
        SetSceneStatus(UserModel.Status.DressUp);
        // Must follow SetSceneStatus, which removes this key. The number ties it to one chapter:
        // stored as 5, it no longer counts once ChapterID is 6.
        GameEntry.Setting.SetInt(FinishAheadKey, Model.ChapterID);
    }

    public void SetStoryLineId(int id) => Change(model => model.StoryLineID = id);

    public void SetIsReachAllStroyEnd(bool isReach)
    {
        Change(model => model.IsReachAllStroyEnd = isReach);
        EventManager.Instance.NotifyEvent(Constant.Event.AllStoryReachEnd);
    }

    public void AddFinishTask(int id)
    {
        AddOnce(Model.FinishTaskIDs, id);
        // Shown tasks are kept under text keys, hence the conversion; a finished task needs its
        // price no more.
        RemoveShownTask($"{id}");
    }

    /// <summary>The price that a task was first shown with stays.</summary>
    public void AddShownTask(string id, int cost) => Change(model => model.ShownTaskCost.TryAdd(id, cost));

    public void RemoveShownTask(string id) => Change(model => model.ShownTaskCost.Remove(id));

    public void ResetChapterData()
    {
        Model.FinishTaskIDs.Clear();
        Model.CurrentCharacter.cacheSpecialSkeletonSkinList.Clear();
        Model.CurrentCharacter.cacheSpecialClickSkeletonSkinList.Clear();
        // Goes last, as the lists above are cleared without saving and this change saves them
        // along with the group.
        ResetGroupID();
    }

    public void AddIAPLockID(int id)
    {
        // Only a newly locked id has its diamond count cached, so locking it again leaves the
        // cached count alone.
        if (AddOnce(Model.IAPLockTaskItemIDList, id)) ProxyManager.LockTaskDiamondProxy.CacheUnlockDiamondCount(id);
    }

    public void RemoveIAPLockID(int id)
    {
        // An id that is not locked ends here, with neither the cache touched nor the record saved.
        if (!Model.IAPLockTaskItemIDList.Remove(id)) return;
        ProxyManager.LockTaskDiamondProxy.ClearCacheUnlockDiamondCount(id);
        Save();
    }

    public void AddStoryLineHistory(int storyPartID) => AddOnce(Model.StroyLineHistroy, storyPartID);

    /// <summary>
    /// Takes a copy, so that later changes to the caller's list do not reach the record.
    /// </summary>
    public void ReplaceStoryLineHistory(List<int> storyPartIDs) =>
        Change(model => model.StroyLineHistroy = [.. storyPartIDs]);

    public void AddStoryLineConfig(int chapterId) => AddOnce(Model.StoryLineConfig, chapterId);

    public void ClearStoryLineConfig() => Change(static model => model.StoryLineConfig.Clear());

    /// <summary>Goes on where a record or an account says.</summary>
    private void TakeUpStatus(int saved)
    {
        // A saved 2 becomes DressUp with the finish ahead. Otherwise only the number of Story
        // gives Story, and every other one, even an undefined one, gives DressUp.
        if (saved == EarlierFinishStatus) AwaitChapterFinish();
        else SetSceneStatus(saved == (int)UserModel.Status.Story ? UserModel.Status.Story : UserModel.Status.DressUp);
    }

    /// <summary>
    /// Tells whether the item was new; a duplicate costs no save.
    /// </summary>
    private bool AddOnce<T>(List<T> list, T item)
    {
        if (list.Contains(item)) return false;
        list.Add(item);
        Save();
        return true;
    }
}
