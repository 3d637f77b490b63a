/*
 * Plays back raw answers over a real socket, so that a test can send broken, short or missing
 * replies. A background thread takes one connection at a time, notes the request in Requests and
 * only then answers. Each connection is also kept in lines, so that Dispose can close those that
 * Silence left open.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests.Online;

/// <summary>
/// A real listener on this machine. It answers each request with the next raw text, and then with the last.
/// </summary>
internal sealed class LoopbackServer : IDisposable
{
    /// <summary>In place of an answer: the line stays open and nothing comes.</summary>
    public const string Silence = "silence";

    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly ConcurrentQueue<TcpClient> lines = [];

    public LoopbackServer(params string[] answers)
    {
        listener.Start();
        // Port 0 lets the system pick a free one, which is known only after Start.
        Url = $"http://{listener.LocalEndpoint}";
        new Thread(() => Serve(answers)) { IsBackground = true }.Start();
    }

    public sealed record Request(string Line, Dictionary<string, string> Headers, string Body);

    public string Url { get; }

    public ConcurrentQueue<Request> Requests { get; } = [];

    /// <summary>
    /// A length greater than the body makes the client wait for bytes that do not come.
    /// </summary>
    public static string Http(string body, int status = 200, int? length = null) =>
        $"HTTP/1.1 {status} X\r\nConnection: close\r\nContent-Length: {length ?? body.Length}\r\n\r\n{body}";

    public void Dispose()
    {
        // Stopping the listener makes the waiting accept throw, which ends the thread through its
        // catch.
        listener.Stop();
        foreach (var line in lines) line.Dispose();
    }

    private void Serve(string[] answers)
    {
        try
        {
            for (var count = 0; ; count++)
            {
                var line = listener.AcceptTcpClient();
                lines.Enqueue(line);
                Requests.Enqueue(Read(new StreamReader(line.GetStream())));
                // With two answers, the requests 0, 1 and 2 get the answers 0, 1 and 1. At least
                // one answer must be given.
                var answer = answers[Math.Min(count, answers.Length - 1)];
                if (answer == Silence) continue;
                line.GetStream().Write(Encoding.UTF8.GetBytes(answer));
                line.Close();
            }
        }
        catch (Exception e) when (e is SocketException or IOException or InvalidOperationException)
        {
            // The test is over, or the client has hung up.
        }
    }

    private static Request Read(StreamReader reader)
    {
        // A client that connects and hangs up without a word gives null here, and the exception
        // ends Serve.
        var first = reader.ReadLine() ?? throw new IOException();
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        while (reader.ReadLine()?.Split(": ", 2) is [var name, var value]) headers.Add(name, value);
        var body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        reader.ReadBlock(body);
        return new Request(first, headers, new string(body));
    }
}
