namespace LumoGame;

/// <summary>A win is one step of the run, a loss ends it.</summary>
public sealed class CoinRushLevels : ILevelEvent
{
    public EventTurn Turn => EventTurn.CoinRush;

    public GainShow? BookWin(WonLevel win)
    {
        CoinRushManager.Instance.AddLevel();
        return null;
    }

    public void BookLoss() => CoinRushManager.Instance.ClearLevel();
}
