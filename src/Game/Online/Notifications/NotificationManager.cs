namespace LumoGame;

[NotBuilt]
public sealed class NotificationManager : MonoSingleton<NotificationManager>
{
    public void OnLandPage() { }

    public void CleanNotification() { }
}
