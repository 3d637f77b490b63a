/*
 * Checks how several priced reward units are chosen, loaded, retried and reported. The tests take
 * the provider's part: loads notes what the controller asks for, held says which units are ready,
 * and Arrive reports a finished load. Run moves the time on, so waits and the order of loads can
 * be checked to the second.
 */
namespace Game.Tests.Ads;

public sealed class MultiCallTests : HomeGame
{
    private readonly List<string> loads = [];
    private readonly HashSet<string> held = [];

    /// <summary>
    /// Built at the first use and then kept, so all calls in a test meet the same state. The prefix
    /// is cut from the label, so "REWARD_80" is noted as "80".
    /// </summary>
    private MultiCallRewardController Units => field ??=
        new(AdManager.Instance, held.Contains, id => loads.Add(AdsTuKey.GetAdUnitLabel(id)["REWARD_".Length..]));

    [Fact]
    public void The_window_lies_three_and_five_steps_above_the_plain_unit()
    {
        (double Ecpm, string Window)[] cases =
            [(0, "20 8"), (2, "30 12"), (20, "200 80"), (35, "200 120"), (40, "200"), (200, ""), (-1, ""),
                (double.NaN, "")];
        // Above 40 lie 80, 120 and 200: the third step is 200, and the fifth runs past the end,
        // falls on 200 too and is listed once. Above 200 there is nothing, and a negative or NaN
        // value also gives an empty window.
        foreach (var (ecpm, window) in cases)
            Assert.Equal(window.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Id),
                SoarWindowCalculator.Select(AdsTuKey.PricedAdUnits, ecpm, [3, 5], out _));
        // This window is three neighbouring units, cheapest first. Near the top it is kept inside
        // the list, so 150 still gives three.
        Assert.Equal([Id("12"), Id("20"), Id("30")], AdsTuKey.GetRewardWindowForSEcpm(8));
        Assert.Equal([Id("80"), Id("120"), Id("200")], AdsTuKey.GetRewardWindowForSEcpm(150));
    }

    [Fact]
    public void Remote_units_are_taken_whole_or_not_at_all()
    {
        static string Config(string positions, string plain, string priced) =>
            $$"""
            {"max_soar_window_positions": [{{positions}}],
             "reward_default_aid": "{{plain}}", "reward_priced_aids": [{{priced}}]}
            """.Replace('\'', '"');
        const string One = "{'aid':'a','v':12.5}";
        Assert.True(AdsTuKey.ApplySoarConfig(Config("3", "s", One + ",{'aid':'b','v':2}")));
        string[] refused =
        [
            "", "{", "[]", "null", "{}", Config("5,3", "s", One), Config("3,3", "s", One), Config("0", "s", One),
            Config("3", " ", One),
            Config("3", "a", One), Config("3", "s", ""), Config("3", "s", "null"), Config("3", "s", $"{One},{One}"),
            Config("3", "s", "{'aid':'a','v':0}"), Config("3", "s", "{'v':1}"),
        ];
        Assert.DoesNotContain(refused, AdsTuKey.ApplySoarConfig);
        // The one accepted set must have survived all the refused ones. Its units are ordered by
        // price, 2 before 12.5, and the label drops the fraction.
        Assert.Equal(("b,a", "RV_12"), (AdsTuKey.MultiCallAdUnitIds, AdsTuKey.GetAdUnitLabel("a")));
    }

    [Fact]
    public void Priced_units_load_after_the_first_show_five_seconds_apart_and_the_dearest_wins()
    {
        Units.EnsureInitialLoad("test");
        Run(1);
        // A revenue of .01 is 10 per thousand, and the third and fifth units above that are 30 and
        // 80, the two that load later.
        Arrive("S", .01);
        Run(20);
        Assert.Equal(["S"], loads);
        Units.LoadAfterConsumed(Id("S"), "test");
        Run(1);
        Arrive("S", .01);
        Run(5);
        Assert.Equal(["S", "S", "80"], loads);
        Run(5);
        // With no revenue reported the unit's own price counts, 30 / 1000 = .03. That ties with
        // 80, and 30 is expected to win.
        Arrive("30", revenue: 0);
        Arrive("80", .03);
        Assert.Equal(new MultiCallAdCandidate(Id("30"), .03), Units.GetHighestReadyAdUnit());
        held.Remove(Id("30"));
        Assert.Equal(Id("80"), Units.GetHighestReadyAdUnit().AdUnitId);
        Run(6);
        Assert.Equal(["S", "S", "80", "30", "30"], loads);
    }

    [Fact]
    public void A_failing_unit_is_retried_in_rounds_until_it_leaves_the_window()
    {
        Units.LoadAfterConsumed(Id("S"), "test");
        Arrive("S", .1);
        foreach (var wait in (int[])[15, 30])
        {
            Run(6);
            loads.Clear();
            Units.OnAdLoadFailed(Id("200"));
            Run(wait - 1);
            Assert.None(loads);
            Run(2);
            Assert.Equal(["200"], loads);
        }
        Units.OnAdLoadFailed(Id("200"));
        // At 250 per thousand nothing lies above, so 200 leaves the window. The 70 seconds outlast
        // the 60 of a third wait, and still no load may follow.
        Arrive("S", .25);
        Run(70);
        Assert.Equal(["200"], loads);
        Assert.Single(EventLog.Named("multicall_window_shift"));
    }

    [Fact]
    public void Five_failed_rounds_trip_the_breaker_until_the_next_day()
    {
        var rounds = new MultiCallRoundManager("unit", ADType.Reward);
        for (var round = 0; round < 5; round++)
        {
            rounds.StartRound("");
            // The waits double from 15 to 60, and 0 means that the round is over.
            Assert.Equal([15f, 30, 60, 0], Enumerable.Range(0, 4).Select(_ => rounds.RecordFailure("")).ToList());
            Assert.False(rounds.CanStartNewRound(""));
            Apply("later 60s");
        }
        // A new manager for the same unit reports the same state, so the breaker is stored outside
        // the object.
        Assert.Equal("CircuitBreaker failedRounds=5/5", new MultiCallRoundManager("unit", ADType.Reward)
            .GetStatusString());
        Apply("later 12h");
        Assert.True(rounds.CanStartNewRound(""));
        Assert.Equal([1, 0], EventLog.Named("multicall_circuit_breaker").Select(entry => entry.Values["is_tripped"]));
        rounds.StartRound("");
        while (rounds.RecordFailure("") > 0) { }
        // The clock is set back an hour after a failed round; a minute from there must be enough,
        // although the failure now lies in the future.
        Apply("later -1h, later 60s");
        Assert.True(rounds.CanStartNewRound(""));
    }

    [Fact]
    public void A_fixed_window_is_reported_by_letters()
    {
        MultiCallAdLog.SetRewardWindowUnitIds("c", "b", "a");
        var winner = new MultiCallAdCandidate("b", .02);
        MultiCallAdLog.RecordShowState("shop",
            [new("REWARD_80", "Idle", 0), new("REWARD_30", MultiCallRewardUnitState.Ready, .02)], winner);
        var report = Assert.Single(EventLog.Named("multicall_show_state")).Values;
        // States are lettered by their position in the list, and an id outside the window is
        // labelled S.
        Assert.Equal(["Idle", "ready", .02, 1],
            new[] { "unit_a_status", "unit_b_status", "unit_b_revenue", "ready_count" }.Select(key => report[key]));
        Assert.Equal(("B", "S"), (MultiCallAdLog.GetWinnerLabel(winner), MultiCallAdLog.GetUnitLabel("plain")));
    }

    private static string Id(string name) => ServiceSettings.Current.Ads.Units["REWARD_" + name];

    private void Run(float seconds) => Host.Run(seconds, frame: .1f);

    private void Arrive(string name, double revenue)
    {
        // Readiness is asked through held, so the unit must be in it before the controller hears
        // of the load.
        held.Add(Id(name));
        Units.OnAdLoaded(Id(name), new AdInfo(Id(name), "", "", revenue));
    }
}
