/*
 * Keeps scheduled notifications in a list sorted by fire time and saved in the settings. Nothing
 * fires by itself: Poll must be called to move those that are due to the delivered list and raise
 * Received. The delivered list and the tapped intent are held in memory only.
 */
namespace LumoGame;

/// <summary>
/// Stands in for the device's notifications: a saved list, of which nothing is ever shown outside the game.
/// </summary>
public sealed class LocalNotifications : INotificationCenter
{
    private const string Key = "local_notifications";

    private readonly List<Notification> delivered = [];
    private string? opening;

    public event Action<string?>? Received;

    /// <summary>The earliest first.</summary>
    public IReadOnlyList<Notification> Scheduled => Waiting;

    public IReadOnlyList<Notification> Delivered => delivered;

    public NotificationChannel? Channel { get; private set; }

    private static bool Available =>
        StandIns.StateOf(Service.Notifications) is ServiceState.Working or ServiceState.Slow;

    private List<Notification> Waiting => field ??= GameEntry.Setting.GetObject<List<Notification>>(Key) ?? [];

    public void RegisterChannel(NotificationChannel channel) => Channel = channel;

    public void Schedule(Notification notification)
    {
        if (!Available) return;
        Cancel(notification.Id);
        // The index is the number of entries due no later, which keeps the list sorted as Poll
        // needs it. With entries at 9, 10 and 10 o'clock, a new one for 10 goes to index 3, behind
        // its equals.
        Waiting.Insert(Waiting.Count(other => other.FireTime <= notification.FireTime), notification);
        Save();
    }

    public NotificationStatus StatusOf(int id) =>
        !Available ? NotificationStatus.Unavailable
        : Waiting.Exists(notice => notice.Id == id) ? NotificationStatus.Scheduled
        : delivered.Exists(notice => notice.Id == id) ? NotificationStatus.Delivered
        : NotificationStatus.Unknown;

    public void Cancel(int id)
    {
        delivered.RemoveAll(notice => notice.Id == id);
        if (Waiting.RemoveAll(notice => notice.Id == id) > 0) Save();
    }

    /// <summary>As if the player had opened the game by that one.</summary>
    public void Tap(Notification notification) => opening = notification.IntentData;

    /// <summary>
    /// Reads and clears in one step, so a tap is handed out once.
    /// </summary>
    public string? TakeOpeningIntent() => Interlocked.Exchange(ref opening, null);

    public void Poll()
    {
        while (Waiting is [var first, ..] && first.FireTime <= TimeUtils.Now)
        {
            // Taken out and saved before the event is raised, so a listener that throws or polls
            // again does not get it twice. It also removes an older delivered one with the same
            // id.
            Cancel(first.Id);
            delivered.Add(first);
            Received?.Invoke(first.IntentData);
        }
    }

    private void Save() => GameEntry.Setting.SetObject(Key, Waiting);
}
