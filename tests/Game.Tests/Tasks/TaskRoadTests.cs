/*
 * Takes tasks from the list to the kept look and checks payment, looks, list and progress, both at
 * the hub and in the dressing mode. The tests play scripts or tap nodes and then read Model, Hub,
 * List and Wears, which look up the running game at each use. The test of closing at any frame
 * leans on SavedGames, a component that copies the store whenever its contents change; each copy
 * is started as a game of its own and must end like the undisturbed one.
 */
namespace Game.Tests.Tasks;

public sealed class TaskRoadTests : HomeGame
{
    private static UserModel Model => ProxyManager.userProxy.Model;

    private static MainPageUI Hub => (MainPageUI)GameEntry.UI.GetUIForm(UIFormType.MainPageUI)!;

    private static TaskDialog List => (TaskDialog)GameEntry.UI.GetUIForm(UIFormType.TaskDialog)!;

    private static bool Wears(int skinId) => SavedLooks.IsWorn(GameEntry.DataTable.Row<DRSkins>(skinId)!);

    [Fact]
    public void A_task_is_paid_when_its_look_is_kept_and_is_stamped_in_the_list_afterwards()
    {
        game.Play("start-task, look 3, look 2");
        Assert.Equal(100, Model.CoinCount);
        game.Play("keep-look, feedback, wait 3");
        Assert.Equal((50, true, "20%"), (Model.CoinCount, Wears(12), Hub.TaskBtn.Progress.ProgressText.Text));

        game.Play("tap TaskBtn");
        // The finished task is still shown at first, and 103 has moved in within the three
        // seconds.
        Assert.Equal([1, 102], List.TaskCellList.Select(static cell => cell.model!.task.Id));
        game.Play("wait 3");
        Assert.Equal([102, 103], List.TaskCellList.Select(static cell => cell.model!.task.Id));
    }

    [Theory]
    [InlineData("German")]
    [InlineData("Turkish")]
    public void Progress_is_a_number_and_a_sign_in_every_language(string language)
    {
        StartAs($"language {language}, chapter 1, tasks 2");
        // German culture would write a space before the sign and Turkish would put the sign first,
        // so the text must not follow the culture.
        Assert.Equal("40%", Hub.TaskBtn.Progress.ProgressText.Text);
    }

    [Fact]
    public void The_burst_of_a_kept_part_plays_once_and_not_again_after_a_level()
    {
        game.Play("start-task, look 2, keep-look");
        var bursts = game.App.Roots.SelectMany(static root => root.FindAll<HouseParticleManager>()).Single().Node;
        Assert.True(bursts.IsEffectPlaying());
        game.Play("feedback, wait 5");
        // Switching the node off and on stands for the return from a level; an effect that plays
        // on activation would start again here.
        bursts.Active = false;
        bursts.Active = true;
        Assert.False(bursts.IsEffectPlaying());
    }

    [Theory]
    [InlineData(49, false)]
    [InlineData(50, true)]
    public void A_task_starts_only_with_enough_coins(int coins, bool starts)
    {
        game.Play($"coins {coins}, tap TaskBtn, tap TaskCell/Button, wait 2");
        // The coins are unchanged even where the task starts, because they are paid when the look
        // is kept. The price is 50, so having exactly that much suffices.
        Assert.Equal((starts, coins), (Hub.Tasks.SkinView.IsOpen, Model.CoinCount));
    }

    [Fact]
    public void The_counter_falls_with_the_coins_that_fly_and_is_right_again_without_the_list()
    {
        game.Play("tap TaskBtn, tap TaskCell/Button");
        // The counter runs ahead of the model: it shows 50 while 100 are still owned, so closing
        // the list must put it back.
        Assert.Equal(("50", 100), (Hub.CoinCurrentCell.Txt.Text, Model.CoinCount));
        GameEntry.UI.CloseUIForm(UIFormType.TaskDialog);
        Assert.Equal("100", Hub.CoinCurrentCell.Txt.Text);
    }

    [Fact]
    public void Double_taps_all_the_way_pay_once_and_skip_no_line()
    {
        var player = new Visitor(situation: "chapter 3, tasks 3, coins 1000");
        Assert.Equal(2, player.DoTask(look: 2));
        // One payment of 260 leaves 740; a second would leave 480.
        Assert.Equal((740, true), (Model.CoinCount, Wears(3032)));
        player.Board.Dispose();
    }

    [Fact]
    public void A_look_is_chosen_again_for_nothing_and_a_cancelled_one_is_forgotten()
    {
        StartAs("tasks 1, coins 500");
        game.Play("tap DressEnterBtn, again, look 3, tap SkinViewCancelBtn");
        Assert.True(Wears(11));
        game.Play("again, look 2, keep-look, tap BackToMainBtn, tap TaskBtn, until TaskDialog");
        Restart();
        Assert.Equal((true, 500, 1), (Wears(12), Model.CoinCount, Model.FinishTaskIDs.Count));
    }

    [Fact]
    public void Only_those_who_are_in_the_scene_can_be_dressed_again()
    {
        StartAs("chapter 99");
        game.Play("tap DressEnterBtn, until BackToMainBtn, wait 1");
        var mode = game.App.Roots.SelectMany(root => root.FindAll<DressUpMode>()).Single();
        for (var turn = 0; turn < 8; turn++, mode.OnReselectSwitchCharacter())
            if (mode.Bubbles.Any()) game.Play("again, tap SkinViewCancelBtn, wait 1");
    }

    [Theory]
    [InlineData(375, 812)]
    [InlineData(450, 800)]
    public void No_task_has_its_bubble_under_a_button(int width, int height)
    {
        StartAs("chapter 3, tasks 5");
        game.App.Screen.Fit(width, height);
        game.Play("tap DressEnterBtn, until BackToMainBtn, wait 1");
        var mode = game.App.Roots.SelectMany(static root => root.FindAll<DressUpMode>()).Single();
        Model.FinishTaskIDs = [.. GameEntry.DataTable.Rows<DRTasks>().Select(static row => row.Id)];
        Assert.None(
            from section in Enum.GetValues<DressUpManager.ChangeSectionType>()
            from done in DressUpManager.Instance.GetUnlockedTaskList(section)
            let bubble = Bubble(done)
            from button in mode.Node.FindAll<Button>()
            where button.Get<HomeTaskCell>() is null && bubble.Overlaps(button.Node.BoundsIn(mode.Node))
            select $"Task {done.task.Id} lies under {button.Node}");

        // One bubble serves for all tasks: RefreshUI moves it to the task, and the query compares
        // its box before it goes on to the next. It is measured in the space of mode.Node, like
        // the buttons.
        Box Bubble(DressUpSectionModel done)
        {
            var cell = mode.Bubbles.First();
            cell.RefreshUI(done);
            return cell.Node.BoundsIn(mode.Node);
        }
    }

    [Fact]
    public void A_locked_look_stays_locked_without_the_diamonds()
    {
        StartAs("chapter 2, tasks 2, coins 150, diamonds 199");
        game.Play("start-task, look 3, tap IapAdDiamondConfirmBtn, tap DiamondBtn, wait 2");
        // Confirms at the hub itself, past the dialog. 199 diamonds are one short of the price, so
        // the lock and both balances must hold.
        Hub.ConfirmChangeSkinView("");
        Assert.Equal((true, 150, 199), (IAPLockTaskHelper.IsLockItem(2023), Model.CoinCount, Model.DiamondCount));
    }

    // The last of a chapter that has no show; a locked look; a look that is only saved after its animation; a care task.
    [Theory]
    [InlineData("tasks 4", 105, 2, 120, 0, 1052)]
    [InlineData("chapter 2, tasks 2", 202, 3, 150, 200, 2023)]
    [InlineData("chapter 10, tasks 6", 1007, 2, 2710, 0, 10072)]
    [InlineData("chapter 2", 211, 1, 120, 0, 0)]
    public void Closing_the_game_at_any_frame_skips_no_chapter_and_loses_or_doubles_no_payment(
        string place, int task, int look, int coins, int diamonds, int skin)
    {
        StartAs($"{place}, coins 3000, diamonds 300");
        DressUpManager.Instance.CurrentConfigModel.hasChapterFinishScene = false;
        var (chapter, saves) = (Model.ChapterID, new Node("Saves").Add<SavedGames>());
        game.Play($"task {look}, wait 4");
        var reached = Model.ChapterID;
        Assert.InRange(reached, chapter, chapter + 1);
        // At least two copies are needed for the loop below to show anything, and the upper bound
        // limits the number of replays.
        Assert.InRange(saves.All.Count, 2, 40);

        foreach (var saved in saves.All)
        {
            using var again = new GameHost(saved).Enter();
            // Each game has its own configuration, so the switch made for the first run must be
            // made again here.
            DressUpManager.Instance.CurrentConfigModel.hasChapterFinishScene = false;
            // Three states are possible: the task is not done and is played again, it is done but
            // the chapter has not moved and the list is opened, or the chapter has gone on and
            // nothing is tapped.
            if (!Model.FinishTaskIDs.Contains(task)) again.Play($"task {look}");
            else if (Model.ChapterID == chapter) again.Play("tap TaskBtn");
            again.Play("wait 4");
            Assert.Equal((reached, 3000 - coins, 300 - diamonds),
                (Model.ChapterID, Model.CoinCount, Model.DiamondCount));
            Assert.Equal(reached != chapter, GameEntry.Procedure.IsCurrent<ProcedureStory>());
            Assert.True(skin == 0 || Wears(skin));
            Assert.None(again.App.Log.ErrorTexts);
        }
    }

    [Fact]
    public void Every_task_of_the_story_can_be_done_by_taps()
    {
        // ToList takes the chapters before the first StartAs, which puts another player in Model's
        // place. The last chapter of the line is left out.
        foreach (var chapter in Model.StoryLineConfig.SkipLast(1).ToList())
        {
            StartAs($"chapter {chapter}, coins 25000, diamonds 2000");
            var tasks = DressUpManager.Instance.CurrentConfigModel.Rows.Select(static row => new DressUpSectionModel(
                GameEntry.DataTable.Row<DRTasks>(row.taskId)!)).ToList();
            foreach (var entry in tasks)
            {
                game.Play("task 3");
                // The pattern matches exactly three looks, so a task with fewer is not asked which
                // one it has kept.
                Assert.True(entry.skins is not [_, _, var third] || Wears(third.Id),
                    $"Task {entry.task.Id} has not kept its look.");
                Assert.All(entry.skins, static skin => Assert.NotNull(LookPictures.Find(skin.SpriteName)));
            }
            Assert.Equal(25000 - tasks.Sum(static entry => entry.task.UnlockCost), Model.CoinCount);
            Assert.True(Host.RunUntil(static () => !GameEntry.Procedure.IsCurrent<ProcedureDressUpScene>(), 5));
        }
    }

    /// <summary>What a kill would leave behind, for every frame in which that has changed.</summary>
    private sealed class SavedGames : Component
    {
        private Dictionary<string, string> last = [];

        public List<Store> All { get; } = [];

        protected override void OnCreated() => Run(Watch());

        private IEnumerator<Wait> Watch()
        {
            for (var store = Node.App.Store; ;)
            {
                yield return Wait.FrameEnd;
                var now = store.Keys.ToArray().ToDictionary(static key => key, key => store.GetString(key));
                // Except finds new and changed entries but no removed ones: going from {a, b} to
                // {a} it yields nothing, and the count tells.
                if (now.Count == last.Count && !now.Except(last).Any()) continue;
                var copy = new Store();
                foreach (var (key, value) in last = now) copy.SetString(key, value);
                All.Add(copy);
            }
        }
    }
}
