namespace LumoGame;

/// <summary>Asks the player whether advertisements may be personal, and keeps the answer.</summary>
[NotBuilt]
public sealed class ConsentService : Singleton<ConsentService>
{
    public bool CanRequestAds => false;

    public bool PrivacyOptionsRequired => false;

    public void Update(Action<string?> done) => done(null);

    public void ShowPrivacyOptionsForm(Action<string?> dismissed) => dismissed(null);

    public void LoadAndShowFormIfRequired(Action<string?> dismissed) => dismissed(null);
}
