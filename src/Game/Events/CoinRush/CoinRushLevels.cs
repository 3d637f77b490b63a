/*
 * Connects the levels to the rush. AddTo dresses a level before it is played, the Book methods
 * pass its result to the manager's record, and ComeHome then shows the ladder after a win.
 */
namespace LumoGame;

/// <summary>A win is one step of the run, a loss ends it.</summary>
public sealed class CoinRushLevels : ILevelEvent
{
    private const int EasyLevels = 2;
    private const float ColorHelp = 3;

    public EventTurn Turn => EventTurn.CoinRush;

    private static CoinRushManager Rush => CoinRushManager.Instance;

    /// <summary>A run begins easily and ends hard.</summary>
    public void AddTo(LevelPerks perks)
    {
        if (Rush.ShowInMatchGame) perks.Background = Rush.RushType == CoinRushType.Coin ? "bg_coin" : "bg_gem";
        if (!Rush.HasStart) return;
        if (Rush.CurrentLevel < EasyLevels)
        {
            perks.Difficulty = LevelStrategyDifficulty.Normal;
            perks.ColorHelp = ColorHelp;
        }
        // CurrentLevel counts wins from 0: on a ladder of 7, the level played with 6 wins is the
        // last.
        if (Rush.CurrentLevel + 1 == Rush.Current_Max_Level) perks.Difficulty = LevelStrategyDifficulty.Hell;
    }

    public GainShow? BookWin(WonLevel win)
    {
        Rush.AddLevel();
        return null;
    }

    public void BookLoss() => Rush.ClearLevel();

    public void BookAbandoned()
    {
        // Ends a run for coins and turns to diamonds. BookLoss then finds no run, and only has
        // work when the run was for diamonds.
        Rush.AfterEnterFailDialog();
        BookLoss();
    }

    public void ComeHome(bool won, Action done)
    {
        Rush.CheckEnable();
        if (won && Rush.ShowInMatchGame) Dissolve.Begin();
        if (won) Rush.CheckShowDialog(fromLevelSuccess: true, done);
        else done();
    }
}
