/*
 * Schedules notifications when the app is paused and, when it resumes, reports those shown and
 * cancels those of its ids that remain. SendNotification takes one row for each id, and TrySend
 * checks it and hands it to the center. The center's Poll, called every second and on return,
 * raises Received, and OnNotificationReceived counts the showing in the store. Those counts steer
 * the next scheduling: one enforces the daily limit, the other picks which of the rows with the
 * same id comes next.
 */
using System.Text.Json;

namespace LumoGame;

/// <summary>What a notification brings back to the game.</summary>
public sealed record NotifiLandData(int id, string? land, string? noti_type);

/// <summary>
/// Schedules the table's notifications when the game is left, and takes them back when the player returns.
/// </summary>
public sealed class NotificationManager : MonoSingleton<NotificationManager>
{
    public const string CHANNEL_ID = "journey_channel";
    public const int NEW_STORY_NOTI_ID = 11000;

    private const float PollSeconds = 1;

    private const string NOTI_TYPE_LOCAL = "local", FullLive = "full_live", ChannelName = "Ready by Friday";

    /// <summary>What was shown since it was scheduled, and must not count again.</summary>
    private readonly HashSet<int> counted = [];

    public INotificationCenter Center { get; } = OutsideServices.Instance.Notifications;

    private static IReadOnlyList<DRNotification> Rows => GameEntry.DataTable.Rows<DRNotification>();

    private Store Store => Node.App.Store;

    /// <summary>Of the rows that share an id, the one whose turn it is.</summary>
    private IEnumerable<DRNotification> ChosenRows =>
        from row in Rows
        group row by row.NotificationId into texts
        let turn = Math.Max(0, Store.GetInt(IndexKey(texts.Key)))
        select texts.ElementAt(turn % texts.Count());

    /// <summary>
    /// Several rows may share an id; this gives the first in the table, which need not be the one
    /// whose text was shown.
    /// </summary>
    public DRNotification? FindNotification(int id) => Rows.FirstOrDefault(row => row.NotificationId == id);

    /// <summary>Schedules every window, and for each delay the most important row that may be sent.</summary>
    public void SendNotification()
    {
        var (player, lives) = (UserLTManager.Instance, EnergyCDManager.Instance);
        DebugLogUtils.Log($"NotiMgr_CheckActiveTime, ActivateTime={player.ActivateTime:s}, CurrentLT={player.LT}");
        Center.RegisterChannel(new NotificationChannel(CHANNEL_ID, ChannelName, ChannelName + " notifications"));
        // One set of times serves all rows, so they are measured from the same moment.
        var times = new NotificationTimes(TimeUtils.Now, player.LT, lives.GetFullLiveSpan(), Node.App.Looks);
        var byType = ChosenRows.ToLookup(static row => row.ScheduleType);
        foreach (var row in byType[DRNotificationExt.DailyWindow]) TrySend(row, times);
        // Rows with the same delay compete, and the first that can be sent ends the round. Of two
        // rows at 60 minutes with priorities 5 and 2, the second goes out only if the first is
        // refused.
        foreach (var rivals in byType[DRNotificationExt.Delay].GroupBy(DRNotificationExt.GetDelayMinutes))
            foreach (var row in rivals.OrderByDescending(DRNotificationExt.GetPriority))
                if (TrySend(row, times)) break;
    }

    public void SendNotification(DateTime fireTime, string title, string body, int id, string land)
    {
        DebugLogUtils.Log($"NotiMgr_SendNotification, Id={id}");
        // A new schedule may be shown and counted again, so the mark of the previous showing is
        // removed.
        counted.Remove(id);
        // The type written here is the one that Parse demands; an intent with another type is
        // ignored on return.
        var intent = SavedRecord.Write(new NotifiLandData(id, land, NOTI_TYPE_LOCAL));
        Center.Schedule(new Notification(id, CHANNEL_ID, title, body, fireTime, intent));
    }

    public void CleanNotification()
    {
        // Ids repeat among the rows, hence Distinct. The new story id is added by hand, so it is
        // cancelled even if the table has no row for it.
        foreach (var id in Rows.Select(static row => row.NotificationId).Distinct().Append(NEW_STORY_NOTI_ID))
        {
            if (Center.StatusOf(id) is not (NotificationStatus.Scheduled or NotificationStatus.Delivered)) continue;
            Center.Cancel(id);
            DebugLogUtils.Log($"NotiMgr_CleanNotification, id={id}");
        }
    }

    /// <summary>The player is back: reports what was shown meanwhile, and a tap on it.</summary>
    public void OnLandPage()
    {
        // Polls first, so that whatever came due while the player was away is counted before the
        // tap is reported.
        Center.Poll();
        if (Parse(Center.TakeOpeningIntent(), "OnLandPage") is { } tapped)
            TLog.noti_status("normal", $"{tapped.id}", "click");
    }

    /// <summary>The console calls it; no server wants to know.</summary>
    public void SnedEnterOrLeaveConfig(bool isLeave) { }

    protected override void OnCreated() => Center.Received += OnNotificationReceived;

    protected override void OnDestroyed() => Center.Received -= OnNotificationReceived;

    protected override void OnStarted() => Every(PollSeconds, Center.Poll, realTime: true);

    protected override void OnAppPaused(bool paused)
    {
        DebugLogUtils.Log($"NotiMgr_OnApplicationPause, pause={paused}");
        if (paused)
        {
            SendNotification();
            return;
        }
        // Must come before the cleaning, which would cancel waiting notifications that are already
        // due before they were counted.
        OnLandPage();
        CleanNotification();
    }

    private static string DateKey(int id) => $"LOCAL_NOTI_{id}_DATE";

    private static string TimesKey(int id) => $"LOCAL_NOTI_{id}_TIMES";

    // Saves know it with its braces.
    private static string IndexKey(int id) => "LOCAL_NOTI_{0}_INDEX" + id;

    /// <summary>
    /// Gives null for an empty intent, for malformed JSON and for a type other than local, so
    /// callers handle only what this class has scheduled.
    /// </summary>
    private static NotifiLandData? Parse(string? intent, string moment)
    {
        if (string.IsNullOrEmpty(intent)) return null;
        DebugLogUtils.Log($"NotiMgr_{moment}, data={intent}");
        try
        {
            return SavedRecord.Read<NotifiLandData>(intent) is { noti_type: NOTI_TYPE_LOCAL } data ? data : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private bool TrySend(DRNotification row, NotificationTimes times)
    {
        // The order matters: ReachedDailyLimit may write to the store, so it is asked only about
        // rows whose time has not passed.
        if (times.HasPassed(row) || ReachedDailyLimit(row)) return false;
        var fireTime = times.GenerateFireTime(row);
        DebugLogUtils.Log($"NotiMgr_GenerateFireTime={fireTime:s}, Id={row.NotificationId}");
        // Asks about the moment of firing and not about now, since lives may refill in between.
        if (row.Condition == FullLive && !EnergyCDManager.Instance.CheckIfFullLive(fireTime)) return false;
        // The only number that they tell.
        const int Lives = UserModel.MAX_LIVE_POINT;
        SendNotification(fireTime, row.Title.ToLocalizedString(Lives), row.Body.ToLocalizedString(Lives),
            row.NotificationId, row.Land);
        return true;
    }

    private bool ReachedDailyLimit(DRNotification row)
    {
        // A limit of 0 or less means no limit, and no date or count is kept for it here.
        if (row.LimitPerDay <= 0) return false;
        var id = row.NotificationId;
        if (DateTime.TryParse(Store.GetString(DateKey(id)), System.Globalization.CultureInfo.InvariantCulture,
            out var date)
            && TimeUtils.IsToday(date))
            return Store.GetInt(TimesKey(id)) >= row.LimitPerDay;
        // A missing, unreadable or older date starts a new day with a count of 0. Only showings
        // raise the count, not schedules: with a limit of 2, counts 0 and 1 pass and 2 is refused.
        TimeUtils.SaveDate(DateKey(id), TimeUtils.Now);
        Store.SetInt(TimesKey(id), 0);
        return false;
    }

    private void OnNotificationReceived(string? intent)
    {
        // Add gives false for an id already counted since it was last scheduled, which keeps one
        // showing from raising the counts twice.
        if (Parse(intent, "OnNotificationReceived") is not { id: var id } || !counted.Add(id)) return;
        if (FindNotification(id) is { } row)
        {
            if (row.LimitPerDay > 0) Store.SetInt(TimesKey(id), Store.GetInt(TimesKey(id)) + 1);
            // Moves the turn on, so the next schedule takes the next row with this id. With three
            // rows, the counts 0, 1, 2 and 3 choose the first, second, third and again the first.
            Store.SetInt(IndexKey(id), Store.GetInt(IndexKey(id)) + 1);
        }
        TLog.noti_status("normal", $"{id}", "show");
    }
}
