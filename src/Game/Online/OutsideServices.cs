namespace LumoGame;

/// <summary>
/// Stands in for analytics, install attribution and ad mediation.
/// Nothing leaves the device: in test mode a file gets what they would be told.
/// </summary>
public sealed class OutsideServices : Singleton<OutsideServices>
{
    private const string Organic = "Organic";

    private bool started;

    public string LogPath => Path.Combine(App.Current.DataFolder, "services.log");

    /// <summary>Starts them, once a run; the callback hears where the install came from.</summary>
    public void Start(Action<AttributionInfo> attributed)
    {
        if (started) return;
        started = true;
        Tell("start", "");
        TLog.Start();
        TellConsent();
        attributed(new AttributionInfo { Network = Organic });
    }

    /// <summary>Passes on what the player has chosen.</summary>
    public void TellConsent()
    {
        if (!started) return;
        var consent = ConsentService.Instance;
        var allowed = Digit(consent.PersonalAdverts);
        Tell("data_sharing", $"eea={Digit(consent.PrivacyOptionsRequired)} ad_personalization={allowed} ad_user_data={allowed}");

        static int Digit(bool yes) => yes ? 1 : 0;
    }

    public void Tell(string name, string values)
    {
        if (TestConfig.ShowTestButton) File.AppendAllText(LogPath, $"{TimeUtils.Now:s} {name} {values}\n");
    }
}
