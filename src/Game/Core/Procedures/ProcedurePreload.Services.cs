/*
 * StartServices asks for the consent state, and its answer leads through the consent form to
 * ConsentGiven, which starts advertising. Attribution comes by a callback that may run before or
 * after the player's record is ready, so it is parked in a field, and whichever of the two comes
 * last saves it.
 */
namespace LumoGame;

public partial class ProcedurePreload
{
    /// <summary>Where the install came from, until the player's record can take it.</summary>
    private AttributionInfo? attribution;

    /// <summary>Asks for consent, and starts at once what an earlier answer allows.</summary>
    private void StartServices()
    {
        var consent = ConsentService.Instance;
        consent.Update(OnConsentInfoUpdated);
        if (consent.CanRequestAds) StartAdvertising();
        FBRemoteConfigManager.Instance.Init();
    }

    private void OnConsentInfoUpdated(string? error)
    {
        Log.Info("==> OnConsentInfoUpdated");
        if (error is not null)
        {
            // No form is shown after an error, but the mediation is still told how consent stands.
            OutsideServices.Instance.TellMediationConsent();
            return;
        }
        ConsentService.Instance.LoadAndShowFormIfRequired(formError =>
        {
            Log.Info("==> LoadAndShowConsentFormIfRequired");
            OutsideServices.Instance.TellMediationConsent();
            if (formError is not null || !ConsentService.Instance.CanRequestAds) return;
            Log.Info("==> RequestAds 1");
            App.Current.Post(ConsentGiven);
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
        OutsideServices.Instance.Start(OnAttributionChangedDelegate);
        AdManager.Instance.Init();
    }

    private void OnAttributionChangedDelegate(AttributionInfo answer)
    {
        attribution = answer;
        // Before the records have started the answer stays in the field, and StartManagers saves
        // it later.
        if (HasActsDataLoaded) SaveAttribution();
    }

    private void SaveAttribution()
    {
        if (attribution is null) return;
        var player = ProxyManager.userProxy;
        player.Model.AttributionInfo = attribution;
        player.Save();
        player.ClearAdUserCache();
        // Emptied once saved, so another call does nothing until a new answer comes.
        attribution = null;
    }
}
