/*
 * Gives the console its story commands: going to a chapter, finishing or skipping tasks, and
 * letting the story play by itself. Going forward and finishing tasks are handed to Situation as
 * words such as "chapter 5", while GoBackTo rewrites the history and sets up the tasks again. The
 * commands that change the player's place then call ShowHomeAnew or MoveOn, so that the screen
 * follows the data. A request that cannot be met throws a FormatException with the reason.
 */
using static LumoGame.DebugDialog;

namespace LumoGame;

/// <summary>What the console can do to the player's place in the story.</summary>
internal static class ChapterCommands
{
    private const int TestCoins = 999999;

    private static DressUpManager Tasks => DressUpManager.Instance;

    private static UserProxy Player => ProxyManager.userProxy;

    [Command("chapter", "Go to chapter", StoryGroup, Closes = true)]
    private static void SiwtchChapterID(int id)
    {
        var place = StoryLineManager.IndexOfStoryConfig(id);
        if (place < 0) throw new FormatException($"There is no chapter {id}");
        if (TileEntryManager.InTileGame) throw new FormatException("Leave the level first");
        // Only a later place counts as forward. With the order 1, 2, 3 and the player in 2, asking
        // for 3 plays on, while asking for 1 or for 2 itself goes through GoBackTo, which starts
        // that chapter afresh.
        if (place > StoryLineManager.IndexOfStoryConfig(Player.Model.ChapterID))
            new Situation($"chapter {id}").ApplyNow();
        else GoBackTo(id);
        DebugLogHelper.RawLogCommond($"chapters so far: {StoryLineManager.Instance.StroyLineHistoryStr}");
        ShowHomeAnew();
    }

    [Command("tasks", "Finish tasks", StoryGroup, Closes = true)]
    private static void FinishTasks(int count = 1)
    {
        NeedHome();
        new Situation($"tasks {count}").ApplyNow();
        // A finished chapter leads on to its finish scene and the next story; otherwise the home
        // is only shown again with the tasks that are now open.
        if (Tasks.IsChapterDone) MoveOn();
        else ShowHomeAnew();
    }

    /// <summary>
    /// The largest count is no risk of a long loop: the word "tasks" stops when the list of open
    /// tasks is empty.
    /// </summary>
    [Command("wholechapter", "Finish chapter", StoryGroup, Closes = true)]
    private static void OnClickWholeChapter() => FinishTasks(int.MaxValue);

    /// <summary>The tasks that are open stay undone.</summary>
    [Command("endchapter", "Skip chapter", StoryGroup, Closes = true)]
    private static void OnClickChapter()
    {
        NeedHome();
        Tasks.CurrentTaskList.Clear();
        // Groups count from 0, so a chapter with 4 sections is set to group 3, its last.
        Player.SetTaskListGroupID(Tasks.CurrentConfigModel.sections.Length - 1);
        MoveOn();
    }

    [Command("taskgroup", "Set task group", StoryGroup, Closes = true)]
    private static void SetTaskListGroupID(int group)
    {
        NeedHome();
        var groups = Tasks.CurrentConfigModel.sections.Length;
        if (group < 0 || group >= groups) throw new FormatException($"The groups are 0 to {groups - 1}");
        Player.SetTaskListGroupID(group);
        Tasks.SwitchChapterOrTaskGroup(false, false);
        ShowHomeAnew();
    }

    /// <summary>
    /// An open task is used as it stands. For another id a new one is made from its table row, so
    /// that a task which is not open can be played too.
    /// </summary>
    [Command("task", "Play a task", StoryGroup, Closes = true)]
    private static void ChanOneTimeSkin(int id) => NeedHome().RouteToSkinView(
        Tasks.CurrentTaskList.Find(open => open.task.Id == id)
        ?? new(GameEntry.DataTable.Row<DRTasks>(id) ?? throw new FormatException($"There is no task {id}")));

    [Command("skipstory", "Skip story", StoryGroup, Closes = true)]
    private static void SkipStory() =>
        (GameEntry.Procedure.CurrentProcedure as ProcedureStory ?? throw new FormatException("No story is told"))
            .StoryEnd();

    [Command("autostory", "Auto run", StoryGroup, Closes = true)]
    private static string OnClickAutoRunStory()
    {
        AutoTestStory.Instance.SwitchTest();
        return AutoTestStory.Instance.isTesting ? "The story plays by itself" : "The auto run is stopped";
    }

    [Command("autochapter", "Test chapters", StoryGroup, Closes = true)]
    private static void ChapterAutoTest()
    {
        Player.AddCoin(TestCoins);
        UITesting = BlocksGuides = true;
    }

    /// <summary>
    /// Called first by the commands that need the home, so that they fail before they have changed
    /// anything.
    /// </summary>
    private static MainPageUI NeedHome() => UIManager.TryGetMainPageUI(out var hub) && UIManager.NoInTileGame()
        ? hub
        : throw new FormatException("This is done at home");

    private static void GoBackTo(int id)
    {
        // The history becomes the order up to and including the chapter: going back to 3 in 1, 2,
        // 3, 4 leaves 1, 2, 3. The caller has checked that the id is in the order; an unknown one
        // would give an empty history.
        StoryLineManager.ReplaceSotryLineHistroy(StoryLineManager.GetChapterListInConfigBeforeChapter(id));
        StoryLineManager.Instance.UpdateStoryLine(id);
        // Asked after UpdateStoryLine, because the answer depends on the player's chapter. Storing
        // it also takes back the mark of a finished story when an earlier chapter is entered.
        var last = StoryLineManager.Instance.IsLastChapter();
        Player.SetIsReachAllStroyEnd(last);
        Player.Model.CurrentCharacter?.cacheSpecialSkeletonSkinList.Clear();
        Player.Model.CurrentCharacter?.roomSkins.Clear();
        Tasks.SwitchChapterOrTaskGroup(isChangeChapter: true, isReachAllEnd: last);
    }

    private static void MoveOn() =>
        Tasks.CheckNeedSwitchTaskList(autoShowChangeFinishScene: true, autoEnterStory: true);

    private static void ShowHomeAnew()
    {
        const string Home = Constant.Config.DressUpScene;
        // A story that is still playing is stopped before its scene is exchanged.
        if (StoryManager.Instance is { } story) story.storyPartUI.Stop();
        Player.SetSceneStatus(UserModel.Status.DressUp);
        ((ProcedureBase)GameEntry.Procedure.CurrentProcedure!).SwitchScene(Home, true, false, false, Home, -1);
    }
}
