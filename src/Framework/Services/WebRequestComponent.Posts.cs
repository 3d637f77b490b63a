using System.Text;

namespace Framework;

/// <summary>
/// JSON for a server. An address that begins with a slash is meant for the server inside the program.
/// </summary>
public sealed record WebPost(string Url, string Json, IReadOnlyDictionary<string, string> Headers);

/// <summary>What came back; without a status nothing did, and the text tells why.</summary>
public sealed record WebAnswer(int Status, string Text)
{
    public static WebAnswer None(string why) => new(0, why);

    public bool IsSuccess => Status is >= 200 and < 300;
}

/// <summary>The last attempt of a request has failed.</summary>
public sealed class WebRequestException(WebAnswer answer)
    : Exception(answer.Status == 0 ? answer.Text : $"The server answered with status {answer.Status}.")
{
    public WebAnswer Answer { get; } = answer;
}

public sealed partial class WebRequestComponent
{
    /// <summary>In bytes; a longer answer to a post is refused.</summary>
    public const int LargestAnswer = 4 << 20;

    /// <summary>Sent with every post, unless it has a header of that name itself.</summary>
    public Dictionary<string, string> DefaultHeaders { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The server inside the program. It answers through the callback, or never.</summary>
    public Action<WebPost, Action<WebAnswer>>? LocalServer { get; set; }

    /// <summary>So many posts wait for an answer, or for their next attempt.</summary>
    public int Waiting { get; private set; }

    /// <summary>
    /// Resolves with the answer's text, in a later frame. The limit counts real time, the delay game time.
    /// </summary>
    public Promise<string> Post(WebPost post, float timeLimit, int retries = 0, float retryDelay = 0)
    {
        var headers = new Dictionary<string, string>(DefaultHeaders, DefaultHeaders.Comparer);
        foreach (var (name, value) in post.Headers) headers[name] = value;
        var promise = new Promise<string>();
        Waiting++;
        Run(Attempts(post with { Headers = headers }));
        return promise;

        IEnumerator<Wait> Attempts(WebPost whole)
        {
            var clock = Node.App.Clock;
            for (var left = retries; ; left--)
            {
                WebAnswer? answer = null;
                var abort = new CancellationTokenSource();
                Attempt(whole, came => answer = came, abort.Token);
                var end = clock.RealNow + timeLimit;
                do yield return Wait.Frame;
                while (answer is null && clock.RealNow < end);
                abort.Cancel();
                var outcome = answer ?? WebAnswer.None("The server did not answer in time.");
                if (outcome.IsSuccess || left <= 0) Waiting--;
                if (outcome.IsSuccess) promise.Resolve(outcome.Text);
                else if (left <= 0) promise.Reject(new WebRequestException(outcome));
                if (!promise.Pending) yield break;
                yield return Wait.Seconds(retryDelay);
            }
        }
    }

    private void Attempt(WebPost post, Action<WebAnswer> answered, CancellationToken abort)
    {
        var app = Node.App;
        if (!app.Connected) answered(WebAnswer.None("There is no network."));
        else if (post.Url.StartsWith('/') && LocalServer is { } local) local(post, answered);
        else Task.Run(async () =>
        {
            var answer = await Transfer(app, post, abort).ConfigureAwait(false);
            app.Post(() => answered(answer));
        }, abort);
    }

    private async Task<WebAnswer> Transfer(App app, WebPost post, CancellationToken abort)
    {
        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(post.Url));
            request.Content = new StringContent(post.Json, Encoding.UTF8, "application/json");
            foreach (var (name, value) in post.Headers) request.Headers.Add(name, value);
            using var answer = await Begin(app, request, abort).ConfigureAwait(false);
            await answer.Content.LoadIntoBufferAsync(LargestAnswer, abort).ConfigureAwait(false);
            var body = await answer.Content.ReadAsStreamAsync(abort).ConfigureAwait(false);
            // JSON is always UTF-8, whatever the answer calls it.
            using var text = new StreamReader(body);
            return new WebAnswer((int)answer.StatusCode, await text.ReadToEndAsync(abort).ConfigureAwait(false));
        }
        catch (Exception e) when (IsTransferFailure(e))
        {
            return WebAnswer.None(e.Message);
        }
    }
}
