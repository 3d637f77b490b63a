/*
 * Plays a situation up to a lesson or announcement, cuts it short by a restart or the Escape key,
 * and plays on to see whether it returns. The constructor starts a player at the beginning of the
 * guide; tests that need another call StartAs, which replaces that game. Scripts given to Play
 * drive the taps and waits, and Focus tells what the open guide points at.
 */
namespace Game.Tests.Home;

/// <summary>What is shown once outlasts a closed window, and does not come again once it was answered.</summary>
public sealed class FirstTimesTests() : HomeGame("guide 0")
{
    /// <summary>
    /// Null when no guide is open or it points at nothing; two open guides throw.
    /// </summary>
    private Node? Focus => GameEntry.UI.GetForms<NewPlayerGuideUI>().SingleOrDefault()?.Focus;

    [Theory]
    [InlineData("tap TaskBtn, until TaskDialog, wait 1", "TaskBtn")]
    [InlineData("tap TaskBtn, until TaskDialog, until NewUserGuideUI, tap TaskCell/Button, wait 2", "TaskBtn")]
    [InlineData("task, tap 3MatchBtn, wait 1", "3MatchBtn")]
    [InlineData("task, start, win, tap BtnHome, until NewUserGuideUI, tap TaskBtn, wait 1", "TaskBtn")]
    public void A_step_of_the_first_guide_that_was_cut_short_is_taught_again(string before, string next)
    {
        game.Play(before);
        Restart();
        game.Play("until NewUserGuideUI");
        Assert.Equal(next, Focus?.Name);
    }

    /// <summary>
    /// Level 4 is set with the restart, while the first task is still undone. Having no focus at
    /// all passes too.
    /// </summary>
    [Fact]
    public void Who_has_won_levels_before_her_first_task_is_not_taught_the_level_button()
    {
        game.Play("tap TaskBtn, wait 1");
        Restart("level 4");
        game.Play("until NewUserGuideUI, task, wait 2");
        Assert.NotEqual("3MatchBtn", Focus?.Name);
    }

    [Theory]
    [InlineData(4, UIFormType.NewTileTipsDialog)]
    [InlineData(5, UIFormType.IntroduceDialog)]
    [InlineData(7, UIFormType.IntroduceDialog)]
    [InlineData(11, UIFormType.LuckySpinDialog)]
    public void What_a_won_level_has_opened_is_presented_once_even_if_the_game_was_closed_first(int level,
        UIFormType form)
    {
        // The first restart comes right after the win, before the form was awaited; the second
        // comes after it has been open for a second, and from then on it must stay away.
        StartAs($"level {level}");
        game.Play("start, win-at-once");
        Restart();
        game.Play($"until {form}, wait 1");
        Restart();
        Host.Run(2);
        Assert.False(IsOpen(form));
    }

    /// <summary>
    /// There is no assertion because the second wait for the dialog is the check.
    /// </summary>
    [Fact]
    public void Closing_the_window_does_not_read_the_towns_introduction()
    {
        StartAs("town, town-guide 1");
        game.Play("until ActivityIntroduceDialog");
        Restart();
        game.Play("until ActivityIntroduceDialog");
    }

    [Fact]
    public void The_pass_explains_itself_also_to_who_leaves_its_invitation_at_once()
    {
        StartAs("level 27, pass-guide");
        // Escape comes a tenth of a second after the invitation opens; the guide must still appear
        // once the entry is tapped.
        game.Play("until AmorelSeasonOpenOverDialog, wait .1, key Escape, wait 1, tap AmorelSeasonEntry, wait 7");
        Assert.NotNull(Focus);
    }

    [Fact]
    public void A_guide_of_the_town_keeps_whom_it_points_at_on_the_screen()
    {
        StartAs("town, town-task 1 110, town-guide 2");
        game.Play("open TownletDialog, wait 1, tap MapGuideArea, wait 1");
        // One wide and two tall screens, with half a second after each change for the layout to
        // follow.
        foreach (var (width, height) in new[] { (900, 700), (360, 800), (375, 812) })
        {
            game.App.Screen.Fit(width, height);
            Host.Run(.5f);
            Assert.True(Script.IsWithinReach(Focus!), $"{width}x{height}");
        }
    }

    [Fact]
    public void The_keeper_of_a_new_store_can_be_put_off_until_the_next_visit()
    {
        StartAs("mall, mall-lessons");
        // The first Escape may close only the invitation: IsInvited needs exactly one open
        // DodOvavDialog and throws otherwise. The second Escape closes the dialog itself, and the
        // next visit must invite again.
        game.Play("tap DodOvavBtn, until Finger, wait 1, key Escape, wait .5");
        Assert.False(IsInvited());
        game.Play("key Escape, gone DodOvavDialog, wait 1, tap DodOvavBtn, wait 3");
        Assert.True(IsInvited());

        static bool IsInvited() =>
            GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel.MergeEntryGuide.Invitation.Node.ActiveInTree;
    }

    /// <summary>
    /// Where no target is named, the same path is played again after the restart and must lead to
    /// the focus noted the first time. Otherwise the guide has to come by itself and point at the
    /// named node.
    /// </summary>
    [Theory]
    [InlineData("level 41, ladder, ladder-guide", "until NewUserGuideUI", "WinStreakCell")]
    [InlineData("level 41, ladder, ladder-guide", "tap WinStreakCell, until guideTipsContent", null)]
    [InlineData("level 21, collect-guide", "until NewUserGuideUI", "CollectEntry")]
    public void A_lesson_of_an_event_that_was_not_read_comes_again(string situation, string there, string? points)
    {
        StartAs(situation);
        game.Play(there);
        var before = Focus?.Name;
        Restart();
        game.Play(points is null ? there : "until NewUserGuideUI");
        Assert.Equal(points ?? before, Focus?.Name);
    }
}
