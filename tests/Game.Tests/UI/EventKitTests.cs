/*
 * Tests how level events book a win, show its gain and let the player go home, together with the
 * entry, ladder and reward step they use. A win goes through LevelWin.Book to the features in
 * LevelEvents, each of which may return a show that has to call its done callback. ShowReward then
 * plays those shows, opens the dialogs and reports its own end. The shared list of heard words
 * records that order.
 */
namespace Game.Tests.UI;

public sealed class EventKitTests : HomeGame
{
    /// <summary>
    /// A level event whose answers the test supplies. Booking returns the show to play later, or
    /// null for none; the way home calls done at once unless AtHome is replaced.
    /// </summary>
    private sealed class Feature(Func<WonLevel, GainShow?> book, List<string>? heard = null) : ILevelEvent
    {
        public Action<Action> AtHome { get; init; } = static done => done();

        public GainShow? BookWin(WonLevel win) => book(win);

        public void ComeHome(bool won, Action done) => AtHome(done);

        public void OpenDialogs() => heard?.Add("dialogs");
    }

    /// <summary>
    /// Goals are counted per step, so the steps are reached at 5, 15 and 35 points in total.
    /// </summary>
    private static readonly RewardLadder Ladder = new(
    [
        new LadderStep(5, [new RewardItem(Constant.Item.Coin, 100)]),
        new LadderStep(10, [new RewardItem(Constant.Item.Coin, 20)]),
        new LadderStep(20, [new RewardItem(Constant.Item.Coin, 3)]),
    ]);

    private static void Win(bool isRestartApp = false) => new LevelWin { Level = 1, Coins = 10 }.Book(isRestartApp);

    [Fact]
    public void A_win_is_booked_at_once_and_its_entry_shows_the_old_count_until_the_gain_has_landed()
    {
        var (entry, points, heard) = (Show<HomeEntry>("kit/HomeEntry"), 18, new List<string>());
        entry.Show(new EntryState(points, 25));
        LevelEvents.Instance.All.Add(new Feature(_ =>
        {
            // Points rise while the win is booked; the returned show only animates what has
            // already been counted.
            points += 10;
            return done => entry.ShowGain(entry.Rest, 10, doubled: false, done);
        }, heard));

        Win();
        Assert.Equal(28, points);
        // 28 points fill the first step of 25 and leave 3 of 40 on the next. The entry must hold
        // this state back and stay at 18/25 until the gain is played.
        entry.Show(new EntryState(points - 25, 40, Step: 1));
        Host.Run(5);
        Assert.Equal("18/25", entry.Bar.Count!.Text);

        TileGameRewardsHelper.Instance.ShowReward(() => heard.Add(entry.Bar.Count.Text));
        Assert.True(Host.RunUntil(() => entry.Bar.Count.Text == "25/25", 8));
        Host.Run(3);
        // The dialogs come before the final callback, and by then the entry has moved on to the
        // state held back.
        Assert.Equal(["dialogs", "3/40"], heard);
    }

    [Fact]
    public void A_win_that_is_booked_at_the_next_start_counts_and_leaves_no_show_waiting()
    {
        var booked = 0;
        LevelEvents.Instance.All.Add(new Feature(win =>
        {
            booked = win.Level;
            return done => done();
        }));
        var before = SavedRecord.Write(UserLayerManager.Instance.Data);
        // Booked at a restart, the win still changes the saved data, but the show the feature
        // returns must not be left waiting.
        Win(isRestartApp: true);
        Assert.NotEqual(before, SavedRecord.Write(UserLayerManager.Instance.Data));
        Assert.Equal((1, false), (booked, LevelEvents.Instance.GainsOnTheirWay));
    }

    [Fact]
    public void Events_that_fail_or_report_twice_neither_stop_nor_hurry_the_others()
    {
        var (features, heard) = (LevelEvents.Instance.All, new List<string>());
        ExpectedErrors = 1;
        game.App.Log.Printed = LogLevel.Off;
        features.Add(new Feature(_ => throw new InvalidOperationException()));
        // Adding the delegate to itself calls done twice; the second call must not be taken for
        // the slow event's answer.
        features.Add(new Feature(_ => done => (done + done)()));
        features.Add(new Feature(_ => done => Motion.After(3, (() => heard.Add("slow")) + done), heard));
        Win();
        TileGameRewardsHelper.Instance.ShowReward(() => heard.Add("end"));
        Host.Run(8);
        Assert.Equal(["slow", "dialogs", "end"], heard);
    }

    [Fact]
    public void An_event_that_fails_or_answers_twice_on_the_way_home_locks_nobody_out()
    {
        ExpectedErrors = 1;
        game.App.Log.Printed = LogLevel.Off;
        // Put in front, so the events already listed have to be reached after the failure and the
        // double answer.
        LevelEvents.Instance.All.InsertRange(0,
        [
            new Feature(static _ => null) { AtHome = static _ => throw new InvalidOperationException() },
            new Feature(static _ => null) { AtHome = static done => (done + done)() },
        ]);
        var arrivals = 0;
        LevelEvents.Instance.ComeHome(won: false, () => arrivals++);
        Assert.Equal(1, arrivals);
    }

    [Theory]
    [InlineData("plays")]
    [InlineData("is hidden")]
    [InlineData("is destroyed")]
    [InlineData("never ends")]
    [InlineData("is overtaken")]
    public void An_entry_reports_exactly_once(string fate)
    {
        var (entry, reports) = (Show<HomeEntry>("kit/HomeEntry"), 0);
        // This motion lasts 1000 seconds, so a report within the ten run below cannot come from
        // its end.
        if (fate == "never ends") entry.Play(() => reports++, () => Motion.Sequence().Wait(1000));
        else entry.ShowGain(entry.Rest, 100, doubled: true, () => reports++);
        Host.Run(.5f);
        Assert.Equal(0, reports);
        if (fate == "is hidden") entry.Node.Active = false;
        if (fate == "is destroyed") entry.Node.Destroy();
        if (fate == "is overtaken") entry.ShowPlusOne(() => { });
        Host.Run(10);
        Assert.Equal(1, reports);
    }

    /// <summary>
    /// 34 points lie 19 beyond the 15 that reach step 2. Points below zero count as none, and 99
    /// stays at the full last step, 20 of 20.
    /// </summary>
    [Theory]
    [InlineData(-3, 0, 0, 5)]
    [InlineData(5, 1, 0, 10)]
    [InlineData(34, 2, 19, 20)]
    [InlineData(99, 3, 20, 20)]
    public void Points_stand_on_their_step(int points, int reached, int count, int goal) =>
        Assert.Equal((reached, count, goal), Ladder.Locate(points));

    [Fact]
    public void A_step_pays_once_and_only_when_it_is_reached()
    {
        var (view, paid) = (Show<LadderView>("kit/Ladder"), new List<int>());
        var before = ProxyManager.userProxy.Model.CoinCount;
        view.Show(Ladder, 15, paid, step => Ladder.Pay(15, paid, "test", step));
        Host.Step();
        // With 15 points step 1 pays its 20 coins on the first tap. The repeated tap finds it in
        // the paid list, and step 2 would need 35 points.
        foreach (var step in (int[])[1, 1, 2]) Host.Tap(view.Cells[step].Node);
        Assert.Equal(before + 20, ProxyManager.userProxy.Model.CoinCount);

        // At 35 points steps 0 and 2 are still unpaid; their 100 and 3 coins come back as a single
        // reward.
        Assert.Equal(103, Ladder.Pay(35, paid, "test").Single().rewardNum);
        Assert.Empty(Ladder.Pay(35, paid, "test"));
        Assert.Equal(before + 123, ProxyManager.userProxy.Model.CoinCount);
    }
}
