/*
 * Checks the prompts around the game: the rating request, the feedback address, vibration and the
 * button that switches pages. When a rating is due depends on the data passed to IsDue and on a
 * saved history of showings, delays and answers, so the tests move the clock with "later" and
 * restart the game to see that the history lasts. Vibration is observed by replacing the app's
 * Vibrate callback with a counter.
 */
namespace Game.Tests;

public sealed class PromptTests : HomeGame
{
    /// <summary>
    /// Makes a rating due by itself, so a false answer from IsDue can only come from the saved
    /// history.
    /// </summary>
    private static readonly GradingGuideShouldShowData Always = new(0, true);

    [Fact]
    public void A_rating_is_put_off_for_a_day_and_twice_at_most()
    {
        // Without the flag the number decides: 0 is too little, the largest value is enough.
        Assert.False(GradingGuideUI.IsDue(new(0, false)));
        Assert.True(GradingGuideUI.IsDue(new(int.MaxValue, false)));
        game.Play("open ScoreGuideUI, tap laterButton, gone ScoreGuideUI");
        // 23 hours fall short of a day even after a restart; the further hour below completes it.
        Restart("later 23h");
        Assert.False(GradingGuideUI.IsDue(Always));
        Apply("later 1h");
        Assert.True(GradingGuideUI.IsDue(Always));
        game.Play("open ScoreGuideUI, tap laterButton, later 9d");
        // The second delay was the last: nine days later the request still does not return.
        Assert.False(GradingGuideUI.IsDue(Always));
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(5, false)]
    public void One_answer_ends_the_asking_and_few_stars_are_thanked_for(int stars, bool thanked)
    {
        var calledBack = false;
        GameEntry.UI.OpenUIForm(UIFormType.ScoreGuideUI, () => { calledBack = true; });
        Host.Run(.5f);
        Host.Tap("submitButton");
        // Submitting without a star chosen does not count as an answer.
        Assert.Equal(0, GradingGuideUI.ShowCount);
        game.Play($"tap Star{stars}, tap submitButton, wait 1");
        // Three stars keep the form open for the thanks, while five close it; the callback below
        // runs only for the former.
        Assert.Equal(thanked, IsOpen(UIFormType.ScoreGuideUI));
        game.Play("gone ScoreGuideUI");
        Assert.Equal((thanked, 1, false), (calledBack, GradingGuideUI.ShowCount, GradingGuideUI.IsDue(Always)));
    }

    [Theory]
    [InlineData("later 1d", true)]
    [InlineData("later 1h", false)]
    [InlineData("later 1d, open ScoreGuideUI, tap Star5, tap submitButton", false)]
    public void The_thirteenth_task_leads_to_the_store_but_not_on_the_first_day_or_after_a_rating(string acts,
        bool leads)
    {
        // This saved flag is the trace left by being led to the store.
        static bool Led() => GameEntry.Setting.GetBool("SGH_PrefsKey-Timestamp");
        RatingCounter.ShowRatings();
        game.Play(acts);
        // One call came before the acts and eleven follow here, for tasks 2 to 12, so the next one
        // is the thirteenth.
        for (var task = 2; task < 13; task++) RatingCounter.ShowRatings();
        Assert.False(Led());
        RatingCounter.ShowRatings();
        Assert.Equal(leads, Led());
    }

    [Fact]
    public void Without_a_mail_program_the_address_can_be_copied()
    {
        game.Play("tap SettingBtn, tap contactUsButton, tap m_ConfirmGo, wait .1");
        Assert.Contains("@", game.App.Input.Clipboard.Text);
    }

    /// <summary>
    /// 1.2 seconds still hold one pulse and 1.5 hold two; when muted, no pulse comes at all.
    /// </summary>
    [Theory]
    [InlineData(.1f, false, 1)]
    [InlineData(1.2f, false, 1)]
    [InlineData(1.5f, false, 2)]
    [InlineData(1.5f, true, 0)]
    public void A_train_of_pulses_fills_its_time_and_obeys_the_switch(float seconds, bool muted, int expected)
    {
        var pulses = 0;
        game.App.Vibrate = (_, _) => pulses++;
        GameEntry.Setting.SetBool(Constant.Setting.VibrateMuted, muted);
        VibrateManager.Instance.PlayVibrate(seconds);
        // Longer than the longest train, so a pulse too many would be counted as well.
        Host.Run(3);
        Assert.Equal(expected, pulses);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Vibration_has_its_switches_only_where_something_can_vibrate(bool canVibrate)
    {
        // Null stands for a device that cannot vibrate; it is set before either settings dialog
        // opens, at home and in the level.
        game.App.Vibrate = canVibrate ? static (_, _) => { } : null;
        game.Play("tap SettingBtn, wait .5");
        Assert.Equal(canVibrate, game.App.Shown("Vibration") is not null);
        game.Play("tap closeButton, start, lesson, tap settingBtn");
        Assert.Equal(canVibrate, game.App.Shown("vibrateBtn") is not null);
    }

    [Fact]
    public void A_handler_takes_a_pages_form_over_in_its_own_direction_but_an_extra_form_in_both()
    {
        var (button, calls) = (new Node("Page").Add<PageSwitchButton>(), 0);
        button.PageUI = [UIFormType.SettingUI];
        button.AddExtraUI(UIFormType.ScoreGuideUI, showUIImmediately: false);
        // The handlers are registered for hiding only and removed once called, so each takes over
        // a single turn.
        foreach (var form in new[] { UIFormType.SettingUI, UIFormType.SettingUI, UIFormType.ScoreGuideUI })
            button.AddCustomDisplayPageEvent(form, callOnShow: false, Count, removeOnCall: true);

        Assert.True(button.ShowPage());
        // The page's own form opens as usual because its handler is not meant for showing; the
        // extra form stays closed because its handler holds it back in this direction too.
        Assert.Equal((true, false), (IsOpen(UIFormType.SettingUI), IsOpen(UIFormType.ScoreGuideUI)));
        button.HidePage();
        // The handler has taken over the closing, so the settings are still open after the page
        // was hidden.
        Assert.Equal((2, true), (calls, IsOpen(UIFormType.SettingUI)));
        button.HidePage();
        // The handlers are used up: the button now closes the settings itself, and the count stays
        // at 2.
        Assert.Equal((2, false), (calls, IsOpen(UIFormType.SettingUI)));

        // Only counts and touches no form, so whatever opens or closes above is the button's own
        // doing.
        void Count(UIFormType form, PageSwitchButton.UserData[] data) => calls++;
    }
}
