namespace LumoGame;

/// <summary>
/// A bubble beside a point of its parent, with a text, rewards or both. Its owner shows and hides it.
/// </summary>
public sealed class AmorelSeasonTips : TipBubble
{
    private const float FadeTime = .2f, ArrowFromSide = 75, GapBelow = 31, GapAbove = 25;

    public GridGroup m_GridLayoutGroup = null!;
    public RewardItemCellV1 m_GiftTemp = null!;
    public CanvasGroup m_Group = null!;

    private readonly SlotList<RewardItemCellV1> m_GiftsTips = new();
    private int longestRow = 4;
    private Tween? fade;

    /// <param name="free">It opens to the right of the point.</param>
    /// <param name="top">It opens downward.</param>
    /// <param name="centerpos">In the parent's own space.</param>
    public void RefreshContext(string content, bool free, bool top, Vector2 centerpos) =>
        RefreshContext([], content, free, top, centerpos);

    public void RefreshContext(List<RewardItem> rewards, string? content, bool free, bool top, Vector2 centerpos)
    {
        // Only what is shown can be measured.
        Node.Active = true;
        ShowText(content);
        m_GiftsTips.Init(m_GiftTemp, m_GridLayoutGroup.Node);
        m_GiftsTips.SetCount(rewards.Count);
        m_GridLayoutGroup.Node.Active = rewards.Count > 0;
        m_GridLayoutGroup.Columns = Math.Clamp(rewards.Count, 1, longestRow);
        foreach (var (cell, reward) in m_GiftsTips.Zip(rewards)) cell.Refresh(reward);
        Place(free, top, centerpos);
    }

    /// <summary>Fills and shows it at a node, on the side that has more room.</summary>
    public void ShowAt(Node target, List<RewardItem>? rewards, string? content = null)
    {
        List<RewardItem> shown = [.. rewards ?? []];
        ItemManager.FilterRewards(shown);
        Stand(() =>
        {
            var point = Node.Parent!.FromScreen(target.ToScreen(target.Rect.Center));
            var middle = Node.Parent.Rect.Center;
            RefreshContext(shown, content, free: point.X < middle.X, top: point.Y > middle.Y, point);
        });
        ShowHide(true);
    }

    public void ShowHide(bool show)
    {
        fade?.Kill();
        Node.Active = show;
        m_Group.Alpha = 0;
        if (show) fade = m_Group.FadeTo(1, FadeTime);
    }

    public void UpdatePosition(Vector2 worldPosition) => Node.WorldPosition = worldPosition;

    /// <summary>How many rewards stand in a row from the next filling on.</summary>
    public void SetGridGroupRowCount(int count) => longestRow = Math.Max(1, count);

    public void SetSide(bool isleft) => MoveArrow((isleft ? 1 : -1) * (ArrowFromSide - Node.Width / 2));

    /// <summary>Takes the colour of the box whose picture has that name.</summary>
    public void LoadSpriteByName(string? boxSpriteName) => Dye(RewardBoxes.TonesOf(boxSpriteName) ?? "purple");

    private void Place(bool free, bool top, Vector2 point)
    {
        Arrange(arrowBelow: !top);
        var (room, half) = (Node.Parent!.Rect, Node.Width / 2);
        var middle = point.X + (free ? 1 : -1) * Math.Max(0, half - ArrowFromSide);
        if (room.Width > Node.Width) middle = Math.Clamp(middle, room.X + half, room.Max.X - half);
        Node.Pivot = new Vector2(.5f, top ? 1 : 0);
        Node.LocalPosition = new Vector2(middle, point.Y + (top ? -GapBelow : GapAbove));
        MoveArrow(point.X - middle);
    }
}
