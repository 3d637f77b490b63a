namespace LumoGame;

[NotBuilt]
public sealed class WinStreakEntry : EventEntry<WinStreakEntry>
{
    private const string TextSoon = "30616";

    private static StreakWinManager Streak => StreakWinManager.Instance;

    protected override bool IsShown => Streak.ShowEntrance;

    public void ShowAnim(Action done) => done();

    protected override void Fill()
    {
        if (Streak.Enable) View.ShowTime(() => Streak.GetLeftTime(), () => Node.Active = false);
        else View.ShowCaption(TextSoon.ToLocalizedString());
        View.Show(new EntryState(Waiting: Streak.GetCurWinCount()));
    }

    protected override void OnClick() => WinStreakAtHome.ClickWinStreak();
}
