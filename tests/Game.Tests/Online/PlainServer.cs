using System.Collections.Concurrent;
using System.Net;
using System.Text;
using System.Text.Json.Nodes;

namespace Game.Tests.Online;

/// <summary>
/// A game server as others would write it: it speaks HTTP, reads no header, and keeps only the fields that
/// docs/services.md lists. Whatever else it is told is dropped, and noted.
/// </summary>
internal sealed class PlainServer : IDisposable
{
    private const string
        Login = "/a/gb/open/user/login",
        Logout = "/a/gb/open/user/logout",
        Delete = "/a/gb/open/user/unsubscribe",
        Upload = "/a/gb/open/user/info-update";

    private const int FirstPort = 20000, LastPort = 30000;
    private const int NewAccount = 1, NobodyIsSignedIn = 10001, ProofIsSpent = 10012;

    /// <summary>The fields of each path, and of each field that has some itself.</summary>
    private static readonly Dictionary<string, string[]> Agreed =
        File.ReadLines(Path.Combine(Rules.Code.Root, "docs/services.md"))
            .Select(static line => line.Replace("`", "").Split('|', StringSplitOptions.TrimEntries))
            .Where(static cells => cells is ["", _, _, ""])
            .ToDictionary(static cells => cells[1], static cells => cells[2].Split(", "));

    private readonly HttpListener listener = Open();
    private readonly Lock gate = new();
    private readonly HashSet<string> unknown = [];
    private readonly Dictionary<string, JsonObject?> accounts = [];
    private readonly string folder = Directory.CreateTempSubdirectory("server").FullName;
    private string? player;
    private int tokens;

    public PlainServer()
    {
        new Thread(Serve) { IsBackground = true }.Start();
        var settings = new ServiceSettings { Server = { OnlineUrl = listener.Prefixes.Single().TrimEnd('/') } };
        File.WriteAllText(Path.Combine(folder, ServiceSettings.File), SavedRecord.Write(settings));
    }

    /// <summary>Such a server says by its status, too, that nobody is signed in.</summary>
    public bool GivesTokens { get; init; } = true;

    /// <summary>Texts and lists that are empty, and zeros, are told as null.</summary>
    public bool TellsNulls { get; init; }

    /// <summary>The proofs of identity that the game has were used before, and count no more.</summary>
    public bool ProofsAreSpent { get; set; }

    /// <summary>Whoever signs in is told to come later.</summary>
    public bool SignInIsDown { get; set; }

    /// <summary>What is answered on other paths; nothing, unless it is set.</summary>
    public ConcurrentDictionary<string, string> Configuration { get; } = [];

    /// <summary>What the game has told that nobody has agreed on.</summary>
    public IReadOnlyCollection<string> Unknown => Locked(() => unknown.ToArray());

    /// <summary>Gives a game this server's address.</summary>
    public void Welcome(GameHost game) => game.App.Files.Mount(folder);

    public void Dispose()
    {
        listener.Close();
        Directory.Delete(folder, recursive: true);
    }

    public JsonObject? ProgressOf(string loginType, string proof) =>
        Locked(() => accounts.GetValueOrDefault($"{loginType}-{proof}"));

    /// <summary>As after a restart of the server.</summary>
    public void ForgetSession() => Locked(() => player = null);

    private static HttpListener Open()
    {
        while (true)
        {
            var place = $"http://127.0.0.1:{Random.Shared.Next(FirstPort, LastPort)}/";
            var listener = new HttpListener { Prefixes = { place } };
            try
            {
                listener.Start();
                return listener;
            }
            catch (HttpListenerException)
            {
                // Somebody else has this port.
            }
        }
    }

    private T Locked<T>(Func<T> work)
    {
        lock (gate) return work();
    }

    private void Serve()
    {
        while (listener.IsListening)
            try
            {
                var call = listener.GetContext();
                var body = JsonNode.Parse(new StreamReader(call.Request.InputStream).ReadToEnd())!.AsObject();
                var answer = Locked(() => Answer(call.Request.Url!.AbsolutePath, body));
                if (GivesTokens && (int)answer["error_code"]! == NobodyIsSignedIn)
                    call.Response.StatusCode = (int)HttpStatusCode.Unauthorized;
                if (SignInIsDown && call.Request.Url!.AbsolutePath == Login)
                    call.Response.StatusCode = (int)HttpStatusCode.ServiceUnavailable;
                call.Response.ContentType = "application/json;charset=utf8";
                call.Response.OutputStream.Write(Encoding.UTF8.GetBytes(answer.ToJsonString()));
                call.Response.Close();
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or IOException)
            {
                // The test is over, or the game has hung up.
            }
            catch (Exception e)
            {
                // Thrown on, it would end the whole run. A closing listener fails in many ways.
                if (listener.IsListening) Locked(() => unknown.Add($"{e}"));
            }
    }

    private JsonObject Answer(string path, JsonObject body)
    {
        var told = (JsonObject)Keep(body, path)!;
        switch (path)
        {
            case Login: return SignIn($"{told["login_type"]}", $"{told["account_token"]}");
            case Upload or Logout or Delete when player is null: return Envelope(null, NobodyIsSignedIn);
            case Upload:
                accounts[player] = told["user_info"]!.DeepClone().AsObject();
                return Envelope(new JsonObject { ["user_id"] = player, ["login_status"] = 0 });
            case Delete:
                accounts.Remove(player);
                return SignOut();
            case Logout: return SignOut();
            default: return Envelope(Configuration.TryGetValue(path, out var data) ? JsonNode.Parse(data) : null);
        }
    }

    private JsonObject SignIn(string loginType, string proof)
    {
        player = null;
        if (ProofsAreSpent) return Envelope(null, ProofIsSpent);
        player = $"{loginType}-{proof}";
        var isNew = accounts.TryAdd(player, null);
        return Envelope(new JsonObject
        {
            ["auth_token"] = Token(),
            ["login_status"] = isNew ? NewAccount : 0,
            ["login_type"] = TellsNulls ? null : loginType,
            ["user_info"] = accounts[player]?.DeepClone(),
            ["user_id"] = player,
        });
    }

    private JsonObject SignOut()
    {
        player = null;
        return Envelope(new JsonObject { ["auth_token"] = Token() });
    }

    private string? Token() => GivesTokens ? $"token{++tokens}" : null;

    private JsonNode? Keep(JsonNode? told, string name)
    {
        switch (told)
        {
            case JsonArray { Count: > 0 } list:
                return new JsonArray([.. list.Select(entry => Keep(entry, name))]);
            case JsonObject fields:
                var agreed = Agreed.GetValueOrDefault(name, []);
                unknown.UnionWith(fields.Select(static field => field.Key).Except(agreed));
                return new JsonObject(fields.Where(field => agreed.Contains(field.Key))
                    .Select(field => KeyValuePair.Create(field.Key, Keep(field.Value, field.Key))));
            default:
                var isEmpty = told is JsonArray || told?.ToString() is "" or "0";
                return TellsNulls && isEmpty ? null : told?.DeepClone();
        }
    }

    private static JsonObject Envelope(JsonNode? data, int error = 0) =>
        new() { ["data"] = data, ["error_code"] = error, ["msg"] = null };
}
