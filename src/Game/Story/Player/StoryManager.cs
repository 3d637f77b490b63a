namespace LumoGame;

/// <summary>The root of the story scene: plays a chapter's story, and reports its beginning and end.</summary>
public sealed class StoryManager : Component
{
    private const string LastChapterKey = "last_chapter_id";

    private static readonly PerGame<StoryManager?> instance = new(() => null);

    public StoryPartUI storyPartUI = null!;
    public Button TestButton = null!;

    [RuntimeOnly]
    public StoryPart? storyPart;

    /// <summary>None outside the story scene.</summary>
    public static StoryManager? Instance => instance.Value.OrNone();

    public StoryScene? CurrentScene { get; set; }

    public StoryTalk? CurrentTalk { get; set; }

    /// <summary>The chapter whose story was begun last; -1 before the first.</summary>
    private static int realLastChapterId
    {
        get => GameEntry.Setting.GetInt(LastChapterKey, -1);
        set => GameEntry.Setting.SetInt(LastChapterKey, value);
    }

    public void Play(bool testMode, Action? endAction)
    {
        CurrentScene = null;
        CurrentTalk = null;
        var (last, chapter) = (realLastChapterId, StoryRecorder.Current.chapterId);
        var wentBack = StoryLineManager.IndexOfStoryConfig(last) > StoryLineManager.IndexOfStoryConfig(chapter);
        if (last == -1) Report("start");
        else Report("start", $"{last}", wentBack ? "error" : "normal");
        realLastChapterId = chapter;
        TestButton.Node.Active = TestConfig.ShowTestButton;
        storyPartUI.Play(storyPart!, testMode, () =>
        {
            Report("end");
            endAction?.Invoke();
        });
    }

    /// <summary>Ends the present talk; the next one of the scene's list follows.</summary>
    public static void StopStory() => EventManager.Instance.NotifyEvent(Constant.Event.StoryReplayTalk);

    protected override void OnCreated()
    {
        instance.Value = this;
        TestButton.Clicked.Add(DebugDialog.Show);
    }

    private static void Report(string action, string lastChapterId = "", string state = "")
    {
        var at = StoryRecorder.Current;
        TLog.chapter_play(at.chapterSequence, at.chapterId, at.lineId, at.lineSeq, at.storyId, action, lastChapterId,
            state);
    }
}
