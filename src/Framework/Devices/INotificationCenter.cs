namespace Framework;

/// <summary>A notice that the device shows at a local time; its intent comes back to the game.</summary>
public sealed record Notification(int Id, string Channel, string Title, string Text, DateTime FireTime,
    string IntentData);

/// <summary>What the player can switch on and off in the device's settings.</summary>
public sealed record NotificationChannel(string Id, string Name, string Description, int Importance = 3);

/// <summary>What has become of a notification.</summary>
public enum NotificationStatus { Unavailable, Unknown, Scheduled, Delivered }

/// <summary>The device's scheduled notifications.</summary>
public interface INotificationCenter
{
    /// <summary>One has been shown; it tells its intent.</summary>
    event Action<string?>? Received;

    void RegisterChannel(NotificationChannel channel);

    /// <summary>Takes the place of one with the same id.</summary>
    void Schedule(Notification notification);

    NotificationStatus StatusOf(int id);

    void Cancel(int id);

    /// <summary>The intent of the notification that opened the game, once.</summary>
    string? TakeOpeningIntent();

    /// <summary>Raises what has been shown since the last call.</summary>
    void Poll();
}
