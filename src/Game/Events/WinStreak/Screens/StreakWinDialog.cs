/*
 * Shows the ladder and settles what has come about since the last look. OnOpen sets the ladder to
 * the streak seen last and, if there is anything to play, starts one routine: Guide until the
 * guide has been seen, Climb after that. Climb moves the lamb, claims the gifts and lets them fly.
 * Busy keeps the blocker up and the close button dead meanwhile; OnClosed stops the routine and
 * lets a fully claimed cycle end.
 */
namespace LumoGame;

public sealed class StreakWinDialog : PanelDialog<StreakWinDlgPanel>;

/// <summary>
/// Climbs from the streak that the player saw last to the one she has, and hands out the gifts on the way.
/// </summary>
public sealed class StreakWinDlgPanel : DialogPanel
{
    private const string TextLevel = "30694";
    private const float BeforeClimb = .35f, ClimbTime = 1.5f, OneRungTime = .8f, AfterClimb = .4f;
    private const float BeforeGuide = .4f, GuideScrollTime = 3, AfterGuideScroll = .3f, LongestFlight = 3;

    public StreakSkin skin = null!;
    public StreakLadder ladder = null!;
    public CountdownLabel countdown = null!;
    public Label streakText = null!, playText = null!;
    public Button playButton = null!;
    public Node blocker = null!;

    private static StreakWinManager Streak => StreakWinManager.Instance;

    private bool Busy
    {
        get => blocker.Active;
        set => blocker.Active = value;
    }

    public override void OnOpen(object? userData)
    {
        var (seen, wins) = (Streak.GetLastShowStreakWinCount(), Streak.GetCurWinCount());
        var guided = !Streak.PageGuideShown;
        // Guide doesn't climb, so a first win stands as reached from the start; a longer streak is
        // left for Climb at a later opening.
        if (guided && wins <= 1) seen = wins;
        // The rungs must be there before the skin, which dresses the images it finds.
        ladder.Build(Streak.Rows);
        skin.Apply(Streak.CurrentTheme);
        ladder.Show(seen, Streak.GetHasGotRewardLevel());
        streakText.Text = $"{seen}";
        playText.Text = TextLevel.ToLocalizedString(PuzzleMatchManager.CurrentLevel);
        countdown.Follow(() => Streak.GetLeftTime());
        Busy = guided || seen != wins || Streak.CheckHasRewardCanGet();
        if (Busy) Run(guided ? Guide() : Climb(seen, wins));
    }

    public override void OnCloseButton()
    {
        if (!Busy) Dialog.Close();
    }

    public override void OnClosed()
    {
        StopRoutines();
        if (WinStreakEntry.Instance is { } entry) entry.Refresh();
        if (Streak.AllClaimed) GameEntry.UI.OpenInTurn(() => Streak.CheckEndAndStart());
    }

    protected override void OnCreated()
    {
        ladder.Stepped += step => streakText.Text = $"{step}";
        playButton.Clicked.Add(() => MainPageUI.LeaveForLevel(() => Dialog.Close(ignoreFade: true)));
    }

    private IEnumerator<Wait> Climb(int from, int to)
    {
        yield return Wait.Seconds(BeforeClimb);
        if (from != to)
        {
            // Saved before the lamb moves, so a climb cut short isn't played again.
            Streak.UpdateLastShowStreakWinCount();
            // A single step takes .8 seconds, any longer way 1.5 in all.
            yield return ladder.Climb(from, to, Math.Abs(to - from) == 1 ? OneRungTime : ClimbTime);
            yield return Wait.Seconds(AfterClimb);
        }
        if (Streak.Claim() is { Count: > 0 } rewards)
        {
            var seen = false;
            var popup = UIManager.PopRewards("", StreakWinManager.Source, rewards, () => seen = true, isEnQueue: false,
                showTop: false, playExitAnima: false, skipClaimReward: true);
            // Without a pop-up nothing would set seen, and the wait would have no end.
            if (popup is not null) yield return Wait.Until(() => seen);
            yield return Rise(rewards);
            EventNews.ShowKept();
        }
        ladder.ShowPaid(Streak.GetHasGotRewardLevel());
        Busy = false;
    }

    private Wait Rise(List<RewardItem> rewards)
    {
        // The paid step is read after Claim, so the items fly from the gift just paid. The
        // deadline of three seconds frees the dialog if the flight doesn't report back.
        var (paid, risen, latest) = (Streak.GetHasGotRewardLevel(), false, Node.App.Clock.Now + LongestFlight);
        ladder.ShowPaid(paid);
        TrailPlayUI.Instance.ShowGainItems(TrailPlayUI.Instance.PlaceOf(ladder.GiftAt(paid)), rewards,
            () => risen = true);
        return Wait.Until(() => risen || Node.App.Clock.Now > latest);
    }

    // It waits for the overlay itself, so that a guide which never shows can't keep the dialog shut.
    private IEnumerator<Wait> Guide()
    {
        ladder.ShowTop();
        yield return Wait.Seconds(BeforeGuide);
        NewPlayerGuideUI.ShowWinStreakBoxTipGuide();
        yield return Wait.Until(() => !NewPlayerGuideUI.IsShowing);
        yield return ladder.ScrollToFoot(GuideScrollTime);
        yield return Wait.Seconds(AfterGuideScroll);
        NewPlayerGuideUI.ShowWinStreakMoveToBoxGuide();
        // The second guide leaves the dialog free to close. If it closes first, OnClosed stops
        // this routine before the flag is set, and the guide comes again.
        Busy = false;
        yield return Wait.Until(() => !NewPlayerGuideUI.IsShowing);
        Streak.PageGuideShown = true;
    }
}
