/*
 * Follows the launch page from loading through consent and agreement to the home scene. Most tests
 * start a GameHost, wait for the play button with AwaitPlay and act on the page from there. The
 * consent tests choose the region, because the question depends on it, and one of them starts
 * twice on the same store to see what is remembered.
 */
namespace Game.Tests;

public sealed class LaunchPageTests
{
    private static SplashLaunchPage AwaitPlay(GameHost game)
    {
        Assert.True(game.Host.RunUntil(() => game.Page is { playButton.Node.ActiveInTree: true }, 20));
        game.Host.Run(.5f);
        return game.Page!;
    }

    [Fact]
    public void Why_the_game_can_not_start_is_told_in_the_language_of_the_system()
    {
        var told = "";
        // Here no game runs yet.
        var start = new Thread(() => told = LaunchTexts.AboutAtStart(SaveTrouble.Taken, "de-DE"));
        start.Start();
        // The text is written on the other thread and may only be read once that has ended.
        start.Join();
        Assert.Contains("Fenster", told);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(9)]
    public void The_needle_goes_on_while_things_load_and_then_the_player_is_soon_at_home(float loading)
    {
        using var game = new GameHost();
        // GameHost shortens this time; the default is put back so that the true length of the last
        // stretch is measured.
        StartUpTimes.Now.BarToEnd = new StartUpTimes().BarToEnd;
        Assert.True(game.Host.RunUntil(() => game.Page is not null));
        var spareTime = game.App.Pace.SpareTime;
        // With no spare time for loading, the needle must still gain at least .1 in 3 seconds
        // without passing .9. A loading of 9 gives three such rounds, and 0 gives none.
        game.App.Pace.SpareTime = 0;
        for (var left = loading; left > 0; left -= 3)
        {
            var before = game.Page!.m_Process.Value;
            game.Host.Run(3);
            Assert.InRange(game.Page.m_Process.Value, before + .1f, .9f);
        }
        // Must be given back before GoHome, which needs the loading to finish.
        game.App.Pace.SpareTime = spareTime;
        game.GoHome();
        // The clock counts from the start: held up for 9 seconds, the player must be at home
        // between 9 and 11.
        Assert.InRange(game.App.Clock.RealNow, loading, loading + 2);
    }

    [Fact]
    public void Play_counts_once_and_nothing_is_printed()
    {
        using var game = new GameHost();
        var (starts, printed) = (0, new List<string>());
        game.App.Log.Written += line => printed.AddRange(line.Level >= LogLevel.Warning ? [line.Text] : []);
        EventManager.Instance.AddEventListener(Constant.Event.ApplicationStart, _ => starts++);
        var play = AwaitPlay(game).playButton.Node;
        game.App.Pause(true);
        game.App.Pause(false);
        // Play is pressed twice, by call and by tap, after a pause, and the start must still count
        // once.
        game.Page!.OnPlayButton();
        game.Host.Tap(play);
        game.AwaitHome();
        Assert.Equal(1, starts);
        Assert.None(printed);
    }

    [Fact]
    public void The_agreement_stands_under_the_play_button()
    {
        using var game = new GameHost();
        var page = AwaitPlay(game);
        // The order of the labels is the order of reading; the bars in the expected text mark
        // where one label ends.
        Label[] words = [page.plTxt5, page.plTxt1, page.plTxt2, page.plTxt3, page.plTxt4, page.feedBack];
        Assert.Equal("Click Play | If you agree with| Privacy Policy | and| EULA |Feedback",
            string.Join('|', words.Select(static label => label.Text)));
    }

    [Theory]
    [InlineData("plTxt2", "ppButton", "What the game keeps")]
    [InlineData("plTxt4", "eulaButton", "Playing the game")]
    public void The_page_and_the_settings_show_the_documents_inside_the_game(string link, string button, string heading)
    {
        using var game = new GameHost();
        // Any attempt to open a link outside the game fails the test.
        game.App.OpenLink = address => Assert.Fail(address);
        AwaitPlay(game);
        Read(link);
        game.GoHome().Host.Run(1);
        GameEntry.UI.OpenUIForm(UIFormType.SettingUI);
        game.Await<SettingDialog>();
        Read(button);

        void Read(string opener)
        {
            game.Host.Tap(opener);
            var document = game.Await<DocumentDialog>();
            Assert.Contains(document.Node.FindAll<Label>(), label => label.Text == heading);
            Assert.Equal(1, document.Scroll.VerticalPosition, 2);
            // Leaves the document at its end, so the second reading shows that it opens at the top
            // (1) again.
            document.Scroll.VerticalPosition = 0;
            game.Host.Tap(document.CloseButton.Node);
            game.Host.Run(.5f);
        }
    }

    [Fact]
    public void Opened_again_without_a_start_behind_it_the_page_waits_for_play()
    {
        using var game = new GameHost().GoHome();
        GameEntry.UI.OpenUIForm(AssetUtility.GetUIPrefab("UILaunchPage#10999"), UIGroups.Dialog);
        // Two seconds pass to show that the page doesn't leave by itself; AwaitPlay would fail if
        // it had.
        game.Host.Run(2);
        game.Host.Tap(AwaitPlay(game).playButton.Node);
        Assert.True(game.Host.RunUntil(() => GameEntry.Procedure.IsCurrent<ProcedureStory>(), 2));
        Assert.Null(game.Page);
    }

    [Theory]
    [InlineData("Allow", 1)]
    [InlineData("Refuse", 0)]
    public void Where_consent_is_needed_it_is_asked_once_and_passed_on_as_it_was_given(string answer, int told)
    {
        var store = new Store();
        store.SetBool("RT_EnableTestMode", true);
        // The block ends the first game before the second one starts on the same store.
        using (var game = new GameHost(store, region: "DE"))
        {
            game.Await<ConsentDialog>();
            // Nothing may be recorded before the answer is given.
            Assert.Empty(EventLog.Named("data_sharing").Concat(EventLog.Named("device_active")));
            game.Host.Tap(answer);
            game.AwaitHome();
            Assert.Contains($"eea=1 ad_personalization={told} ad_user_data={told}",
                File.ReadAllText(EventLog.FilePath));
            Assert.Equal(told == 1 ? "granted" : "denied", EventLog.Named("analytics_consent")
                .Last().Values["ad_storage"]);
        }
        using var next = new GameHost(store, region: "DE");
        next.AwaitHome();
        // The second start must not ask again, yet must know the answer from the first.
        Assert.Equal((0, told == 1),
            (GameEntry.UI.GetForms<ConsentDialog>().Length, ConsentService.Instance.PersonalAdverts));
    }

    [Theory]
    [InlineData("Allow")]
    [InlineData("Refuse")]
    public void Whoever_taps_on_while_the_game_starts_gives_no_consent_unread(string answer)
    {
        using var asked = new GameHost(region: "DE");
        asked.Await<ConsentDialog>();
        asked.Host.Run(1);
        // The first game only serves to learn where the button will stand; the second is then
        // tapped there blindly from its start.
        var place = HeadlessHost.MiddleOf(asked.Host.Named(answer));
        using var game = new GameHost(region: "DE");
        // Twenty taps at .6 seconds make 12 seconds, and the question must still be open after
        // them.
        for (var tap = 0; tap < 20; tap++)
        {
            game.Host.Tap(place);
            game.Host.Run(.6f);
        }
        Assert.Single(GameEntry.UI.GetForms<ConsentDialog>());
    }

    [Fact]
    public void Elsewhere_nobody_is_asked_and_the_early_attribution_waits_for_the_record()
    {
        using var game = new GameHost(region: "CA");
        AwaitPlay(game);
        Assert.Empty(GameEntry.UI.GetForms<ConsentDialog>());
        Assert.Equal(("Organic", 0), (ProxyManager.userProxy.Model.AttributionInfo?.Network, game.App.Log.Errors));
    }
}
