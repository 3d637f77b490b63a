/*
 * Keeps accounts in a JSON file and sessions in memory. SignIn finds or creates an account and
 * hands out a token; UserOf turns that token into the id that Keep, SignOut and Delete expect.
 * Each operation on accounts reads the whole file afresh and writes it back whole if something
 * changed. After a restart the accounts are still there, but players must sign in again.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace GameNet;

/// <summary>The accounts of the local server, in a file of their own: they outlast the player's save.</summary>
public sealed class LocalAccounts(string file)
{
    private const int IdLength = 12, TokenLength = 32;

    /// <summary>
    /// One account may hold several tokens, since each sign-in adds one.
    /// </summary>
    private readonly Dictionary<string, string> userByToken = [];

    private sealed record Account(string LoginType, LoginUserInfo? Progress);

    public string? UserOf(string token) => userByToken.GetValueOrDefault(token);

    /// <summary>The level that signing in so would find; none for an account without a game.</summary>
    public int? LevelOf(string loginType, string identity)
    {
        try
        {
            return Read().GetValueOrDefault(IdOf(loginType, identity))?.Progress?.ThreeMatchLevel;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The sign-in that follows will fail, and say so.
            return null;
        }
    }

    /// <summary>None for a request that names nobody.</summary>
    public UserLoginResponse? SignIn(UserLoginRequest request)
    {
        var (type, identity) = (request.login_type, request.user_identifier ?? request.account_token);
        if (string.IsNullOrEmpty(type) || string.IsNullOrEmpty(identity)) return null;
        var (accounts, id, token) = (Read(), IdOf(type, identity), RandomNumberGenerator.GetHexString(TokenLength));
        // TryAdd leaves a known account alone, so its progress survives another sign-in.
        var isNew = accounts.TryAdd(id, new Account(type, null));
        if (isNew) Write(accounts);
        // Comes after the write: if that fails, no session exists for an unsaved account.
        userByToken[token] = id;
        return new UserLoginResponse(id, type, accounts[id].Progress, isNew ? UserLoginResponse.NewAccount : 0, token);
    }

    public UserLoginResponse Keep(string id, LoginUserInfo? progress)
    {
        var accounts = Read();
        var type = accounts.GetValueOrDefault(id)?.LoginType ?? "";
        // Missing progress throws before the write, so the stored progress stays; LocalServer
        // answers it with 400.
        accounts[id] = new Account(type, progress ?? throw new JsonException("The progress is missing."));
        Write(accounts);
        return new UserLoginResponse(id, type, null);
    }

    public UserLogoutResponse SignOut(string id)
    {
        // Ends all sessions of the account, not just the asking one. The copy lets entries be
        // removed during the loop.
        foreach (var (token, _) in userByToken.Where(session => session.Value == id).ToArray())
            userByToken.Remove(token);
        return new UserLogoutResponse();
    }

    public UserLogoutResponse Delete(string id)
    {
        var accounts = Read();
        if (accounts.Remove(id)) Write(accounts);
        return SignOut(id);
    }

    /// <summary>
    /// The same type and identity give the same id in every run. The line break keeps pairs such as
    /// "ab", "c" and "a", "bc" apart.
    /// </summary>
    private static string IdOf(string loginType, string identity) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{loginType}\n{identity}")))[..IdLength];

    private Dictionary<string, Account> Read()
    {
        if (!File.Exists(file)) return [];
        try
        {
            return Wire.Read<Dictionary<string, Account>>(File.ReadAllText(file));
        }
        catch (JsonException e)
        {
            Log.Warning($"The local server's accounts can't be read, and are put aside: {e.Message}");
            // Moved away so that the next write can't replace it; an older broken file is
            // overwritten. File errors aren't caught here and reach the caller.
            File.Move(file, file + ".broken", overwrite: true);
            return [];
        }
    }

    private void Write(Dictionary<string, Account> accounts) => WholeFile.Write(file, SavedRecord.Write(accounts));
}
