namespace LumoGame;

/// <summary>A countdown that goes on while the game is closed. Its owner passes on starts, frames and pauses.</summary>
[StandsReady]
public sealed class CountDownHelper
{
    private readonly string kCDKey, kPauseTimeKey;
    private readonly float updateInterval;
    private readonly Action? countDownEndCallback;
    private float currentCd, updateTime;

    public CountDownHelper(string cdKey, string pauseTimeKey, float updateInterval, Action? countDownEndCallback)
    {
        kCDKey = cdKey;
        kPauseTimeKey = pauseTimeKey;
        this.updateInterval = updateInterval;
        this.countDownEndCallback = countDownEndCallback;
        currentCd = currentCdPersisted;
    }

    /// <summary>Seconds left; 0 when it has ended or never began. Set it to begin anew.</summary>
    public float CurrentCd
    {
        get => currentCd;
        set => currentCdPersisted = currentCd = value;
    }

    public float currentCdPersisted
    {
        get => App.Current.Store.GetFloat(kCDKey);
        set => App.Current.Store.SetFloat(kCDKey, value);
    }

    /// <summary>When it was last saved, in ticks. Reading forgets it.</summary>
    public long pauseTimePersisted
    {
        get
        {
            var ticks = App.Current.Store.GetLong(kPauseTimeKey);
            App.Current.Store.Delete(kPauseTimeKey);
            return ticks;
        }
        set => App.Current.Store.SetLong(kPauseTimeKey, value);
    }

    /// <summary>
    /// Takes off the time since the last save. A countdown that ran out meanwhile stands at 0 and calls nobody.
    /// </summary>
    public void OnStart() => CheckPauseTime();

    public void OnUpdate()
    {
        if (currentCd <= 0) return;
        var delta = App.Current.Clock.Delta;
        currentCd = MathF.Max(0, currentCd - delta);
        if (currentCd == 0) countDownEndCallback?.Invoke();
        updateTime += delta;
        if (updateTime < updateInterval) return;
        updateTime = 0;
        Save();
        pauseTimePersisted = TimeUtils.Now.Ticks;
    }

    public void OnApplicationPause(bool pause)
    {
        if (pause) pauseTimePersisted = TimeUtils.Now.Ticks;
        else CheckPauseTime();
    }

    public void Save() => currentCdPersisted = currentCd;

    private void CheckPauseTime()
    {
        var ticks = pauseTimePersisted;
        if (ticks >= 1)
            currentCd = MathF.Max(0, currentCd - (float)Math.Abs((TimeUtils.Now - new DateTime(ticks)).TotalSeconds));
    }
}
