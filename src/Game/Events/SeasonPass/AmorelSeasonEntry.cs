/*
 * Shows the pass's state on the hub and follows it by comparing revisions each frame. Crowns are
 * booked before they fly, so the bar may move at once, while the grade's text waits for the flight
 * to land.
 */
namespace LumoGame;

/// <summary>The pass on the hub: its grade, the way to the next, and the time that is left.</summary>
public sealed class AmorelSeasonEntry : EventEntry<AmorelSeasonEntry>
{
    public Label txtGrade = null!;
    public Sprite crown = null!;

    private int revision;

    protected override bool IsShown => Pass.ShowEntrance;

    protected override int[] RefreshedBy =>
        [Constant.Event.UIMainButtonRefresh, Constant.Event.GetCommonBootServerData];

    private static AmorelSeasonManager Pass => AmorelSeasonManager.Instance;

    public void AddCrownOnTargetLevel(int crowns, bool doubled, Action done)
    {
        Refresh();
        View.ShowGain(crown, crowns, doubled, () =>
        {
            // The label may be gone when the flight ends; done must run all the same.
            if (txtGrade.Alive()) ShowGrade();
            done();
        });
    }

    protected override void Fill()
    {
        // Noted so that OnUpdate refreshes again only after a later change.
        revision = Pass.Revision;
        var (grade, crowns, total) = Pass.Progress;
        View.ShowTime(static () => Pass.CurrentCD);
        View.Show(new EntryState(crowns, total, grade, Dot: Pass.IsRedPoint()));
        // An empty label is filled even while gains are on their way.
        if (!LevelEvents.Instance.GainsOnTheirWay || txtGrade.Text.Length == 0) ShowGrade();
    }

    protected override void OnUpdate()
    {
        if (revision != Pass.Revision) Refresh();
    }

    protected override void OnClick() => Pass.OpenUI(AmorelSeasonDialog.FromHome);

    private void ShowGrade() => txtGrade.Text = $"{Pass.CurrentLevel}";
}
