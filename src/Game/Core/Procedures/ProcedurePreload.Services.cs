namespace LumoGame;

public partial class ProcedurePreload
{
    private bool analyticsStarted;

    /// <summary>Asks for consent, and starts at once what an earlier answer allows.</summary>
    private void StartServices()
    {
        ConsentService.Instance.Update(OnConsentInfoUpdated);
        if (ConsentService.Instance.CanRequestAds) StartAdvertising();
        FBRemoteConfigManager.Instance.Init();
        NewPlayerGiftManager.Instance.Init();
    }

    private void OnConsentInfoUpdated(string? error)
    {
        Log.Info("==> OnConsentInfoUpdated");
        if (error is not null) return;
        var app = App.Current;
        ConsentService.Instance.LoadAndShowFormIfRequired(formError =>
        {
            Log.Info("==> LoadAndShowConsentFormIfRequired");
            if (formError is null && ConsentService.Instance.CanRequestAds) app.Post(ConsentGiven);
        });
    }

    private void ConsentGiven()
    {
        EventManager.Instance.NotifyEvent(Constant.Event.UMPAccept);
        StartAdvertising();
    }

    // Runs at the start and again after a fresh answer.
    private void StartAdvertising()
    {
        if (!analyticsStarted) TLog.Start();
        analyticsStarted = true;
        AdManager.Instance.Init();
    }
}
