using System.Net;

namespace Game.Tests.Online;

/// <summary>A server that has some files by name, and notes which it was asked for.</summary>
internal sealed class FileShelf : HttpMessageHandler
{
    public Dictionary<string, byte[]> Files { get; } = [];

    public List<string> Asked { get; } = [];

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
    {
        var name = request.RequestUri!.Segments[^1];
        lock (Asked) Asked.Add(name);
        return Task.FromResult(Files.TryGetValue(name, out var file)
            ? new HttpResponseMessage { Content = new ByteArrayContent(file) }
            : new HttpResponseMessage(HttpStatusCode.NotFound) { Content = new StringContent("Not here") });
    }
}
