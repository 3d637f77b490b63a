namespace LumoGame;

/// <summary>
/// A new store is dirty; its second step sends a broom through it, and leaves the builders' things until the first
/// goods come.
/// </summary>
public sealed class FloorCleaning : Component
{
    private const int DirtyStep = 1, CleanStep = 2, Strokes = 7;
    private const float SweepTime = 2.4f, PopTime = .25f, FirstX = 40, LastX = 352, StrokeWay = 13, StrokeAngle = 16;

    public WipeAway Dirt = null!;
    public Node Site = null!, Broom = null!, Dust = null!;

    private Sequence? sweeping;

    public event Action? Cleaned;

    /// <summary>The store counts as dirty: it waits for the broom, or is just being swept.</summary>
    public bool IsShowing { get; private set; }

    public void Refresh(DodOvavFloorState state, int progress)
    {
        var works = state == DodOvavFloorState.Collecting;
        if (works && progress == CleanStep && IsShowing)
        {
            if (sweeping is null) Sweep();
            return;
        }
        Hide();
        IsShowing = works && progress == DirtyStep;
        // Behind the gate of a store that is for sale it is as dirty as it will be.
        Dirt.Node.Active = IsShowing || state == DodOvavFloorState.CoinLocked;
        Site.Active = works && progress == CleanStep;
    }

    public void Hide()
    {
        sweeping?.Kill();
        IsShowing = false;
        Dirt.Node.Active = false;
    }

    protected override void OnDisabled() => Hide();

    private void Sweep()
    {
        Broom.Active = true;
        Dust.PlayEffect();
        sweeping = Motion.Sequence().OwnedBy(this).RealTime().OnKill(PutAway)
            .Append(Broom.ScaleTo(1, PopTime).Ease(Ease.OutBack))
            .Append(Motion.Float(0, 1, SweepTime, MoveBroom).Ease(Ease.Linear))
            .Append(Broom.ScaleTo(0, PopTime).Ease(Ease.InBack))
            .OnComplete(End);
        Broom.Scale = 0;
        MoveBroom(0);
    }

    private void MoveBroom(float share)
    {
        var (sin, cos) = MathF.SinCos(share * Strokes * MathF.Tau);
        Broom.AnchoredPosition = Broom.AnchoredPosition with { X = float.Lerp(FirstX, LastX, share) + StrokeWay * sin };
        Broom.LocalAngle = StrokeAngle * cos;
        Dirt.Share = share;
    }

    private void End()
    {
        IsShowing = false;
        Dirt.Node.Active = false;
        Site.Active = true;
        Site.Scale = 0;
        Site.ScaleTo(1, PopTime).Ease(Ease.OutBack);
        Cleaned?.Invoke();
    }

    // Also when it was cut short.
    private void PutAway()
    {
        sweeping = null;
        Broom.Active = false;
        Dirt.Share = 0;
        Dust.StopEffect();
    }
}
