namespace LumoGame;

/// <summary>A win lights one bulb, a loss puts a shining ball out.</summary>
public sealed class LightBallLevels : ILevelEvent
{
    private const int MoreMoves = 5, LevelsWithMoves = 3, LevelsWithHelp = 2;
    private const float ColorHelp = 5;

    public EventTurn Turn => EventTurn.LightBall;

    private static SuperLightBallManager Ball => SuperLightBallManager.Instance;

    /// <summary>Beside the super bombs, the first levels after it was lit are easier.</summary>
    public void AddTo(LevelPerks perks)
    {
        perks.SuperBombs = Ball.HasSuperLightBall();
        if (Ball.LastActiveLevel < 1) return;
        var since = PuzzleMatchManager.CurrentLevel - Ball.LastActiveLevel;
        if (since is >= 1 and <= LevelsWithMoves) perks.Moves += MoreMoves;
        if (since is >= 1 and <= LevelsWithHelp) perks.ColorHelp = ColorHelp;
    }

    public GainShow? BookWin(WonLevel win)
    {
        if (Ball.JustEnable) Ball.TotalSuccessCount = 0;
        else Ball.AddSuccessCount();
        return SuperLightBallEntry.Show((entry, done) => entry.ShowAnim(done));
    }

    public void BookLoss() => Ball.ClearSuccessCount();

    public void OpenDialogs() => Ball.TryShowBuffActiveDialog();
}
