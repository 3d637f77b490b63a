namespace Framework;

/// <summary>
/// The words of the game in the player's language; what a language lacks is shown in English.
/// Loads end with <see cref="LoadSucceeded{T}"/> or <see cref="LoadFailed{T}"/> of this class.
/// </summary>
public sealed class LocalizationComponent : DataManager<LocalizationComponent>
{
    private const string EnglishName = "uiText_English";

    private Dictionary<string, string> texts = [], english = [];

    public Language Language
    {
        get;
        set
        {
            field = value;
            Node.App.Fonts.Language = Languages.ScriptOf(value);
        }
    } = SystemLanguage;

    /// <summary>The device's language, as far as the game knows it.</summary>
    public static Language SystemLanguage => Languages.Of(App.Current.SystemLanguage);

    public bool Has(string key) => texts.ContainsKey(key) || english.ContainsKey(key);

    public string GetString(string key) => Find(key) ?? "<NoKey>" + key;

    private string? Find(string key) => texts.GetValueOrDefault(key) ?? english.GetValueOrDefault(key);

    /// <summary>The text with its places {0}, {1} … filled.</summary>
    public string GetString(string key, params ReadOnlySpan<object?> values) =>
        Node.App.Words.Fill(GetString(key), values);

    /// <summary>Forgets the words of the language, before another one is loaded.</summary>
    public void Clear() => texts.Clear();

    /// <summary>Loads a dictionary in one of the next frames; the first load also brings the English words.</summary>
    public void Load(string dictionaryName, string assetName, object? userData = null)
    {
        var files = Node.App.Files;
        var englishAsset = assetName.Replace(dictionaryName, EnglishName);
        if (!files.Has(assetName)) assetName = englishAsset;
        Load(dictionaryName, assetName, userData, asset =>
        {
            if (english.Count == 0) english = Read(files.ReadText(englishAsset));
            texts = assetName == englishAsset ? [] : Read(asset.Text);
            Node.App.Words.Source = Find;
        });
    }

    private static Dictionary<string, string> Read(string data)
    {
        var read = new Dictionary<string, string>();
        foreach (var (key, text) in CsvLocalizationHelper.ParseDictionary(data))
            if (!read.TryAdd(key, text)) throw new FrameworkException($"The dictionary holds {key} twice.");
        return read.Count > 0 ? read : throw new FrameworkException("The dictionary holds no text.");
    }
}
