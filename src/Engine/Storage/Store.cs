using System.Globalization;

namespace Engine;

/// <summary>What was done about saved values that could not be read.</summary>
public enum Recovery { None, FromBackup, StartedAnew }

/// <summary>
/// Saved values by key, one text each. What changes in a frame is written at its end, in one transaction.
/// </summary>
public partial class Store : IDisposable
{
    private readonly Dictionary<string, string> values = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Lazy<string>> promised = new(StringComparer.Ordinal);

    /// <summary>Keys whose value was set or deleted since the last commit.</summary>
    protected HashSet<string> Changed { get; } = new(StringComparer.Ordinal);

    public Recovery Recovery { get; protected set; }

    /// <summary>Something waits for the next commit.</summary>
    public bool HasChanged => Changed.Count > 0;

    /// <summary>Why the last commit could not write. What it had stays marked for the next.</summary>
    public SaveTrouble Trouble { get; protected set; }

    public bool Failing => Trouble != SaveTrouble.None;

    public bool Has(string key) => values.ContainsKey(key);

    public IEnumerable<string> Keys => values.Keys;

    public string GetString(string key, string fallback = "") => Read(key) ?? fallback;

    public void SetString(string key, string value)
    {
        if (Read(key) == value) return;
        values[key] = value;
        Changed.Add(key);
    }

    /// <summary>
    /// Sets a text that is dear to make: it is made when it is read or written, however often it was set before.
    /// </summary>
    public void SetLater(string key, Lazy<string> value)
    {
        values[key] = "";
        promised[key] = value;
        Changed.Add(key);
    }

    /// <summary>Reads leniently: a switch counts as 1 or 0, a broken number as the fallback.</summary>
    public int GetInt(string key, int fallback = 0) => (int)GetLong(key, fallback);

    public void SetInt(string key, int value) => SetLong(key, value);

    public long GetLong(string key, long fallback = 0)
    {
        if (Read(key) is not { } text) return fallback;
        if (long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole)) return whole;
        if (double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            return (long)number;
        if (!bool.TryParse(text, out var on)) return fallback;
        return on ? 1 : 0;
    }

    public void SetLong(string key, long value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public float GetFloat(string key, float fallback = 0) =>
        float.TryParse(GetString(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : fallback;

    public void SetFloat(string key, float value) => SetString(key, value.ToString("R", CultureInfo.InvariantCulture));

    public bool GetBool(string key, bool fallback = false) => GetLong(key, fallback ? 1 : 0) != 0;

    public void SetBool(string key, bool value) => SetLong(key, value ? 1 : 0);

    public void Delete(string key)
    {
        promised.Remove(key);
        if (values.Remove(key)) Changed.Add(key);
    }

    public virtual void DeleteAll()
    {
        Changed.UnionWith(values.Keys);
        values.Clear();
        promised.Clear();
    }

    /// <summary>Takes in a value that was saved before.</summary>
    protected void Load(string key, string value) => values[key] = value;

    /// <summary>Writes what has changed since the last call. A store without a file only forgets the marks.</summary>
    public virtual void Commit()
    {
        foreach (var (key, value) in promised) values[key] = value.Value;
        promised.Clear();
        Changed.Clear();
    }

    public virtual void Dispose() => GC.SuppressFinalize(this);

    private string? Read(string key) =>
        promised.Remove(key, out var value) ? values[key] = value.Value : values.GetValueOrDefault(key);
}
