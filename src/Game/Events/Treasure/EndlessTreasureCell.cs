namespace LumoGame;

public sealed class EndlessTreasureCell : EventEntry<EndlessTreasureCell>
{
    /// <summary>One for each theme.</summary>
    public Sprite[] spIcons = [], winks = [];

    /// <summary>The day's dot is told once, and stays until the entry is tapped.</summary>
    private bool unseenToday;

    protected override bool IsShown => Treasure.IsActive;

    protected override int[] RefreshedBy => [Constant.Event.EndlessTreasureUpdate];

    private static EndlessTreasureManager Treasure => EndlessTreasureManager.Instance;

    protected override void Fill()
    {
        unseenToday |= Treasure.IsDayFirstRedDot();
        View.ShowPicture(spIcons[Treasure.CurrentTheme], winks[Treasure.CurrentTheme]);
        View.ShowTime(static () => Treasure.GetLeftTime());
        View.Show(new EntryState(Dot: unseenToday || Treasure.HasFreeReward() || Treasure.HasUnPickUpPack()));
    }

    protected override void OnClick()
    {
        unseenToday = false;
        Refresh();
        if (Treasure.IsActive) GameEntry.UI.OpenUIForm(UIFormType.EndlessTreasureDialog);
    }
}
