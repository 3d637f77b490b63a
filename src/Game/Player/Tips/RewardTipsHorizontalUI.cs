namespace LumoGame;

/// <summary>
/// A bubble of rewards that a panel keeps, fills and hides by itself. It stays on the screen, and its arrow on the
/// target.
/// </summary>
public sealed class RewardTipsHorizontalUI : TipBubble
{
    private const int LongestRow = 5;

    public GridGroup m_GridLayoutGroup = null!;
    public RewardItemCellV1 m_GiftTemp = null!;

    private readonly SlotList<RewardItemCellV1> m_GiftsTips = new();

    public void ShowHide(bool isShow) => Node.Active = isShow;

    /// <summary>Takes the colour of the box whose picture has that name.</summary>
    public void LoadSpriteByName(string boxSpriteName) => Dye(RewardBoxes.TonesOf(boxSpriteName) ?? "green");

    public void HandleAllObject(Action<RewardItemCellV1> action)
    {
        foreach (var cell in m_GiftsTips) action(cell);
    }

    /// <summary>
    /// Stands over the target or under it, with its middle at an offset from it. Without a list it shows only the
    /// text.
    /// </summary>
    public void RefreshContext(List<RewardItem>? serverData, string? content, bool pointAtTop, Node target,
        Vector2 pointAtOffest)
    {
        Fill(serverData, content);
        Stand(() => SetBg(pointAtTop, pointAtOffest, target));
    }

    /// <summary>
    /// Changes to the other side where it would leave the screen. The first offset is for standing over the target.
    /// </summary>
    public void RefreshContext(List<RewardItem> serverData, string? content, bool pointAtTop, Node target,
        Vector2 pointAtOffest, Vector2 pointAtReverse)
    {
        Fill(serverData, content);
        Stand(() =>
        {
            var pushed = SetBg(pointAtTop, pointAtTop ? pointAtOffest : pointAtReverse, target).Y;
            if (pointAtTop ? pushed <= -1 : pushed >= 1)
                SetBg(!pointAtTop, pointAtTop ? pointAtReverse : pointAtOffest, target);
        });
    }

    private void Fill(List<RewardItem>? rewards, string? content)
    {
        ShowText(content);
        m_GiftsTips.Init(m_GiftTemp, m_GridLayoutGroup.Node);
        m_GridLayoutGroup.Node.Active = rewards is not null;
        if (rewards is null)
        {
            DebugLogUtils.Log("No Reward!");
            Dye("blue");
            return;
        }
        m_GiftsTips.SetCount(rewards.Count);
        m_GridLayoutGroup.Columns = Math.Clamp(rewards.Count, 1, LongestRow);
        foreach (var (cell, reward) in m_GiftsTips.Zip(rewards)) cell.Refresh(reward);
    }

    /// <summary>Returns how far the screen's edges have pushed it.</summary>
    private Vector2 SetBg(bool pointAtTop, Vector2 offset, Node target)
    {
        Arrange(arrowBelow: pointAtTop);
        var (parent, half) = (Node.Parent!, Node.Size * Node.LocalScale / 2);
        var wanted = parent.FromScreen(target.ToScreen(Vector2.Zero)) + offset;
        var (least, most) = (parent.FromScreen(Vector2.Zero) + half, parent.FromScreen(Node.App.Screen.Pixels) - half);
        var push = Vector2.Max(least - wanted, Vector2.Zero) - Vector2.Max(wanted - most, Vector2.Zero);
        Node.LocalPosition = wanted + push;
        MoveArrow(-push.X / Node.LocalScale.X);
        return push;
    }
}
