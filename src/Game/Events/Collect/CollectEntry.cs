/*
 * Draws the event's button on the hub and plays two shows on it: a short greeting with the piece's
 * icon, and the arrival of pieces after a win. ShowCollect has to come before ShowActivityIcon on
 * the same return, as it cancels that greeting. Both begin with Fold, which resets the bubble and
 * the frame they share. An arrival ends in EndShow, be it played out or cut off, and that calls
 * the waiting callback.
 */
namespace LumoGame;

/// <summary>The machine on the hub. After a win the pieces fly into it, and its bar unfolds beside it.</summary>
public sealed class CollectEntry : EventEntry<CollectEntry>
{
    /// <summary>
    /// Divided by the speed, so a higher speed shortens every step of the unfolding.
    /// </summary>
    private const float Speed = TileCollectManager.mainPageSpeed, Quick = .18f / Speed, Slow = .3f / Speed;
    private const float IconDelay = .5f, IconTime = .3f, IconStay = 3;

    /// <summary>
    /// Width 0 at full height folds sideways; the other overshoots to 1.2 wide and 0.75 high before
    /// settling at 1.
    /// </summary>
    private static readonly Vector2 Folded = new(0, 1), Stretched = new(1.2f, .75f);

    public Node Frame = null!, Bubble = null!;
    public CollectProgressBar collectProgress = null!;
    public Image imageActivityIcon = null!;

    /// <summary>
    /// False from an arrival until the next ShowActivityIcon, so it skips one greeting only.
    /// </summary>
    private bool canShow = true;
    private Sequence? greeting;
    /// <summary>
    /// Set while an arrival is under way; a click then does not open the event's dialog.
    /// </summary>
    private Action? showDone;

    /// <summary>Keeps it on the hub for the pieces that have completed the round.</summary>
    public bool AwaitsPieces { get; set; }

    protected override bool IsShown => Collect.IsCollectEnable || AwaitsPieces;

    protected override int[] RefreshedBy =>
    [
        Constant.Event.CollectItemActivityStatusChanged, Constant.Event.UIMainButtonRefresh,
        Constant.Event.RefreshTileCollect,
    ];

    private static TileCollectManager Collect => TileCollectManager.Instance;

    /// <summary>Shows what is being gathered for a few seconds, unless the pieces have just flown in.</summary>
    public void ShowActivityIcon()
    {
        // Read before canShow is set back, or the arrival would not suppress the greeting.
        var wanted = canShow && Collect.TileCollectNewGuide;
        canShow = true;
        if (!wanted) return;
        Fold();
        imageActivityIcon.Sprite = Collect.Kind.Icon;
        greeting = Motion.Sequence().OwnedBy(this).Wait(IconDelay)
            .Call(() => Bubble.Active = true)
            .Append(Bubble.ScaleTo(1, IconTime).Ease(Ease.OutBack)).Wait(IconStay)
            .Append(Bubble.ScaleTo(Folded, IconTime))
            .Call(() => Bubble.Active = false);
    }

    /// <param name="before">The round's pieces before the win.</param>
    public void ShowCollect(WonLevel win, int before, Action done)
    {
        canShow = false;
        showDone = done;
        Fold();
        Refresh();
        Run(Arriving(win, before));
    }

    protected override void Fill()
    {
        var (done, count, goal) = Collect.Ladder.Locate(Collect.Data.collectNum);
        View.ShowPicture(Collect.Kind.EntryPicture(winking: false), Collect.Kind.EntryPicture(winking: true));
        View.ShowTime(() => Collect.HasLeftTime());
        // The step is held to the last one: with 5 steps all done it is 4, while Waiting keeps the
        // full 5.
        View.Show(new EntryState(count, goal, Math.Min(done, Collect.MaxStep - 1), Waiting: done));
    }

    protected override void OnClick()
    {
        NewPlayerGuideUI.CloseGuide(NewPlayerGuideStep.CollectTile, NewPlayerGuideStep.Dimen3,
            NewPlayerGuideStep.Dimen4);
        if (NewPlayerGuideUI.IsShowing) GameEntry.UI.CloseUIForm(UIFormType.NewUserGuideUI);
        if (showDone is null) Collect.OpenDialog(isEnQueue: true);
    }

    /// <summary>
    /// Cutting off the arrival must still call the callback, or whoever waits for it would not go
    /// on.
    /// </summary>
    protected override void OnDisabled() => EndShow();

    private IEnumerator<Wait> Arriving(WonLevel win, int before)
    {
        // The flight's callback sets landed, and the coroutine waits for it before it touches the
        // frame.
        var (flights, body, landed) = (TrailPlayUI.Instance, View.Flight.Target, false);
        flights.ShowCollect(flights.PlaceOf(body), Collect.Kind.Icon, win.Collected,
            () => landed = true, Speed, win.Doubled);
        yield return Wait.Until(() => landed);

        // Starts the bar at the old count, because PlayAnim runs on from there; it is set before
        // the frame becomes visible.
        collectProgress.Show(before);
        Frame.Active = true;
        yield return Motion.Sequence().OwnedBy(this)
            .Append(body.ScaleTo(1.2f, Quick)).Append(body.ScaleTo(1, Quick))
            .Append(Frame.ScaleTo(Stretched, Slow)).Append(Frame.ScaleTo(1, Quick));
        // The small bar below the picture runs along.
        View.Play(static () => { }, static () => Motion.Sequence().Wait(Quick));
        yield return Run(collectProgress.PlayAnim(before));
        yield return Motion.Sequence().OwnedBy(this).Wait(Slow)
            .Append(Frame.ScaleTo(Stretched, Quick)).Append(Frame.ScaleTo(Folded, Slow));
        EndShow();
    }

    private void EndShow()
    {
        // The node may already be gone when this comes from OnDisabled; the callback is due even
        // then.
        if (Node.Alive()) Fold();
        var done = showDone;
        // Emptied before the call, so a second EndShow does not call it again, and a new arrival
        // begun by the callback keeps its own.
        showDone = null;
        done?.Invoke();
    }

    private void Fold()
    {
        // Killed first, as its later steps would otherwise show the bubble again after the
        // folding.
        greeting?.Kill();
        Frame.LocalScale = Bubble.LocalScale = Folded;
        Frame.Active = Bubble.Active = false;
    }
}
