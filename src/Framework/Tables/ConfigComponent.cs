using System.Globalization;

namespace Framework;

/// <summary>
/// Named values of the game as a whole. Loads end with <see cref="LoadSucceeded{T}"/> or <see cref="LoadFailed{T}"/>
/// of this class.
/// </summary>
public sealed class ConfigComponent : DataManager<ConfigComponent>
{
    private readonly Dictionary<string, string> values = [];

    public bool Has(string name) => values.ContainsKey(name);

    public string GetString(string name) => values.GetValueOrDefault(name, "");

    /// <summary>The value as a whole number, 0 when it is none.</summary>
    public int GetInt(string name) =>
        int.TryParse(GetString(name), CultureInfo.InvariantCulture, out var value) ? value : 0;

    /// <summary>The value as a number, 0 when it is none.</summary>
    public float GetFloat(string name) =>
        float.TryParse(GetString(name), CultureInfo.InvariantCulture, out var value) ? value : 0;

    public bool GetBool(string name) => bool.TryParse(GetString(name), out var value) && value;

    /// <summary>Loads a configuration in one of the next frames; a name that is there already makes it fail.</summary>
    public void Load(string configName, string assetName, object? userData = null) =>
        Load(configName, assetName, userData, asset => Take(IsBinary(asset)
            ? CsvConfigHelper.ParseConfig(asset.Bytes)
            : CsvConfigHelper.ParseConfig(asset.Text, assetName)));

    // Nothing is kept of a configuration that fails, so that it can be loaded again.
    private void Take(IEnumerable<(string Name, string Value)> entries)
    {
        var added = entries.ToList();
        if (added.Count == 0) throw new FrameworkException("The configuration holds nothing.");
        if (added.CountBy(entry => entry.Name)
            .FirstOrDefault(entry => entry.Value > 1 || Has(entry.Key)).Key is { } twice)
            throw new FrameworkException($"The configuration holds '{twice}' twice.");
        foreach (var (name, value) in added) values.Add(name, value);
    }
}
