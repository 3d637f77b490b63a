namespace Framework;

/// <summary>Asks servers, and hands their answers to the main thread.</summary>
public sealed partial class WebRequestComponent : FrameworkComponent
{
    private const int ChunkSize = 1 << 16;

    /// <summary>How long a server may be silent; a large file may take as long as it needs.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private static readonly HttpClient Network = new(new SocketsHttpHandler { UseCookies = false });

    /// <summary>The way to the servers.</summary>
    public HttpClient Client { get; set; } = Network;

    /// <summary>
    /// The body of what lies at an address, or the failure's text; meanwhile, on request, the bytes received so far.
    /// </summary>
    public void Get(string url, Action<byte[]> done, Action<string> failed, Action<long>? received = null,
        long mostBytes = long.MaxValue)
    {
        var app = Node.App;
        Task.Run(async () =>
        {
            try
            {
                using var request = new HttpRequestMessage(HttpMethod.Get, new Uri(url));
                var body = await Fetch(app, request, mostBytes, bytes => Tell(() => received?.Invoke(bytes)))
                    .ConfigureAwait(false);
                Tell(() => done(body));
            }
            catch (Exception e) when (IsTransferFailure(e))
            {
                Tell(() => failed(e.Message));
            }
        });

        // The game may have begun again meanwhile, for another player.
        void Tell(Action call) => app.Post(() =>
        {
            if (this.Alive()) call();
        });
    }

    private static bool IsTransferFailure(Exception e) =>
        e is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException
            or NotSupportedException or FormatException;

    /// <summary>
    /// Others on the way could read or change what is not secure. A game that may not go online reaches only its own
    /// machine.
    /// </summary>
    private Task<HttpResponseMessage> Begin(App app, HttpRequestMessage request, CancellationToken abort)
    {
        var own = request.RequestUri is { IsLoopback: true, Scheme: "http" or "https" };
        if (!own && request.RequestUri?.Scheme != "https") throw new HttpRequestException("The address is not secure.");
        return app.Connected && (own || app.Online || Client != Network)
            ? Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, abort)
            : throw new HttpRequestException("There is no network.");
    }

    private async Task<byte[]> Fetch(App app, HttpRequestMessage request, long mostBytes, Action<long> received)
    {
        using var silence = new CancellationTokenSource(Patience);
        using var answer = await Begin(app, request, silence.Token).ConfigureAwait(false);
        using var stream = await answer.EnsureSuccessStatusCode().Content.ReadAsStreamAsync(silence.Token)
            .ConfigureAwait(false);
        using var body = new MemoryStream();
        var chunk = new byte[ChunkSize];
        while (await stream.ReadAsync(chunk, silence.Token).ConfigureAwait(false) is > 0 and var length)
        {
            if (body.Length + length > mostBytes) throw new HttpRequestException("The answer is too long.");
            body.Write(chunk, 0, length);
            received(body.Length);
            silence.CancelAfter(Patience);
        }
        return body.ToArray();
    }
}
