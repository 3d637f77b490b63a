namespace LumoGame;

public sealed class FortuneBoostTipsDialog : PanelDialog<FortuneBoostTipsPanel>;

public sealed class FortuneBoostTipsPanel : DialogPanel
{
    public FortuneBoostTokenExplain tokenExplain = null!;

    public override void OnOpen(object? userData) => tokenExplain.RefreshUI();
}

/// <summary>The tokens of a normal, a hard and a very hard level.</summary>
public sealed class FortuneBoostTokenExplain : Component
{
    public Label[] Amounts = [];

    public void RefreshUI()
    {
        foreach (var (position, label) in Amounts.Index())
            label.Text = $"+{FortuneBoostManager.levelTokenDict[position]}";
    }
}

/// <summary>A bubble at a row of the ladder. Any tap takes it away.</summary>
public sealed class FortuneBoostTipsExplain : TipBubble
{
    private const float Gap = 14, Margin = 10;

    public FortuneBoostTokenExplain Tokens = null!;
    public Button Btn_Mask = null!;

    /// <param name="tips">Without them it tells where tokens come from.</param>
    public void ShowExplain(Node target, string? tips = null)
    {
        (Node.Active, Btn_Mask.Node.Active, Tokens.Node.Active) = (true, true, tips is null);
        Dye("purple");
        ShowText(tips);
        Tokens.RefreshUI();
        var point = Node.Parent!.FromScreen(target.ToScreen(target.Rect.Center));
        StandAt(point, over: point.Y < Node.Parent.Rect.Center.Y, Gap, Margin);
        Node.PopIn();
    }

    public void HideExplain() => Node.Active = Btn_Mask.Node.Active = false;

    protected override void OnCreated() => Btn_Mask.Clicked.Add(HideExplain);
}
