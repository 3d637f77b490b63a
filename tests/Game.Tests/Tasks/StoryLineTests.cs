/*
 * Checks how finished tasks, chapters and saved accounts move the story along, and what tasks and
 * locked looks cost on the way. Some tests call the managers directly, others play scripts. The
 * static properties look the managers up at each use, so they follow the game that runs after a
 * Restart or TakeOver. Tests about changed or lost data start a further game on an AssetCopy.
 */
namespace Game.Tests.Tasks;

public sealed class StoryLineTests : HomeGame
{
    private static UserModel Model => ProxyManager.userProxy.Model;

    private static DressUpManager Tasks => DressUpManager.Instance;

    private static StoryLineManager Line => StoryLineManager.Instance;

    private static IEnumerable<int> OpenTasks => Tasks.CurrentTaskList.Select(static entry => entry.task.Id);

    [Fact]
    public void A_chapter_without_a_finish_scene_ends_once_and_shares_its_bar_with_the_next()
    {
        Tasks.CurrentConfigModel.hasChapterFinishScene = false;
        Assert.Equal([1, 102, 103], OpenTasks);
        Apply("tasks 3");
        Assert.Equal([104, 105], OpenTasks);
        // Three of the five tasks are done, 3 / 5 = .6, and the order counts from one with
        // finished tasks included, so 104 is the fourth.
        Assert.Equal((.6f, 4), (TaskDataHelper.GetProgress(), Tasks.GetTaskOrderById(104)));

        Apply("tasks 2");
        // Asking again must change nothing: the chapter goes from 1 to 2 and not on to 4.
        for (var asked = 0; asked < 3; asked++) Tasks.CheckNeedSwitchTaskList(true, false);
        Assert.Equal((2, UserModel.Status.Story, "1-2"), (Model.ChapterID, Model.status, Line.StroyLineHistoryStr));
        Assert.NotEmpty(ProxyManager.userProxy.GetCharacterModelInChapter(1, 201)!.roomSkins);

        Tasks.SwitchChapterOrTaskGroup(true, false);
        // The five finished tasks still count in the bar, which now holds the seven of chapter 2
        // as well: 5 / (5 + 7).
        Assert.Equal(5f / 12, TaskDataHelper.GetProgress());
    }

    [Fact]
    public void A_price_stays_as_it_was_first_shown_and_is_paid_once()
    {
        var first = Tasks.CurrentTaskList[0];
        // The purchases are added after the list was made, so the price already given to the first
        // task must stay at 50.
        ShopManager.Instance.AddPurchaseCount(26);
        Assert.Equal(50, Tasks.GetRealUnlockCost(first.task));
        Tasks.RemoveTask(first);
        Tasks.RemoveTask(first);
        Assert.Equal(50, Model.CoinCount);

        Apply("tasks 2");
        Restart();
        Assert.Equal([200, 220], Tasks.CurrentTaskList.Select(static entry => Tasks.GetRealUnlockCost(entry.task)));
        Assert.Equal(0, Tasks.GetRealUnlockCost(9900, 0));
    }

    [Theory]
    [InlineData("level 20, bought 54")]
    [InlineData("level 20, bought 3, ad-player")]
    public void A_game_that_is_closed_in_a_story_has_the_same_prices_after_it(string player)
    {
        // Goes the same road with or without a restart one second into the story. It returns the
        // price of each task in the chapter that follows, not just of the open ones, so a
        // difference that would show later is caught too.
        int[] PricesAfterStory(bool closed)
        {
            StartAs($"tasks 5, {player}");
            Tasks.CheckNeedSwitchTaskList(true, true);
            game.Play("claim-gift, until StoryManager, wait 1");
            if (closed) game = game.Restart().Enter();
            game.Play("read, until TaskBtn");
            var rows = Tasks.CurrentConfigModel.Rows.Select(static row => GameEntry.DataTable.Row<DRTasks>(row.taskId));
            return [.. rows.Select(Tasks.GetRealUnlockCost)];
        }

        Assert.Equal(PricesAfterStory(closed: false), PricesAfterStory(closed: true));
    }

    [Fact]
    public void Chapters_that_are_added_after_the_end_of_the_story_take_it_up_again()
    {
        StartAs("chapter 3, tasks 2");
        // Makes the story end at chapter 3 as the saved game knows it. After the restart chapter 4
        // follows again, and the two finished tasks are cleared.
        Model.StoryLineConfig.RemoveAll(static id => id > 3);
        ProxyManager.userProxy.SetIsReachAllStroyEnd(true);
        Restart();
        Assert.Equal((false, 4, 0), (Model.IsReachAllStroyEnd, Line.FindNextId(3), Model.FinishTaskIDs.Count));
    }

    [Fact]
    public void An_account_from_the_end_of_an_older_story_goes_on_at_once_and_keeps_what_is_done_from_then_on()
    {
        TakeOver(new LoginUserInfo
        {
            ChapterID = 3, ThreeMatchLevel = 40, CurrentCharacterID = 1, IsReachAllStroyEnd = true,
        });
        game.Play("read, until TaskBtn");
        Apply("tasks 2");
        Restart();
        Assert.Equal((false, 3, 2), (Model.IsReachAllStroyEnd, Model.ChapterID, Model.FinishTaskIDs.Count));
    }

    [Fact]
    public void An_account_that_knows_no_looks_of_finished_chapters_has_the_present_one_in_them()
    {
        TakeOver(new LoginUserInfo
        {
            ChapterID = 3, ThreeMatchLevel = 40, CurrentCharacterID = 1,
            CharactersDic = [new CharactersDicItem { id = 1, dressSkin = "maren/dress/summer" }],
        });
        // Keys are chapter and character. The account is in chapter 3, so chapters 1 and 2 are
        // filled in, and chapter 1 shows the dress that character 1 wears now.
        Assert.Equal(["1-1", "1-201", "2-1", "2-201"], Model.CharacterModelList.Keys.Order());
        Assert.Equal("maren/dress/summer", Model.CharacterModelList["1-1"].dressSkin);
    }

    [Fact]
    public void An_account_in_the_first_chapter_begins_its_bar_without_the_chapter_of_the_player_before()
    {
        // Another chapter is put in place first, so that anything left over from it would spoil
        // the .2, which is one task of five.
        StartAs("chapter 4");
        TakeOver(new LoginUserInfo
        {
            ChapterID = 1, ThreeMatchLevel = 2, CurrentCharacterID = 1, FinishTaskIDs = [1],
        });
        Assert.Equal(.2f, TaskDataHelper.GetProgress());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_waits_in_the_last_chapter_hears_its_story_when_it_comes(bool onAnotherDevice)
    {
        StartAs("chapter 10, tasks 8");
        game.Play("tap TaskBtn, until ChapterFinishRewardDialog, tap TapArea, tap TapArea");
        Restart();
        if (onAnotherDevice)
        {
            // The account must be taken before StartAs, because Model then belongs to the new
            // player.
            var account = LoginUserInfo.Of(Model);
            StartAs("");
            TakeOver(account);
        }
        Assert.Equal((99, true, 9900), (Model.ChapterID, Model.IsReachAllStroyEnd, OpenTasks.Single()));
        Assert.Equal(0, TaskDataHelper.GetProgress());

        using var assets = new AssetCopy();
        // Lengthens the story behind 99: that chapter gets the tasks of another and a story, and
        // 98 takes over the row that 99 had.
        Write("StoryLine", "-10-99|", "-10-99-98|");
        Write("StoryTaskDB", "|99|TaskData/99.json|-1.0|1|99",
            "|99|TaskData/9.json|Story/chapters/04.json|1|11\n|98|TaskData/99.json|-1.0|1|99");
        var store = game.App.Store;
        game.Dispose();
        game = new GameHost(store, assets.Files).Enter().Play("read, until TaskBtn");
        Assert.Equal((99, false, 98), (Model.ChapterID, Model.IsReachAllStroyEnd, Line.FindNextId(99)));
        Assert.Equal([901, 902, 903], OpenTasks);
        Restart();
        Assert.Equal([901, 902, 903], OpenTasks);

        void Write(string table, string old, string added)
        {
            var text = game.App.Files.ReadText($"DataTables/{table}.txt");
            // Without this check a changed table would make Replace do nothing, and the test would
            // run on the old story.
            Assert.Contains(old, text);
            assets.Spoil($"assets/DataTables/{table}.txt", text.Replace(old, added));
        }
    }

    [Fact]
    public void A_login_with_an_unknown_line_follows_the_first()
    {
        Model.StoryLineID = 77;
        Model.ChapterID = 3;
        Line.UpateStoryLineAfterLogin(3, 77);
        Assert.Equal(("1-2-3", 2, 4),
            (Line.StroyLineHistoryStr, Line.LastStoryLineDB!.Id, Line.NextStoryLinesDB.Single().Id));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("{ \"sections\": [")]
    public void A_lost_task_file_is_told_once_and_leads_on_to_the_next_story(string? text)
    {
        using var assets = new AssetCopy();
        assets.Spoil("assets/DataTables/TaskData/1.json", text);
        using var spoilt = new GameHost(files: assets.Files, printed: LogLevel.Off);
        var told = 0;
        // Listening begins before the game goes home, so an error raised on the way there is
        // counted as well.
        spoilt.App.Log.Written += line =>
            told += line.Level == LogLevel.Error && line.Text.Contains("TaskData") ? 1 : 0;
        spoilt.GoHome().Play("tap TaskBtn, until StoryManager");
        Assert.Equal((2, 1), (Model.ChapterID, told));
    }

    [Theory]
    [InlineData(1, 50)]
    [InlineData(3, 60)]
    [InlineData(6, 200)]
    public void A_locked_look_is_priced_by_how_many_were_bought_before(int times, int price)
    {
        var locks = ProxyManager.LockTaskDiamondProxy;
        locks.SetServerData(SavedRecord.Read<TasksDiamondConfigModel>("""
            { "story_task_prop": { "config": [{ "min": 1, "max": 2, "num": 50 }, { "min": 3, "max": 5, "num": 0 },
                                              { "min": 3, "max": 5, "num": 60 }] } }
            """)!);
        // The price is fixed when the look is locked: a count of 1 falls in 1 to 2 and costs 50,
        // though two more purchases bring it to 3. A count of 3 costs 60, not the 0 of the entry
        // with the same range, and 6, outside the ranges, costs 200.
        locks.Model.LockTaskTimes = times;
        ProxyManager.userProxy.AddIAPLockID(13);
        locks.AddLockTaskTimes();
        locks.AddLockTaskTimes();
        Assert.Equal(price, IAPLockTaskHelper.GetUnlockDiamondCount(13));
    }

    /// <summary>A saved game takes the place of this one; where it goes on is a scene of its own choice.</summary>
    private void TakeOver(LoginUserInfo saved)
    {
        ProxyManager.userProxy.SaveLoginData(new UserLoginResponse("u1", "mail", saved));
        game = game.Restart().Enter();
    }
}
