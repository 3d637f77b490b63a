namespace LumoGame;

/// <summary>
/// The race on the hub: a red dot invites, a medal tells the place, a green dot that the result waits.
/// </summary>
public sealed class PopularityRaceCell : EventEntry<PopularityRaceCell>
{
    private const string TextDoneToday = "30145";

    public Image imageRank = null!;
    public Label textRank = null!;
    public Node imageGreendot = null!;

    /// <summary>One a place; the last serves all further places.</summary>
    public Sprite[] rankSprites = [];

    protected override bool IsShown => Race.IsRacing || Race.CanEnrol;

    protected override int[] RefreshedBy => [Constant.Event.PopularityRaceUpdate, Constant.Event.UIMainButtonRefresh];

    private static PopularityRaceManager Race => PopularityRaceManager.Instance;

    public void ShowAnim(Action done)
    {
        Refresh();
        View.ShowPlusOne(done);
    }

    protected override void Fill()
    {
        View.ShowTime(PopularityRaceManager.SecondsLeft);
        imageGreendot.Active = Race.IsEnd;
        imageRank.Node.Active = Race is { IsRacing: true, IsEnd: false };
        if (!Race.IsRacing)
        {
            View.Show(new EntryState(Dot: true));
            return;
        }
        var (rank, goal) = (Race.GetPlayerRank(), Race.GetStageNeedLevel());
        imageRank.Sprite = rankSprites[Math.Min(rank, rankSprites.Length - 1)];
        textRank.Text = $"{rank + 1}";
        View.Show(new EntryState(Math.Min(Race.Data!.PassLevels, goal), goal));
    }

    protected override void OnClick()
    {
        Refresh();
        if (IsShown) Race.OpenDiaolg();
        else UIManager.ToastLocalized(TextDoneToday);
    }
}
