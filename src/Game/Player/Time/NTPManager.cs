namespace LumoGame;

/// <summary>The time of public time servers, which a player can't move. Only a game that is online asks them.</summary>
public sealed class NTPManager : MonoSingleton<NTPManager>
{
    private const float syncInterval = 600;

    /// <summary>An answer that no server has renewed for so long is no better than the device's own time.</summary>
    private static readonly TimeSpan Lasting = TimeSpan.FromDays(1);

    /// <summary>One that was read later, as after a time in the background, is as old as that.</summary>
    private static readonly TimeSpan Fresh = TimeSpan.FromMinutes(1);

    private static readonly string[] ntpServers = ["0.pool.ntp.org", "1.pool.ntp.org", "2.pool.ntp.org"];

    private readonly CancellationTokenSource cancellationTokenSource = new();
    private (DateTime Utc, TimeSpan Uptime)? answer;
    private bool hasAsked;

    /// <summary>Asks one server; none in a game that is not online.</summary>
    public Func<string, CancellationToken, Task<DateTime?>>? Query { get; set; } = App.Current.Online
        ? SntpClient.Query
        : null;

    /// <summary>
    /// Lets the device's clock count where no server answers; without it the daily rewards never open offline.
    /// </summary>
    public bool TrustDeviceWhenUnanswered { get; set; } = true;

    /// <summary>As far ahead of the player's midnight as the game's date, so that both count days alike.</summary>
    public DateTime UtcTime => (Answered ?? Clock.UtcNow - Clock.LeadOverServer) + Clock.DayShift ?? Clock.UtcNow;

    private static Clock Clock => App.Current.Clock;

    private DateTime? Answered =>
        answer is var (utc, uptime) && Clock.Uptime - uptime is var age && age < Lasting ? utc + age : null;

    /// <summary>False as long as the time is only the device's.</summary>
    public bool TryGetLatestUtcTime(out DateTime utcTime)
    {
        utcTime = UtcTime;
        return Answered is not null || (hasAsked && TrustDeviceWhenUnanswered);
    }

    protected override void OnStarted()
    {
        Run(Sync());
        Every(syncInterval, () => Run(Sync()), realTime: true);
    }

    protected override void OnDestroyed() => cancellationTokenSource.Cancel();

    /// <summary>Asks all servers at once; the first time that comes counts.</summary>
    private IEnumerator<Wait> Sync()
    {
        using var round = CancellationTokenSource.CreateLinkedTokenSource(cancellationTokenSource.Token);
        var token = round.Token;
        Task<DateTime?>[] queries = Query is { } query
            ? [.. ntpServers.Select(host => Task.Run(() => query(host, token)))]
            : [];
        DateTime? FirstTime() =>
            queries.Where(static task => task.IsCompletedSuccessfully).Select(static task => task.Result)
                .FirstOrDefault(static time => time.HasValue);
        var asked = Clock.Uptime;
        yield return Wait.Until(() => FirstTime() is not null || queries.All(static task => task.IsCompleted));
        if (FirstTime() is { } time)
        {
            if (Clock.Uptime - asked < Fresh) Take(time);
            else Run(Sync());
        }
        hasAsked = true;
        round.Cancel();
    }

    private void Take(DateTime utc)
    {
        answer = (utc, Clock.Uptime);
        Clock.Confirm(utc);
    }
}
