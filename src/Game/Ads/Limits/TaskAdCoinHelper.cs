/*
 * Decides whether an advertisement entry may join the task list, and records when it did.
 * CanInsertAdTaskCell only reads; AddTaskCellShowTimeCount must follow a real showing, since it
 * moves the time stamp and the daily count that the next check depends on. The cost test and the
 * time helper also serve the dialog's rules.
 */
namespace LumoGame;

/// <summary>
/// When the task list offers coins for an advertisement: early in the story, to a player who is stuck.
/// </summary>
public sealed partial class TaskAdCoinHelper : TSingleton<TaskAdCoinHelper>
{
    private const string kAdCoinInsertAdCellTimeStamp = "kAdCoinInsertAdCellTimeStamp";
    private const int AdTaskShowLimit = 3, LastChapterPosition = 7, PauseSeconds = 180;

    private readonly DailyCounter AdCoinWatchAdCount = new("kTaskCoinAdWatchTimes");
    private readonly DailyCounter AdTaskCellShowTimeCounter = new("kAdTaskCellShowTimes");

    private TaskAdCoinHelper() { }

    private static UserModel Player => ProxyManager.userProxy.Model;

    public int GetAdTaskCellCoinCount() => 100;

    /// <summary>
    /// Needs exactly one task in the list; an empty list or two tasks fail at the first test.
    /// </summary>
    public bool CanInsertAdTaskCell(IReadOnlyList<DressUpSectionModel> list) =>
        list is [var only] && IsTooDear(only)
        && AdManager.Instance.hasCachedAds(ADType.Reward)
        && StoryLineManager.IndexOfStoryConfig(Player.ChapterID) <= LastChapterPosition
        && !StoryLineManager.Instance.IsFirstChapter()
        && SecondsSince(kAdCoinInsertAdCellTimeStamp) >= PauseSeconds
        && AdTaskCellShowTimeCounter.Count() < AdTaskShowLimit;

    /// <summary>Also begins the pause until the next.</summary>
    public void AddTaskCellShowTimeCount()
    {
        // CanShowAdCoinDialog measures its own interval from this stamp too, so showing the cell
        // also holds back the dialog.
        App.Current.Store.SetLong(kAdCoinInsertAdCellTimeStamp, TimeUtils.GetTimeStamp(true));
        AdTaskCellShowTimeCounter.Add();
    }

    public void AddWatchAdCount() => AdCoinWatchAdCount.Add();

    /// <summary>
    /// An advertisement entry never counts as too dear, so a list holding only that one gets no
    /// second.
    /// </summary>
    private static bool IsTooDear(DressUpSectionModel entry) => entry.type != DressUpTaskType.DressUpTaskTypeAd
        && DressUpManager.Instance.GetRealUnlockCost(entry.task) > Player.CoinCount;

    private static long SecondsSince(string stamp) => TimeUtils.GetTimeStamp(true) - App.Current.Store.GetLong(stamp);
}
