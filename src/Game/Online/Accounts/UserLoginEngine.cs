/*
 * Takes a sign-in from the player's tap to a bound account. Login picks the manager for the
 * account type and lets it ask the service; the result goes to ServerLogin, which asks the server
 * through RequestAccount and hands an accepted account to LoginAction. There a new account is
 * bound and sent the local progress, an old one without progress is treated by KeepOwn, and one
 * with progress lets the player choose between KeepOwn and TakeSaved. BeginWait and EndWait raise
 * and lower Busy, which Logout and Unsubscribe share, so each path must pair them.
 */
using GameNet;
using static LumoGame.LoginEngineType;

namespace LumoGame;

/// <summary>Binds the game to an account, and settles whose progress goes on.</summary>
public sealed partial class UserLoginEngine : MonoSingleton<UserLoginEngine>
{
    public const int FromLaunchPage = 1, FromCell = 2, FromSettings = 3;

    /// <summary>An answer that comes sooner needs no veil.</summary>
    public const float VeilDelay = .25f;

    private const string TextSignedIn = "30121";
    private const int Cancelled = 0, Failed = 1, Succeeded = 2;

    /// <summary>
    /// Null until the first Login and kept afterwards, so OnUpdate and HandleBridgeData go on
    /// reaching the manager chosen last.
    /// </summary>
    private BaseLoginManager? currentLoginManager;
    private Routine? veil;

    /// <summary>
    /// Logout sets this as well as Login, whereas LoginType changes in Login only.
    /// </summary>
    public int SourceType { get; private set; }

    public LoginEngineType LoginType { get; private set; } = LoginEngineTypeGuest;

    /// <summary>The player waits for the server; no other flow begins meanwhile.</summary>
    public bool Busy { get; private set; }

    private static UserProxy Player => ProxyManager.userProxy;

    public static string GetTypeString(LoginEngineType type) => type switch
    {
        LoginEngineAppleID => AppleLoginManager.TypeText,
        LoginEngineTypeFaceBook => FacebookLoginManager.TypeText,
        _ => ServiceSettings.Current.SignIn.GuestType,
    };

    public void InitInstance() => FacebookLoginManager.Instance.InitFaceBookSDK();

    /// <summary>
    /// The action runs when the server has accepted; the player may still have to choose between two games.
    /// </summary>
    public void Login(LoginEngineType type, int sourceType, Action? action = null)
    {
        if (Busy) return;
        SourceType = sourceType;
        LoginType = type;
        TLog.login_click(GetTypeString(type), sourceType);
        currentLoginManager = ManagerOf(GetTypeString(type));
        currentLoginManager.Start();
        currentLoginManager.SignIn(result => ServerLogin(result, action));
    }

    public void OnAuthFail()
    {
        ReportResult(Failed);
        GameEntry.UI.OpenUIForm(UIFormType.LoginFailDialog, new LoginFailDialog.Data(LoginType));
    }

    public void OnAuthCancel() => ReportResult(Cancelled);

    public void HandleBridgeData(string data) => currentLoginManager?.HandleBrigeData(data);

    protected override void OnUpdate() => currentLoginManager?.Update();

    /// <summary>
    /// Text that names neither service gives the guest manager, so callers get no null. The
    /// Facebook manager is shared; the other two are made anew on each call.
    /// </summary>
    private static BaseLoginManager ManagerOf(string typeText) => typeText switch
    {
        AppleLoginManager.TypeText => new AppleLoginManager(),
        FacebookLoginManager.TypeText => FacebookLoginManager.Instance,
        _ => new GuestLoginManager(),
    };

    /// <summary>Every failure comes back as an envelope.</summary>
    private static void Ask<T>(string path, NetRequest body, Action<NetResponse<T>> answered) =>
        NetManager.Post<T>(path, body).Then(answered)
            .Catch(error => answered(new NetResponse<T> { error_code = NetError.CodeOf(error), msg = error.Message }));

    /// <summary>Calls back with the account as data, or with none after any kind of failure.</summary>
    private static void RequestAccount(BaseLoginResultModel result, Action<NetResponse<UserLoginResponse>> done) =>
        Ask<UserLoginResponse>(AccountPaths.Login, UserLoginRequest.Of(result), answer =>
        {
            // An answer without a user_id counts as a failure too, and clearing the data leaves
            // callers one thing to test. An account that comes back without a type takes the one
            // it was asked for with.
            if (!answer.IsSucceed() || answer.data is not { user_id.Length: > 0 } account)
            {
                TLog.login_user_data_sync("receiveServerData_Error", answer.msg);
                answer.data = null;
            }
            else if (account.login_type.Length == 0) answer.data = account with { login_type = result.login_type! };
            done(answer);
        });

    private void ServerLogin(BaseLoginResultModel result, Action? action)
    {
        // Checked again because Login doesn't raise Busy while the service is asking, so another
        // flow may have begun since.
        if (Busy) return;
        BeginWait();
        RequestAccount(result, answer =>
        {
            // The wait ends before the branches, so that the failure dialog or the choice between
            // two games doesn't open under the loading screen.
            EndWait();
            if (answer.data is not { } account || IsRefused(account))
            {
                OnAuthFail();
                return;
            }
            ReportResult(Succeeded);
            LoginAction(account);
            action?.Invoke();
        });
    }

    /// <summary>
    /// Progress that is absent passes, as there is nothing to check. Progress with a fault, such as
    /// a coin balance of -5, is stopped here, before anything is bound or offered as a replacement.
    /// </summary>
    private static bool IsRefused(UserLoginResponse account)
    {
        if (account.user_info?.Fault() is not { } fault) return false;
        Log.Warning($"The account's progress is refused: {fault}.");
        return true;
    }

    private void LoginAction(UserLoginResponse response)
    {
        var isNew = response.login_status == UserLoginResponse.NewAccount;
        TLog.login_user_data_sync("receiveServerData_Success", $"{response}");
        TLog.login_user_data_sync(isNew ? "receiveServerData_Success_New_User" : "receiveServerData_Success_Old_User",
            $"{response}");
        if (isNew)
        {
            // Binding comes before the upload, which is sent only for a signed-in player and uses
            // the session token set here.
            Bind(response);
            UploadLocalData("firstLogin_" + response.user_id);
        }
        else if (response.user_info is not { } saved) KeepOwn(response);
        else GameEntry.UI.OpenUIForm(UIFormType.LoginReplaceUserDataDialog, new LoginReplaceUserDataDialogData(
            saved.coin, saved.ThreeMatchLevel,
            CancelBlock: () => KeepOwn(response), ReplaceBlock: () => TakeSaved(response)));
    }

    private void KeepOwn(UserLoginResponse response)
    {
        Bind(response);
        UploadLocalData("SecondLogin_CancelReplace_" + response.user_id);
        TellStatusChanged();
        TLog.Login_load("0");
    }

    /// <summary>Nothing that the game has made from the records of the other game may outlast it.</summary>
    private static void TakeSaved(UserLoginResponse response)
    {
        // Nothing is uploaded on this path, since the progress has just come from the account.
        // Binding is left to the welcome callback of the new start.
        Player.SaveLoginData(response);
        GameStart.StartAgain(welcome: () => Bind(response));
    }

    private static void Bind(UserLoginResponse response)
    {
        // An empty token is taken over as well, so that no token of an earlier session stays in
        // use; only the log line depends on it.
        NetManager.SessionToken = response.auth_token;
        if (!string.IsNullOrEmpty(response.auth_token))
            TLog.login_user_data_sync("receiveServerData_Success_SaveToken", "");
        Player.SaveUserId(response.user_id, response.login_type);
        UIManager.ToastLocalized(TextSignedIn);
    }

    private static void TellStatusChanged() => EventManager.Instance.NotifyEvent(Constant.Event.UserLoginStatusChanged);

    private void ReportResult(int result) => TLog.login_result(GetTypeString(LoginType), SourceType, result);

    private void BeginWait()
    {
        Busy = true;
        // An answer after 0.1 s stops this routine before it shows anything; one after 2 s finds
        // the loading screen up.
        veil = Run(Veil());

        static IEnumerator<Wait> Veil()
        {
            yield return Wait.RealSeconds(VeilDelay);
            UIManager.ShowLoading(dog: false);
        }
    }

    private void EndWait()
    {
        Busy = false;
        // Stopping comes before closing, or a routine still waiting could bring the loading screen
        // up with nothing left to close it.
        veil?.Stop();
        UIManager.CloseLoading();
    }
}
