/*
 * Opens a prepared mail through a mailto link and sends short vibrations through NativeSample,
 * which obeys the player's switch.
 */
namespace LumoGame;

/// <summary>What the device can do beside the game.</summary>
public sealed class AndroidUtils : Singleton<AndroidUtils>
{
    private const int TapLength = 30, TapStrength = 50;

    /// <summary>
    /// Escaping keeps an ampersand in the texts from ending their field early.
    /// </summary>
    public void SendEmail(string email, string subject, string body) => App.Current.OpenLink(
        $"mailto:{email}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");

    public void Vibrate() => NativeSample.Vibrate(TapLength, TapStrength);
}
