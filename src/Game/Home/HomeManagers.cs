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

/// <summary>Leads a new player through the home screen.</summary>
[NotBuilt]
public sealed class NewPlayerGuideUI : GuiForm
{
    public static bool CloseGuide(int status, int currentDimen, int nextDimen, bool closeByAnyWhere = false) => false;

    public static void ShowThreeMatchGuide2() { }

    public static void ShowOutsideBoosterGuide() { }
}
