namespace LumoGame;

/// <summary>What the device can do beside the game.</summary>
public sealed class AndroidUtils : Singleton<AndroidUtils>
{
    public void SendEmail(string email, string subject, string body) =>
        App.Current.OpenLink($"mailto:{email}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");

    /// <summary>Every vibration of the game goes through here, so that all obey the player's switch.</summary>
    public void Vibrate()
    {
        if (!GameEntry.Setting.GetBool(Constant.Setting.VibrateMuted)) App.Current.Vibrate();
    }
}
