using System.Globalization;

namespace Framework;

/// <summary>Named values of the game as a whole. Loads end with <see cref="LoadSucceeded{T}"/> or <see cref="LoadFailed{T}"/> of this class.</summary>
public sealed class ConfigComponent : DataManager<ConfigComponent>
{
    private readonly Dictionary<string, string> values = [];

    public bool Has(string name) => values.ContainsKey(name);

    public string GetString(string name) => values.GetValueOrDefault(name, "");

    /// <summary>The value as a whole number, 0 when it is none.</summary>
    public int GetInt(string name) => int.TryParse(GetString(name), CultureInfo.InvariantCulture, out var value) ? value : 0;

    /// <summary>The value as a number, 0 when it is none.</summary>
    public float GetFloat(string name) => float.TryParse(GetString(name), CultureInfo.InvariantCulture, out var value) ? value : 0;

    public bool GetBool(string name) => bool.TryParse(GetString(name), out var value) && value;

    /// <summary>Loads a configuration in one of the next frames; a name that is there already makes it fail.</summary>
    public void Load(string configName, string assetName, object? userData = null) => Load(configName, assetName, userData, asset =>
    {
        foreach (var (name, value) in IsBinary(asset) ? CsvConfigHelper.ParseConfig(asset.Bytes) : CsvConfigHelper.ParseConfig(asset.Text, assetName))
            if (!values.TryAdd(name, value)) throw new FrameworkException($"The configuration holds '{name}' twice.");
    });
}
