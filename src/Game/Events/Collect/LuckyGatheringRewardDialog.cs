namespace LumoGame;

/// <summary>All steps of the round, with their rewards.</summary>
public sealed class LuckyGatheringRewardDialog : CollectDialog
{
    private const string TextHeadline = "1017801";

    public Label Headline = null!;
    public CountdownLabel Timer = null!;
    public CollectProgressBar Progress = null!;
    public LadderView Ladder = null!;
    public ScrollView Steps = null!;
    public Image Floor = null!;

    protected override void OnOpen(object? userData)
    {
        base.OnOpen(userData);
        Headline.Text = TextHeadline.ToLocalizedString(Collect.Kind.Name);
        Timer.Follow(() => Collect.HasLeftTime());
        Progress.UpdateInfo();
        Ladder.Show(Collect.Ladder, Collect.Data.collectNum, [.. Enumerable.Range(0, Collect.StepsDone)]);
        UpdateTheme(Collect.Kind);
        Floor.Color = Collect.Kind.Floor.ToColor();
        var (row, lastRow) = (Collect.StepsDone / Ladder.Columns, Math.Max(1, (Collect.MaxStep - 1) / Ladder.Columns));
        Steps.VerticalPosition = Math.Max(0, 1 - (float)row / lastRow);
    }

    protected override void OnCloseButton() => Close();
}
