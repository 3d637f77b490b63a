using System.Text.Json;

namespace LumoGame;

public enum FetchStatus { Success, Pending, Throttled, Error, Cancelled }

/// <summary>The platform behind remote values, which also takes app events, crash reports and push messages.</summary>
public interface IRemoteValuesProvider
{
    /// <summary>Resolves with whether the platform can be used here.</summary>
    Promise<bool> CheckDependencies();

    void SetDefaults(IReadOnlyDictionary<string, string> values);

    Promise<FetchStatus> Fetch();

    /// <summary>Lets the fetched values count.</summary>
    Promise<bool> Activate();

    /// <summary>The active value, else the default, else an empty text.</summary>
    string GetString(string key);

    Promise<string> GetAppInstanceId();

    void LogEvent(string name, IReadOnlyDictionary<string, object?> values);

    void SetConsent(bool granted);

    void ReportUncaughtAsFatal();

    void StartMessaging(Action<string> tokenReceived, Action<string> messageFrom);
}

/// <summary>
/// "Fetches" the file <c>remote-values.json</c>: the one in the data folder, else the one that is shipped.
/// </summary>
public sealed class LocalRemoteValues : IRemoteValuesProvider
{
    public const string FileName = "remote-values.json";

    private const int LargestFile = 1 << 20;

    private IReadOnlyDictionary<string, string> defaults = new Dictionary<string, string>();
    private Dictionary<string, string> fetched = [], active = [];

    /// <summary>Values that count before those of the file, from the next fetch on.</summary>
    public Dictionary<string, string> Overrides { get; } = [];

    public Promise<bool> CheckDependencies() => Soon(true);

    public void SetDefaults(IReadOnlyDictionary<string, string> values) => defaults = values;

    public Promise<FetchStatus> Fetch()
    {
        var status = new Promise<FetchStatus>();
        StandIns.Answer(Service.RemoteValues, state =>
        {
            var values = state switch { ServiceState.Working => Read(), ServiceState.Empty => [], _ => null };
            fetched = values ?? fetched;
            status.Resolve(values is null ? FetchStatus.Error : FetchStatus.Success);
        });
        return status;
    }

    public Promise<bool> Activate()
    {
        var activated = new Promise<bool>();
        App.Current.Post(() =>
        {
            active = fetched;
            activated.Resolve(true);
        });
        return activated;
    }

    public string GetString(string key) => active.GetValueOrDefault(key) ?? defaults.GetValueOrDefault(key, "");

    public Promise<string> GetAppInstanceId() => Soon(App.Current.DeviceId);

    public void LogEvent(string name, IReadOnlyDictionary<string, object?> values) =>
        EventLog.Add(EventChannel.AppEvents, name, values);

    public void SetConsent(bool granted) => EventLog.Add(EventChannel.Consent, "analytics_consent",
        ((string[])["ad_storage", "analytics_storage", "ad_user_data", "ad_personalization"])
        .ToDictionary(kind => kind, object? (_) => granted ? "granted" : "denied"));

    // The game's own log file keeps every exception already.
    public void ReportUncaughtAsFatal() { }

    // Nobody can push to this machine, so there is no token.
    public void StartMessaging(Action<string> tokenReceived, Action<string> messageFrom) { }

    private static Promise<T> Soon<T>(T value)
    {
        var promise = new Promise<T>();
        App.Current.Post(() => promise.Resolve(value));
        return promise;
    }

    /// <summary>A value that is no text, such as an object, stands for its JSON.</summary>
    private Dictionary<string, string>? Read()
    {
        var own = Path.Combine(App.Current.DataFolder, FileName);
        try
        {
            var path = File.Exists(own) ? own : App.Current.Files.Find(FileName)
                ?? throw new IOException("There is no file.");
            if (new FileInfo(path).Length > LargestFile) throw new IOException("The file is too large.");
            var values = (SavedRecord.Read<Dictionary<string, JsonElement>>(File.ReadAllText(path)) ?? [])
                .ToDictionary(pair => pair.Key, pair => pair.Value.ToString());
            foreach (var (key, value) in Overrides) values[key] = value;
            return values;
        }
        catch (Exception e) when (e is JsonException or IOException)
        {
            Log.Warning($"The remote values are refused: {e.Message}");
            return null;
        }
    }
}
