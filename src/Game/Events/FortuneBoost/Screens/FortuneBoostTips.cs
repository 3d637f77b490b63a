namespace LumoGame;

public sealed class FortuneBoostTipsDialog : PanelDialog<FortuneBoostTipsPanel>;

public sealed class FortuneBoostTipsPanel : DialogPanel
{
    private const string TextRule = "1023803";

    public FortuneBoostTokenExplain tokenExplain = null!;
    public Label Rule = null!, TopStep = null!;

    public override void OnOpen(object? userData)
    {
        var steps = FortuneBoostManager.Instance.StepCount;
        tokenExplain.RefreshUI();
        Rule.Text = TextRule.ToLocalizedString(steps);
        TopStep.Text = $"{steps}";
    }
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

/// <summary>A bubble at a row of the ladder.</summary>
public sealed class FortuneBoostTipsExplain : PointingTip
{
    public FortuneBoostTokenExplain Tokens = null!;

    /// <param name="tips">Without them it tells where tokens come from.</param>
    public void ShowExplain(Node target, string? tips = null)
    {
        Tokens.Node.Active = tips is null;
        Tokens.RefreshUI();
        PointAt(target, tips, "purple");
    }
}
