/*
 * Checks which events the game sends to its analytics, attribution, app-event and consent
 * channels, and with what values, by reading the entries that end up in EventLog. That log is
 * shared by the whole run and the start of the game writes to it too, so tests that count entries
 * clear it just before the act in question. The player starts at level 12, which is the user_level
 * expected where an event brings none of its own.
 */
using static LumoGame.UserArpManager;

namespace Game.Tests.Online;

public sealed class AnalyticsTests() : HomeGame("level 12")
{
    private static UserArpManager Revenue => UserArpManager.Instance;

    private static string[] Names(EventChannel channel) =>
        [.. EventLog.Entries.Where(entry => entry.Channel == channel).Select(entry => entry.Name)];

    /// <summary>
    /// Last throws when no entry has the name, so an event that was not sent fails the test as
    /// well.
    /// </summary>
    private static IReadOnlyDictionary<string, object?> Last(string name) => EventLog.Named(name).Last().Values;

    [Fact]
    public void An_event_keeps_its_own_values_and_gets_the_common_ones()
    {
        // The event's own user_level of 3 wins over the player's 12, but its dodovav_open of 9 is
        // overwritten with the common value 0.
        TLog.Record("own", new() { ["user_level"] = 3, ["dodovav_open"] = 9 });
        Assert.EndsWith("own user_level=3 dodovav_open=0 chapter=1 active_day=1 townlet_open=0",
            $"{EventLog.Entries.Last()}");
        TLog.store_payment("unknown", 5, 1, "USD", 1.99m, null, "o1");
        Assert.Equal(("fail", 12), (Last("store_payment")["payment_status"], Last("store_payment")["user_level"]));
        // The key has to be absent altogether; a null value under it would fail here.
        Assert.DoesNotContain("product_ID", Last("store_payment").Keys);
    }

    /// <summary>
    /// The blanks and small letters of " pl " do not matter: it still counts as PL, which gets the
    /// attribution event and no analytics event. PT gets both.
    /// </summary>
    [Theory]
    [InlineData(" pl ", 0)]
    [InlineData("PT", 1)]
    public void Some_countries_send_only_attribution(string region, int events)
    {
        game.App.Region = region;
        EventLog.Clear();
        TLog.main_page_enter();
        Assert.Equal((events, 1), (Names(EventChannel.Analytics).Length, Names(EventChannel.Attribution).Length));
    }

    [Fact]
    public void Early_events_wait_for_the_services_and_keep_their_order()
    {
        EventLog.Clear();
        TLog.adjustInited = false;
        TLog.loading_page_show(2);
        TLog.iap_pay_finish();
        Assert.Empty(EventLog.Entries);
        TLog.adjustInited = true;
        TLog.AfterAdjustAndShushuInit();
        // The second call must send nothing, because the first has already emptied the queue. The
        // held events also carry the common values, as dodovav_open shows.
        TLog.AfterAdjustAndShushuInit();
        Assert.Equal(["loading_page_show", "iap_pay_finish"], Names(EventChannel.Analytics));
        Assert.Equal(("2", 0), (Last("loading_page_show")["time"], Last("loading_page_show")["dodovav_open"]));
    }

    [Fact]
    public void Nobody_hears_of_a_player_before_she_has_answered_the_question_of_consent()
    {
        // A host of its own is needed, since the question of consent is put to a new player in a
        // region such as DE and not to the one already at home.
        using var asked = new GameHost("new, region DE");
        asked.Play("until Refuse, wait 5");
        Assert.All(EventLog.Entries, static entry => Assert.Equal(EventChannel.Consent, entry.Channel));
        asked.Play("tap Refuse, wait 1");
        Assert.Equal(["activate_app"], Names(EventChannel.AppEvents));
        Assert.Single(EventLog.Named("language_record"));
    }

    [Fact]
    public void The_log_forgets_its_oldest()
    {
        // The loop runs from 0 up to and including Capacity, one event more than fits, so the
        // entry with 0 is dropped and the one with 1 comes first.
        for (var i = 0; i <= EventLog.Capacity; i++) TLog.level_group(i);
        Assert.Equal((EventLog.Capacity, 1), (EventLog.Entries.Count, EventLog.Entries.First().Values["daily_status"]));
    }

    /// <summary>
    /// Earning .07 passes four steps and .01 none. The steps are sent only if the next day's first
    /// revenue comes from an ad, while user_arp is sent in all three cases.
    /// </summary>
    [Theory]
    [InlineData(.07, ArpType.AD, "taichi_arpu_001 taichi_arpu_002 taichi_arpu_004 taichi_arpu_006")]
    [InlineData(.01, ArpType.AD, "")]
    [InlineData(.07, ArpType.IAP, "")]
    public void A_days_revenue_is_reported_once_when_the_next_begins(double earned, ArpType firstOfNextDay,
        string steps)
    {
        Revenue.RecordArp(ArpType.AD, (decimal)earned);
        Apply("later 1d");
        EventLog.Clear();
        // An amount of 0 is enough to begin the new day and report the old one. The check after it
        // must not report again, which Assert.Single proves.
        Revenue.RecordArp(firstOfNextDay, 0);
        Revenue.CheckRecordArp();
        Assert.Equal((float)earned, Assert.Single(EventLog.Named("user_arp")).Values["daily_ad_arp"]);
        Assert.Equal((steps, 0),
            (string.Join(' ', Names(EventChannel.AppEvents)), Revenue.GetToadyCurrentArpValue(ArpType.AD)));
    }

    /// <summary>
    /// On the first day .5 from ads brings ads010, and level 11 brings nothing. On the second,
    /// ads010 is not repeated, level 10 brings lvl010, and all500 arrives when .5 and 4.5 from both
    /// kinds of revenue make 5.
    /// </summary>
    [Fact]
    public void A_milestone_is_told_once_an_install_and_those_of_the_first_day_only_then()
    {
        EventLog.Clear();
        Revenue.RecordArp(ArpType.AD, .5m);
        TLog.RecordOnUserLevelChange(11);
        Assert.Equal(["ads010"], Names(EventChannel.Attribution));
        Restart("later 1d");
        EventLog.Clear();
        Revenue.RecordArp(ArpType.IAP, 4.5m);
        TLog.RecordOnUserLevelChange(10);
        Assert.Equal(["all500", "lvl010"], Names(EventChannel.Attribution));
    }

    [Fact]
    public void A_later_attribution_replaces_the_first_and_stays()
    {
        Shield.Behind<LocalAttribution>(OutsideServices.Instance.Attribution)!.Attribute(new AttributionInfo { Network = "Posters" });
        // After the restart the network can only be read from what was saved.
        Restart();
        Assert.Equal("Posters", ProxyManager.userProxy.Model.AttributionInfo!.Network);
    }

    [Fact]
    public void Every_scene_but_the_first_reports_its_loading()
    {
        Assert.Empty(EventLog.Named(GameStartTimerLogger.APP_START_TIME_SCENE_LOAD));
        // The connection is cut before the switch so that has_network must read "F", which shows
        // that the value is taken from the app's state.
        game.App.Connected = false;
        ((ProcedureBase)GameEntry.Procedure.CurrentProcedure!)
            .SwitchScene(Constant.Config.DressUpScene, false, true, false, Constant.Config.DressUpScene, -1);
        Host.Run(1);
        Assert.Equal("F",
            Assert.Single(EventLog.Named(GameStartTimerLogger.APP_START_TIME_SCENE_LOAD)).Values["has_network"]);
    }
}
