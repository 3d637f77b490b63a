using GameNet;

namespace LumoGame;

/// <summary>
/// Stands in for an identity service: the player picks one of a few accounts that live on this device.
/// </summary>
public sealed class LocalIdentity(string loginType) : IIdentityProvider
{
    public const int AccountCount = 3;

    private const float Patience = 10;

    private readonly string currentKey = "local_identity_" + loginType;

    public event Action<string>? Revoked;

    public bool IsInitialized { get; private set; }

    public Identity? Current =>
        App.Current.Store.Has(currentKey) ? IdentityOf(App.Current.Store.GetInt(currentKey)) : null;

    public void Initialize(string appId, Action done, Action<bool> gameShown)
    {
        IsInitialized = true;
        done();
    }

    public void ActivateApp() => EventLog.Add(EventChannel.AppEvents, "activate_app");

    /// <summary>
    /// Covers the game until it answers, as a service's own page does: a late choice must not come up in a level.
    /// </summary>
    public void SignIn(string[] permissions, Action<SignInOutcome> answered)
    {
        var waits = true;
        StandIns.Answer(Service.SignIn, Answer);
        ServiceClock.After(UserLoginEngine.VeilDelay, () =>
        {
            if (waits) UIManager.ShowLoading(dog: false);
        });
        ServiceClock.After(Patience, () => Answer(ServiceState.Failing));

        void Answer(ServiceState state)
        {
            if (!waits) return;
            waits = false;
            UIManager.CloseLoading();
            if (state != ServiceState.Working) answered(new SignInOutcome(Error: "The accounts can't be reached."));
            else GameEntry.UI.OpenUIForm(UIFormType.ChooseAccountDialog, new ChooseAccountDialog.Data(
                LevelsOfAccounts(),
                chosen => answered(new SignInOutcome(chosen is { } account ? Choose(account) : null))));
        }
    }

    /// <summary>Signs in without asking; the accounts are counted from 0.</summary>
    public Identity Choose(int account)
    {
        App.Current.Store.SetInt(currentKey, account);
        return IdentityOf(account);
    }

    public void SignOut() => App.Current.Store.Delete(currentKey);

    public void Revoke()
    {
        SignOut();
        Revoked?.Invoke("The permission was taken back.");
    }

    // Whoever sits at the device may use every account, so its name is all the proof there is.
    public static Identity IdentityOf(int account) => new($"local-{account + 1}", $"local-{account + 1}");

    private int?[] LevelsOfAccounts() =>
        [.. Enumerable.Range(0, AccountCount)
            .Select(account => LocalServer.Instance.Accounts.LevelOf(loginType, IdentityOf(account).UserId))];
}
