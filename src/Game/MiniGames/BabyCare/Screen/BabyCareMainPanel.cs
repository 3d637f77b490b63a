/*
 * Runs the screen on which a tap on a piece spends a hammer and shows what the blow brought.
 * OnOpen draws the manager's current stage; after that OnClickPiece asks Care.Strike for the
 * result first and then only plays it, so the manager may be ahead of what is on show. Obj_Mask
 * marks a running show: it turns taps away and holds back FollowTurn. A blow without rewards lifts
 * it when its animation ends, while one with rewards hands over to the stage change, which lifts
 * it later.
 */
namespace LumoGame;

/// <summary>The nursery, where hammers are spent. Two boards and two bubbles take turns from stage to stage.</summary>
public sealed partial class BabyCareMainPanel : DialogPanel
{
    private const string TextNoHammer = "31251";
    private const int FirstOpeningSound = 3038, OpeningSound = 3039, ArrivalSound = 3043;
    private const float StagePause = .5f;

    public BabyCareBoard[] boards = [];
    public BabyCareBubble[] bubbles = [];
    public BabyCareFilms Films = null!;
    public BabyCareWay Way = null!;
    public Node Rect_HammerTag = null!, Obj_Mask = null!, Effects_Star = null!, Effects_ribbon = null!;
    public Label Txt_HammerCount = null!;
    public CountdownLabel Obj_Time = null!;
    public Button Btn_Tips = null!;

    private BabyCareMainPanelData panelData = new();
    private int currentStage, showIndex;

    /// <summary>What plays now; none once the screen has closed.</summary>
    private Sequence? show;

    /// <summary>
    /// With hasFinger the boards are drawn with the finger, also those that slide in later. The
    /// call runs on opening, and only if there is a stage to show.
    /// </summary>
    public sealed record BabyCareMainPanelData(bool hasFinger = false, Action? afterOpenCall = null);

    private static BabyCareManager Care => BabyCareManager.Instance;

    private BabyCareBoard Board => boards[showIndex];

    private BabyCareBubble Bubble => bubbles[showIndex];

    public override void OnOpen(object? userData)
    {
        panelData = userData as BabyCareMainPanelData ?? new();
        // Without a current stage there is nothing to draw, so the dialog closes before any video,
        // countdown or sound starts.
        if (Care.CurrentStageData is not { } stage)
        {
            Dialog.Close(ignoreFade: true);
            return;
        }
        panelData.afterOpenCall?.Invoke();
        currentStage = stage.stage;
        showIndex = 0;
        Obj_Time.Follow(static () => Care.SecondsLeft);
        Films.InitPlayVideo(currentStage);
        UpdateUI(stage);
        if (!Care.HasShowBabyCareTips) ShowTips();
        if (Care.GetHammerCount() > 0) DoHammerTipShake();
        GameEntry.Sound.PlaySound(currentStage == 1 ? FirstOpeningSound : OpeningSound);
        TLog.Baby_Care_Show();
    }

    public override void OnCloseButton() => Dialog.Close();

    public override void OnTurned() => Run(FollowTurn());

    public override void OnClosed()
    {
        // Killing the sequence stops what plays on this screen; the null stops reward callbacks
        // that come back after closing.
        show?.Kill();
        show = null;
        Films.ReleaseVideoItems();
        BabyCareManager.RefreshEntry();
    }

    protected override void OnCreated()
    {
        Btn_Tips.Clicked.Add(ShowTips);
        foreach (var board in boards) board.PieceClicked += OnClickPiece;
    }

    // What the last blow has brought is shown to its end. A case that she can still finish gets its finger.
    private IEnumerator<Wait> FollowTurn()
    {
        // Refreshing earlier would reset boards and bubbles in the middle of their animation.
        yield return Wait.While(() => Obj_Mask.Active);
        if (Care.CurrentStageData is { } stage)
        {
            panelData = new BabyCareMainPanelData(hasFinger: true);
            UpdateUI(stage);
        }
        else Dialog.AnimaClose();
    }

    private static void ShowTips()
    {
        Care.HasShowBabyCareTips = true;
        GameEntry.UI.OpenUIForm(UIFormType.BabyCareTipsDialog);
    }

    /// <summary>
    /// Puts everything at rest for the current showIndex: board in the centre, bubble at full size,
    /// the other pair hidden, mask and curtain off. It must be able to undo whatever position or
    /// scale an earlier show has left.
    /// </summary>
    private void UpdateUI(BabyCareStageData stage)
    {
        Board.RefreshUI(stage, panelData.hasFinger);
        Bubble.RefreshUI(stage);
        Way.RefreshRewardGroup(currentStage);
        RefreshHummerCount();
        Board.Node.Active = true;
        Board.Node.AnchoredPosition = Vector2.Zero;
        Bubble.Node.Active = true;
        Bubble.Node.Scale = 1;
        boards[NextIndex].Node.Active = bubbles[NextIndex].Node.Active = false;
        Obj_Mask.Active = Effects_Star.Active = Curtain.Node.Active = Slot.Enabled = false;
        Effects_ribbon.Active = currentStage == BabyCareManager.MAX_STAGE;
    }

    private void RefreshHummerCount() => Txt_HammerCount.Text = $"{Care.GetHammerCount()}";

    private void DoHammerTipShake() => Rect_HammerTag.Get<Animator>()!.Play("Shake");

    private void OnClickPiece(BabyCareBoardPiece piece)
    {
        // And binds tighter than or: a running show always refuses the tap, while a stage that
        // differs from the manager's refuses it only during participation.
        if (Obj_Mask.Active || Care.IsParticipate && Care.GetCurrentStage() != currentStage) return;
        // No blow has two readings. With hammers left the tap is ignored in silence; with none
        // left the player gets the toast and the shaking counter.
        if (Care.Strike(piece.selfIndex) is not { } blow)
        {
            if (Care.GetHammerCount() > 0) return;
            UIManager.ToastLocalized(TextNoHammer);
            DoHammerTipShake();
            return;
        }
        RefreshHummerCount();
        // Set before the sequence is built, so a second tap cannot strike while the first blow is
        // still playing.
        Obj_Mask.Active = true;
        show = Motion.Sequence().OwnedBy(this).Append(Board.DoKnockAnimation(piece));
        // Rewards come only with the blow that finishes the stage, so their presence doubles as
        // the completion flag.
        if (blow.Found is { } found) show.Append(DoPropFlyAnimation(Board.ViewOf(found), blow.Rewards is not null));
        if (blow.Rewards is { } rewards)
            show.Wait(StagePause).OnComplete(() => DoCurrentStageCompletedAnimation(rewards));
        else show.OnComplete(() => Obj_Mask.Active = false);
    }

    private Sequence DoPropFlyAnimation(BabyCareBoardProp prop, bool isCompleted)
    {
        var tile = Bubble.GetBubbleItem(prop);
        // Both the flight and the star use this one position, taken when the sequence is built,
        // before the prop starts to move.
        var goal = tile.Node.WorldPosition;
        return Motion.Sequence()
            .Append(prop.DoScaleAnimation())
            .Append(prop.Node.FlyTo("nursery", goal))
            .Call(() =>
            {
                prop.Node.Active = false;
                Effects_Star.WorldPosition = goal;
                Effects_Star.Active = true;
                Effects_Star.PlayEffect();
                GameEntry.Sound.PlaySound(ArrivalSound);
                // The tile is redrawn only on arrival, so the bubble does not show the find while
                // the prop is still in the air.
                tile.RefreshUI();
                // In stage 1 only the find that completes the stage plays the video; from stage 2
                // on each find does.
                if (currentStage > 1 || isCompleted) Films.PlayInteractiveVideo();
            });
    }
}
