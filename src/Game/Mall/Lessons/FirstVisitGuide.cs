using static LumoGame.DodOvavNewPlayerGuideStep;

namespace LumoGame;

/// <summary>
/// The first visit: a talk, a promise, and a reception that furnishes itself. Only its step is saved; whoever leaves
/// begins the step anew. Its screens tell and decide nothing, so one that can't be shown is passed over.
/// </summary>
public sealed class FirstVisitGuide : MallPart
{
    private const float LookTime = .8f, ApproachTime = .8f, RetreatTime = .35f, BreathTime = .8f, PollTime = .1f;
    private const int MostTries = 5;

    /// <summary>Keeps taps away from the building and the counters above it.</summary>
    public Node Veil = null!;

    /// <summary>Waits in the street until she has said what she has to say.</summary>
    public Figure Receptionist = null!;

    public ReceptionRestoring Restoring = null!;

    private Routine? visit;
    private UIFormType? asked;
    private bool bubblesHidden;

    public bool IsNewPlayerGuideActive => Mall is { IsEnable: true, IsNewPlayerGuideCompleted: false };

    /// <summary>Also while it leads on to the merge board.</summary>
    public bool IsNewPlayerGuidePresentationBusy => visit is { Running: true };

    /// <summary>Goes on at the saved step, unless it is going on already.</summary>
    public void ResumeNewPlayerGuide()
    {
        if (!IsNewPlayerGuidePresentationBusy) visit = Run(Visit());
    }

    /// <summary>The buttons come when there is something to use them for.</summary>
    public void ApplyNewPlayerGuideControls()
    {
        var (header, isOver, isFamous) =
            (Panel.Header, Mall.IsNewPlayerGuideCompleted, Mall.NewPlayerGuideStep >= Record3FirstFloorCompleted);
        header.HeaderRight.Node.Active = header.LeftBottom.Node.Active = header.Warehouse.Node.Active =
            header.Orders.Node.Active = isOver;
        header.HeaderLeft.Node.Active = isFamous;
        header.HeaderLeft.Alpha = isFamous ? 1 : 0;
        MallHeader.SetMergeControlInteraction(header.HeaderLeft, isOver);
        Veil.Active = !isOver;
    }

    /// <summary>
    /// Hides what would lead away while the way to the merge board is shown, and keeps the player in the mall
    /// meanwhile.
    /// </summary>
    public void SetNewPlayerMergeGuideBubblesHidden(bool hidden)
    {
        var changed = bubblesHidden != hidden;
        bubblesHidden = hidden;
        if (hidden || IsNewPlayerGuideActive) UIManager.HoldMainBottom(this);
        else UIManager.ReleaseMainBottom(this);
        foreach (var floor in Panel.Floors.All) floor.SetProductionGuideHidden(hidden);
        Panel.Header.Orders.Node.Active = Panel.Header.Book.Node.Active = !hidden && !Panel.IsScreenCleared
            && !IsNewPlayerGuideActive;
        if (hidden || !changed) return;
        Panel.Header.RefreshHeader();
        Panel.Floors.RefreshProductionCountdowns();
    }

    public override void Stop()
    {
        StopRoutines();
        Restoring.Stop();
        if (asked is { } open && GameEntry.UI.Alive()) GameEntry.UI.CloseUIForm(open);
        visit = null;
        asked = null;
        bubblesHidden = false;
        Veil.Active = Receptionist.Node.Active = false;
        UIManager.ReleaseMainBottom(this);
    }

    private IEnumerator<Wait> Visit()
    {
        Mall.TryRecordDodOvavEntered();
        ApplyNewPlayerGuideControls();
        if (Mall.NewPlayerGuideStep == Record1EnteredDodOvav) yield return Run(Meet());
        if (Mall.NewPlayerGuideStep == Record2HelpAccepted) yield return Run(Restore());
        if (Mall.NewPlayerGuideStep == Record3FirstFloorCompleted) yield return Run(Celebrate());
        if (Mall.IsNewPlayerGuideCompleted) yield return Run(ShowWholeMall());
        visit = null;
        if (Mall.IsNewPlayerGuideCompleted) Panel.MergeEntryGuide.ScheduleMergeEntryGuide();
    }

    private IEnumerator<Wait> Meet()
    {
        Receptionist.Node.Active =
            MallFigures.Show(Receptionist, MallFigures.KeeperOf(DodOvavManager.ReceptionFloorId)?.Avatar ?? "");
        MallFigures.Cheer(Receptionist);
        Panel.Zoom.ApplySystemViewScale(Panel.Zoom.OverviewScale, forceOverviewView: true);
        yield return Wait.RealSeconds(LookTime);
        yield return Run(Zoom(Panel.Zoom.GetDefaultViewScale(), isOverview: false, ApproachTime));
        yield return Run(Talk(DodOvavGuideTalkType.FirstEnter));
        Mall.TryReportGuideStep(1);
        Receptionist.Node.Active = false;
        yield return Run(Ask(UIFormType.DodOvavPaperGuideDialog,
            static done => new DodOvavPaperGuideDialog.DialogData(done)));
        if (Mall.TryAdvanceNewPlayerGuide(Record1EnteredDodOvav, Record2HelpAccepted)) Mall.TryReportGuideStep(2);
    }

    private IEnumerator<Wait> Restore()
    {
        FocusReception();
        yield return Run(Ask(UIFormType.DodOvavFirstFloorItemGuideDialog,
            static done => new DodOvavFirstFloorItemGuideDialog.DialogData(done)));
        FocusReception();
        var reception = Panel.Floors.GetFloorViewById(DodOvavManager.ReceptionFloorId);
        if (reception is not null) yield return Run(Restoring.Play(reception));
        if (Mall.PrepareFirstFloorGuideProsperityReward()) Panel.Header.RefreshHeader();
        Mall.TryReportGuideStep(3);
        Mall.TryReportFloorCompleted(reception?.Config);
        Mall.TryAdvanceNewPlayerGuide(Record2HelpAccepted, Record3FirstFloorCompleted);
    }

    private IEnumerator<Wait> Celebrate()
    {
        FocusReception();
        if (!Mall.HasClaimedFirstFloorGuideReward)
        {
            var rewards = Mall.GetFirstFloorGuideRewards();
            if (rewards.Count > 0)
                yield return Run(Ask(UIFormType.PurchaseSuccessDialogExp, done => Popup(rewards, done)));
            // However the popup has ended, it is paid here, and only once.
            Mall.ClaimFirstFloorGuideRewards(rewards);
            EffectMoveManager.ShowCurrency(Constant.Item.Coin, Node, Panel.Node.Child("CoinCurrentCell/Coin"));
            EffectMoveManager.ShowCurrency(Constant.Item.Diamond, Node, Panel.Node.Child("DiamondCurrentCell/Diamond"));
            yield return Wait.RealSeconds(BreathTime);
            // The first coins are there, and the last come before the next dialog.
            foreach (var purse in Panel.Node.FindAll<CurrencyCell>()) purse.Refresh();
            yield return Wait.RealSeconds(BreathTime);
        }
        ApplyNewPlayerGuideControls();
        yield return Run(Panel.PendingDialogs.WaitForPendingProsperityDialogs());
        yield return Wait.RealSeconds(BreathTime);
        yield return Run(Talk(DodOvavGuideTalkType.FloorComplete));
        SetNewPlayerMergeGuideBubblesHidden(true);
        yield return Run(Ask(UIFormType.DodOvavFloorTipsDialog,
            static done => new DodOvavFloorTipsDialog.DialogData(done)));
        Mall.TryAdvanceNewPlayerGuide(Record3FirstFloorCompleted, Completed);
    }

    private IEnumerator<Wait> ShowWholeMall()
    {
        Panel.Header.ResetMergeControls();
        ApplyNewPlayerGuideControls();
        Panel.Floors.RefreshFloors();
        Panel.RefreshStreetCars();
        SetNewPlayerMergeGuideBubblesHidden(true);
        yield return Run(Zoom(Panel.Zoom.GetOverviewViewScale(), isOverview: true, RetreatTime));
    }

    private void FocusReception()
    {
        Panel.Zoom.ApplySystemViewScale(Panel.Zoom.GetDefaultViewScale(), forceOverviewView: false);
        if (Panel.Floors.GetFloorViewById(DodOvavManager.ReceptionFloorId) is { } reception)
            Panel.Floors.FocusFloor(reception);
    }

    private IEnumerator<Wait> Zoom(float scale, bool isOverview, float seconds)
    {
        var there = false;
        Panel.Zoom.PlayViewScaleTransition(scale, isOverview, seconds, () => there = true);
        yield return Wait.Until(() => there);
    }

    private IEnumerator<Wait> Talk(DodOvavGuideTalkType talk) =>
        Ask(UIFormType.DodOvavTalkGuideDialog, done => new DodOvavTalkGuideDialog.DialogData(talk, done));

    /// <summary>Shows a dialog until it is answered, again if something else has closed it.</summary>
    private IEnumerator<Wait> Ask(UIFormType form, Func<Action, object> data)
    {
        var answered = false;
        asked = form;
        for (var tries = 0; tries < MostTries && !answered; tries++)
        {
            GameEntry.UI.OpenUIForm(form, data(() => answered = true), isEnQueue: false);
            yield return Wait.Until(() => answered || !UIManager.CheckHasUIForm(form));
            if (!answered) yield return Wait.RealSeconds(PollTime);
        }
        asked = null;
        if (!answered) Log.Warning($"The first visit goes on without {form}, which can't be shown.");
        // It has closed before the next one comes.
        yield return Wait.Frame;
    }

    private static PurchaseSuccessDialog.Data Popup(List<RewardItem> rewards, Action done) => new()
    {
        rewardItems = rewards,
        CloseAction = done,
        rewardTitleStyle = PurchaseSuccessDialog.RewardTitleStyle.DodOvavReward,
        hasEffect = false,
        AutoShowTop = false,
        AutoHideTop = false,
        playExitAnima = false,
    };
}
