namespace LumoGame;

public enum LoginEngineType { LoginEngineTypeGuest = -1, LoginEngineAppleID = 0, LoginEngineTypeFaceBook = 1 }

/// <summary>What a sign-in hands to the game's server.</summary>
public sealed class BaseLoginResultModel
{
    public string? login_type, account_token, user_identifier, authorization_code, name, email;
}

/// <summary>One way to sign in.</summary>
public abstract class BaseLoginManager
{
    private static readonly PerGame<object?> open = new();

    /// <summary>The sign-in of an earlier run, if it still holds; the player is not asked.</summary>
    public abstract BaseLoginResultModel? Remembered { get; }

    public virtual void Start() { }

    public virtual void Update() { }

    public abstract void SignIn(Action<BaseLoginResultModel> action);

    public virtual void HandleBrigeData(string data) { }

    public virtual void SignOut() { }

    /// <summary>
    /// Only the first answer to the newest question counts: a service may answer again, and a player tap again. Who
    /// plays a level by now must not be asked there which game goes on.
    /// </summary>
    protected static Action<SignInOutcome> Once(Action<SignInOutcome> answered)
    {
        var question = open.Value = new object();
        return outcome =>
        {
            if (open.Value != question || TileEntryManager.InTileGame) return;
            open.Value = null;
            answered(outcome);
        };
    }
}

/// <summary>A guest's account belongs to this install, and is lost with it.</summary>
public sealed class GuestLoginManager : BaseLoginManager
{
    private const string IdKey = "guest_id", NotGiven = "1";

    public override BaseLoginResultModel Remembered
    {
        get
        {
            var id = PrefsUtils.GetString(IdKey, System.Security.Cryptography.RandomNumberGenerator.GetHexString(32));
            return new BaseLoginResultModel
            {
                login_type = UserLoginEngine.GetTypeString(LoginEngineType.LoginEngineTypeGuest),
                account_token = id,
                user_identifier = id,
                authorization_code = NotGiven,
                name = NotGiven,
                email = NotGiven,
            };
        }
    }

    public override void SignIn(Action<BaseLoginResultModel> action) => action(Remembered);
}
