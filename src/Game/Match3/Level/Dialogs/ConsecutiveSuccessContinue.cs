namespace LumoGame;

/// <summary>The wins in a row as ticks on the way to the full gift.</summary>
public sealed class ConsecutiveSuccessContinue : Component
{
    public Label progressText = null!;
    public Node fill = null!;
    public Node[] ticks = [];

    public void RefreshUI()
    {
        const int Most = ConsecutiveSuccessHelper.MostWins;
        var wins = Math.Min(ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessCount, Most);
        progressText.Text = $"{wins}/{Most}";
        fill.AnchorMax = new Vector2((float)wins / Most, 1);
        foreach (var (index, tick) in ticks.Index()) tick.Active = index < wins;
    }
}
