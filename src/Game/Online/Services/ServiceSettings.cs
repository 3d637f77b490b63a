using System.Text.Json;

namespace LumoGame;

/// <summary>
/// Every address and key of an outside service, read from <c>assets/services.json</c>.
/// A subject adds its section in a part of this class that lies in its own folder.
/// </summary>
public sealed partial class ServiceSettings
{
    public const string File = "services.json";

    private static readonly PerGame<ServiceSettings> current = new(() => ReadFile<ServiceSettings>(File) ?? new());

    public ServerSettings Server = new();
    public SignInSettings SignIn = new();
    public AnalyticsSettings Analytics = new();
    public AttributionSettings Attribution = new();
    public WebPageSettings WebPage = new();
    public PackSettings Packs = new();

    public static ServiceSettings Current => current.Value;

    /// <summary>A JSON file of the assets; none if it is missing, or spoilt, which is told.</summary>
    public static T? ReadFile<T>(string name) where T : class
    {
        var files = App.Current.Files;
        try
        {
            return files.Has(name) ? SavedRecord.Read<T>(files.ReadText(name)) : null;
        }
        catch (Exception e) when (e is JsonException or IOException)
        {
            Log.Error($"Can not read '{name}': {e.Message}");
            return null;
        }
    }
}

/// <summary>Addresses without a closing slash. An empty one means the local server.</summary>
public sealed class ServerSettings
{
    public string OnlineUrl = "", TestUrl = "", PreUrl = "";
}

public sealed class SignInSettings
{
    /// <summary>What the server calls a guest's way of signing in.</summary>
    public string GuestType = "guest";

    public string AppId = "";
}

public sealed class AnalyticsSettings
{
    public string AppId = "", Url = "";
}

public sealed class AttributionSettings
{
    public string AppToken = "";

    /// <summary>By the name of the event.</summary>
    public Dictionary<string, string> EventTokens = [];
}

public sealed class WebPageSettings
{
    /// <summary>The only host whose pages are told about the player, and the token that they get.</summary>
    public string Server = "", Token = "";
}
