using System.Globalization;
using System.Text.Json;

namespace GameNet;

/// <summary>Sends requests to the game's server: JSON out, an envelope back, always in a later frame.</summary>
public static class NetManager
{
    public const int CONST_TIME_OUT_SECOND = 5;
    public const string TokenHeader = "Authorization", TokenScheme = "Bearer ";

    private static readonly PerGame<string?> session = new();

    /// <summary>What proves the signed-in player to the server. It is never saved or logged.</summary>
    internal static string? SessionToken { get => session.Value; set => session.Value = value; }

    /// <summary>The server wants a cookie, but reads nothing from it.</summary>
    public static string GetToken() => "null";

    /// <summary>
    /// A transfer that fails is repeated so many times. An answer that the check refuses is asked for again with one
    /// retry less; the last is passed on whatever it says.
    /// </summary>
    public static Promise<NetResponse<T>> Post<T>(string path, object requestBody, int retries = 0,
        float retrySecondsDelay = 2,
        ResponseCheckAction<T>? responseCheckAction = null, Dictionary<string, string>? cookieDic = null)
    {
        var (web, promise) = (GameEntry.WebRequest, new Promise<NetResponse<T>>());
        web.LocalServer ??= LocalServer.Instance.Serve;
        var post = new WebPost(NetConstant.URL + path, SavedRecord.Write(requestBody), Headers(cookieDic));
        web.Post(post, CONST_TIME_OUT_SECOND, retries, retrySecondsDelay).Then(Answered).Catch(promise.Reject);
        return promise;

        void Answered(string text)
        {
            if (Open<T>(path, text) is not { } answer)
                promise.Reject(new InvalidDataException("The answer can't be read."));
            else if (retries < 1 || responseCheckAction?.Invoke(answer) != false) promise.Resolve(answer);
            else web.Run(RetryDelay(retrySecondsDelay, PostAgain));
        }

        void PostAgain() =>
            Post(path, requestBody, retries - 1, retrySecondsDelay, responseCheckAction).Then(promise.Resolve)
                .Catch(promise.Reject);
    }

    public static IEnumerator<Wait> RetryDelay(float secondDelay, RetryAction action)
    {
        yield return Wait.Seconds(secondDelay);
        action();
    }

    private static Dictionary<string, string> Headers(Dictionary<string, string>? cookies)
    {
        var headers = new Dictionary<string, string>
        {
            ["cookie"] = GetToken() + string.Concat(cookies?.Select(cookie => $"; {cookie.Key}={cookie.Value}") ?? []),
        };
        if (Math.Round(TimeUtils.GetTimeStamp_Double()) is >= 1 and var now)
            headers["X-TS-Sec"] = now.ToString("0", CultureInfo.InvariantCulture);
        if (SessionToken is { Length: > 0 } token) headers[TokenHeader] = TokenScheme + token;
        return headers;
    }

    private static NetResponse<T>? Open<T>(string path, string text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return new() { error_code = NetError.Unreachable, msg = "The answer is empty." };
        try
        {
            return Wire.Read<NetResponse<T>>(text);
        }
        catch (JsonException e)
        {
            Log.Warning($"The answer to {path} is refused: {e.Message}");
            return null;
        }
    }
}
