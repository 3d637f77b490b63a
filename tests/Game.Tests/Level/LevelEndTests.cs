/*
 * Brings levels to an end by a win, a loss, a continue or an early exit, and checks what that does
 * to lives, coins, diamonds, streaks and open dialogs. A test starts a board directly or enters
 * from the home screen, then drives dialogs with Press and Await and lets game time pass with
 * Host.Run. Some tests write counters into Scene.gameState instead of playing for them. xUnit
 * creates the class anew for each test case, so each has its own Player, whose disposal is part of
 * the check.
 */
namespace Game.Tests.Level;

public sealed class LevelEndTests : IDisposable
{
    private const UIFormType Offer = UIFormType.MatchGameAddStepDialog, Win = UIFormType.LevelSuccessRewardDialog,
        Quit = UIFormType.QuitGameDialog;
    /// <summary>
    /// The tests that use this board never tap it; they move counters, the limit or the clock
    /// themselves.
    /// </summary>
    private const string Idle = "r r b b g / g y b y g / g y y r r / b b g g y";

    private readonly Player player = new();

    private MatchGameScene Scene => player.Scene;

    /// <summary>
    /// Player.Dispose asserts that the log holds no errors, so a test whose own assertions passed
    /// can still fail here.
    /// </summary>
    public void Dispose() => player.Dispose();

    [Fact]
    public void The_last_move_can_win_and_a_win_answers_the_open_question_whether_to_leave()
    {
        var level = Player.OneTapLevel();
        // With a single move, the winning tap also uses up the limit, so the win has to take
        // precedence over running out of moves.
        level.limit = 1;
        level.position = LevelPosition.SuperHard;
        BoosterHelper.AddTimelimitBoardBooster(BoosterType.DoubleReward, 60);
        player.Board.Start(level, number: 49).Tap(0, 0);
        Scene.OpenQuitGameDialog();

        player.Await(Win);
        // The win is already on show, so this late failure must change nothing: no life goes, no
        // loss is counted and the streak stands at 1.
        Scene.LevelFail(backMain: true);
        Assert.True(TileEntryManager.InTileGame);
        // A new player starts with 100 coins and no diamonds, so this win has added 350 coins and
        // 10 diamonds.
        Assert.Equal(new Standing(Level: 50, Lives: 5, Coins: 450, Diamonds: 10, Losses: 0), player.Standing);
        Assert.Equal(1, ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessCount);
    }

    [Fact]
    public void A_win_closes_the_sale_of_a_tool_and_the_shop_behind_it()
    {
        player.Board.Start(Player.OneTapLevel(), number: 33).Tap(0, 0);
        player.Host.Tap(Scene.gameUi.GetBottomBooster(BoosterType.Bomb).Node);
        // Long enough for the purchase dialog to open and short enough for the win to be still
        // pending; Single below throws if the dialog isn't there.
        player.Host.Run(.1f);
        // The player owns no diamonds, so the purchase leads to the shop and two dialogs lie over
        // the level when the win comes.
        GameEntry.UI.GetForms<BuyBoosterDialog>().Single().diamondButton.Click();
        Assert.True(Player.Sees(UIFormType.ShopDialog));
        player.Await(Win);
        Assert.False(Player.Sees(UIFormType.ShopDialog) || Player.Sees(UIFormType.BuyBoosterDialog));
    }

    [Fact]
    public void Who_leaves_while_the_last_pieces_of_met_goals_still_move_has_won()
    {
        player.Apply("level 41, rush 4 Coin");
        player.Board.Start(Player.OneTapLevel(), number: 41);
        // The goal asks for 2 red candies, so writing 2 here meets it without a tap.
        Scene.gameState.collectedCandies[CandyColor.Red] = 2;
        // At this level and with the rush running the question can have several pages, so the loop
        // confirms until the dialog is gone.
        Scene.OpenQuitGameDialog();
        while (Player.Sees(Quit)) player.Press(Quit, "ConfirmButton", taps: 1);
        player.Await(Win);
        // The exit counts as a win: the level goes from 41 to 42, the rush from 4 to 5, and no
        // life is lost.
        Assert.Equal((42, 5, 5),
            (player.Standing.Level, player.Standing.Lives, CoinRushManager.Instance.CurrentLevel));
    }

    [Fact]
    public void The_first_levels_present_is_paid_once_and_leads_home_once()
    {
        player.Board.Start(Player.OneTapLevel()).Tap(0, 0);
        var returns = 0;
        // The event serves as the sign of a return home, so a second return would raise the count
        // to 2.
        EventManager.Instance.AddEventListener(Constant.Event.UpdateRoomAudio, _ => returns++);
        player.Press(Win, "BtnAd");
        // Tapped while the present is still being paid; the dialog must stay and the way home must
        // not start a second time.
        player.Host.Tap(player.Find(Win, "BtnHome"));
        Assert.True(Player.Sees(Win));

        player.AwaitHome();
        // Three more seconds let a late second payment or return show up before the counts are
        // compared.
        player.Host.Run(3);
        Assert.Equal((125, 1), (player.Standing.Diamonds, returns));
    }

    [Fact]
    public void Diamonds_buy_ever_dearer_continues_and_each_is_paid_once()
    {
        var level = LevelConfigManager.Instance.LoadCandyLevelConfig(1).DeepCopy();
        // The extra 999 puts the goal out of reach, so running out of moves can't turn into a win;
        // the copy keeps the change out of the loaded config.
        level.goals[0].AddAmount(999);
        player.Board.Start(level, number: 21);
        ProxyManager.userProxy.AddDiamond(3000, notify: true);
        PuzzleMatchManager.CurrentLevelFailTime = 4;
        // The first continue costs 900, from 3000 to 2100, and the second 1900, from 2100 to 200.
        foreach (var (moves, diamondsLeft) in new[] { (16, 2100), (20, 200) })
        {
            player.RunOutOfMoves();
            player.Press(Offer, "PlayOnButton");
            // While the diamonds fly, the offer can't be closed.
            if (Player.Sees(Offer)) player.Host.Tap(player.Find(Offer, "CloseButton"));
            player.Await(() => Scene.CheckProcedure(GameProcedure.Playing), "the continue");
            Assert.Equal((moves, diamondsLeft), (Scene.currentLimit, player.Standing.Diamonds));
        }

        player.RunOutOfMoves();
        // The 200 diamonds left don't pay for a third continue, so the button opens the shop;
        // closing it leads back to the offer with nothing spent.
        player.Press(Offer, "PlayOnButton");
        player.Press(UIFormType.ShopDialog, "CloseButton");
        player.Await(() => !Player.Sees(UIFormType.ShopDialog), "the offer");
        Assert.Equal((200, 5), (player.Standing.Diamonds, player.Standing.Lives));
        // Turning the offer down is what costs the life, and the goal dialog then invites another
        // try.
        player.Press(Offer, "CloseButton");
        player.Await(UIFormType.LevelGoalDialog);
        Assert.Equal(4, player.Standing.Lives);
    }

    [Fact]
    public void Each_offer_shows_what_the_goals_that_are_open_by_then_still_ask_for()
    {
        var level = BoardText.Parse(Idle);
        level.goals =
        [
            new CollectCandyGoal { candyType = CandyColor.Red, amount = 50 },
            new CollectCandyGoal { candyType = CandyColor.Blue, amount = 40 },
        ];
        player.Board.Start(level);
        // 50 less 7 leaves 43, and 40 less 0 leaves 40.
        Assert.Equal("43 40", Offered(red: 7, blue: 0));
        player.Press(Offer, "PlayOnButton");
        player.Await(() => Scene.CheckProcedure(GameProcedure.Playing), "the free continue");
        // Red still lacks 50 less 47, which is 3; blue has its 40 and is no longer listed.
        Assert.Equal("3", Offered(red: 47, blue: 40));

        // Writes the counts, opens the offer and reads the amounts as one text. The second call
        // needs the level to be playing again, hence the wait for the continue before it.
        string Offered(int red, int blue)
        {
            Scene.gameState.collectedCandies[CandyColor.Red] = red;
            Scene.gameState.collectedCandies[CandyColor.Blue] = blue;
            Scene.OpenNoMovesOrTimePopup();
            var goals = player.Find(Offer, "Goals").FindAll<GoalUiElement>();
            return string.Join(' ', goals.Select(static goal => goal.amountText.Text));
        }
    }

    [Fact]
    public void Unlimited_lives_that_end_before_another_try_lead_to_the_lives_and_the_next_life_back_into_the_level()
    {
        const UIFormType Lives = UIFormType.RefillLiveDialog;
        // Takes all 5 lives of the new player, so that just the 600 seconds of unlimited lives let
        // the level start.
        ProxyManager.userProxy.AddLive(-5);
        EnergyCDManager.Instance.StartLifeNotConsumeCountDown(600);
        player.StartLevel();
        Scene.OpenQuitGameDialog();
        // Leaving costs no life during that time, so the dialog shows no broken heart.
        Assert.False(player.Find(Quit, "BrokenHeart").Active);
        player.Press(Quit, "ContinueButton");
        player.GiveUp();
        player.Await(UIFormType.LevelGoalDialog);

        // Uses up the whole countdown while the goal dialog is open, so the press on play meets a
        // player with 0 lives.
        player.Apply("later 600s");
        player.Press(UIFormType.LevelGoalDialog, "PlayButton");
        player.Await(Lives);
        Assert.False(player.Find(Lives, "playButton").Active);

        player.Apply("later 900s");
        player.Press(Lives, "playButton");
        player.Await(() => Scene.CheckProcedure(GameProcedure.Playing), "the level");
        // A life has come back within the 900 seconds, and entering the level has not taken it.
        Assert.Equal(1, player.Standing.Lives);
    }

    [Fact]
    public void An_offer_is_taken_once_and_advertisements_cost_diamonds_from_the_third_on()
    {
        player.Board.Start(Idle);
        ProxyManager.userProxy.AddDiamond(1000, notify: true);
        // The six rounds cost 0, 0, 100, 200, 300 and 300 diamonds, so the surcharge stops growing
        // at 300.
        foreach (var diamondsLeft in new[] { 1000, 1000, 900, 700, 400, 100 })
        {
            // An offer can be taken once, so each round needs a new one; of the four calls below
            // the first alone counts, which gives 4 moves and costs no life.
            var (offer, before) = (new ContinueOffer(Scene), Scene.currentLimit);
            offer.TakeForAd();
            offer.TakeForAd();
            offer.TakeForDiamonds();
            offer.TryAgain();
            player.Host.Run(3);
            Assert.Equal((before + 4, diamondsLeft, 5),
                (Scene.currentLimit, player.Standing.Diamonds, player.Standing.Lives));
        }
        new ContinueOffer(Scene).TakeForDiamonds();
        player.Host.Run(3);
        // A new start forgets the six advertisements: the surcharge is back at 0 and the price is
        // 900, the same as for a first continue.
        player.Board.Start(Idle);
        var next = new ContinueOffer(Scene);
        Assert.Equal((900, 0), (next.Price, next.AdSurcharge));
    }

    [Fact]
    public void More_moves_on_a_time_level_fill_the_clock_without_making_it_faster()
    {
        var level = BoardText.Parse(Idle);
        level.limitType = LimitType.Time;
        level.limit = 30;
        player.Board.Start(level);
        player.Host.Run(5);
        Scene.Continue(5);
        player.Host.Run(9.5f);
        // 30 seconds less the 14.5 that pass, plus the 5 added, is about 20. A second countdown
        // running beside the first would take some 9 more.
        Assert.Equal(20, Scene.currentLimit);
    }

    [Fact]
    public void The_clock_of_a_time_level_stands_while_the_menu_is_open()
    {
        var level = BoardText.Parse(Idle);
        level.limitType = LimitType.Time;
        level.limit = 30;
        player.Board.Start(level);
        Scene.topBarUI.OnSettingBtnClick();
        // Gives the menu a second to open before the remaining time is read.
        player.Host.Run(1);
        var left = Scene.currentLimit;
        player.Host.Run(5);
        Assert.Equal(left, Scene.currentLimit);
        // The same call closes the menu; from here the clock loses just the 5 seconds that follow
        // and doesn't catch up on those spent in the menu.
        Scene.topBarUI.OnSettingBtnClick();
        player.Host.Run(5);
        Assert.Equal(left - 5, Scene.currentLimit);
    }

    [Fact]
    public void Moves_that_are_still_counted_up_do_not_wake_a_level_that_was_left()
    {
        player.Board.Start(Idle);
        Scene.Continue(5);
        Scene.LevelFail(backMain: true);
        // The added moves are still being counted up when the level fails; two seconds let that
        // finish, and it must not set the level playing again.
        player.Host.Run(2);
        Assert.True(Scene.IsGameFinish());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_level_is_given_up_or_left_through_all_pages_of_what_that_costs(bool isOutOfMoves)
    {
        // The rush and the streak are further things to lose, so both ways out pass through more
        // pages, yet together they cost one life.
        player.Apply("level 41, rush 4 Coin");
        ConsecutiveSuccessHelper.Instance.AddSuccessCount(3);
        player.StartLevel();
        if (isOutOfMoves) player.GiveUp();
        else player.QuitLevel();
        Assert.Equal(4, player.Standing.Lives);
    }

    [Fact]
    public void Leaving_shows_the_wins_in_a_row_first_and_staying_costs_nothing()
    {
        player.Board.Start(BoardText.Parse(Idle), number: 60);
        ConsecutiveSuccessHelper.Instance.AddSuccessCount(3);
        // Staying comes first because leaving ends the level; it keeps 5 lives and 3 wins, while
        // leaving makes them 4 and 0.
        foreach (var (answer, lives, wins) in new[] { ("ContinueButton", 5, 3), ("ConfirmButton", 4, 0) })
        {
            Scene.OpenQuitGameDialog();
            // The events that run at this level have their pages first.
            do player.Press(Quit, "ConfirmButton", taps: 1);
            while (!player.Find(Quit, "WinsBar").Alive());
            Assert.True(player.Find(Quit, "WinsBar").ActiveInTree);
            player.Press(Quit, answer, taps: 1);
            // A dialog that is on its way out takes no other answer.
            if (Player.Sees(Quit)) player.Host.Tap(player.Find(Quit, "ConfirmButton"));
            player.Host.Run(1);
            // The lives also tell whether the player is still in the level: 5 belongs to the round
            // that stays.
            Assert.Equal((lives, wins, lives == 5),
                (player.Standing.Lives, ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessCount,
                    TileEntryManager.InTileGame));
        }
    }

    [Fact]
    public void A_chosen_booster_goes_into_the_level_and_stays_chosen()
    {
        PuzzleMatchManager.CurrentLevel = 7;
        player.PressLevelButton();
        player.Press(UIFormType.LevelGoalDialog, "Booster3", taps: 1);
        player.PressPlay();
        player.FollowLesson();
        player.Await(() => Scene.tiles.Exists(tile => tile is CandyColorBomb), "the booster");
        // Booster3 is the color bomb: its stock has dropped to 2, while the round bombs that were
        // not chosen stay at 3.
        Assert.Equal((3, 2), (BoosterHelper.GetStock(BoosterType.BoardRoundBomb),
            BoosterHelper.GetStock(BoosterType.BoardColorBomb)));

        player.QuitLevel();
        player.PressLevelButton();
        // Leaving the level doesn't clear the choice, so the next goal dialog opens with it
        // selected.
        Assert.True(player.Find(UIFormType.LevelGoalDialog, "Booster3").Get<BoardBoosterBtn>()!.IsSelected);
    }

    [Fact]
    public void The_gift_bar_moves_from_the_count_seen_last_and_its_explanation_starts_with_the_chosen_booster()
    {
        const UIFormType Start = UIFormType.LevelGoalDialog;
        PuzzleMatchManager.CurrentLevel = 50;
        ConsecutiveSuccessHelper.Instance.AddSuccessCount(2);
        string Count() => player.Find(Start, "ProgressText").Get<Label>()!.Text;
        player.Press(UIFormType.MainPageUI, "3MatchBtn", taps: 1);
        // Two wins are already counted, but the dialog has not shown them yet, so the bar starts
        // from 0.
        Assert.Equal("0/5", Count());
        // Lets the bar reach 2; the next opening then starts from that count.
        player.Host.Run(1.2f);
        player.Press(Start, "CloseButton", taps: 1);
        player.Press(UIFormType.MainPageUI, "3MatchBtn", taps: 1);
        Assert.Equal("2/5", Count());

        player.Press(Start, "Booster3", taps: 1);
        player.Press(Start, "SuccesProgress", taps: 1);
        player.Press(UIFormType.ConsecutiveSucsDetailDialog, "PlayButton");
        // The booster was chosen in the goal dialog but play is pressed in the explanation, so the
        // falling stock proves that the choice was carried over.
        player.Await(() => BoosterHelper.GetStock(BoosterType.BoardColorBomb) == 2, "the booster");
    }

    [Fact]
    public void A_level_is_entered_also_without_the_hub()
    {
        // Without the hub, entering can't lean on its page; leaving the level must nevertheless
        // bring the page up.
        GameEntry.UI.CloseUIForm(UIFormType.MainPageUI);
        TileEntryManager.Instance!.EnterGame();
        player.Await(() => Scene.CheckProcedure(GameProcedure.Playing), "the level");
        player.QuitLevel();
        Assert.True(Player.Sees(UIFormType.MainPageUI));
    }

    [Fact]
    public void The_share_of_the_goals_counts_no_more_than_each_asks_for()
    {
        var level = Player.OneTapLevel();
        level.goals.Add(new CollectCandyGoal { candyType = CandyColor.Orange, amount = 7 });
        level.goals.Add(new CollectCoinGoal());
        player.Board.Start(level);
        Scene.gameState.collectedCandies[CandyColor.Red] = 25;
        Scene.gameState.collectedCandies[CandyColor.Orange] = 1;
        // Red counts for the 2 asked for and not for 25, orange for 1. That is 3 of 10, where the
        // goals ask for 2, 7 and, for the coins, 1.
        Assert.Equal(.3f, Scene.CalculateTargetRate());
    }

    [Fact]
    public void What_was_gathered_for_the_town_is_told_in_pearls_and_not_in_their_boxes()
    {
        var level = Player.OneTapLevel();
        level.goals.Add(new CollectSpecialBlockGoal { specialBlockType = SpecialBlockType.PearlBox, amount = 3 });
        player.Board.Start(level);
        Scene.gameState.collectedSpecialBlocks[SpecialBlockType.PearlBox] = 2;
        // Two boxes are told as 10 pearls, five for each box.
        Assert.Equal(10, Scene.GetGoalCount(TownletMatchGameLevelHelper.MatchGameGoalsType.PearlBox));
    }
}
