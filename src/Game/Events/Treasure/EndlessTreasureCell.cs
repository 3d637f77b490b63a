/*
 * Shows the treasure's entry button while a turn is active: picture by theme, time left and a red
 * dot, redrawn on the treasure's update event.
 */
namespace LumoGame;

public sealed class EndlessTreasureCell : EventEntry<EndlessTreasureCell>
{
    /// <summary>One for each theme.</summary>
    public Sprite[] spIcons = [], winks = [];

    protected override bool IsShown => Treasure.IsActive;

    protected override int[] RefreshedBy => [Constant.Event.EndlessTreasureUpdate];

    private static EndlessTreasureManager Treasure => EndlessTreasureManager.Instance;

    protected override void Fill()
    {
        View.ShowPicture(spIcons[Treasure.CurrentTheme], winks[Treasure.CurrentTheme]);
        View.ShowTime(static () => Treasure.GetLeftTime());
        View.Show(new EntryState(Dot: Treasure.HasRedDot()));
    }

    protected override void OnClick()
    {
        // The dot is cleared before Refresh so that Fill no longer finds it. The turn may have
        // ended since the button was drawn, hence the check before opening.
        Treasure.ClearRedDot();
        Refresh();
        if (Treasure.IsActive) GameEntry.UI.OpenUIForm(UIFormType.EndlessTreasureDialog);
    }
}
