namespace LumoGame;

// A countdown is always saved together with the moment at which it stood so. However the game ends, the next start
// knows what has passed.
public sealed partial class EnergyCDManager
{
    private const float MAX_NO_CONSUME_CD = 1800, RECORD_VALVE = 10, LongestFrame = 1;

    private const string
        kLiveCountingDownType = nameof(kLiveCountingDownType),
        kLiveNoFullCountDown = nameof(kLiveNoFullCountDown),
        kLiveNoConsumeCountDown = nameof(kLiveNoConsumeCountDown),
        kLivePauseTime = nameof(kLivePauseTime);

    private float recordCDTime;
    private DateTime? countedUntil;

    private Store Store => Node.App.Store;

    /// <summary>
    /// Takes up the saved countdowns, and credits the time since they were saved. A clock that went back credits none.
    /// </summary>
    public void CheckCountDownData()
    {
        var (type, savedAt) = (Store.GetInt(kLiveCountingDownType), UtcStamps.GetTicks(kLivePauseTime));
        if (type == CD_TYPE_NO_CONSUME) Begin(type, Store.GetFloat(kLiveNoConsumeCountDown, MAX_NO_CONSUME_CD));
        else if (type == CD_TYPE_NO_FULL) Begin(type, Store.GetFloat(kLiveNoFullCountDown, MAX_NO_FULL_CD));
        countedUntil = null;
        RealTimeManager.Instance.CleanCurrentTime();
        if (savedAt > 0)
            HandleOffTime(Math.Max(0, (float)(Node.App.Clock.UtcNow.Ticks - savedAt) / TimeSpan.TicksPerSecond));
        StartLifeNotFullCountDown();
        SaveCountDownData();
        CheckLimitTime();
    }

    public void SaveCountDownData()
    {
        Store.SetInt(kLiveCountingDownType, CountDownType);
        if (!ShowCD()) return;
        Store.SetFloat(Refilling ? kLiveNoFullCountDown : kLiveNoConsumeCountDown, currentCountDown);
        SavePauseTime();
    }

    public void SavePauseTime() => UtcStamps.Set(kLivePauseTime, Node.App.Clock.UtcNow.Ticks);

    protected override void OnAppPaused(bool paused)
    {
        if (paused) SaveAll();
        else CheckCountDownData();
    }

    /// <summary>
    /// The frame's seconds; or the date's after a stop that nobody has told of, as when the computer slept.
    /// </summary>
    private float TakePassedTime()
    {
        var (clock, since) = (Node.App.Clock, countedUntil);
        countedUntil = clock.UtcNow;
        return (countedUntil - since)?.TotalSeconds is > LongestFrame and var stop ? (float)stop : clock.Delta;
    }

    private void SaveNowAndThen(float delta)
    {
        if ((recordCDTime += delta) < RECORD_VALVE) return;
        recordCDTime = 0;
        if (ShowCD() || AnyBoosterRuns) SaveAll();
    }

    private void SaveAll()
    {
        SaveCountDownData();
        SaveLimitTime();
    }
}
