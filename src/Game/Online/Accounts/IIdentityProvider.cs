namespace LumoGame;

/// <summary>Who the player is to an identity service.</summary>
public sealed record Identity(string UserId, string Token, string? AuthorizationCode = null,
    string? FamilyName = null, string? Email = null)
{
    public override string ToString() => nameof(Identity);
}

/// <summary>With neither, the player has cancelled.</summary>
public sealed record SignInOutcome(Identity? Identity = null, string? Error = null);

/// <summary>A service that vouches for the player.</summary>
public interface IIdentityProvider
{
    /// <summary>The service has taken the player's permission back.</summary>
    event Action<string>? Revoked;

    bool IsInitialized { get; }

    /// <summary>Whoever signed in last and has not signed out, also in an earlier run.</summary>
    Identity? Current { get; }

    /// <summary>The callback hears false while the service covers the game, and true afterwards.</summary>
    void Initialize(string appId, Action done, Action<bool> gameShown);

    void ActivateApp();

    void SignIn(string[] permissions, Action<SignInOutcome> answered);

    void SignOut();
}
