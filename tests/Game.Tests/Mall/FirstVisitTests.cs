/*
 * Leads a new player from home through the mall's first guide to the merge board, and checks what
 * she is paid, what answers her taps and where she goes on after a break. TapOnUntil is the
 * impatient hand: it runs the game in short steps and taps whatever guide button answers until a
 * condition holds or the time is up. Manager and page are looked up at each use, since the tests
 * restart the game and close the page in between.
 */
using Merge;

namespace Game.Tests.Mall;

/// <summary>
/// A new player's way from home to the merge board by taps, however impatient she is and however often interrupted.
/// </summary>
public sealed class FirstVisitTests() : HomeGame("level 40, coins 100, diamonds 0, mall-step 0, mall-lessons")
{
    private const float Patience = 60;

    // All that the visit offers to tap.
    private static readonly string[] Buttons = ["GetButton", "CloseButton", "Btn_Help", "Btn_Continue"];

    private static DodOvavManager Mall => DodOvavManager.Instance;

    private static DodOvavPanel Page => GameEntry.UI.GetForms<DodOvavDialog>().Single().Panel;

    private static bool IsInvited => Page.MergeEntryGuide.Invitation.Finger.Node.ActiveInTree;

    private static bool BarAnswers => UIManager.TryGetMainPageUI(out var hub) && hub.BottomInteractionEnabled;

    [Fact]
    public void It_leads_from_home_to_the_merge_board_by_impatient_taps()
    {
        game.Play("until NewUserGuideUI, wait 1, tap DodOvavBtn, until DodOvavTalkGuideDialog");
        Assert.DoesNotContain(Page.Floors.GetFloorViewById(DodOvavManager.ReceptionFloorId)!.Node
            .FindAll<DodOvavFloorItem>(), static thing => thing.Picture.Enabled);
        Assert.True(TapOnUntil(static () => IsInvited, Patience));
        Assert.False(BarAnswers);
        // She began with 100 coins and no diamonds, so the visit has paid 300 and 50.
        Assert.Equal((400, 50, true), (Coins, Diamonds, Mall.IsNewPlayerGuideCompleted));
        Assert.Equal(Page.Zoom.OverviewScale, Page.Zoom.Scale, .001f);

        // A tap beside the invitation gives her the bar back. The next one brings the invitation
        // again, and with it the locked bar.
        game.Play("tap View, wait .1");
        Assert.True(BarAnswers);
        game.Play("tap View, wait 1");
        Assert.True(IsInvited);
        Assert.False(BarAnswers);

        Host.Tap(Page.MergeButton.Gift.Node);
        Host.Run(3);
        Assert.Equal((true, false), (IsOpen(UIFormType.MergeMainDialog), IsOpen(UIFormType.DodOvavDialog)));
        Assert.True(BarAnswers);
    }

    [Fact]
    public void The_way_to_the_mall_is_shown_until_she_has_taken_it_and_nothing_skips_her_first_talk()
    {
        const string Patiently = "wait 4";
        game.Play($"until NewUserGuideUI, {Patiently}");
        Assert.False(CanSkip());
        // Once it could be skipped for good.
        FirstTimes.Set(DodOvavManager.HomeEntryGuideKey, isOver: true);
        Restart();
        game.Play($"until NewUserGuideUI, tap DodOvavBtn, until DodOvavTalkGuideDialog, {Patiently}");
        Assert.False(CanSkip());
        Restart();
        // The talk had begun before this restart, so the way to the mall counts as taken and home
        // no longer shows it.
        Host.Run(2);
        Assert.False(IsOpen(UIFormType.NewUserGuideUI));

        bool CanSkip() => game.App.AllShown("SkipBtn").Any();
    }

    [Fact]
    public void It_goes_on_and_pays_once_wherever_it_is_cut_short()
    {
        var visits = 0;
        // Each stay is .7 seconds longer than the last, so the guide is cut at ever later points:
        // by a restart on even visits, by closing the page on odd ones.
        for (var stay = .5f; !Mall.IsNewPlayerGuideCompleted; stay += .7f, visits++)
        {
            game.Play("tap DodOvavBtn");
            TapOnUntil(static () => Mall.IsNewPlayerGuideCompleted, stay);
            if (visits % 2 == 0) Restart();
            else
            {
                GameEntry.UI.CloseUIForm(UIFormType.DodOvavDialog);
                Host.Run(.5f);
                Assert.True(BarAnswers);
            }
        }
        // Fewer than eight would mean that too few points were tried, more than forty that the
        // guide hardly moves on.
        Assert.InRange(visits, 8, 40);
        // The same sums as for an uninterrupted visit: no break has lost a payment or repeated
        // one.
        Assert.Equal((400, 50, false), (Coins, Diamonds, Mall.TryGetPendingFloorProsperityReward(out _)));
    }

    [Theory]
    [InlineData(UIFormType.DodOvavTalkGuideDialog)]
    [InlineData(UIFormType.DodOvavFirstFloorItemGuideDialog)]
    public void A_screen_that_goes_by_itself_comes_again(UIFormType screen)
    {
        game.Play("until NewUserGuideUI, wait 1, tap DodOvavBtn");
        Assert.True(TapOnUntil(() => IsOpen(screen), Patience));
        var step = Mall.NewPlayerGuideStep;
        GameEntry.UI.CloseUIForm(screen);
        Assert.False(IsOpen(screen));
        Host.Run(.5f);
        // The closed screen is back by itself within half a second, and the guide has neither gone
        // on nor fallen back.
        Assert.Equal((true, step), (IsOpen(screen), Mall.NewPlayerGuideStep));
    }

    /// <summary>Taps whatever is offered, twice at once and again and again.</summary>
    private bool TapOnUntil(Func<bool> done, float seconds)
    {
        // The game runs .1 seconds after each round, also when there was nothing to tap, or the
        // clock would never reach the end.
        for (var end = game.App.Clock.RealNow + seconds; game.App.Clock.RealNow < end; Host.Run(.1f))
        {
            if (done()) return true;
            if (Buttons.SelectMany(game.App.AllShown).FirstOrDefault(Script.Answers) is not { } button) continue;
            // Both taps are queued before the game runs on, so the second comes before the screen
            // could react to the first.
            Host.PushTap(HeadlessHost.MiddleOf(button));
            Host.PushTap(HeadlessHost.MiddleOf(button));
        }
        return false;
    }
}
