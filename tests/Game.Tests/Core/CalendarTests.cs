/*
 * Checks that daily lucky spins come back once per day at local midnight, and that open spin pages
 * follow the change. The game starts at 20:00, and scripts of acts move its clock or time zone.
 * What is left is read from the spin manager or from the open dialog.
 */
namespace Game.Tests;

public sealed class CalendarTests() : HomeGame("level 14, diamonds 5000, date 2030-03-04 20:00")
{
    private static LuckySpinManager Spin => LuckySpinManager.Instance;

    /// <summary>
    /// From 20:00, 3h 59m 57s and a wait of 2 end at 23:59:59, still the old day; a wait of 4
    /// crosses midnight. Travelling 5 hours does so too, but going back and forth again must not
    /// end the same day twice.
    /// </summary>
    [Theory]
    [InlineData("later 3h 59m 57s, wait 2", 3)]
    [InlineData("later 3h 59m 57s, wait 4", 4)]
    [InlineData("later 40h, wait 0.1", 4)]
    [InlineData("travel 3, wait 1.1", 3)]
    [InlineData("travel 5, wait 1.1", 4)]
    [InlineData("travel 5, wait 1.1, spun 1, travel -5, wait 1.1, travel 5, wait 1.1", 3)]
    public void A_day_ends_once_and_at_the_players_midnight_wherever_she_is(string passes, int spinsLeft)
    {
        game.Play($"spun 1, {passes}");
        Assert.Equal(spinsLeft, Spin.NormalSpinExistCount);
    }

    [Fact]
    public void A_listener_that_fails_ends_no_event()
    {
        EventManager.Instance.AddEventListener(Constant.Event.PeriodEnded, static _ => throw new FormatException());
        game.Play("spun 1, later 1d, wait .1, spun 1, later 1d, wait .1");
        // The count above zero proves that the failing listener did run, while the spins are still
        // back at 4.
        ExpectedErrors = game.App.Log.Errors;
        Assert.Equal((4, true), (Spin.NormalSpinExistCount, ExpectedErrors > 0));
    }

    [Fact]
    public void A_page_that_stands_open_shows_what_follows()
    {
        game.Play("spun 4, tap LuckySpinEntry, until LuckySpinProDialog, wait 1, later 1d, wait 1");
        Assert.False(IsOpen(UIFormType.LuckySpinProDialog));
        game.Play("spun 3, tap LuckySpinEntry, until LuckySpinDialog, wait 1, later 1d, wait 1");
        var page = GameEntry.UI.GetForms<LuckySpinDialog>().Single();
        Assert.DoesNotContain(page.m_spinIcons, static mark => mark.IsFinish);
    }

    [Fact]
    public void A_wheel_that_turns_at_midnight_stops_in_the_new_day()
    {
        // The wheel starts a few seconds before midnight and stops after it. The spin must leave
        // no mark in the new day, whose countdown has just begun at 23:59.
        game.Play("spun 2, later 3h 59m 56s, tap LuckySpinEntry, wait .5, tap m_SpinButton, until m_TapToGetBtn, wait .5, "
            + "tap m_TapToGetBtn, until m_SpinButton, wait 1");
        var page = GameEntry.UI.GetForms<LuckySpinDialog>().Single();
        Assert.DoesNotContain(page.m_spinIcons, static mark => mark.IsFinish);
        Assert.Contains("23:59", page.m_resetTxt.Node.Find<Label>()!.Text);
    }
}
