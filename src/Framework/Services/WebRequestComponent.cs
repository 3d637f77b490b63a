namespace Framework;

/// <summary>Sends a request to a server and hands the answer to the main thread.</summary>
public sealed class WebRequestComponent : FrameworkComponent
{
    private const int ChunkSize = 1 << 16;

    /// <summary>How long a server may be silent; a large file may take as long as it needs.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private static readonly HttpClient Network = new();

    /// <summary>The way to the servers.</summary>
    public HttpClient Client { get; set; } = Network;

    /// <summary>The answer's body, or the failure's text; meanwhile, on request, the bytes received so far.</summary>
    public void Send(HttpRequestMessage request, Action<byte[]> done, Action<string> failed, Action<long>? received = null)
    {
        var app = Node.App;
        Task.Run(async () =>
        {
            try
            {
                var body = await Fetch(request, bytes => app.Post(() => received?.Invoke(bytes))).ConfigureAwait(false);
                app.Post(() => done(body));
            }
            catch (Exception e)
                when (e is HttpRequestException or IOException or OperationCanceledException or InvalidOperationException or NotSupportedException)
            {
                app.Post(() => failed(e.Message));
            }
        });
    }

    private async Task<byte[]> Fetch(HttpRequestMessage request, Action<long> received)
    {
        using var silence = new CancellationTokenSource(Patience);
        using var answer = await Client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, silence.Token).ConfigureAwait(false);
        using var stream = await answer.EnsureSuccessStatusCode().Content.ReadAsStreamAsync(silence.Token).ConfigureAwait(false);
        using var body = new MemoryStream();
        var chunk = new byte[ChunkSize];
        while (await stream.ReadAsync(chunk, silence.Token).ConfigureAwait(false) is > 0 and var length)
        {
            body.Write(chunk, 0, length);
            received(body.Length);
            silence.CancelAfter(Patience);
        }
        return body.ToArray();
    }
}
