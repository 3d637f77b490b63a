/*
 * Draws the hub's entry to the ladder from the manager's state: the season's picture, the win
 * count, and the time left or, while wins do not count yet, a caption. ShowAnim redraws it before
 * the plus-one plays, so the new count is already there.
 */
namespace LumoGame;

/// <summary>The ladder on the hub, in its season, with the streak in its corner.</summary>
public sealed class WinStreakEntry : EventEntry<WinStreakEntry>
{
    private const string TextSoon = "30616";

    private static StreakWinManager Streak => StreakWinManager.Instance;

    protected override bool IsShown => Streak.ShowEntrance;

    public void ShowAnim(Action done)
    {
        Refresh();
        // Once the top gift is claimed there is no plus-one, and done follows at once.
        if (Streak.ShowInMatchGame) View.ShowPlusOne(done);
        else done();
    }

    protected override void Fill()
    {
        var picture = $"art/events/streak/entry-{StreakSkin.SeasonOf(Streak.CurrentTheme)}";
        View.ShowPicture(Node.App.Sprites.Get(picture), Node.App.Sprites.Get(picture + "-2"));
        if (Streak.Enable) View.ShowTime(() => Streak.GetLeftTime());
        else View.ShowCaption(TextSoon.ToLocalizedString());
        View.Show(new EntryState(Waiting: Streak.GetCurWinCount()));
    }

    protected override void OnClick() => WinStreakAtHome.ClickWinStreak();
}
