/*
 * Lays out the round's whole ladder to suit the height of the view and scrolls to the row of the
 * current step.
 */
namespace LumoGame;

/// <summary>All steps of the round, with their rewards.</summary>
public sealed class LuckyGatheringRewardDialog : CollectDialog
{
    private const string TextHeadline = "1017801";
    private const float LeastPitch = 98, MostPitch = 120;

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
        // With 4 columns, 10 steps and 5 done, row is 1 and lastRow is 2. At least 1 keeps the
        // division below from dividing by zero.
        var (row, lastRow) = (Collect.StepsDone / Ladder.Columns, Math.Max(1, (Collect.MaxStep - 1) / Ladder.Columns));
        Ladder.Pitch.Y = Math.Clamp(Steps.Node.Height / (lastRow + 1), LeastPitch, MostPitch);
        Ladder.Show(Collect.Ladder, Collect.Data.collectNum, [.. Enumerable.Range(0, Collect.StepsDone)]);
        UpdateTheme(Collect.Kind);
        Floor.Color = Collect.Kind.Floor.ToColor();
        // Row 1 of 2 gives 0.5. With all steps done, row can pass lastRow, hence the floor of 0.
        Steps.VerticalPosition = Math.Max(0, 1 - (float)row / lastRow);
    }

    protected override void OnCloseButton() => Close();
}
