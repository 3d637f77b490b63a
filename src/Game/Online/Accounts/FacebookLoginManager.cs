/*
 * Signs in through the identity provider and passes the token on as a BaseLoginResultModel. SignIn
 * stores the caller's action, and the provider's answer reaches it by way of AuthCallback and
 * HandleBrigeData. A host that signs in by itself enters at HandleBrigeData through
 * iOSCallBackHandle. Failures and cancels go to UserLoginEngine instead of the action.
 */
namespace LumoGame;

/// <summary>The sign-in that every platform has, and that the game's buttons start.</summary>
public sealed class FacebookLoginManager : BaseLoginManager
{
    public const string TypeText = "facebook";

    private static readonly PerGame<FacebookLoginManager> _instance = new(() => new FacebookLoginManager());

    /// <summary>
    /// Kept after an answer and replaced by the next SignIn. While it is null, a token handed in by
    /// the host is dropped.
    /// </summary>
    private Action<BaseLoginResultModel>? ResultAction;

    public static FacebookLoginManager Instance => _instance.Value;

    public override BaseLoginResultModel? Remembered =>
        Provider.Current is { } identity ? ResultOf(identity.Token) : null;

    private static IIdentityProvider Provider => OutsideServices.Instance.Identity;

    /// <summary>
    /// ActivateApp is reported on both paths: at once when the provider is ready, or from
    /// InitCallback when it becomes so.
    /// </summary>
    public void InitFaceBookSDK()
    {
        if (Provider.IsInitialized) TLog.WhenStarted(Provider.ActivateApp);
        else Provider.Initialize(ServiceSettings.Current.SignIn.AppId, InitCallback, OnHideGame);
    }

    public override void SignIn(Action<BaseLoginResultModel> action)
    {
        ResultAction = action;
        // Once guards the provider's answer only; a token from the host goes to HandleBrigeData
        // without that check.
        Provider.SignIn(["public_profile", "email"], Once(AuthCallback));
    }

    public override void HandleBrigeData(string data) => ResultAction?.Invoke(ResultOf(data));

    public override void SignOut() => Provider.SignOut();

    private static void InitCallback()
    {
        if (Provider.IsInitialized) TLog.WhenStarted(Provider.ActivateApp);
        else Log.Info("Failed to Initialize the Facebook SDK");
    }

    /// <summary>
    /// Stops the game's clock at scale 0 while the provider covers the game, and sets it back to 1
    /// afterwards.
    /// </summary>
    private static void OnHideGame(bool isGameShown) => App.Current.Clock.Scale = isGameShown ? 1 : 0;

    private static BaseLoginResultModel ResultOf(string token) =>
        new() { login_type = TypeText, account_token = token };

    /// <summary>
    /// An identity means success, an error means failure, and neither of them means that the player
    /// cancelled.
    /// </summary>
    private void AuthCallback(SignInOutcome result)
    {
        if (result.Identity is { } identity) HandleBrigeData(identity.Token);
        else if (result.Error is not null)
        {
            Log.Info("User login fail");
            UserLoginEngine.Instance.OnAuthFail();
        }
        else
        {
            Log.Info("User cancelled login");
            UserLoginEngine.Instance.OnAuthCancel();
        }
    }

    /// <summary>For hosts whose own side does the signing in.</summary>
    public static class iOSCallBackHandle
    {
        public static void iOSFaceBookLoginSuccessResult(string token)
        {
            Instance.HandleBrigeData(token);
            Log.Warning(nameof(iOSFaceBookLoginSuccessResult));
        }

        public static void iOSFaceBookLoginFailResult(string errorMsg) =>
            Log.Warning(nameof(iOSFaceBookLoginFailResult) + errorMsg);
    }
}
