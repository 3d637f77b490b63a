namespace LumoGame;

/// <summary>A stage curtain that closes over the screen and opens again.</summary>
public sealed class CurtainCover : Component
{
    /// <summary>The two halves and the folds above them, as they hang while the stage is open.</summary>
    public Node Left = null!, Right = null!, Top = null!;

    /// <summary>Where they hang while it is closed.</summary>
    public Vector2 leftClosed, rightClosed, topClosed;

    private Vector2 left, right, top;

    protected override void OnCreated()
    {
        left = Left.AnchoredPosition;
        right = Right.AnchoredPosition;
        top = Top.AnchoredPosition;
    }

    public void Close(float seconds)
    {
        Left.MoveTo(leftClosed, seconds, Space.Anchored).Ease(Ease.OutCubic);
        Right.MoveTo(rightClosed, seconds, Space.Anchored).Ease(Ease.OutCubic);
        Top.MoveTo(topClosed, seconds * .6f, Space.Anchored).Ease(Ease.OutBack);
    }

    public void Open(float seconds)
    {
        Left.MoveTo(left, seconds, Space.Anchored).Ease(Ease.InOutCubic);
        Right.MoveTo(right, seconds, Space.Anchored).Ease(Ease.InOutCubic);
        Top.MoveTo(top, seconds * .6f, Space.Anchored).Ease(Ease.InBack).Delay(seconds * .4f);
    }
}
