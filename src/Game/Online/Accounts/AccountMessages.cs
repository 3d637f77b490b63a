/*
 * Defines the server paths for accounts and the messages that carry a sign-in, a sign-out and an
 * upload of progress. A sign-in begins as a BaseLoginResultModel, which UserLoginRequest.Of turns
 * into the request.
 */
using GameNet;

namespace LumoGame;

public static class AccountPaths
{
    public const string
        Login = "/a/gb/open/user/login",
        Logout = "/a/gb/open/user/logout",
        Unsubscribe = "/a/gb/open/user/unsubscribe",
        Upload = "/a/gb/open/user/info-update";
}

public sealed class UserLoginRequest : NetRequest
{
    public string? login_type, account_token, user_identifier, authorization_code, name, email;

    /// <summary>
    /// Copies field by field, and what a way of signing in leaves unset stays null: a guest fills
    /// all six fields, Facebook only login_type and account_token.
    /// </summary>
    public static UserLoginRequest Of(BaseLoginResultModel result) => new()
    {
        login_type = result.login_type,
        account_token = result.account_token,
        user_identifier = result.user_identifier,
        authorization_code = result.authorization_code,
        name = result.name,
        email = result.email,
    };
}

/// <summary>The server's answer to a sign-in and to an upload.</summary>
public sealed record UserLoginResponse(string user_id = "", string login_type = "", LoginUserInfo? user_info = null,
    int login_status = 0, string? auth_token = null)
{
    public const int NewAccount = 1;

    /// <summary>For reports, and so without the token.</summary>
    public override string ToString() => SavedRecord.Write(this with { auth_token = null });
}

public sealed class LogoutRequest : NetRequest
{
    public string? login_type;
}

public sealed record UserLogoutResponse(string? auth_token = null);

public sealed class UploadUserInfoRequest : NetRequest
{
    public LoginUserInfo? user_info;
}
