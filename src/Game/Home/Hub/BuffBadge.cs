namespace LumoGame;

/// <summary>Counts a timed bonus down beside the level button, with a clock in the colour of the next level.</summary>
public abstract class BuffBadge : Component
{
    private const float RefreshInterval = 1;

    public Node Badge = null!;
    public Label TimeLeft = null!;
    public Image Clock = null!;

    /// <summary>For normal, hard and super hard levels.</summary>
    public Sprite[] clocks = [];

    private float untilRefresh;

    protected abstract long SecondsLeft { get; }

    public void Refresh()
    {
        untilRefresh = RefreshInterval;
        var seconds = SecondsLeft;
        Badge.Active = seconds > 0;
        if (!Badge.Active) return;
        TimeLeft.Text = TimeUtils.GetEntryDateString(seconds);
        Clock.Sprite = clocks[LevelPosition.Of(PuzzleMatchManager.CurrentLevel)];
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnUpdate()
    {
        if ((untilRefresh -= Node.App.Clock.Delta) <= 0) Refresh();
    }
}

public sealed class DailyCoinBuff : BuffBadge
{
    protected override long SecondsLeft => DailyCoinGiftManager.Instance.CurrentCD;
}

/// <summary>Shares its place with the coin bonus, which goes first.</summary>
public sealed class DoubleRewardBuff : BuffBadge
{
    protected override long SecondsLeft => DailyCoinGiftManager.Instance.CurrentCD > 0
        ? 0
        : BoosterHelper.GetTimelimitBoardBooster(BoosterType.DoubleReward);
}
