namespace LumoGame;

/// <summary>Gives the present moment in ticks: the device's, or the game server's once it has answered.</summary>
public sealed class RealTimeManager : MonoSingleton<RealTimeManager>
{
    private readonly List<Action<long>> PendingAction = [];
    private long LastRealTimeTicks, TimeOffset;
    private bool IsRequesting;

    /// <summary>Answers at once and returns the same ticks; while the server's time is unknown it returns 0 and answers later.</summary>
    public long GetRealTime(Action<long>? action = null, bool useLocalTime = false)
    {
        if (!useLocalTime && LastRealTimeTicks == 0)
        {
            if (action is not null) PendingAction.Add(action);
            Request();
            return 0;
        }
        var ticks = useLocalTime ? TimeUtils.Now.Ticks : LastRealTimeTicks + TimeOffset;
        action?.Invoke(ticks);
        return ticks;
    }

    /// <summary>The next question goes to the server again.</summary>
    public void CleanCurrentTime() => LastRealTimeTicks = TimeOffset = 0;

    /// <summary>Asks the server. The one in this program answers with the device's time.</summary>
    public static void RequestCurrentTime(Action<DateTime> onCompleted, Action onFail) =>
        App.Current.Post(() => onCompleted(TimeUtils.GetDateTime(TimeUtils.NowTimeStamp)));

    protected override void OnUpdate()
    {
        if (LastRealTimeTicks != 0) TimeOffset += (long)(Node.App.Clock.RealDelta * TimeSpan.TicksPerSecond);
    }

    private void Request()
    {
        if (IsRequesting) return;
        IsRequesting = true;
        RequestCurrentTime(time =>
        {
            (LastRealTimeTicks, TimeOffset) = (time.Ticks, 0);
            Answer(time.Ticks);
        }, () => Answer(0));
    }

    private void Answer(long ticks)
    {
        IsRequesting = false;
        Action<long>[] waiting = [.. PendingAction];
        PendingAction.Clear();
        foreach (var action in waiting) action(ticks);
    }
}
