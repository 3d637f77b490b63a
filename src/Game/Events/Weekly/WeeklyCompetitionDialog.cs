/*
 * Shows the running week, or a locked notice while none is active. OnOpen fills the podium and the
 * list from the manager, then plays a climb if the player's place is better than the one last
 * shown. OnTurned fills them again while the page is open, but the ranking is left alone as long
 * as an animation runs. OnClosed clears Inst, and with that the manager goes back to telling new
 * places on the tab.
 */
namespace LumoGame;

public sealed class WeeklyCompetitionDialog : PanelDialog<WeeklyCompetitionPanel>, IHubPage
{
    public MainPageUI.BottomIconIndex Tab => MainPageUI.BottomIconIndex.Rank;
}

public sealed class WeeklyCompetitionTipsDialog : BaseDialog;

/// <summary>The page behind the ranking's tab: podium, list, and at the week's end the claim.</summary>
public sealed partial class WeeklyCompetitionPanel : DialogPanel
{
    private const string TextLocked = "30777", GuideKey = "WeeklyCompetition_Bottom_Guide_1";
    private const int Guides = 2, ArriveSound = 3019;
    private const float MaxNoHandleTime = 5, PauseBeforeClimb = .4f;

    private static readonly PerGame<WeeklyCompetitionPanel?> open = new();

    public Node activityRect = null!, CoiningRect = null!;
    public Label textCoining = null!;
    public CountdownLabel textCutDown = null!;
    public WeeklyTopItem[] Podium = [];
    public RankingList Ranking = null!;
    public Button Btn_Tips = null!, refreshBtn = null!;

    /// <summary>
    /// The climb in the list or the arrival on the podium; while it is alive, RefreshRank does not
    /// touch the ranking.
    /// </summary>
    private Sequence? motion;
    private float noHandleTime;
    /// <summary>
    /// False from the moment the idle time is reached until the finger guide calls back, so that
    /// the guide is not asked for in every frame.
    /// </summary>
    private bool need_check = true;

    /// <summary>The place, from 0, that the page last showed in this run.</summary>
    private int? seenRank;

    /// <summary>The page, while it shows a week.</summary>
    public static WeeklyCompetitionPanel? Inst => open.Value.OrNone();

    private static WeeklyCompetitionManager Week => WeeklyCompetitionManager.Instance;

    public override void OnOpen(object? userData)
    {
        activityRect.Active = Week.IsActive;
        CoiningRect.Active = !Week.IsActive;
        refreshBtn.Node.Active = jumpRewardEffect.Node.Active = false;
        // StartLevel is the last level before the opening, so the text names the one after it: 43
        // for 42.
        textCoining.Text = TextLocked.ToLocalizedString(WeeklyCompetitionManager.StartLevel + 1);
        Week.RemoveRedHint();
        if (!Week.IsActive) return;
        open.Value = this;
        noHandleTime = 0;
        // Must be read before the next line clears IsFirstOpen; the button is therefore offered on
        // the first opening only, and not to a player who has already changed name and avatar.
        refreshBtn.Node.Active = Week.IsFirstOpen && !AvatarAndNickHelper.UserHasModifyNickAndAvatar;
        Week.IsFirstOpen = false;
        // ShowWeek overwrites seenRank through FillRanking, so the old place is kept here first.
        var before = seenRank;
        topRect.SetAnchoredPosX(0);
        ShowWeek();
        Ranking.CentrePlayer();
        // Places count from 0 and a smaller one is better: from 7 to 4 climbs, from 4 to 7 does
        // not. On the first opening in a run the old place is null, the comparison is false and
        // nothing moves.
        if (before > seenRank) ShowClimb(before.Value);
    }

    public override void OnClosed()
    {
        open.Value = null;
        motion?.Kill();
        EndClaim();
        if (Week.IsActive) Week.RefreshLastRank();
    }

    /// <summary>The rivals have moved, or the week is over.</summary>
    public override void OnTurned()
    {
        if (!isAnimating) UpdateBottom();
        RefreshRank();
    }

    /// <summary>Brings the scores up to date, unless they are on the move.</summary>
    public void RefreshRank()
    {
        if (!isAnimating && motion is not { Alive: true }) FillRanking();
    }

    protected override void OnCreated()
    {
        Btn_Tips.Clicked.Add(static () => GameEntry.UI.OpenUIForm(UIFormType.WeeklyCompetitionTipsDialog));
        btnClaim.Clicked.Add(OnClickBtn);
        refreshBtn.Clicked.Add(AskForName);
    }

    // The page has no close button, so a player who sits idle, with nothing to claim, is shown the way home.
    protected override void OnUpdate()
    {
        if (Inst != this || !need_check) return;
        noHandleTime = Node.App.Input.Any || isAnimating || btnAreaRect.Active ? 0
            : noHandleTime + Node.App.Clock.Delta;
        if (noHandleTime < MaxNoHandleTime) return;
        need_check = false;
        var left = PrefsUtils.GetInt(GuideKey, Guides);
        if (left < 1 || !UIManager.TryGetMainPageUI(out var hub)) return;
        hub.ShowBottomFingerGuide(MainPageUI.BottomIconIndex.Home, () =>
        {
            // The count goes down only when the guide calls back, so the guide ends after two such
            // calls, across runs too.
            PrefsUtils.SetInt(GuideKey, left - 1);
            need_check = true;
            noHandleTime = 0;
        });
    }

    private void ShowWeek()
    {
        UpdateBottom();
        textCutDown.Follow(static () => Week.SecondsLeft);
        FillRanking();
        Ranking.Rewind();
    }

    private void FillRanking()
    {
        var lines = Week.GetRankList();
        // Zip stops at the shorter side, so the podium takes the first lines and the list the
        // rest; with a podium of three, the list begins at the fourth place.
        foreach (var (item, line) in Podium.Zip(lines)) item.RefreshUI(line);
        Ranking.Show(lines.Skip(Podium.Length));
        seenRank = Week.GetUserRank();
        // What the page has shown counts as told, so the tab's arrow does not announce the same
        // place again.
        Week.RefreshLastRank();
    }

    private void ShowClimb(int oldRank)
    {
        motion = Motion.Sequence().OwnedBy(this);
        if (Ranking.ShowsPlayer)
        {
            // The list counts places from 1, the saved rank from 0.
            Ranking.StandAtPlace(oldRank + 1);
            motion.Wait(PauseBeforeClimb).Append(Ranking.Climb());
            return;
        }
        // A player who is not in the list stands on the podium, where the rank from 0 serves as
        // the index.
        motion.Append(Podium[Week.GetUserRank()].Arrive(PauseBeforeClimb))
            .CallAt(PauseBeforeClimb, static () => GameEntry.Sound.PlaySound(ArriveSound));
    }

    private void AskForName()
    {
        refreshBtn.Node.Active = false;
        GameEntry.UI.OpenUIForm(UIFormType.PVPRegisterDialog, new PVPRegisterDialog.PVPRegisterDialogData
        {
            source = PVPRegisterDialog.PVPRegisterSource.WeeklyCompetition,
            closeAction = RefreshRank,
        });
    }
}
