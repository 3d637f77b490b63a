namespace LumoGame;

/// <summary>The wins in a row as ticks or a tape on the way to the full gift.</summary>
public sealed class ConsecutiveSuccessContinue : Component
{
    public Label progressText = null!;
    public Image rewardImg = null!;
    public Node fill = null!;
    public Node[]? ticks;

    public static int Wins =>
        Math.Min(ConsecutiveSuccessHelper.Instance.ConsecutiveSuccessCount, ConsecutiveSuccessHelper.MostWins);

    public void RefreshUI() => Show(Wins);

    /// <summary>Between two counts while the bar moves.</summary>
    public void Show(float wins)
    {
        progressText.Text = $"{(int)wins}/{ConsecutiveSuccessHelper.MostWins}";
        rewardImg.Sprite = ConsecutiveSuccessHelper.Instance.GetBonusPropBoxSprite((int)wins);
        fill.Active = wins > 0;
        fill.AnchorMax = new Vector2(wins / ConsecutiveSuccessHelper.MostWins, 1);
        foreach (var (index, tick) in (ticks ?? []).Index()) tick.Active = index + 1 <= wins;
    }
}
