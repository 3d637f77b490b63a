/*
 * Tests the rules of the task board: which tasks it offers, how they are counted, paid, timed out
 * and replaced, and how weekly chests and saves behave. Most tests put a known task into slot 0 or
 * 1 by script, change the level, the clock or the event, and then ask TownletTaskManager for the
 * outcome. Where events must follow a plan, a Calendar is set as Board.Facts, and the board then
 * asks it instead of the real events. Diamonds are compared before and after, so a double or
 * missing payment shows in the sum.
 */
using static LumoGame.TownletTaskState;
using static LumoGame.TownletTaskType;

namespace Game.Tests.Town;

public sealed class TownTaskTests() : HomeGame("town")
{
    /// <summary>
    /// The slot that holds the wishes about levels in these tests, such as 102 and 301.
    /// </summary>
    private const int GoalSlot = 1;

    private static TownletTaskManager Board => TownletTaskManager.Instance;

    private static int DiamondsIn(IEnumerable<RewardItem> rewards) => rewards.AmountOf(Constant.Item.Diamond);

    [Fact]
    public void In_thirty_days_of_events_coming_and_going_there_is_always_a_task_and_each_is_paid_once()
    {
        // The fixed seed makes the same tasks progress on each run, so the bounds at the end can
        // be narrow.
        var (random, events) = (new Random(5), new Calendar());
        var types = new HashSet<TownletTaskType>();
        var claims = 0;
        var chests = 0;
        var timed = 0;
        for (; events.Day < 30; events.Day++)
        {
            // Every sixth day, beginning with day 5, goes through a restart, so the board also has
            // to survive saving and loading. The 12 hours here and three visits of 4 hours make
            // one whole day.
            if (events.Day % 6 == 5) Restart("later 12h");
            else Apply("later 12h");
            // Set after the restart and not once before the loop, so that a board loaded by the
            // restart asks the calendar too.
            Board.Facts = events;
            for (var visit = 0; visit < 3; visit++)
            {
                Apply("later 4h");
                var (before, earned) = (Diamonds, 0);
                Board.TryForceRefreshTasks();
                // Tasks that are finished or paid don't count here: the player must have at least
                // one left to work on.
                Assert.Contains(Board.Tasks, task => task.State is TaskWaiting or TaskDoing);
                Assert.Distinct(Board.Tasks.Select(task => task.PersonID));
                Assert.Distinct(Board.Tasks.Select(task => task.TaskType));
                // Walks over a copy, because claiming puts new tasks into the list.
                foreach (var task in Board.Tasks.ToList())
                {
                    Board.AccessTask(task.TaskID);
                    // Two times out of three the task gets 1000, meant to be more than its goal.
                    // The rest stay open, and may run out or lose their event.
                    if (random.Next(3) > 0) Board.TryAddTaskProcessView(task.TaskType, 1000);
                    // Noted before the claim, which changes IsClaim.
                    var due = task is { IsFinished: true, IsClaim: false };
                    Assert.Equal(due, Board.TryGetTaskReward(task.TaskID, out _, out _, out _));
                    // A second claim of the same task must fail whether or not the first one paid.
                    Assert.False(Board.TryGetTaskReward(task.TaskID, out _, out _, out _));
                    if (!due) continue;
                    types.Add(task.TaskType);
                    // The copied list still holds the paid task, even if its successor has taken
                    // the slot.
                    earned += DiamondsIn([task.GetRewardItem()]);
                    claims++;
                    if (task.IsTimeLimit) timed++;
                    if (Board.HasWeeklyTaskDone())
                    {
                        // The chest is read before it is fetched, because fetching moves the board
                        // on to the next one.
                        earned += DiamondsIn(Board.Data!.Chest.GetRewards());
                        chests++;
                    }
                    Board.TryGetWeeklyReward();
                    // If the second call paid anything, the sum after the visit would be too high.
                    Board.TryGetWeeklyReward();
                }
                Assert.Equal(before + earned, Diamonds);
                // The level rises with each visit, so wishes about levels are asked for at 90
                // different levels.
                PuzzleMatchManager.CurrentLevel++;
            }
        }
        // DressUp is the one real type that doesn't turn up in the thirty days.
        Assert.Equal(Enum.GetValues<TownletTaskType>().Except([TownletTaskType.None, DressUp]), types.Order());
        // Thirty days are four full weeks and two days, so the board is in its fifth week.
        Assert.Equal((3, 5), (Board.Tasks.Count, Board.Data!.Turn));
        // Three tasks on each of 90 visits would make 270, the upper bound.
        Assert.InRange(claims, 100, 270);
        Assert.InRange(timed, 10, 90);
        // Five weeks with three chests each allow 15 at most.
        Assert.InRange(chests, 10, 15);
    }

    [Fact]
    public void A_paid_task_without_a_successor_pays_no_more_even_when_its_event_changes_the_theme()
    {
        Apply("town-task 0 402, town-progress 0");
        // Only the streak runs, and CanGive refuses it, so the claimed task finds no successor.
        var events = new Calendar { Day = 4, Only = StreakWin };
        Board.Facts = events;
        Assert.True(Board.TryGetTaskReward(402, out _, out var next, out _));
        Assert.Null(next);
        var paid = Diamonds;
        // Day 4 gives the streak theme 1 and day 8 theme 2, so the paid task's ID goes from 402 to
        // 403. It must remain paid under its new ID.
        events.Day += 4;
        Board.TryForceRefreshTasks();
        Assert.Equal(403, Board.Tasks[0].TaskID);
        Assert.False(Board.TryGetTaskReward(403, out _, out _, out _));
        // The weekly count is 1, so the change of ID didn't count the wish a second time either.
        Assert.Equal((paid, 1), (Diamonds, Board.Data!.WeeklyTaskCurrentCount));
    }

    [Fact]
    public void A_wish_that_is_claimed_before_the_bar_has_paid_a_full_chest_counts_for_the_next_one()
    {
        Apply("town-progress 0, town-progress 1, town-week 4");
        // The chest's content is read now, since Board.Data.Chest is another one after the claims.
        var (before, inChest) = (Diamonds, DiamondsIn(Board.Data!.Chest.GetRewards()));
        var wishes = Board.Tasks.ToList();
        // The first claim makes 5 of 5. The second finds that full chest unfetched, so it has to
        // be paid first, and the second wish becomes number 1 of chest 2.
        foreach (var wish in wishes) Assert.True(Board.TryGetTaskReward(wish.TaskID, out _, out _, out _));
        var earned = DiamondsIn(wishes.Select(static wish => wish.GetRewardItem())) + inChest;
        Assert.Equal((before + earned, 2, 1),
            (Diamonds, Board.Data.WeeklyTaskCurrentID, Board.Data.WeeklyTaskCurrentCount));
    }

    /// <summary>
    /// Both wishes turn into 422 when the pass changes its theme, but only 421 leaves the talk
    /// open. After 431 the player must start a new one.
    /// </summary>
    [Theory]
    [InlineData(421, true)]
    [InlineData(431, false)]
    public void A_talk_follows_its_speaker_into_the_events_next_season_or_ends(int wish, bool goesOn)
    {
        var events = new Calendar();
        Board.Facts = events;
        Apply($"town-task 0 {wish}, town-progress 0");
        game.Play("open TownletDialog, wait 3, town-talk 0, wait 8");
        // Day 9 is the first with pass theme 1, as 9 / 9 % 4 is 1. Up to day 8 it is 0.
        events.Day = 9;
        game.Play("later 1d, wait 8");
        Assert.Equal(422, Board.Tasks[0].TaskID);
        Assert.Equal(goesOn, game.App.Shown("claimBtn").Alive());

        var before = Diamonds;
        if (!goesOn) game.Play("town-talk 0, wait 8");
        game.Play("tap claimBtn, wait 5");
        // The progress made under the old ID is kept, so 422 can be claimed at once and pays its
        // prize of 40.
        Assert.Equal(before + 40, Diamonds);
    }

    [Theory]
    [InlineData(0, 481, "spun 3")]
    [InlineData(0, 401, "ladder 20, ladder-theme 0")]
    [InlineData(1, 110, "level 139")]
    [InlineData(1, 110, "level 139, collect")]
    [InlineData(1, 105, "level 304")]
    public void A_wish_that_nobody_has_accepted_gives_way_when_it_can_no_longer_be_met(int slot, int wish, string since)
    {
        // The wish comes first and the change that makes it impossible second, because it must be
        // on the board, unaccepted, when it loses its chance.
        Apply($"town-task {slot} {wish}, town-timed {slot}, {since}");
        Assert.False(Board.CanRandomTask(wish));
        game.Play("open TownletDialog, wait 1");
        Assert.NotEqual(wish, Board.Tasks[slot].TaskID);
        // The successor takes over the time limit, and with it the better prize.
        Assert.True(Board.Tasks[slot].IsTimeLimit, "The better prize is gone");
        Assert.True(Board.CanRandomTask(Board.Tasks[slot].TaskID));
    }

    /// <summary>
    /// The goal is 22 when measured at level 140, 32 at level 142 and 10 at level 150. In the last
    /// row the wish is accepted before the level changes, so it keeps 22.
    /// </summary>
    [Theory]
    [InlineData("level 142", 32)]
    [InlineData("level 150", 10)]
    [InlineData("town-progress 1 0, level 142", 22)]
    public void A_board_goal_is_measured_anew_by_the_coming_levels_until_it_is_accepted(string since, int asked)
    {
        StartAs("level 140, town, town-task 1 102");
        Assert.Equal(22, Board.Tasks[GoalSlot].TaskCoefficient);
        game.Play($"{since}, open TownletDialog");
        Assert.Equal((102, asked), (Board.Tasks[GoalSlot].TaskID, Board.Tasks[GoalSlot].TaskCoefficient));
    }

    [Fact]
    public void The_eleventh_win_of_a_sitting_and_those_after_it_still_count()
    {
        Apply("town-progress 1 0");
        var task = Board.Tasks[GoalSlot];
        var (first, expected, late) = (PuzzleMatchManager.CurrentLevel, 0, 0);
        // Out of reach, so the task goes on counting through all forty wins.
        task.TaskCoefficient = int.MaxValue;
        for (var level = first; level < first + 40; level++)
        {
            // Works out the expected sum from the level texts themselves, independently of the
            // board's own counting.
            var goals = CandyLevel.Parse(LevelConfigManager.Instance.GetCandyLevelConfigText(level)).goals;
            // The subject and the task's goal are compared by their names as text. A level without
            // that goal adds 0.
            var amount = goals.OfType<CountedGoal>()
                .FirstOrDefault(goal => $"{goal.Subject}" == $"{task.Goal}")?.amount ?? 0;
            expected += amount;
            // first + 10 is the eleventh level. Its goals and the later ones are added up
            // separately, to prove below that this stretch had something to count.
            late += level >= first + 10 ? amount : 0;
            PuzzleMatchManager.CurrentLevel++;
            // The win is booked after the current level has moved on, so the board must go by the
            // level in the record and not by the current one.
            new TownLevels().BookWin(new WonLevel(level, 0, 0, false));
        }
        Assert.NotEqual(0, late);
        Assert.Equal(expected, task.TaskProcess);
    }

    [Fact]
    public void A_timed_task_runs_out_under_its_card_unless_it_is_finished()
    {
        Apply("town-task 0 402, town-timed 0, town-task 1 301, town-timed 1, town-progress 1");
        // Nine hours outlast both limits. The unfinished 402 is replaced, while 301 waits for its
        // claim.
        game.Play("open TownletTaskDialog, wait 1, later 9h, wait 1");
        Assert.NotEqual(402, Board.Tasks[0].TaskID);
        Assert.Equal((301, TaskDone), (Board.Tasks[GoalSlot].TaskID, Board.Tasks[GoalSlot].State));
    }

    [Fact]
    public void A_timed_task_runs_out_unseen_by_the_date_not_by_the_frames()
    {
        Apply("town-task 0 402, town-timed 0");
        // Moves the date alone and plays only 2 afterwards, so a limit measured by played time
        // would not be reached.
        game.App.Clock.ShiftDate(TimeSpan.FromHours(9));
        game.Play("wait 2");
        Assert.NotEqual(402, Board.Tasks[0].TaskID);
    }

    [Fact]
    public void Help_leads_to_the_tasks_event_before_whatever_waits_at_home()
    {
        Apply("town-task 0 481");
        game.Play("open TownletDialog, wait 2");
        // Puts another dialog in line behind the open town. Leaving the town for the wheel must
        // not let it go first.
        GameEntry.UI.OpenInTurn(static () => GameEntry.UI.OpenUIForm(UIFormType.StreakWinPreview));
        Board.TryHelpTask(481);
        Assert.Equal((true, false), (IsOpen(UIFormType.LuckySpinDialog), IsOpen(UIFormType.StreakWinPreview)));
    }

    [Theory]
    [InlineData(4, UIFormType.LuckySpinProDialog)]
    [InlineData(12, UIFormType.TownletCollectTipsDialog)]
    public void Help_with_the_wheel_opens_it_while_it_turns_and_only_the_normal_one_counts(int spins, UIFormType form)
    {
        Apply("town-task 0 481, town-progress 0 0");
        // Raised before the spins, so that the task can't finish and its progress shows how many
        // of them were counted.
        Board.Tasks[0].TaskCoefficient = 100;
        Apply($"spun {spins}");
        // Both rows stop at Normal_Max, so the spins beyond it go uncounted, although after 4 the
        // other wheel can still be opened.
        Assert.Equal(LuckySpinManager.Normal_Max, Board.Tasks[0].TaskProcess);
        game.Play("open TownletDialog, wait 2");
        Board.TryHelpTask(481);
        Assert.True(IsOpen(form));
    }

    [Fact]
    public void Help_with_a_race_that_cannot_be_joined_stays_in_town()
    {
        StartAs("day 9, town, race-day, town-task 0 471, town-progress 0 0");
        Apply("race 10 3");
        PopularityRaceManager.Instance.NextStage();
        game.Play("open TownletDialog, wait 2");
        Board.TryHelpTask(471);
        game.Play("wait 1");
        // The tips open over the town, and the town isn't closed as it would be for an event that
        // can be entered.
        Assert.Equal((true, true), (IsOpen(UIFormType.TownletDialog), IsOpen(UIFormType.TownletCollectTipsDialog)));
    }

    /// <summary>
    /// Level 142 counts while it is still to be played, so it is named from 140 and from 142, but
    /// from 143 the next is 149. Wish 110 depends on no particular level and gets no second line.
    /// </summary>
    [Theory]
    [InlineData(102, "level 140", "Level 142")]
    [InlineData(102, "level 142", "Level 142")]
    [InlineData(102, "level 143", "Level 149")]
    [InlineData(301, "level 140", "Level 148")]
    [InlineData(110, "level 140", "")]
    public void Help_with_a_wish_names_the_first_level_that_moves_it_on(int wish, string since, string level)
    {
        StartAs($"level 140, town, town-task 1 {wish}, town-progress 1 0");
        Apply(since);
        Board.TryHelpTask(wish);
        var advice = GameEntry.UI.GetForms<TownletCollectTipsDialog>().Single().TipsText.Text;
        // The first line is the advice itself, and the level, if there is one, follows it.
        Assert.Equal(level, string.Concat(advice.Split('\n').Skip(1)));
    }

    [Fact]
    public void A_claimed_card_pack_and_a_full_chest_outlast_a_kill_and_the_end_of_the_week()
    {
        Apply("town-task 1 301, town-timed 1, town-progress 1, town-week 4");
        Assert.True(Board.TryGetTaskReward(301, out _, out _, out _));
        // Taken after the claim, so the only diamonds still to come are those in the chest that
        // the fifth wish filled.
        var (before, inChest) = (Diamonds, DiamondsIn(Board.Data!.Chest.GetRewards()));
        // Nothing is fetched or opened before the restart, and eight days end the week, so both
        // prizes must come out of the save.
        Restart("later 8d");
        game.Play("open-packs");
        Board.TryForceRefreshTasks();
        Assert.True(DecorationManager.Instance.IsDecorationUnLock());
        Assert.Equal((before + inChest, 2, 0), (Diamonds, Board.Data!.Turn, Board.Data.WeeklyTaskCurrentCount));
    }

    /// <summary>
    /// One text isn't JSON at all. The other is, but has nulls where tasks and buildings belong,
    /// and must be refused as well.
    /// </summary>
    [Theory]
    [InlineData("not a record")]
    [InlineData("""{"TaskList":[null,null],"TownletBuildingDatas":null}""")]
    public void An_unreadable_record_is_kept_aside_and_the_town_starts_afresh(string text)
    {
        string[] keys = [TownletManager.SaveKey, TownletTaskManager.SaveKey];
        Host.App.EndFrame();
        // The spare copies get the same text, or the town could be restored from them.
        foreach (var key in keys.Concat(keys.Select(key => key + ".spare"))) game.App.Store.SetString(key, text);
        Restart();
        Assert.All(keys, key => Assert.Equal(text, game.App.Store.GetString(key + ".broken")));
        Assert.Equal((2, 10), (Board.Tasks.Count, TownletManager.Instance.Data!.TownletBuildingDatas.Count));
    }

    [Fact]
    public void After_a_clock_that_ran_a_year_ahead_the_week_is_a_week_again()
    {
        // The refresh stores a week that lies a year ahead. Once the clock is back, the time left
        // must be at most 7 days and not more than a year.
        Apply("later 365d");
        Board.TryForceRefreshTasks();
        Restart("later -365d");
        Assert.True(Board.TryGetWeeklyTaskCutDownTime(out var left));
        Assert.InRange(left.TotalDays, 6, 7);
    }

    [Fact]
    public void A_clock_that_is_set_back_makes_no_timed_task_last_longer()
    {
        Apply("later 3d, town-task 0 402, town-timed 0, later -3d");
        // Checks while the clock is back, three days before the task was given. Counted by the
        // date alone the task would last three more days, yet five hours later it must be gone.
        Board.Check();
        Apply("later 5h");
        Board.Check();
        Assert.NotEqual(402, Board.Tasks[0].TaskID);
    }

    /// <summary>
    /// The level and the chapter each hold the town closed: 124 is too low even with chapter 99,
    /// and chapter 10 is too low even at level 125.
    /// </summary>
    [Theory]
    [InlineData("level 124, chapter 99")]
    [InlineData("level 125, chapter 10")]
    public void A_closed_town_keeps_no_record(string situation)
    {
        StartAs(situation);
        Board.Check();
        Assert.False(TownletManager.Instance.TryGetNewPlayerGuide(out _));
        Assert.False(game.App.Store.Has(TownletManager.SaveKey) || game.App.Store.Has(TownletTaskManager.SaveKey));
    }

    [Theory]
    [InlineData("level 101", "Soon")]
    [InlineData("level 125, chapter 10", "Soon")]
    [InlineData("town", "")]
    public void The_towns_button_says_soon_until_the_town_is_open(string situation, string caption)
    {
        StartAs(situation);
        Assert.Equal(caption, TownletEntry.Instance!.Get<HomeEntry>()!.Timer.Time!.Text);
    }

    /// <summary>
    /// Events that come and go by the day. The pass and the streak change their themes, and always run.
    /// </summary>
    private sealed class Calendar : ITownFacts
    {
        public int Day { get; set; }

        /// <summary>If set, the one event that runs; it has nothing left to give.</summary>
        public TownletTaskType? Only { get; init; }

        /// <summary>
        /// Both rushes and the collect event must also have a theme on that day; for the other
        /// types it is enough that they aren't over.
        /// </summary>
        public bool CanGive(TownletTaskType type, int amount) => Only is null && !IsOver(type) && type switch
        {
            CoinRush or GemRush or SpecialCollect => ThemeOf(type) is not null,
            _ => true,
        };

        /// <summary>
        /// The streak has theme 1 on days 4 to 7 and is back at 0 on day 16. The rushes take turns,
        /// one on even days and one on odd. The collect event runs for three days out of five: day
        /// 7 gives 3 + 1 % 3 = 4, day 8 gives null.
        /// </summary>
        public int? ThemeOf(TownletTaskType type) => (Only ?? type) != type ? null : type switch
        {
            StreakWin => Day / 4 % 4,
            Pass => Day / 9 % 4,
            CoinRush when Day % 2 == 0 => 2,
            GemRush when Day % 2 == 1 => 3,
            SpecialCollect when Day % 5 < 3 => 3 + Day / 5 % 3,
            _ => null,
        };

        /// <summary>
        /// The race is open on days that 3 divides. The photo puzzle is open for seven days and
        /// over for the next seven, so it is back on day 14.
        /// </summary>
        public bool IsOver(TownletTaskType type) =>
            type == PopularityRace && Day % 3 > 0 || type == PhotoPuzzle && Day % 14 > 6;
    }
}
