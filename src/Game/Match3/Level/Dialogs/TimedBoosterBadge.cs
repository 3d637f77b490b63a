namespace LumoGame;

/// <summary>Counts down a booster that runs for a while, and goes when it has run out.</summary>
public sealed class TimedBoosterBadge : Component
{
    public BoosterType type;
    public Button button = null!;
    public Label timeText = null!;
    public CountdownStyle style;

    private int shown;

    protected override void OnUpdate()
    {
        if (BoosterHelper.GetTimelimitBoardBooster(type) != shown) Refresh();
    }

    public void Refresh()
    {
        shown = BoosterHelper.GetTimelimitBoardBooster(type);
        timeText.Text = style.Write(shown);
        Node.Active = shown > 0;
    }
}
