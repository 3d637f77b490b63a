namespace LumoGame;

/// <summary>Who stands behind each outside service, and what they are told of the player's consent.</summary>
public sealed class OutsideServices : Singleton<OutsideServices>
{
    public OutsideServices()
    {
        Analytics = new LocalAnalytics();
        Attribution = new LocalAttribution();
        RemoteValues = new LocalRemoteValues();
        Identity = new LocalIdentity(FacebookLoginManager.TypeText);
        Notifications = new LocalNotifications();
        MakeWebView = static () => new LocalWebView();
    }

    public IAnalyticsProvider Analytics { get; set => field = Shield.Over(value); }

    public IAttributionProvider Attribution { get; set => field = Shield.Over(value); }

    public IRemoteValuesProvider RemoteValues { get; set => field = Shield.Over(value); }

    public IIdentityProvider Identity { get; set => field = Shield.Over(value); }

    /// <summary>The sign-in that some platforms bring; this one has none.</summary>
    public IIdentityProvider? PlatformIdentity { get; set => field = value is null ? null : Shield.Over(value); }

    public INotificationCenter Notifications { get; set => field = Shield.Over(value); }

    public Func<IWebView> MakeWebView { get; set => field = () => Shield.Over(value()); }

    /// <summary>The player has been asked, or need not be: the provider of advertisements may be told so.</summary>
    public bool MediationConsent { get; private set; }

    /// <summary>Starts analytics and attribution, once a run; the callback hears where the install came from.</summary>
    public void Start(Action<AttributionInfo> attributed)
    {
        if (TLog.adjustInited) return;
        Analytics.Start(ServiceSettings.Current.Analytics);
        var sandbox = TestConfig.ShowTestButton;
        Attribution.Start(ServiceSettings.Current.Attribution, Analytics.DistinctId, sandbox, attributed);
        TLog.adjustInited = true;
        TLog.AfterAdjustAndShushuInit();
        TellConsent();
    }

    /// <summary>Passes on what the player has chosen.</summary>
    public void TellConsent()
    {
        if (!TLog.adjustInited) return;
        var consent = ConsentService.Instance;
        var allowed = Digit(consent.PersonalAdverts);
        Attribution.ShareData(new Dictionary<string, object?>
        {
            ["eea"] = Digit(consent.PrivacyOptionsRequired),
            ["ad_personalization"] = allowed,
            ["ad_user_data"] = allowed,
        });
        TellAnalyticsConsent();

        static string Digit(bool yes) => yes ? "1" : "0";
    }

    /// <summary>
    /// Denied while the question is open, and after a "no". The platform can hear it only once it has started.
    /// </summary>
    public void TellAnalyticsConsent()
    {
        var consent = ConsentService.Instance;
        if (FBRemoteConfigManager.Instance.isRemoteInitialized)
            RemoteValues.SetConsent(!consent.PrivacyOptionsRequired || consent.PersonalAdverts);
    }

    public void TellMediationConsent()
    {
        MediationConsent = ConsentService.Instance.CanRequestAds;
        Log.Info($"==> SetMaxUserConsent: {MediationConsent}");
        EventLog.Add(EventChannel.Consent, "mediation_consent",
            new Dictionary<string, object?> { ["given"] = MediationConsent });
    }
}
