/*
 * Answers the game's requests from LocalServer and wraps the data in the envelope NetResponse, so
 * callers handle a promise as they would for a distant server. The path alone decides the answer.
 */
namespace GameNet;

/// <summary>The envelope of every answer of the game's server.</summary>
public sealed class NetResponse<T>
{
    public T? data;
    public int error_code;
    public string? msg;

    public bool IsSucceed() => error_code == 0;

    public bool IsSucceedAndDataNotNull() => IsSucceed() && data is not null;
}

/// <summary>The base of request bodies.</summary>
public class NetRequest
{
    public string time_zone = Zone(App.Current.Clock);

    private static string Zone(Clock clock)
    {
        var offset = clock.Zone.GetUtcOffset(clock.UtcNow);
        // The format writes no sign for a negative span, so the sign is put in front: minus three
        // and a half hours gives "GMT-03:30", and zero gives "GMT+00:00".
        return $"GMT{(offset < TimeSpan.Zero ? '-' : '+')}{offset:hh\\:mm}";
    }
}

/// <summary>Sends requests to the game's server.</summary>
[NotBuilt]
public static class NetManager
{
    public static Promise<NetResponse<T>> Post<T>(string path, object requestBody, int retries = 0, float retrySecondsDelay = 0,
        Func<NetResponse<T>, bool>? responseCheckAction = null, Dictionary<string, string>? cookieDic = null)
    {
        // Rejects an unknown path, and also a known one whose data is not of type T.
        if (LocalServer.Instance.Answer(path) is not T data)
            return Promise<NetResponse<T>>.Rejected(new NotSupportedException($"No server answers \"{path}\"."));
        var promise = new Promise<NetResponse<T>>();
        // The error code keeps its 0, so IsSucceed holds for every answer that gets this far.
        App.Current.Post(() => promise.Resolve(new NetResponse<T> { data = data }));
        return promise;
    }
}
