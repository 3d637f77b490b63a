namespace LumoGame;

/// <summary>
/// The few texts that are shown before any dictionary has loaded: one line a language, one cell a text.
/// </summary>
public static class LaunchTexts
{
    public const string File = "Localization/launch.csv";

    private const string English = nameof(Language.English);

    private static readonly PerGame<Dictionary<(string Language, string Key), string>> Texts =
        new(static () => Read(App.Current.Files));

    /// <summary>The text in the player's language, else in English.</summary>
    public static string Get(string key) => Find(Texts.Value, GameEntry.Localization.Language, key);

    /// <summary>Why progress can't be saved, and what helps.</summary>
    public static string About(SaveTrouble trouble) => Get(KeyOf(trouble));

    /// <summary>The same before any game runs, in the system's language.</summary>
    public static string AboutAtStart(SaveTrouble trouble, string systemLanguage) =>
        Find(Read(new AssetFiles(AssetFiles.Locate())), Languages.Of(systemLanguage), KeyOf(trouble));

    /// <summary>Reads the file anew; false when it is missing or damaged.</summary>
    public static bool Load() => (Texts.Value = Read(App.Current.Files)).ContainsKey((English, "playText"));

    private static string KeyOf(SaveTrouble trouble) => $"save{trouble}";

    private static string Find(Dictionary<(string, string), string> texts, Language language, string key) =>
        texts.GetValueOrDefault(($"{language}", key)) ?? texts.GetValueOrDefault((English, key)) ?? WithoutFile(key);

    // Even the loss of these texts has to be told.
    private static string WithoutFile(string key) => key switch
    {
        "missing" => "A part of the game could not be loaded.",
        "again" => "Try again",
        _ => "",
    };

    private static Dictionary<(string, string), string> Read(AssetFiles files)
    {
        var texts = new Dictionary<(string, string), string>();
        if (!files.Has(File)) return texts;
        var rows = files.ReadText(File).ReplaceLineEndings("\n").Split('\n').Select(line => line.Split('|')).ToArray();
        foreach (var cells in rows.Skip(1))
            foreach (var (key, text) in rows[0].Zip(cells).Skip(1)) texts[(cells[0], key)] = text;
        return texts;
    }
}
