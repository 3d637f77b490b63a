namespace LumoGame;

/// <summary>A win lights one bulb, a loss puts a shining ball out.</summary>
public sealed class LightBallLevels : ILevelEvent
{
    public EventTurn Turn => EventTurn.LightBall;

    private static SuperLightBallManager Ball => SuperLightBallManager.Instance;

    public GainShow? BookWin(WonLevel win)
    {
        if (Ball.JustEnable) Ball.TotalSuccessCount = 0;
        else Ball.AddSuccessCount();
        return SuperLightBallEntry.Show((entry, done) => entry.ShowAnim(done));
    }

    public void BookLoss() => Ball.ClearSuccessCount();

    public void OpenDialogs() => Ball.TryShowBuffActiveDialog();
}
