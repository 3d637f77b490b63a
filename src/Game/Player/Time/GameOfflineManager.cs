namespace LumoGame;

/// <summary>How long the game was away.</summary>
[StandsReady]
public sealed record OfflineTimesNoticeArgs(TimeSpan timeSpan);

/// <summary>
/// Adds up the time that is played, and tells at each return how long the game was away. Only a scene that asks for it
/// has one; listeners take <see cref="EventDefine.OfflineTimesNoticeEvent"/>.
/// </summary>
[StandsReady]
public sealed class GameOfflineManager : MonoSingleton<GameOfflineManager>
{
    public const string FIRST_ENTER_TIME = nameof(FIRST_ENTER_TIME), LAST_STOP_TIME = nameof(LAST_STOP_TIME),
        TOTAL_ONLINE_TIMES = nameof(TOTAL_ONLINE_TIMES);

    private const float NoticeDelay = 1;

    private GameStateEnum lastState;

    /// <summary>Seconds of this run that are in the total already.</summary>
    private int cacheTimes;

    private enum GameStateEnum { Close, Pause, Open }

    private Store Store => Node.App.Store;

    protected override void OnStarted() => Enter();

    protected override void OnAppPaused(bool paused)
    {
        if (paused) Leave(GameStateEnum.Pause);
        else if (lastState == GameStateEnum.Pause) Enter();
    }

    protected override void OnAppQuit() => Leave(GameStateEnum.Close);

    private void Enter()
    {
        lastState = GameStateEnum.Open;
        After(NoticeDelay, TellTimeAway, realTime: true);
    }

    private void Leave(GameStateEnum state)
    {
        lastState = state;
        TimeUtils.SaveDate(LAST_STOP_TIME, TimeUtils.Now);
        var played = (int)Node.App.Clock.RealNow;
        Store.SetInt(TOTAL_ONLINE_TIMES, Math.Max(0, Store.GetInt(TOTAL_ONLINE_TIMES) - cacheTimes) + played);
        cacheTimes = played;
    }

    private void TellTimeAway()
    {
        if (!Store.Has(FIRST_ENTER_TIME)) TimeUtils.SaveDate(FIRST_ENTER_TIME, TimeUtils.Now);
        if (!Store.Has(LAST_STOP_TIME)) return;
        var away = new OfflineTimesNoticeArgs(TimeUtils.Now - TimeUtils.SavedDate(LAST_STOP_TIME));
        StringEventManager.Instance.DispatchEvent(EventDefine.OfflineTimesNoticeEvent, this, away);
    }
}
