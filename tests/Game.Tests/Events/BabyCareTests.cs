/*
 * Exercises an event in which hammers, won with levels, break the covers of a case to find the
 * things hidden below. Some tests work on the stage data alone, others strike through the manager,
 * and others tap on the page. The manager's record carries stage, hammers and start time across
 * restarts, so most checks compare it, and the coins, before and after a kill or a passing day.
 * The event shares a rotation with others, and several tests check when it keeps its turn and when
 * it gives it up.
 */
namespace Game.Tests;

public sealed class BabyCareTests() : HomeGame("level 40, day 3, baby")
{
    /// <summary>The coins of all stages before this one.</summary>
    private static int CoinsBefore(int stage) => GameEntry.DataTable.Rows<DRBabyCare>().Where(row => row.Stage < stage)
        .Sum(static row => ItemManager.String2RewardList(row.Rewards).AmountOf(Constant.Item.Coin));

    private static BabyCareManager Care => BabyCareManager.Instance;

    private static GroupA Rotation => ActivityLoopManager.Instance.Rotation;

    private static BabyCareMainPanel Panel => GameEntry.UI.GetForms<BabyCareMainDialog>().Single().Panel;

    /// <summary>
    /// Tries each cell 20 times as the first blow, so a case of side 4 gets 320 fresh stages. The
    /// last row is skipped because nothing is left to break there.
    /// </summary>
    [Fact]
    public void Every_stage_packs_for_every_first_cell_and_that_blow_hits()
    {
        foreach (var row in GameEntry.DataTable.Rows<DRBabyCare>().SkipLast(1))
        {
            for (var blow = 0; blow < 20 * row.Size * row.Size; blow++)
            {
                var (stage, first) = (BabyCareStageData.Create(row), blow % (row.Size * row.Size));
                // The cells are read after the first blow, as the things must lie so that this
                // blow hits one of them.
                stage.Break(first);
                var cells = stage.props.SelectMany(stage.CellsOf).ToList();
                Assert.Equal((row.Item.Length, true), (stage.props.Count, stage.IsSound()));
                Assert.Distinct(cells);
                Assert.True(cells.Contains(first), $"stage {row.Stage}, cell {first}");
            }
        }
    }

    /// <summary>
    /// All things are made 3 by 2 before the first blow. Sixteen blows, one on each cell from 0 to
    /// 15, must still be enough to reach the second stage.
    /// </summary>
    [Fact]
    public void A_case_that_cannot_hold_its_things_can_still_be_finished()
    {
        var stage = Care.CurrentStageData!;
        stage.props.ForEach(prop =>
        {
            prop.sizeW = 3;
            prop.sizeH = 2;
        });
        Apply("baby-hammers 16");
        for (var cell = 0; cell < 16 && Care.GetCurrentStage() == 1; cell++) Care.Strike(cell);
        // The variable stage still holds the first case here, although the manager has moved on to
        // the second.
        Assert.Equal((2, 2), (Care.GetCurrentStage(), stage.props.Count));
    }

    [Fact]
    public void In_sixty_days_it_comes_back_and_pays_every_stage_once()
    {
        var dice = new Random(3);
        var turns = 0;
        var finished = 0;
        var paid = 0;
        for (var day = 0; day < 60; day++)
        {
            Care.ParticipateActivity();
            // Taken anew each day, so that only coins from this day's blows are added to paid.
            var coins = Coins;
            for (var wins = dice.Next(22); wins > 0; wins--)
                new BabyCareLevels().BookWin(new WonLevel(40, dice.Next(3), 0, Doubled: false));
            // Ends when the hammers are used up or the sixth stage is reached, which has nothing
            // to strike.
            while (Care.GetHammerCount() > 0 && Care.CurrentStageData is { stage: < 6 } stage)
                Care.Strike(dice.Next(stage.unlockState.Length));
            paid += Coins - coins;
            // Coins paid in this turn must equal the rewards of all stages already passed, so a
            // reward paid twice or left out shows on the same day.
            Assert.Equal(CoinsBefore(Care.Data.currentStage), paid);

            var started = Care.Data.startTime;
            finished += Care.Data.isEarly ? 1 : 0;
            _ = Care.SecondsLeft;
            if (day % 15 == 1) Restart("later 1d");
            else Apply("later 1d");
            Calendar.Instance.Look();
            // An unchanged start time means that the same turn goes on, and paid must keep its
            // sum. A new one begins again at zero.
            if (Care.Data.startTime == started) continue;
            turns++;
            paid = 0;
            Apply("turn baby");
        }
        Assert.InRange(turns, 20, 40);
        // Some turns must end early because all was found, and at least one must not, so both ways
        // out are covered.
        Assert.InRange(finished, 1, turns - 1);
    }

    [Fact]
    public void It_is_played_by_taps_through_all_stages_and_ends_that_night()
    {
        StartAs("level 130, day 3, album, baby, baby-hammers 99");
        var coins = Coins;
        HashSet<string> films = [];
        game.Play("tap BabyCareEntry");
        while (Care.CurrentStageData is { stage: < 6 } stage)
        {
            game.Play("strike");
            // From the fourth case on, a finished case also brings packs, which have to be opened
            // before the page goes on.
            if (stage.CheckAllPropsCollected() && stage.stage > 3) game.Play("open-packs");
            Assert.True(Host.RunUntil(() => !Panel.Obj_Mask.Active, frame: .1f));
            if (Panel.Films.Node.Find<FilmPlayer>() is { IsPlaying: true } player) films.Add(player.Film);
        }
        game.Play("until Img_Clear");
        // The first argument is the set that must be contained; other films may have played as
        // well.
        Assert.Superset(new HashSet<string> { "baby/1-loop", "baby/2-found", "baby/5-found", "baby/6-loop" }, films);
        Assert.InRange(Coins - coins, CoinsBefore(6), int.MaxValue);
        // After the last case no more than half a day is left, though the turn would otherwise run
        // longer.
        Assert.InRange(Care.SecondsLeft, 1, TimeUtils.DaySeconds / 2);
    }

    /// <summary>
    /// The page is closed at three moments of the change from the first case to the second. Each
    /// time the reward must be kept and the new case be ready without mask or curtain.
    /// </summary>
    [Theory]
    [InlineData(.1f)]
    [InlineData(3.2f)]
    [InlineData(5.2f)]
    public void Closing_or_a_kill_during_the_change_keeps_the_reward_and_the_next_case(float seconds)
    {
        Apply("baby-left 1");
        var coins = Coins;
        game.Play("tap BabyCareEntry, strike");
        Host.Run(seconds);
        game.Play("tap CloseButton, tap BabyCareEntry, wait 6");
        // Adds up the last digit of each tile's text, so a text ending in 2 counts as 2. The
        // second case has four things to find.
        Assert.Equal(4, Panel.Node.FindAll<BabyCareBubbleItem>().Sum(tile => tile.Txt_Num.Text[^1] - '0'));
        Assert.Equal((false, false), (Panel.Obj_Mask.Active, Panel.Curtain.Node.Active));

        game.Play($"tap {BabyCareBoardPiece.NameOf(0)}");
        Restart();
        Assert.Equal((coins + CoinsBefore(2), 2, false),
            (Coins, Care.GetCurrentStage(), Care.CurrentStageData!.isInitPos));
    }

    /// <summary>
    /// With three covers left, three hammers can finish the case and keep the event open past its
    /// end, while two cannot. Either way a win brings no more hammers.
    /// </summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(2, false)]
    public void Past_its_time_it_waits_only_for_hammers_that_can_finish_the_case(int hammers, bool waits)
    {
        Apply($"baby-left 3, baby-hammers {hammers}");
        Restart("later 3d");
        Host.Run(2);
        Assert.Equal((waits, waits), (Care.IsEnable, IsOpen(UIFormType.BabyCareMainDialog)));
        Assert.Null(new BabyCareLevels().BookWin(new WonLevel(40, 0, 0, Doubled: false)));
    }

    [Fact]
    public void Past_its_time_a_blow_that_misses_leaves_the_page_to_her_until_she_closes_it()
    {
        Apply("baby-left 3, baby-hammers 3");
        Restart("later 3d");
        var stage = Care.CurrentStageData!;
        var hiding = stage.props.SelectMany(stage.CellsOf).ToHashSet();
        var cells = Enumerable.Range(0, stage.unlockState.Length);
        // A cover with nothing below it, so that the blow is a sure miss.
        var empty = cells.First(cell => stage.IsLocked(cell) && !hiding.Contains(cell));
        game.Play($"until BabyCareMainDialog, wait 1, tap {BabyCareBoardPiece.NameOf(empty)}, wait 4, strike, wait 4");
        // The miss leaves two hammers for three covers, too few to finish, and the next strike
        // leaves one. The page still stays open, and only closing it ends the event.
        Assert.Equal((true, 1), (IsOpen(UIFormType.BabyCareMainDialog), Care.GetHammerCount()));
        game.Play("tap CloseButton, gone BabyCareMainDialog, wait 2");
        Assert.False(Care.IsEnable);
    }

    /// <summary>
    /// The fifth case has 25 covers, so 24 hammers still want one more and 25 do not. In the
    /// fourth, even 99 are not too many, because another case follows.
    /// </summary>
    [Theory]
    [InlineData("baby 4, baby-hammers 99", true)]
    [InlineData("baby 5, baby-hammers 24", true)]
    [InlineData("baby 5, baby-hammers 25", false)]
    [InlineData("baby 6, baby-hammers 0", false)]
    public void A_win_brings_hammers_only_while_a_cover_is_left_for_them(string situation, bool wanted)
    {
        Apply(situation);
        Assert.Equal(wanted, new BabyCareLevels().BookWin(new WonLevel(40, 0, 0, Doubled: false)) is not null);
    }

    [Fact]
    public void A_record_that_makes_no_sense_gives_the_turn_up()
    {
        Care.Data.currentStage = 9;
        // Adds no hammers; the call is there to have the changed record saved before the restart.
        Care.AddHammerCount(0);
        Host.Step();
        game.App.Store.SetString(BabyCareManager.KEY_BABY_CARE_DATA + ".spare", "{ torn");
        Restart();
        // The unreadable record is logged as an error, which is expected here and must not fail
        // the test.
        ExpectedErrors = game.App.Log.Errors;
        Assert.Equal((-1, false), (Care.GetCurrentStage(), Rotation.NowIsActivity(ActivityName.BabyCare)));
        BabyCareMainDialog.Open(isEnQueue: false);
        Host.Run(1);
        Assert.False(IsOpen(UIFormType.BabyCareMainDialog));
    }
}
