namespace LumoGame;

/// <summary>A thing of a store. Until its step is reached its silhouette stands there; then it drops in.</summary>
public sealed class DodOvavFloorItem : Component
{
    private const float Height = 46, FadeTime = .12f, FallTime = .26f, SquashTime = .09f, RiseTime = .12f,
        RestTime = .14f;

    /// <summary>Counted from the first thing on; below 1 it has always been there.</summary>
    public int UnlockProgress = 1;

    /// <summary>Comes down from the ceiling and swings.</summary>
    public bool Hangs;

    public Image Picture = null!, Shade = null!;

    private Sequence? arrival;

    /// <summary>It touches the ground, at this place of the world.</summary>
    public event Action<Vector2>? Landed;

    public Sprite? GuideSprite => Picture.Sprite;

    public static float UnlockRevealDuration => FallTime + SquashTime + RiseTime + RestTime;

    public Vector2 Middle => Node.ToWorld(Node.Rect.Center);

    /// <summary>Takes the store's own thing, and the place that its drawing was made for.</summary>
    public void Dress(string assetPrefix)
    {
        var thing = MallArt.Decoration(assetPrefix, UnlockProgress);
        Node.Active = thing is not null;
        Picture.Sprite = thing;
        Shade.Sprite = thing;
        if (thing is null) return;
        var pivot = new Vector2(.5f, Hangs ? 1 : 0);
        Node.SetAnchors(Vector2.UnitY, Vector2.UnitY);
        Node.Pivot = pivot;
        Picture.Node.Pivot = pivot;
        Node.Size = thing.Size;
        Node.AnchoredPosition = (thing.Origin + new Vector2(pivot.X, 1 - pivot.Y) * thing.Size) * new Vector2(1, -1);
    }

    public bool IsVisible(DodOvavFloorState state, int progress) =>
        state == DodOvavFloorState.Completed || UnlockProgress < 1
        || (state == DodOvavFloorState.Collecting && DodOvavManager.GetDecorationProgress(progress) >= UnlockProgress);

    /// <param name="hinted">Whether its silhouette shows while it is missing.</param>
    public void Refresh(DodOvavFloorState state, int progress, bool hinted)
    {
        arrival?.Kill();
        Picture.Enabled = IsVisible(state, progress);
        Shade.Enabled = hinted && !Picture.Enabled;
    }

    /// <summary>Plays its arrival if this step has brought it. It is refreshed already.</summary>
    public void TryPlayUnlockReveal(int progressBefore)
    {
        if (!Picture.Enabled || IsVisible(DodOvavFloorState.Collecting, progressBefore)) return;
        Shade.Enabled = true;
        Picture.Alpha = 0;
        Picture.Node.AnchoredPosition = new Vector2(0, Height);
        arrival = Motion.Sequence().OwnedBy(this).RealTime().OnKill(Rest)
            .Append(Picture.Node.MoveYTo(0, FallTime, Space.Anchored).Ease(Ease.InQuad))
            .Join(Picture.FadeTo(1, FadeTime))
            .Call(Land);
        if (Hangs) Swing(arrival);
        else Squash(arrival);
    }

    protected override void OnDisabled() => arrival?.Kill();

    private void Land()
    {
        Shade.Enabled = false;
        Landed?.Invoke(Node.ToWorld(Hangs ? Node.Rect.Center : new Vector2(Node.Rect.Center.X, Node.Rect.Y)));
    }

    private void Squash(Sequence arrival) => arrival
        .Append(Picture.Node.ScaleTo(new Vector2(1.14f, .8f), SquashTime))
        .Append(Picture.Node.ScaleTo(new Vector2(.94f, 1.1f), RiseTime).Ease(Ease.InOutSine))
        .Append(Picture.Node.ScaleTo(1, RestTime).Ease(Ease.OutSine));

    private void Swing(Sequence arrival) => arrival
        .Append(Picture.Node.TurnTo(7, SquashTime).Ease(Ease.OutSine))
        .Append(Picture.Node.TurnTo(-5, RiseTime).Ease(Ease.InOutSine))
        .Append(Picture.Node.TurnTo(0, RestTime).Ease(Ease.InOutSine));

    // Also when it was cut short.
    private void Rest()
    {
        arrival = null;
        Shade.Enabled = false;
        Picture.Alpha = 1;
        (Picture.Node.AnchoredPosition, Picture.Node.Scale, Picture.Node.LocalAngle) = (Vector2.Zero, 1, 0);
    }
}
