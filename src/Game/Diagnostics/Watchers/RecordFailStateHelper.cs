namespace LumoGame;

/// <summary>Remembers operations that have begun and not ended; the next start reports them as failed.</summary>
public static class RecordFailStateHelper
{
    private const string Key = "fail_record_names", LoginLoad = "login_load", Purchase = "purchase", LoadStuck = "1";

    private static readonly PerGame<Saved<Dictionary<string, string>>> recordNames = new(() => new(Key));

    private static Saved<Dictionary<string, string>> Names => recordNames.Value;

    public static void Init()
    {
        recordNames.Reset();
        HandleFailStateData();
    }

    /// <summary>Of a name that is added twice, the first value stays.</summary>
    public static void AddRecordName(string recordName, string value = "") =>
        Names.Change(names => names.TryAdd(recordName, value));

    public static void RemoveRecordName(string recordName) => Names.Change(names => names.Remove(recordName));

    public static bool ContainRecordName(string recordName) => Names.Value.ContainsKey(recordName);

    private static void HandleFailStateData()
    {
        if (Names.Value.Count == 0) return;
        foreach (var (name, value) in Names.Value)
        {
            if (name == LoginLoad) TLog.Login_load(LoadStuck);
            else if (name.Contains(Purchase)) TLog.Store_reward_v2("fail", value, null);
        }
        Names.Reset();
    }
}
