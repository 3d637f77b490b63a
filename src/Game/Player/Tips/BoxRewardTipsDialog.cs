namespace LumoGame;

public sealed class BoxRewardTipsDialogData
{
    /// <summary>Without a list the bubble holds only the text.</summary>
    public List<RewardItem>? rewardItems;

    /// <summary>Where the arrow points, in pixels.</summary>
    public Vector2 screenPos;

    /// <summary>Given in place of the pixels, it may move with the window.</summary>
    public Node? target;

    public Action? closeAction;
    public RewardTipsStyle tipsStyle;

    /// <summary>Over the point; else under it.</summary>
    public bool ShowInTop;

    public string tips = "";
    public TextAlign textAlign = TextAlign.MiddleCenter;

    /// <summary>It opened by itself, so the tap that takes it away also reaches what lies below.</summary>
    public bool isUnasked;
}

/// <summary>Tells what a chest holds, in a bubble that any tap takes away.</summary>
public sealed class BoxRewardTipsDialog : BaseDialog
{
    public BoxRewardTipsUI boxRewardTipsA = null!, boxRewardTipsB = null!;
    public BoxOnlyTipsUI boxOnlyTipsA = null!, boxOnlyTipsB = null!;
    public Button closeArea = null!;

    private BoxRewardTipsDialogData data = new();

    public void OnClickClose()
    {
        var closed = data.closeAction;
        Close(ignoreFade: true);
        closed?.Invoke();
    }

    protected override void OnInit(object? userData)
    {
        base.OnInit(userData);
        closeArea.Clicked.Add(OnClickClose);
    }

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        data = userData as BoxRewardTipsDialogData ?? new BoxRewardTipsDialogData();
        closeArea.Get<UITouchPenetrate>()!.Enabled = data.isUnasked;
        if (data.rewardItems is { } rewards)
            Choose(boxRewardTipsA, boxRewardTipsB).RefreshContext(rewards, Point, data.tips);
        else if (!string.IsNullOrEmpty(data.tips))
        {
            var bubble = Choose(boxOnlyTipsA, boxOnlyTipsB);
            bubble.SetTextAlign(data.textAlign);
            bubble.RefreshContext(Point, data.tips);
        }
        else OnClickClose();
    }

    private Vector2 Point() =>
        data.target.Alive() ? data.target.ToScreen(data.target.Rect.Center) : data.screenPos;

    private T Choose<T>(T usual, T inTop) where T : BoxTips
    {
        var chosen = data.ShowInTop ? inTop : usual;
        foreach (var bubble in new BoxTips[] { boxRewardTipsA, boxRewardTipsB, boxOnlyTipsA, boxOnlyTipsB })
            bubble.Node.Active = bubble == chosen;
        chosen.SetStyle(data.tipsStyle);
        return chosen;
    }
}
