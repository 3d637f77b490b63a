/*
 * Plays the home screen as a player would and checks its counters, panels, lives, settings and
 * language. Taps go through the headless host by node name, followed by a stretch of game time,
 * because slides, flights and dialogs need it to finish. Results are read from the labels on
 * screen, from the user model and from the forms that are open, so that display and saved state
 * are checked against each other.
 */
namespace Game.Tests;

public sealed class HomeTests : HomeGame
{
    public HomeTests() => Host.Run(.5f);

    private static MainPageUI Hub => (MainPageUI)GameEntry.UI.GetUIForm(UIFormType.MainPageUI)!;

    private static UserProxy User => ProxyManager.userProxy;

    private void Tap(string name, float wait = .5f)
    {
        Host.Tap(name);
        Host.Run(wait);
    }

    private string Text(string name) => Host.Named(name).Get<Label>()!.Text;

    [Fact]
    public void The_heroine_answers_each_tap_with_another_gesture_and_finishes_it_first()
    {
        const int GestureTrack = 2;
        var heroine = DressUpHelper.OnStage!.skeletonAnimation!;
        // Taps the middle of the screen, where the heroine stands, and reports the gesture that
        // plays after the wait, or "still" if that track is empty.
        string Poke(float wait)
        {
            Host.Tap(game.App.Screen.Pixels / 2);
            Host.Run(wait);
            return heroine.Current(GestureTrack) ?? "still";
        }

        // The elements are evaluated from left to right, so this is one continuous scene: the
        // second tap does not interrupt the wave, three seconds after the third nothing plays, and
        // the fourth brings a different gesture.
        Assert.Equal(["wave", "wave", "still", "care"], [Poke(.5f), Poke(.5f), Poke(3), Poke(.5f)]);
    }

    [Fact]
    public void A_replaced_slide_calls_back_once_and_moves_no_panel_for_good()
    {
        var rest = Hub.ValueArea.AnchoredPosition;
        List<string> ends = [];
        Hub.ShowMainUI(false, true, () => ends.Add("out"));
        // Tapped while the panels are sliding out; the last assertion expects that the settings
        // have not opened.
        Tap("SettingBtn", .05f);
        // Makes sure that the slide is really under way when the next call replaces it.
        Assert.NotEqual(rest, Hub.ValueArea.AnchoredPosition);
        Hub.ShowMainUI(true, true, () => ends.Add("in"));
        Host.Run(1);
        Hub.ShowMainUI(true, false, () => ends.Add("at once"));
        // The replaced slide still reports its end, once. The last call finds the panels already
        // in place, and its callback is not run.
        Assert.Equal(["out", "in"], ends);
        Assert.Equal((rest, true, false),
            (Hub.ValueArea.AnchoredPosition, Hub.ValueArea.Active, GameEntry.UI.HasUIForm(UIFormType.SettingUI)));
    }

    [Fact]
    public void Counters_catch_up_when_shown_unless_they_wait_for_a_flight()
    {
        // The balance starts at 100 and grows by 50 while hidden in each pass. The first pass
        // shows 150; in the second it is 200, but the counter is told to wait and stays at 150.
        foreach (var (catchesUp, shown) in (ReadOnlySpan<(bool, string)>)[(true, "150"), (false, "150")])
        {
            Hub.ShowMainUI(false, false);
            User.AddCoin(50);
            Hub.SetCoinEnableUpdateState(catchesUp);
            Hub.ShowMainUI(true, false);
            Assert.Equal(shown, Hub.CoinCurrentCell.Txt.Text);
        }
        // A change while the counter is in view writes the full balance, 100 + 50 + 50 + 1, and
        // not the old text plus 1.
        User.AddCoin(1);
        Assert.Equal("201", Hub.CoinCurrentCell.Txt.Text);
    }

    /// <summary>
    /// A refill costs 500: 499 diamonds are one too few and stay untouched, while 1100 leave 600
    /// and five lives.
    /// </summary>
    [Theory]
    [InlineData(499, 499, 0)]
    [InlineData(1100, 600, 5)]
    public void Without_lives_the_level_button_offers_a_refill_that_is_paid_once(int diamonds, int left, int lives)
    {
        User.AddLive(-5);
        User.AddDiamond(diamonds);
        Tap("3MatchBtn");
        Assert.Equal("15:00", Text("cdText"));
        Host.Tap("refillButton", 2);
        Host.Run(3);
        Assert.Equal((left, lives, lives > 0),
            (User.Model.DiamondCount, User.Model.LiveCount, EnergyCDManager.Instance.IsInNoConsumeStatus()));
        // Whoever cannot pay is sent to the shop, which has to be closed before the refill dialog
        // below can be reached.
        Assert.Equal(lives == 0, GameEntry.UI.HasUIForm(UIFormType.ShopDialog));
        GameEntry.UI.CloseUIForm(UIFormType.ShopDialog);
        if (GameEntry.UI.HasUIForm(UIFormType.RefillLiveDialog)) Tap(lives > 0 ? "playButton" : "CloseButton");
        // With lives the way leads on to the level dialog; in both cases the lives counter must
        // have lost the canvas that lifted it.
        Assert.Equal((lives > 0, false),
            (GameEntry.UI.HasUIForm(UIFormType.LevelGoalDialog), Hub.LiveCurrentCell.Get<Canvas>().Alive()));
    }

    [Fact]
    public void A_refill_costs_nothing_when_the_last_life_comes_back_while_the_diamonds_fly()
    {
        User.AddLive(-1);
        User.AddDiamond(600);
        Tap("LiveCurrentCell");
        Tap("refillButton");
        // The life arrives after the purchase has begun but before the diamonds have landed, so
        // the price must not have been taken for good.
        User.AddLive(1);
        Host.Run(3);
        Assert.Equal((600, 5), (User.Model.DiamondCount, User.Model.LiveCount));
    }

    [Fact]
    public void Switches_count_at_once_and_stand_so_when_opened_again()
    {
        var buzzes = 0;
        game.App.Vibrate = (_, _) => buzzes++;
        // Counts one buzz while vibration is on; the same call after the switch must add none, so
        // the total stays at 1.
        UIManager.ShakePhone();
        Tap("SettingBtn");
        Tap("Music/Switch");
        Tap("Vibration/Switch");
        UIManager.ShakePhone();
        Tap("closeButton");
        Tap("SettingBtn");
        var dialog = (SettingDialog)GameEntry.UI.GetUIForm(UIFormType.SettingUI)!;
        Assert.Equal((true, false, 1), (GameEntry.Sound.IsMuted("Music"), GameEntry.Sound.IsMuted("Sound"), buzzes));
        // A toggle that is on means muted: music and vibration were tapped and read true, while
        // the untouched sound reads false.
        Assert.Equal((true, false, true), (dialog.musicToggle.On, dialog.soundToggle.On, dialog.vibrateToggle.On));
    }

    [Fact]
    public void The_feedback_mail_tells_about_the_game()
    {
        var link = "";
        // The body of the mail is escaped inside the link, so it is decoded before the pattern is
        // matched.
        game.App.OpenLink = opened => link = Uri.UnescapeDataString(opened);
        PrefsUtils.SetString("first_install_version", "1.2.0");
        Tap("SettingBtn");
        Tap("contactUsButton");
        Assert.Matches(@"^mailto:.+&body=\[Level:1;Chapter:\d+;Version:[\d.]+;Device:.+;ActiveVersion:1\.2\.0\]$",
            link);
    }

    [Fact]
    public void The_last_of_two_quick_choices_becomes_the_language_and_home_stands_again()
    {
        Tap("SettingBtn");
        Tap("openlanuagePanel");
        // No time passes between the two choices, so the second arrives while the first is still
        // being carried out and has to win.
        Tap("Content/2", 0);
        Tap("Content/1", 2);
        Assert.Equal((Language.German, "German"),
            (GameEntry.Localization.Language, GameEntry.Setting.GetString(Constant.Setting.Language)));
        Tap("SettingBtn");
        Assert.Equal("Deutsch", Text("languageText"));
        Tap("closeButton");
        // Proves that home answers taps again after the change of language.
        Tap("3MatchBtn");
        Assert.True(GameEntry.UI.HasUIForm(UIFormType.LevelGoalDialog));
    }
}
