/*
 * Sets up account states for a situation by working directly on the local server and the local
 * identity provider. Both account words sign in the first local identity through OpenFirstAccount;
 * signed-in then binds the game to that account, while the other only stores progress under it.
 */
namespace LumoGame;

/// <summary>What a situation says of accounts and outside services.</summary>
internal static class AccountWords
{
    [SituationWord("signed-in", "the game is bound to the first local account")]
    private static void SignedIn()
    {
        var account = OpenFirstAccount(Shield.Behind<LocalIdentity>(OutsideServices.Instance.Identity)!.Choose(0));
        ProxyManager.userProxy.SaveUserId(account.user_id, account.login_type);
    }

    [SituationWord("account", "the first local account holds a game at that level, with so many coins and diamonds")]
    private static void Account(int level, int coins = 0, int diamonds = 0)
    {
        // Begins with the present player's data, so whatever is not overwritten below matches the
        // running game.
        var progress = LoginUserInfo.Of(ProxyManager.userProxy.Model);
        progress.ThreeMatchLevel = level;
        progress.coin = coins;
        progress.diamond = diamonds;
        GameNet.LocalServer.Instance.Accounts.Keep(OpenFirstAccount(LocalIdentity.IdentityOf(0)).user_id, progress);
    }

    [SituationWord("service", "a local provider has a bad day: Server Failing", SituationMoment.Device)]
    private static void SetService(Service service, ServiceState state) => StandIns.Set(service, state);

    /// <summary>
    /// Sends only the type and the token, the same two fields that a Facebook sign-in fills.
    /// </summary>
    private static UserLoginResponse OpenFirstAccount(Identity identity) => GameNet.LocalServer.Instance.Accounts
        .SignIn(new UserLoginRequest { login_type = FacebookLoginManager.TypeText, account_token = identity.Token })!;
}
