namespace LumoGame;

/// <summary>Gives the present moment in ticks: the device's, or the game server's once it has answered.</summary>
public sealed class RealTimeManager : MonoSingleton<RealTimeManager>
{
    private readonly List<Action<long>> PendingAction = [];
    private long LastRealTimeTicks;
    private TimeSpan answeredAt;
    private bool IsRequesting;

    private long TimeOffset => (Node.App.Clock.Uptime - answeredAt).Ticks;

    /// <summary>
    /// Answers at once and returns the same ticks; while the server's time is unknown it returns 0 and answers later.
    /// </summary>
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
    public void CleanCurrentTime() => LastRealTimeTicks = 0;

    public static void RequestCurrentTime(Action<DateTime> onCompleted, Action onFail) =>
        CurrentTimeData.Request(CurrentTimeData.RealTimePath,
            stamp => onCompleted(TimeUtils.GetDateTime(stamp)), onFail);

    private void Request()
    {
        if (IsRequesting) return;
        IsRequesting = true;
        RequestCurrentTime(time =>
        {
            LastRealTimeTicks = time.Ticks;
            answeredAt = Node.App.Clock.Uptime;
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
