namespace LumoGame;

public enum RewardTipsStyle { Green, Red, Purple, Blue }

/// <summary>
/// A bubble of the tips dialog: it stays as near to the middle as its arrow allows, and grows out of the point that it
/// speaks of.
/// </summary>
public abstract class BoxTips : TipBubble
{
    private const float GrowTime = .5f;

    /// <summary>It hangs under its point instead of standing on it, as long as there is room on that side.</summary>
    public bool hangs;

    public void SetStyle(RewardTipsStyle style) =>
        Dye((Enum.IsDefined(style) ? style : RewardTipsStyle.Blue).ToString().ToLowerInvariant());

    protected void PointAt(Func<Vector2> pixel)
    {
        Node.KillTweens();
        Stand(() => Place(pixel()));
        Node.Scale = 0;
        Node.ScaleTo(1, GrowTime).Ease(Ease.InOutCubic);
    }

    private void Place(Vector2 screenPos)
    {
        Arrange(arrowBelow: !hangs);
        var (point, room) = (Node.Parent!.FromScreen(screenPos), Node.Parent.Rect);
        var under = hangs ? point.Y - Node.Height >= room.Y : point.Y + Node.Height > room.Max.Y;
        if (under != hangs) Arrange(arrowBelow: !under);
        Node.Pivot = new Vector2(.5f + MoveArrow(point.X - room.Center.X) / Node.Width, under ? 1 : 0);
        Node.LocalPosition = point;
    }
}

/// <summary>The bubble that holds only words.</summary>
public sealed class BoxOnlyTipsUI : BoxTips
{
    public void SetTextAlign(TextAlign align) => Text_Tips.Align = align;

    public void RefreshContext(Func<Vector2> pixel, string text)
    {
        ShowText(text);
        PointAt(pixel);
    }
}

/// <summary>The bubble that lists rewards, the best first, in one or two rows.</summary>
public sealed class BoxRewardTipsUI : BoxTips
{
    private const int LongestSingleRow = 4;

    public BoxRewardItemCell m_GiftPrefab = null!;
    public Node Trans_GroupA = null!, Trans_GroupB = null!;

    private readonly SlotList<BoxRewardItemCell> m_GiftsA = new(), m_GiftsB = new();

    public void RefreshContext(IEnumerable<RewardItem?> rewards, Func<Vector2> pixel, string text = "")
    {
        var sorted = rewards.OfType<RewardItem>()
            .OrderBy(static reward => Constant.Item.GetPriority(reward.rewardID)).ToArray();
        var second = sorted.Length > LongestSingleRow ? sorted.Length / 2 : 0;
        ShowRow(m_GiftsA, Trans_GroupA, sorted[..^second]);
        ShowRow(m_GiftsB, Trans_GroupB, sorted[^second..]);
        ShowText(text);
        PointAt(pixel);
    }

    private void ShowRow(SlotList<BoxRewardItemCell> cells, Node row, RewardItem[] rewards)
    {
        cells.Init(m_GiftPrefab, row, hidePrefab: false);
        cells.SetCount(rewards.Length);
        row.Active = rewards.Length > 0;
        foreach (var (cell, reward) in cells.Zip(rewards)) cell.Refresh(reward);
    }
}
