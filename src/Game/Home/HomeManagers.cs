namespace LumoGame;

/// <summary>What the device can do beside the game.</summary>
[NotBuilt]
public sealed class AndroidUtils : Singleton<AndroidUtils>
{
    public void Init() { }

    public void SendEmail(string email, string subject, string body) =>
        App.Current.OpenLink($"mailto:{email}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");

    public void Vibrate() { }
}

[NotBuilt]
public sealed class NativeSample : Singleton<NativeSample>
{
    public void recordIfNotificationIsOn() { }
}
