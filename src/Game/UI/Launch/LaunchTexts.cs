namespace LumoGame;

/// <summary>The few texts that are shown before any dictionary has loaded: one line a language, one cell a text.</summary>
public static class LaunchTexts
{
    private const string File = "Localization/launch.csv";

    private static readonly PerGame<Dictionary<(string Language, string Key), string>> Texts = new(Read);

    /// <summary>The text in the player's language, else in English.</summary>
    public static string Get(string key) =>
        Texts.Value.TryGetValue((GameEntry.Localization.Language.ToString(), key), out var text) ? text : Texts.Value.GetValueOrDefault((nameof(Language.English), key), key);

    private static Dictionary<(string, string), string> Read()
    {
        var lines = App.Current.Files.ReadText(File).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        var keys = lines[0].Split('|');
        return lines.Skip(1).Select(line => line.TrimEnd('\r').Split('|'))
            .SelectMany(cells => cells.Skip(1).Select((text, i) => (Language: cells[0], Key: keys[i + 1].TrimEnd('\r'), Text: text)))
            .ToDictionary(cell => (cell.Language, cell.Key), cell => cell.Text);
    }
}
