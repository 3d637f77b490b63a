namespace LumoGame;

/// <summary>Whom an entry of the log was meant for.</summary>
public enum EventChannel { Analytics, UserProperty, Attribution, AppEvents, Consent }

public sealed record LoggedEvent(DateTime Time, EventChannel Channel, string Name,
    IReadOnlyDictionary<string, object?> Values)
{
    public override string ToString()
    {
        var values = Values.Select(static pair => FormattableString.Invariant($"{pair.Key}={pair.Value}"));
        return $"{Time:s} {Channel} {Name} {string.Join(' ', values)}".ReplaceLineEndings(" ").TrimEnd();
    }
}

/// <summary>
/// The newest of what outside services would have been told. It lives in memory; in test mode a file gets it too.
/// </summary>
public static class EventLog
{
    public const int Capacity = 500;

    private const int LargestFile = 256 * 1024;

    private static readonly PerGame<Queue<LoggedEvent>> entries = new(() => []);

    /// <summary>The oldest first.</summary>
    public static IReadOnlyCollection<LoggedEvent> Entries => entries.Value;

    public static string FilePath => Path.Combine(App.Current.DataFolder, "services.log");

    public static IEnumerable<LoggedEvent> Named(string name) => Entries.Where(entry => entry.Name == name);

    public static void Add(EventChannel channel, string name, IReadOnlyDictionary<string, object?>? values = null)
    {
        var entry = new LoggedEvent(TimeUtils.Now, channel, name, values?.ToDictionary() ?? []);
        entries.Value.Enqueue(entry);
        if (Entries.Count > Capacity) entries.Value.Dequeue();
        if (DebugLogUtils.LogEnalbe) Append(entry);
    }

    public static void Clear() => entries.Reset();

    private static void Append(LoggedEvent entry)
    {
        try
        {
            if (new FileInfo(FilePath) is { Exists: true, Length: > LargestFile } full)
                full.MoveTo(FilePath + ".old", overwrite: true);
            File.AppendAllText(FilePath, $"{entry}\n");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Errors are reported through this log, so its own failure must not be one.
            Log.Info($"The event log can't be written: {e.Message}");
        }
    }
}
