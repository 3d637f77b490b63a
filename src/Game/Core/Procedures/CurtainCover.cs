namespace LumoGame;

/// <summary>A stage curtain that closes over the screen and opens again.</summary>
public sealed class CurtainCover : Component
{
    /// <summary>The two halves, each hanging outside the screen while it is open.</summary>
    public Node Left = null!, Right = null!;

    /// <summary>The folds above them.</summary>
    public Node Top = null!;

    private Vector2 left, right, top;

    protected override void OnCreated() => (left, right, top) = (Left.AnchoredPosition, Right.AnchoredPosition, Top.AnchoredPosition);

    public void Close(float seconds)
    {
        Left.MoveTo(Vector2.Zero, seconds, Space.Anchored).Ease(Ease.OutCubic);
        Right.MoveTo(Vector2.Zero, seconds, Space.Anchored).Ease(Ease.OutCubic);
        Top.MoveTo(Vector2.Zero, seconds * .6f, Space.Anchored).Ease(Ease.OutBack);
    }

    public void Open(float seconds)
    {
        Left.MoveTo(left, seconds, Space.Anchored).Ease(Ease.InOutCubic);
        Right.MoveTo(right, seconds, Space.Anchored).Ease(Ease.InOutCubic);
        Top.MoveTo(top, seconds * .6f, Space.Anchored).Ease(Ease.InBack).Delay(seconds * .4f);
    }
}
