namespace Framework;

/// <summary>
/// The saved settings by name: one of two doors to the game's store. A broken or missing value reads as the default.
/// </summary>
public sealed class SettingComponent : FrameworkComponent
{
    private const string SpareEnding = ".spare";

    private Store Store => Node.App.Store;

    public bool HasSetting(string name) => Store.Has(name);

    public void RemoveSetting(string name) => Store.Delete(name);

    public bool GetBool(string name, bool defaultValue = false) => Store.GetBool(name, defaultValue);

    public void SetBool(string name, bool value) => Store.SetBool(name, value);

    public int GetInt(string name, int defaultValue = 0) => Store.GetInt(name, defaultValue);

    public void SetInt(string name, int value) => Store.SetInt(name, value);

    public float GetFloat(string name, float defaultValue = 0) => Store.GetFloat(name, defaultValue);

    public void SetFloat(string name, float value) => Store.SetFloat(name, value);

    public string GetString(string name, string defaultValue = "") => Store.GetString(name, defaultValue);

    public void SetString(string name, string value) => Store.SetString(name, value);

    /// <summary>
    /// A record kept as JSON. A text that can't be read is kept aside; its spare copy, or else the default, takes its
    /// place.
    /// </summary>
    public T? GetObject<T>(string name, T? defaultValue = null, Func<T, bool>? isSound = null) where T : class =>
        Store.Has(name) ? Read(name, isSound) ?? Read(name + SpareEnding, isSound) ?? defaultValue : defaultValue;

    public void SetObject<T>(string name, T value) where T : class => Store.SetString(name, SavedRecord.Write(value));

    /// <summary>
    /// Saves a record that must not get lost: with a spare copy, and as it is at the end of the frame, however often
    /// it changes until then.
    /// </summary>
    public void KeepObject<T>(string name, T value) where T : class
    {
        var text = new Lazy<string>(() => SavedRecord.Write(value));
        Store.SetLater(name, text);
        Store.SetLater(name + SpareEnding, text);
    }

    /// <summary>Nothing to do: the store writes what has changed at the end of every frame.</summary>
    public void Save() { }

    private T? Read<T>(string name, Func<T, bool>? isSound) where T : class
    {
        if (Store.GetString(name) is not { Length: > 0 } text) return null;
        try
        {
            var record = SavedRecord.Read<T>(text);
            return record is null || isSound is null || isSound(record) ? record : PutAside("it makes no sense");
        }
        catch (Exception e) when (e is System.Text.Json.JsonException or ArgumentException)
        {
            return PutAside(e.Message);
        }

        T? PutAside(string why)
        {
            var aside = name + ".broken";
            if (Store.GetString(aside) == text) return null;
            Log.Warning($"The saved \"{name}\" can't be read ({why}); it is kept as \"{aside}\".");
            Store.SetString(aside, text);
            return null;
        }
    }
}
