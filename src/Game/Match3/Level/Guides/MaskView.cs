namespace MatchGame.UI;

/// <summary>Darkens the screen except for one window.</summary>
[StandsReady]
public sealed class MaskView : Component
{
    private const float CornerShare = .2f, FadeTime = .3f, BlockSize = 42, Wider = 1.2f;

    public MultiRect bgImg = null!;

    /// <summary>What <see cref="Show"/> leaves bright.</summary>
    public Node? placeHolder1;

    public void Show()
    {
        if (placeHolder1.Alive()) Open(Of(placeHolder1, new Vector2(Wider, 1)), cornerShare: 0);
        else Open(null, cornerShare: 0);
    }

    /// <param name="grow">How much wider and higher than the thing the window is.</param>
    public void ShowArea(Node rect, Vector2 grow) => Open(Of(rect, Vector2.One, grow), CornerShare);

    /// <summary>A low and wide button, whose left part alone is pressed.</summary>
    public void ShowAreaForPlay(Node rect)
    {
        var area = Of(rect, new Vector2(2 / 3f, 1.5f));
        Open(area with { Min = area.Min - new Vector2(area.Width / 4, 0) }, CornerShare);
    }

    public void ShowBlock(Vector2 worldPos) =>
        Open(new Box(Node.ToLocal(worldPos) - new Vector2(BlockSize / 2), new Vector2(BlockSize)), cornerShare: 0);

    public void Close(bool closeSlow)
    {
        if (closeSlow) bgImg.FadeTo(0, FadeTime).Ease(Ease.Linear).OnComplete(() => Node.Active = false);
        else Node.Active = false;
    }

    private Box Of(Node rect, Vector2 scale, Vector2 grow = default)
    {
        var bounds = rect.BoundsIn(Node);
        var size = bounds.Size * scale + grow;
        return new Box(bounds.Center - size / 2, size);
    }

    private void Open(Box? window, float cornerShare)
    {
        Node.Active = true;
        bgImg.KillTweens();
        bgImg.Alpha = 1;
        bgImg.cornerRadius = (window?.Height ?? 0) * cornerShare;
        bgImg.Clear();
        if (window is { } hole) bgImg.AddRect(hole);
    }
}
