using GameNet;

namespace LumoGame;

// What a bound account does: it takes the progress, is left, or is deleted.
public sealed partial class UserLoginEngine
{
    private const string TextSignedOut = "30122", TextNoAnswer = "30123", NoData = "null";

    /// <summary>Sends the progress to the account; the callback runs however that ends.</summary>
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
            answer =>
            Report(answer.IsSucceed() ? "UploadLocalData_Request_Success" : "UploadLocalData_Request_Error",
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
    /// Posts with the session's token. A new run has none, and a server may let one run out: then the player is first
    /// signed in again, unasked. Every failure comes back as an envelope.
    /// </summary>
    private static void PostAsPlayer<T>(string path, NetRequest body, Action<NetResponse<T>> done)
    {
        if (NetManager.SessionToken is null) Renew();
        else Send(mayRenew: true);

        void Send(bool mayRenew) => NetManager.Post<T>(path, body)
            .Then(answer =>
            {
                if (mayRenew && answer.error_code == NetError.NotSignedIn) Renew();
                else done(answer);
            })
            .Catch(error => Fail(error.Message));

        void Renew()
        {
            NetManager.SessionToken = null;
            if (!Player.IsLoginUser || ManagerOf(Player.Model.loginType).Remembered is not { } proof)
                Fail("Nobody is signed in.");
            else RequestAccount(proof, account =>
            {
                if (account is null || account.user_id != Player.Model.loginUserID)
                    Fail("The session can't be renewed.");
                else
                {
                    NetManager.SessionToken = account.auth_token;
                    Send(mayRenew: false);
                }
            });
        }

        void Fail(string reason) => done(new NetResponse<T> { error_code = NetError.Refused, msg = reason });
    }
}
