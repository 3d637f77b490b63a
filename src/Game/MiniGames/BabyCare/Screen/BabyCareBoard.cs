/*
 * Draws an open case and plays the blows on it. RefreshUI must come first: it stores the stage and
 * sets up the covers, the props and the finger hint that the other methods use. A tap on a cover
 * goes out through PieceClicked. After a blow is booked in the stage data, DoKnockAnimation shows
 * it, and ViewOf brings back the view of a prop that was found.
 */
namespace LumoGame;

/// <summary>An open case: lining, props and covers. It draws a stage and tells of taps, but changes nothing.</summary>
public sealed class BabyCareBoard : Component
{
    /// <summary>The field is drawn in the units of its pictures, and scaled to fit the case.</summary>
    public const float CellSide = 100;

    private const int KnockSound = 3045;
    private const float KnockTime = .167f, showFingerDelay = 5;

    public Node Case = null!, Inside = null!, Field = null!, Rect_Finger = null!, Img_Clear = null!;
    public Animator hammerKnock = null!;
    public BabyCareBoardProp Prop = null!;
    public BabyCareBoardPiece Piece = null!;

    private readonly SlotList<BabyCareBoardProp> propsList = new();
    private readonly SlotList<BabyCareBoardPiece> piecesList = new();
    private BabyCareStageData babyCareStageData = new();
    private bool canShowFinger;
    private OwnedTimer? fingerTimer;

    public event Action<BabyCareBoardPiece>? PieceClicked;

    public void RefreshUI(BabyCareStageData stage, bool canShowFinger)
    {
        babyCareStageData = stage;
        this.canShowFinger = canShowFinger;
        // At the last stage the clear picture stands in place of the case.
        var isFinished = stage.stage == BabyCareManager.MAX_STAGE;
        Case.Active = !isFinished;
        Img_Clear.Active = isFinished;
        hammerKnock.Node.Active = false;
        Field.Size = new Vector2(stage.boxSize * CellSide);
        // The size is set first because the scale is taken from it: a box of 5 is 500 units wide,
        // and in an inside of 400 its scale is .8.
        Field.Scale = Inside.Width / Field.Width;
        piecesList.Init(Piece, Piece.Node.Parent!);
        piecesList.SetCount(stage.unlockState.Length);
        foreach (var (index, piece) in piecesList.Index()) piece.RefreshUI(stage, index, OnClickPiece);
        RefreshProps(found: null);
        StartFingerCoroutine();
    }

    /// <summary>The picture of a prop that the last blow has found, still in its place.</summary>
    public BabyCareBoardProp ViewOf(BabyCarePropData found)
    {
        // Drawing with null hides collected props, so the found one has to be shown again before
        // its view is handed out.
        RefreshProps(found);
        return propsList.First(view => view.id == found.id);
    }

    /// <summary>Shows a blow that is booked already.</summary>
    public Sequence DoKnockAnimation(BabyCareBoardPiece piece)
    {
        // The blow has already changed the stage data, so the props are drawn anew before the
        // cover breaks and uncovers them.
        RefreshProps(found: null);
        StartFingerCoroutine();
        hammerKnock.Node.AnchoredPosition = piece.Node.AnchoredPosition;
        hammerKnock.Node.Active = true;
        hammerKnock.Play("Knock");
        GameEntry.Sound.PlaySound(KnockSound);
        // The cover breaks .167 after the hammer starts, not at once.
        return Motion.Sequence().Wait(KnockTime).Call(() =>
        {
            piece.Break();
            Get<Animator>()!.Play("Jolt");
        });
    }

    public Sequence DoRemainPiecesAnimation() => Motion.Sequence().Call(() =>
    {
        // The locked covers are looked up when this step runs, not when the sequence is built.
        foreach (var piece in piecesList.Where(piece => babyCareStageData.IsLocked(piece.selfIndex))) piece.Break();
        GameEntry.Sound.PlaySound(KnockSound);
    });

    public void ShowClear()
    {
        Case.Active = false;
        Img_Clear.Active = true;
        Img_Clear.PopIn();
    }

    /// <summary>
    /// Without this the finger timer could still fire on a board that is no longer enabled.
    /// </summary>
    protected override void OnDisabled() => fingerTimer?.Cancel();

    private void OnClickPiece(BabyCareBoardPiece piece) => PieceClicked?.Invoke(piece);

    private void RefreshProps(BabyCarePropData? found)
    {
        propsList.Init(Prop, Prop.Node.Parent!);
        // Until the props have their positions there are no views, and the loop below has nothing
        // to draw.
        propsList.SetCount(babyCareStageData.isInitPos ? babyCareStageData.props.Count : 0);
        foreach (var (view, prop) in propsList.Zip(babyCareStageData.props))
            view.RefreshUI(prop, shown: !prop.hasCollected || prop == found);
    }

    private void StartFingerCoroutine()
    {
        // A refresh or a blow hides the finger and starts the wait of 5 again, so it appears after
        // a pause in play.
        fingerTimer?.Cancel();
        Rect_Finger.Active = false;
        if (canShowFinger) fingerTimer = After(showFingerDelay, SetFinger);
    }

    private void SetFinger()
    {
        // If the stage's index has no cover, the finger stays hidden.
        if (piecesList.GetSlot(babyCareStageData.GetFingerCanSetIndex()) is { } piece)
        {
            Rect_Finger.AnchoredPosition = piece.Node.AnchoredPosition;
            Rect_Finger.Active = true;
        }
    }
}
