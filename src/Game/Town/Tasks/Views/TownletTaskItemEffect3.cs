/*
 * Plays a short show of a task gaining progress. Fire drops the card, runs the bar from the old
 * count to the new one, celebrates if that finishes the task, and then waits. The wait ends by
 * itself or by a tap, and both lead to Rise, which lifts the card back and destroys it. The flag
 * isWaiting is true only during that wait, so taps during the other movements do nothing.
 */
namespace LumoGame;

/// <summary>The card that drops in when a wish of the town has moved on. It destroys itself.</summary>
public sealed class TownletTaskItemEffect3 : Component
{
    private const int FillSound = 3021, RiseSound = 3022, FinishSound = 3023;
    private const float SlideTime = .4f, FillTime = .4f, ShrinkTime = .12f, HoldTime = 2.6f;

    public TownTaskFace Face = null!;
    public Node Slide = null!, FinishIcon = null!, FinishEffect = null!;
    public float anima_moveY;
    public Curve fallCurve = null!, riseCurve = null!;

    private Sequence? show;
    private float restY;
    private bool isWaiting;

    /// <summary>Called when the player taps the waiting card away.</summary>
    public Action? OnSkipCallback { get; set; }

    /// <param name="taskData">The task as it was before the gain.</param>
    public void Fire(TownletTaskData taskData, int process)
    {
        // The gain goes onto a clone, so the caller's task keeps its old count, from which the bar
        // starts.
        var after = taskData.Clone();
        // Widening before the addition keeps a large gain from overflowing an int.
        after.SetProcess((long)taskData.TaskProcess + process);
        Face.Show(taskData);
        restY = Slide.AnchoredPosition.Y;
        show = Motion.Sequence().OwnedBy(this)
            .Append(Slide.MoveYTo(restY - anima_moveY, SlideTime, Space.Anchored).Ease(fallCurve))
            .Call(static () => GameEntry.Sound.PlaySound(FillSound))
            .Append(Motion.Float(taskData.TaskProcess, after.TaskProcess, FillTime,
                count => Face.Bar.Show(count, after.TaskCoefficient)));
        // For a finished task the bar's shrinking takes .12 s of the hold, leaving 2.48 s, so
        // either way the card rises 2.6 s after the bar has filled.
        if (after.IsFinished) show.Call(() => Celebrate(after)).Append(Face.Bar.Node.ScaleTo(0, ShrinkTime));
        show.Call(() => isWaiting = true).Wait(after.IsFinished ? HoldTime - ShrinkTime : HoldTime).OnComplete(Rise);
    }

    protected override void OnUpdate()
    {
        if (!isWaiting || !Node.App.Input.PointerPressed) return;
        // The running sequence must go first, or its end would call Rise a second time.
        show?.Kill();
        Rise();
        OnSkipCallback?.Invoke();
    }

    private void Celebrate(TownletTaskData finished)
    {
        Face.Show(finished);
        FinishEffect.Active = FinishIcon.Active = true;
        FinishIcon.PopIn(ShrinkTime);
        GameEntry.Sound.PlaySound(FinishSound);
    }

    private void Rise()
    {
        // Cleared at once, so a further tap can't start another rise while the card moves.
        isWaiting = false;
        Motion.Sequence().OwnedBy(this)
            .Append(Slide.MoveYTo(restY, SlideTime, Space.Anchored).Ease(riseCurve))
            .CallAt(SlideTime / 2, static () => GameEntry.Sound.PlaySound(RiseSound))
            .OnComplete(Node.Destroy);
    }
}
