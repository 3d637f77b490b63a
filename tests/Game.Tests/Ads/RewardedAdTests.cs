/*
 * Drives rewarded adverts through a running game and checks which callbacks reach the caller, in
 * what order and how often. Ask requests an advert whose callbacks each append a word to the
 * shared list heard; scripts, service states and passing time then move the show along. A service
 * state set with Apply holds until the next one, so tests that break the provider set it back to
 * Working before they expect another advert. Later tests cover the clock under an advert, event
 * ids and revenue, the apology after a crash, and consent.
 */
namespace Game.Tests.Ads;

public class RewardedAdTests() : HomeGame("level 41")
{
    private const string Placement = AdsTuKey.AD_fill_live;

    /// <summary>
    /// Keeps the words in order of arrival. xUnit builds a new instance for each case, so it starts
    /// empty.
    /// </summary>
    private readonly List<string> heard = [];

    private static AdManager Ads => AdManager.Instance;

    [Theory]
    [InlineData("watch-ad", "shown reward close")]
    [InlineData("tap Poster, tap Poster, watch-ad", "shown click reward close")]
    [InlineData("skip-ad", "shown close")]
    [InlineData("until AdvertClose, key Escape, gone Poster", "shown close")]
    public void A_show_tells_each_of_its_moments_once(string acts, string moments)
    {
        Ask();
        // The six extra seconds let a late or repeated callback show up before the list is
        // compared.
        game.Play(acts + ", wait 6");
        Assert.Equal(moments, string.Join(' ', heard));
        Assert.True(Ads.hasCachedAds(ADType.Reward));
        // A show counts once even when it was skipped and paid no reward.
        Assert.Equal((1, 1, 1, 1), (Ads.RewardAdShownTotalCount, Ads.GetAdTotalShownCount(),
            Ads.GetTodayAdShownCount(ADType.Reward), AdHelper.GetShowAdTimes(Placement)));
    }

    /// <summary>
    /// The last number is the time in seconds by which the failure must be there: without a retry
    /// an empty provider fails at 0, a silent one by 12.1.
    /// </summary>
    [Theory]
    [InlineData("Empty", true, "fail-1", 1)]
    [InlineData("Empty", false, "fail-1", 0)]
    [InlineData("Silent", true, "fail-1", 12.1f)]
    [InlineData("Failing", true, "fail4200", 1)]
    public void A_bad_day_ends_in_one_failure_and_no_veil(string state, bool retry, string failure, float within)
    {
        Host.Run(1);
        Apply($"service RewardedAd {state}");
        Ask(retry);
        Host.Run(within);
        Assert.Equal([failure], heard);
        Assert.False(UIManager.IsLoading);
        Assert.True(IsOpen(UIFormType.GlobalToast));

        // The provider recovers with no request open, so nothing more may reach the caller that
        // was already told of the failure.
        Apply("service RewardedAd Working");
        Host.Run(5);
        Assert.Equal([failure], heard);
        Ask();
        game.Play("watch-ad");
        Assert.Contains("reward", heard);
    }

    [Fact]
    public void A_show_that_the_provider_forgets_fails_after_a_while_and_the_next_one_works()
    {
        Ask();
        Apply("service RewardedAd Silent");
        // Silence at 14.5 seconds and a failure at 15.5 put the time limit between the two.
        Host.Run(14.5f);
        Assert.None(heard);
        Host.Run(1);
        Assert.Equal(["fail-1"], heard);
        Assert.True(IsOpen(UIFormType.GlobalToast));

        Apply("service RewardedAd Working");
        Ask();
        game.Play("watch-ad, wait 1");
        Assert.Equal(["fail-1", "shown", "reward", "close"], heard);
    }

    [Fact]
    public void The_game_stands_still_under_an_advert_whoever_sets_its_pace_meanwhile()
    {
        Ask();
        game.Play("until Poster");
        // Resetting the speed under the poster must not set the clock going again.
        GameEntry.Base.ResetNormalGameSpeed();
        var before = game.App.Clock.Now;
        Host.Run(1);
        Assert.Equal(before, game.App.Clock.Now);
        game.Play("watch-ad, wait 1");
        Assert.True(game.App.Clock.Now > before + 1);
    }

    [Fact]
    public void An_advert_whose_end_the_provider_forgets_ends_by_the_clock_and_the_next_one_works()
    {
        Ask();
        game.Play("until Poster, service RewardedAd Silent, gone Poster, service RewardedAd Working");
        // The lost ending is made good between 240 and 300 seconds. The request made at 240 is
        // swallowed: it adds no word, and the first show closes without a reward.
        Host.Run(240);
        Ask();
        Assert.Equal(["shown"], heard);
        Host.Run(60);
        Assert.Equal(["shown", "close"], heard);

        Ask();
        game.Play("watch-ad, wait 1");
        Assert.Equal(["shown", "close", "shown", "reward", "close"], heard);
    }

    [Fact]
    public void A_slow_load_is_waited_for_also_when_a_reload_falls_into_the_wait()
    {
        Host.Run(1);
        Apply("service RewardedAd Empty");
        Ask(retry: false);
        Host.Run(1.5f);
        Apply("service RewardedAd Slow");
        Ask();
        Host.Run(3);
        Assert.True(UIManager.IsLoading);
        game.Play("watch-ad");
        Assert.Equal(["fail-1", "shown", "reward", "close"], heard);
    }

    [Fact]
    public void The_short_form_answers_every_request_exactly_once_whatever_the_clock_says()
    {
        void Short() => Ads.ShowRewardedAD(Placement, () =>
        {
            heard.Add("reward");
            return [];
        }, failCallBack: code => heard.Add($"{code}"));
        // The second request is refused at once as TooSoon, the first then ends as ClosedEarly.
        // Setting the clock back three hours must not make the third look too soon.
        Short();
        Short();
        game.Play("skip-ad, later -3h, wait 1");
        Short();
        game.Play("watch-ad, wait 1");
        Assert.Equal([$"{AdManager.TooSoon}", $"{AdManager.ClosedEarly}", "reward"], heard);
    }

    [Fact]
    public void A_load_and_its_impression_share_an_id_and_the_revenue_is_booked()
    {
        Ask();
        game.Play("watch-ad, wait 1");
        var loads = EventLog.Named("ad_loaded").Select(entry => entry.Values["req_id"]).ToList();
        var impression = EventLog.Named("ad_impression")
            .Single(entry => entry.Channel == EventChannel.Analytics).Values;
        Assert.Equal((loads[0], Placement), (impression["req_id"], impression["ad_tag"]));
        Assert.NotEqual(loads[0], loads[1]);
        Assert.Equal(.01m, UserArpManager.Instance.GetCurrentArpValue(UserArpManager.ArpType.AD));
    }

    [Theory]
    [InlineData(2, "9m", true)]
    [InlineData(2, "11m", false)]
    [InlineData(1, "1m", false)]
    public void A_game_that_dies_before_the_advert_appears_says_sorry_once(int group, string away, bool sorry)
    {
        Host.Run(1);
        game.App.Store.SetInt(ABTestManager.ForcedGroupPrefix + "div_adcrash_optimization_0110", group);
        Ask();
        // One step is enough to note the request but leaves the advert no time to appear.
        Host.Step();
        Restart($"later {away}");
        Host.Run(1);
        Assert.Equal(sorry, IsOpen(UIFormType.OppsRewardDialog));
        Restart();
        Host.Run(1);
        Assert.False(IsOpen(UIFormType.OppsRewardDialog));
    }

    [Fact]
    public void Nothing_starts_while_the_question_of_consent_is_open()
    {
        using var asked = new GameHost("new, region DE");
        asked.Host.Run(10);
        Ads.HideBanner();
        Ads.Init();
        asked.Host.Run(10);
        Assert.False(Ads.Provider.IsInitialized);
    }

    private void Ask(bool retry = true) => Ads.ShowRewardedAD(Placement, _ => heard.Add("shown"),
        _ => heard.Add("click"),
        _ => heard.Add("close"), (_, _) => heard.Add("reward"), (_, code) => heard.Add($"fail{code}"),
        RetryAdWhenNoCache: retry);
}
