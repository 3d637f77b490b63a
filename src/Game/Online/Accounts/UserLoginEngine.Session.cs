using GameNet;

namespace LumoGame;

// What a bound account does: it takes the progress, is left, or is deleted.
public sealed partial class UserLoginEngine
{
    private const string TextSignedOut = "30122", TextNoAnswer = "30123", NoData = "null";

    /// <summary>
    /// Sends the progress to the account. What is refused or can't be sent goes with the next upload; the callback runs
    /// however this one ends.
    /// </summary>
    public void UploadLocalData(string source, Action? done = null)
    {
        if (ProxyManager.userProxy is not { IsLoginUser: true })
        {
            Report(ProxyManager.userProxy is null ? "UploadLocalData_NullProxy" : "UploadLocalData_NoLogin", NoData);
            return;
        }
        var progress = LoginUserInfo.Of(Player.Model);
        TLog.login_user_data_sync("UploadLocalData_BeforeRequest", SavedRecord.Write(progress), source);
        PostAsPlayer<UserLoginResponse>(AccountPaths.Upload, new UploadUserInfoRequest { user_info = progress },
            answer => Report(answer.IsSucceed() ? "UploadLocalData_Request_Success" : "UploadLocalData_Request_Error",
                answer.msg));

        void Report(string action, string? data)
        {
            TLog.login_user_data_sync(action, data, source);
            done?.Invoke();
        }
    }

    public void Logout(int sourceType, Action? success = null, Action? fail = null)
    {
        if (Busy) return;
        SourceType = sourceType;
        TLog.logout_click(Player.Model.loginType, sourceType);
        BeginWait();
        // The upload comes first and alone, since signing out ends the session that it needs.
        UploadLocalData("Logout", () => Leave(AccountPaths.Logout, "LogoutAction", fail, () =>
        {
            TellStatusChanged();
            UIManager.ToastLocalized(TextSignedOut);
            success?.Invoke();
        }));
    }

    /// <summary>Deletes the account on the server; the game on this device is left as it is.</summary>
    public void Unsubscribe(Action? success = null, Action? fail = null)
    {
        if (Busy) return;
        BeginWait();
        Leave(AccountPaths.Unsubscribe, "UnsubscribeAction", fail, success);
    }

    protected override void OnStarted() => UploadLocalData("Start");

    protected override void OnAppPaused(bool paused)
    {
        if (paused) UploadLocalData("OnApplicationPause");
    }

    private void Leave(string path, string report, Action? fail, Action? success)
    {
        if (!Player.IsLoginUser)
        {
            EndWait();
            fail?.Invoke();
            return;
        }
        var type = Player.Model.loginType;
        TLog.login_user_data_sync(report + "_Start", NoData);
        PostAsPlayer<UserLogoutResponse>(path, new LogoutRequest { login_type = type }, answer =>
        {
            EndWait();
            if (!answer.IsSucceedAndDataNotNull())
            {
                UIManager.ToastLocalized(TextNoAnswer);
                fail?.Invoke();
                return;
            }
            if (!string.IsNullOrEmpty(answer.data!.auth_token)) TLog.login_user_data_sync(report + "_SaveToken", "");
            NetManager.SessionToken = null;
            ManagerOf(type).SignOut();
            Player.ClearLoginData();
            success?.Invoke();
        });
    }

    /// <summary>
    /// A new run has no token, and a session may have run out: after a refusal the player is signed in again, unasked,
    /// and the request is sent once more, unless she has left the account meanwhile.
    /// </summary>
    private static void PostAsPlayer<T>(string path, NetRequest body, Action<NetResponse<T>> done)
    {
        var player = Player.Model.loginUserID;
        Ask<T>(path, body, answer =>
        {
            if (answer.IsSucceed() || answer.error_code == NetError.Unreachable || !IsStillHere()) done(answer);
            else Renew(answer);
        });

        bool IsStillHere() => Player.Model.loginUserID == player;

        void Renew(NetResponse<T> refusal)
        {
            NetManager.SessionToken = null;
            if (ManagerOf(Player.Model.loginType).Remembered is not { } proof) done(refusal);
            else RequestAccount(proof, answer =>
            {
                if (answer.data is { } account && account.user_id == player && IsStillHere())
                {
                    NetManager.SessionToken = account.auth_token;
                    Ask(path, body, done);
                    return;
                }
                done(refusal);
            });
        }
    }
}
