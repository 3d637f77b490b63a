/*
 * Answers posts without a network. Serve asks StandIns which state to act out, lets Handle do the
 * work by path, and passes the answer back through StandIns. Account paths go to Accounts, where
 * all but the login first need a session, checked by ForPlayer. Refusals the game understands
 * travel in an envelope with status 200; Error is for failures of the request or the server
 * itself.
 */
using System.Net;
using System.Text.Json;

namespace GameNet;

/// <summary>Answers in place of the game's server, from inside this program: the same paths, the same JSON.</summary>
public sealed class LocalServer : Singleton<LocalServer>
{
    private const string CheckInPath = "/a/gb/open/sign-in/config";

    /// <summary>The packs on offer: none, since everything is shipped.</summary>
    public ResBundleListData Packs { get; set; } = new([]);

    /// <summary>
    /// Must stay one object for the whole run, because it holds the session tokens.
    /// </summary>
    public LocalAccounts Accounts { get; } = new(Path.Combine(App.Current.DataFolder, "local-server.json"));

    /// <summary>
    /// The work is done at once, since no frame follows what a closing game sends; only the answer takes time.
    /// </summary>
    public void Serve(WebPost post, Action<WebAnswer> answered)
    {
        // An empty or failing server does no work: an upload is then not kept, though Empty still
        // reports success, with null data.
        var answer = StandIns.StateOf(Service.Server) switch
        {
            ServiceState.Working or ServiceState.Slow => Handle(post),
            ServiceState.Empty => Envelope(null),
            _ => Error(HttpStatusCode.ServiceUnavailable),
        };
        StandIns.Answer(Service.Server, _ => answered(answer));
    }

    private WebAnswer Handle(WebPost post)
    {
        try
        {
            // The whole address is compared, so a path with anything added, such as a query, gets
            // 404.
            return post.Url switch
            {
                CurrentTimeData.RealTimePath or CurrentTimeData.ServerClockPath =>
                    Envelope(new CurrentTimeData(TimeUtils.GetTimeStamp(true))),
                ResBundleRequest.Path => Envelope(Packs),
                ServerLocalizationHelper.Path => Envelope(new ServerLocalizationListData()),
                CheckInPath => Envelope(null),
                AccountPaths.Login => Accounts.SignIn(Wire.Read<UserLoginRequest>(post.Json)) is { } account
                    ? Envelope(account)
                    : Envelope(null, NetError.Refused, "No account is named."),
                AccountPaths.Upload =>
                    ForPlayer(post, id => Accounts.Keep(id, Wire.Read<UploadUserInfoRequest>(post.Json).user_info)),
                AccountPaths.Logout => ForPlayer(post, Accounts.SignOut),
                AccountPaths.Unsubscribe => ForPlayer(post, Accounts.Delete),
                _ => Error(HttpStatusCode.NotFound),
            };
        }
        catch (JsonException)
        {
            // Covers bodies that can't be parsed or are null, and an upload without progress.
            return Error(HttpStatusCode.BadRequest);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The local server can't use its file: {e.Message}");
            return Error(HttpStatusCode.InternalServerError);
        }
    }

    /// <summary>
    /// The work runs only once the token is known, so an upload with a bad body but no session is
    /// told "Not signed in", not 400.
    /// </summary>
    private WebAnswer ForPlayer(WebPost post, Func<string, object> work) =>
        post.Headers.TryGetValue(NetManager.TokenHeader, out var header)
        && Accounts.UserOf(header.Replace(NetManager.TokenScheme, "")) is { } id
            ? Envelope(work(id))
            : Envelope(null, NetError.NotSignedIn, "Not signed in.");

    /// <summary>
    /// Without an error code it counts as success even when data is null; callers that need data
    /// must check both.
    /// </summary>
    private static WebAnswer Envelope(object? data, int error = 0, string message = "ok") =>
        new((int)HttpStatusCode.OK,
            SavedRecord.Write(new NetResponse<object> { data = data, error_code = error, msg = message }));

    /// <summary>
    /// The body is just the status name, such as "NotFound", not a JSON envelope.
    /// </summary>
    private static WebAnswer Error(HttpStatusCode status) => new((int)status, $"{status}");
}
