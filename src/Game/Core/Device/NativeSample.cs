namespace LumoGame;

/// <summary>What a phone would do with means of its own. Here the game's veil, toast and links stand in.</summary>
public sealed class NativeSample : Singleton<NativeSample>
{
    private const int TrackingUnknown = -1;

    /// <summary>Every vibration of the game ends here, so that all obey the player's switch.</summary>
    public static void Vibrate(long milliseconds, int amplitude)
    {
        if (!GameEntry.Setting.GetBool(Constant.Setting.VibrateMuted))
            App.Current.Vibrate?.Invoke(milliseconds, amplitude);
    }

    public static void JumpToGPStore()
    {
        if (GameEntry.BuiltinData.BuildInfo is { StandaloneAppUrl: { Length: > 0 } page }) App.Current.OpenLink(page);
    }

    /// <summary>Reviews are written on the store's page.</summary>
    public static void ScoreInApp() => JumpToGPStore();

    public void showNativeLoading() => UIManager.ShowLoading(dog: false);

    public void dismissNativeLoading() => UIManager.CloseLoading();

    public void showNativeToast(string msg) => UIManager.Toast(msg);

    // This platform asks no permission for notifications or tracking.
    public void recordIfNotificationIsOn() { }

    public void IOSRequestOpenTracking() { }

    public int GetIOSATTAuthorizationStatus() => TrackingUnknown;
}
