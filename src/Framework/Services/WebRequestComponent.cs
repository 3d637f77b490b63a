namespace Framework;

/// <summary>Sends a request to a server and hands the answer to the main thread.</summary>
public sealed class WebRequestComponent : FrameworkComponent
{
    private static readonly HttpClient Client = new() { Timeout = TimeSpan.FromSeconds(5) };

    /// <summary>The answer's body, or the failure's text.</summary>
    public void Send(HttpRequestMessage request, Action<byte[]> done, Action<string> failed)
    {
        var app = Node.App;
        Task.Run(async () =>
        {
            try
            {
                using var answer = await Client.SendAsync(request).ConfigureAwait(false);
                var body = await answer.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync().ConfigureAwait(false);
                app.Post(() => done(body));
            }
            catch (Exception e) when (e is HttpRequestException or TaskCanceledException or InvalidOperationException)
            {
                app.Post(() => failed(e.Message));
            }
        });
    }
}
