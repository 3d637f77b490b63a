namespace LumoGame;

/// <summary>
/// The few texts that are shown before any dictionary has loaded: one line a language, one cell a text.
/// </summary>
public static class LaunchTexts
{
    public const string File = "Localization/launch.csv";

    private const string English = nameof(Language.English);

    private static readonly PerGame<Dictionary<(string Language, string Key), string>> Texts = new(Read);

    /// <summary>The text in the player's language, else in English.</summary>
    public static string Get(string key) =>
        Texts.Value.GetValueOrDefault(($"{GameEntry.Localization.Language}", key))
            ?? Texts.Value.GetValueOrDefault((English, key)) ?? WithoutFile(key);

    /// <summary>Reads the file anew; false when it is missing or damaged.</summary>
    public static bool Load() => (Texts.Value = Read()).ContainsKey((English, "playText"));

    // Even the loss of these texts has to be told.
    private static string WithoutFile(string key) => key switch
    {
        "missing" => "A part of the game could not be loaded.",
        "again" => "Try again",
        _ => "",
    };

    private static Dictionary<(string, string), string> Read()
    {
        var (files, texts) = (App.Current.Files, new Dictionary<(string, string), string>());
        if (!files.Has(File)) return texts;
        var rows = files.ReadText(File).ReplaceLineEndings("\n").Split('\n').Select(line => line.Split('|')).ToArray();
        foreach (var cells in rows.Skip(1))
            foreach (var (key, text) in rows[0].Zip(cells).Skip(1)) texts[(cells[0], key)] = text;
        return texts;
    }
}
