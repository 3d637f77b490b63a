using System.Globalization;

namespace Engine;

/// <summary>Saved values by key, one text each. What changes in a frame is written at its end, in one transaction.</summary>
public partial class Store : IDisposable
{
    private readonly Dictionary<string, string> values = new(StringComparer.Ordinal);

    /// <summary>Keys whose value was set or deleted since the last commit.</summary>
    protected HashSet<string> Changed { get; } = new(StringComparer.Ordinal);

    public bool Has(string key) => values.ContainsKey(key);

    public IEnumerable<string> Keys => values.Keys;

    public string GetString(string key, string fallback = "") => values.GetValueOrDefault(key, fallback);

    public void SetString(string key, string value)
    {
        if (values.TryGetValue(key, out var old) && old == value) return;
        values[key] = value;
        Changed.Add(key);
    }

    /// <summary>Reads leniently: a switch counts as 1 or 0, a broken number as the fallback.</summary>
    public int GetInt(string key, int fallback = 0) => (int)GetLong(key, fallback);

    public void SetInt(string key, int value) => SetLong(key, value);

    public long GetLong(string key, long fallback = 0)
    {
        if (!values.TryGetValue(key, out var text)) return fallback;
        if (long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole)) return whole;
        if (double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)) return (long)number;
        return bool.TryParse(text, out var on) ? on ? 1 : 0 : fallback;
    }

    public void SetLong(string key, long value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));

    public float GetFloat(string key, float fallback = 0) =>
        float.TryParse(GetString(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : fallback;

    public void SetFloat(string key, float value) => SetString(key, value.ToString("R", CultureInfo.InvariantCulture));

    public bool GetBool(string key, bool fallback = false) => GetLong(key, fallback ? 1 : 0) != 0;

    public void SetBool(string key, bool value) => SetLong(key, value ? 1 : 0);

    public void Delete(string key)
    {
        if (values.Remove(key)) Changed.Add(key);
    }

    public void DeleteAll()
    {
        Changed.UnionWith(values.Keys);
        values.Clear();
    }

    /// <summary>Takes in a value that was saved before.</summary>
    protected void Load(string key, string value) => values[key] = value;

    /// <summary>Writes what has changed since the last call. A store without a file only forgets the marks.</summary>
    public virtual void Commit() => Changed.Clear();

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
