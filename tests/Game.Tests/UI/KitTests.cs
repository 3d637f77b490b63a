/*
 * Tests the shared parts that dialogs are built from: hosted panels, toasts, rewards, countdowns,
 * price buttons, saved records and questions. Most tests show one part, move time or tap through
 * the host, and compare the outcome with the player's purse or a list of callbacks. A few reach
 * further, as the one that starts the game afresh and compares the player's whole state.
 */
namespace Game.Tests.UI;

public sealed class KitTests : HomeGame
{
    private sealed class SampleDialog : PanelDialog<SamplePanel>;

    private sealed class SamplePanel : DialogPanel
    {
        public int Ticks, Closings;

        public override void OnOpen(object? userData)
        {
            // One timer belongs to the panel and one to its dialog, both adding to Ticks, so one
            // second gives two ticks.
            Every(1, () => Ticks++);
            Dialog.Every(1, () => Ticks++);
        }

        public override void OnClosed() => Closings++;
    }

    private sealed class Score
    {
        public int Round;
    }

    private static UserModel Purse => ProxyManager.userProxy.Model;

    [Fact]
    public void A_hosted_panel_closes_by_its_button_and_its_timers_end_with_it()
    {
        // The template is built in code: a dialog, a panel under it and a button named
        // CloseButton, which the test never wires up itself.
        game.App.Templates.Register(AssetUtility.GetUIPrefab("Sample"), node =>
        {
            node.Add<SampleDialog>();
            var panel = new Node("Panel", node).Add<SamplePanel>();
            var close = new Node("CloseButton", panel.Node) { Size = new Vector2(44) };
            close.Add<Image>();
            close.Add<Button>();
        });
        for (var opening = 1; opening <= 2; opening++)
        {
            GameEntry.UI.OpenOnce("Sample");
            var panel = GameEntry.UI.GetForms<SampleDialog>().Single().Panel;
            Host.Run(1.2f);
            Host.Tap("CloseButton");
            Host.Run(3);
            Assert.Empty(GameEntry.UI.GetForms<SampleDialog>());
            // 1.2 seconds give two ticks per opening, and the 3 seconds after closing add none.
            // The counts run on to 4 and 2 in the second round because the same panel is used
            // again.
            Assert.Equal((2 * opening, opening), (panel.Ticks, panel.Closings));
        }
    }

    [Fact]
    public void A_second_toast_takes_the_place_of_the_first_and_gets_its_full_time()
    {
        UIManager.Toast("First");
        Host.Run(1.5f);
        UIManager.Toast("Second");
        // Three seconds in, the first toast's time is over, but the second has been shown for only
        // 1.5 seconds.
        Host.Run(1.5f);
        Assert.Equal("Second", GameEntry.UI.GetForms<GlobalToast>().Single().txt.Text);
    }

    [Fact]
    public void Two_gifts_are_granted_at_once_and_shown_in_turn()
    {
        var (coins, closed) = (Purse.CoinCount, new List<int>());
        foreach (var gift in (int[])[10, 20]) CommonRewardDialog.ShowDialog(0, gift, "test", () => closed.Add(gift));
        // Both gifts are in the purse before a popup has been answered; the popups only show them.
        Assert.Equal(coins + 30, Purse.CoinCount);
        foreach (var text in (string[])["+10", "+20"])
        {
            // Single would fail if both popups stood at once, so the second has to wait for the
            // first to close.
            Host.Run(1);
            var popup = GameEntry.UI.GetForms<CommonRewardDialog>().Single();
            Assert.Equal(text, popup.TxtCoinCount.Text);
            Host.Tap(popup.TapToContinue.Node);
            Host.Run(2.5f);
        }
        Assert.Equal([10, 20], closed);
    }

    /// <summary>
    /// 86400 seconds are one day exactly, and one second less falls back to the clock. Hours do not
    /// roll over into days: 93789 = 26 * 3600 + 3 * 60 + 9. Time that has run out stays at zero.
    /// </summary>
    [Theory]
    [InlineData(CountdownStyle.Days, 86400, "1d0h")]
    [InlineData(CountdownStyle.Days, 86399, "23:59:59")]
    [InlineData(CountdownStyle.Days, 2998, "00:49:58")]
    [InlineData(CountdownStyle.Days, -5, "00:00:00")]
    [InlineData(CountdownStyle.SpacedDays, 90061, "1d 1h")]
    [InlineData(CountdownStyle.SpacedDays, 86399, "23:59:59")]
    [InlineData(CountdownStyle.Hours, 93789, "26:03:09")]
    [InlineData(CountdownStyle.Minutes, 3600, "60:00")]
    [InlineData(CountdownStyle.Shortest, 90061, "1d 1h")]
    [InlineData(CountdownStyle.Shortest, 2998, "49:58")]
    [InlineData(CountdownStyle.Shortest, 59, "59s")]
    public void A_countdown_is_written_in_its_style(CountdownStyle style, int seconds, string text)
    {
        var timer = Show<CountdownLabel>("kit/Countdown");
        timer.Style = style;
        timer.Follow(() => seconds);
        Assert.Equal(text, timer.Time!.Text);
    }

    [Fact]
    public void A_countdown_follows_a_jump_of_the_date_and_ends_once_while_it_is_shown()
    {
        var (timer, ends) = (Show<CountdownLabel>("kit/Countdown"), 0);
        timer.EndedKey = "20069";
        timer.Until(TimeUtils.Now.AddDays(2), () => ends++);
        // Hidden while the date jumps past its end, the label must keep the end to itself until it
        // is shown again, and then report it once.
        timer.Node.Active = false;
        game.App.Clock.ShiftDate(TimeSpan.FromDays(3));
        Host.Run(1);
        Assert.Equal(0, ends);
        timer.Node.Active = true;
        Host.Run(2);
        Assert.Equal((1, "Over"), (ends, timer.Time!.Text));
    }

    /// <summary>
    /// 250 diamonds would cover the price twice, yet two taps take 100 only once. With 99 nothing
    /// is taken, and each tap reports the lack.
    /// </summary>
    [Theory]
    [InlineData(250, 150, "paid")]
    [InlineData(100, 0, "paid")]
    [InlineData(99, 99, "lacking lacking")]
    public void Two_taps_on_a_price_pay_at_most_once(int purse, int left, string heard)
    {
        var (buy, calls) = (Show<PriceButton>("kit/Price"), new List<string>());
        Purse.DiamondCount = purse;
        buy.AskDiamonds(100, () => calls.Add("paid"), () => calls.Add("lacking"));
        Host.Step();
        Host.Tap(buy.Node, 2);
        Assert.Equal((left, heard), (Purse.DiamondCount, string.Join(' ', calls)));
    }

    /// <summary>
    /// The second text is cut off and cannot be read; the third can, but fails the check that Round
    /// is above zero. Both give way to the default record, while the raw text is kept under
    /// "score.broken".
    /// </summary>
    [Theory]
    [InlineData("{\"Round\":3}", 3, false)]
    [InlineData("{\"Round\":", 1, true)]
    [InlineData("{\"Round\":-4}", 1, true)]
    public void A_record_that_is_of_no_use_is_kept_aside(string text, int round, bool aside)
    {
        game.App.Store.SetString("score", text);
        var score = new Saved<Score>("score", () => new Score { Round = 1 }, record => record.Round > 0);
        Assert.Equal((round, aside ? text : ""), (score.Value.Round, game.App.Store.GetString("score.broken")));
    }

    [Fact]
    public void Starting_afresh_leaves_nothing_of_the_player()
    {
        // Taken before anything is changed, as the measure for the state after the restart.
        var fresh = State();
        ProxyManager.userProxy.AddCoin(777);
        PuzzleMatchManager.CurrentLevel = 40;
        UserLayerManager.Instance.OnLevelSuccess(TimeUtils.Now);
        ItemManager.Instance.GetRewards(Rewards("105 106 107"), "test", true);
        Host.Run(1);
        // Makes sure the changes above show up in State; otherwise the comparison below would
        // prove nothing.
        Assert.NotEqual(fresh, State());
        GameStart.StartAfresh();
        Host.Step();
        game.Enter();
        Assert.Equal((fresh, SceneType.StoryScene), (State(), MainController.CurSceneType));

        // Written out as text, so the nested data is compared by content and not by reference.
        static string State() => SavedRecord.Write(new object[]
        {
            Purse.CoinCount, PuzzleMatchManager.instance.lastSelectedLevel, UserLayerManager.Instance.Data,
            Enum.GetValues<BoosterType>().Select(BoosterHelper.GetTimelimitBoardBooster).ToArray(),
        });
    }

    [Theory]
    [InlineData(false, "yes")]
    [InlineData(true, "no")]
    public void Escape_declines_a_question_or_gives_its_only_answer(bool canDecline, string expected)
    {
        var answers = "";
        // Without a callback for "No" the question has a single answer, and Escape gives that one.
        UICommonDialog.Ask(CommonDialogData.Create("Shall we?", "Yes", () => answers += "yes", "No",
            canDecline ? () => answers += "no" : null));
        Host.Run(.5f);
        Host.PushKey(Key.Escape);
        Host.Run(.5f);
        Assert.Equal((expected, 0), (answers, GameEntry.UI.GetForms<UICommonDialog>().Length));
    }
}
