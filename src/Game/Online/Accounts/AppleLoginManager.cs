/*
 * Signs in through the platform's identity provider and remembers the user's id in the preferences
 * until the provider reports it revoked. Start has to run for that report to be heard.
 */
namespace LumoGame;

/// <summary>The sign-in that only some platforms have; without a provider it does nothing.</summary>
public sealed class AppleLoginManager : BaseLoginManager
{
    public const string TypeText = "apple", AppleUserIdKey = "AppleUserId";

    private static IIdentityProvider? Provider => OutsideServices.Instance.PlatformIdentity;

    public override BaseLoginResultModel? Remembered => Provider?.Current is { } identity ? ResultOf(identity) : null;

    public override void Start()
    {
        if (Provider is not { } provider) return;
        // Removing the handler first keeps a single subscription, however often Start is called.
        provider.Revoked -= OnRevoked;
        provider.Revoked += OnRevoked;
    }

    /// <summary>
    /// The action runs only on success; without a provider, or after a failure or a cancel, it is
    /// not called.
    /// </summary>
    public override void SignIn(Action<BaseLoginResultModel> action) =>
        Provider?.SignIn(["full_name", "email"], Once(outcome =>
        {
            if (outcome.Identity is not { } identity)
            {
                // A missing error is logged as Canceled, so both ways of ending without an
                // identity share this branch.
                Log.Warning($"Sign in with Apple failed {outcome.Error ?? "Canceled"}");
                return;
            }
            PrefsUtils.SetString(AppleUserIdKey, identity.UserId);
            action(ResultOf(identity));
        }));

    private static void OnRevoked(string reason)
    {
        Log.Info("Received revoked callback " + reason);
        PrefsUtils.DeleteKey(AppleUserIdKey);
    }

    private static BaseLoginResultModel ResultOf(Identity identity) => new()
    {
        login_type = TypeText,
        account_token = identity.Token,
        user_identifier = identity.UserId,
        authorization_code = identity.AuthorizationCode,
        name = identity.FamilyName,
        email = identity.Email,
    };
}
