namespace LumoGame;

/// <summary>Runs what is typed into the console: commands, and every word of a <see cref="Situation"/>.</summary>
public static class CommandLine
{
    private const int RecentCount = 3;

    private static readonly PerGame<List<string>> recent = new(() => []);

    /// <summary>The last lines that were typed and ran, the newest first.</summary>
    public static IReadOnlyList<string> Recent => recent.Value;

    /// <summary>Phrases with commas between them. If one can't be read, none runs; a toast tells why.</summary>
    public static bool Run(string line) => Run(Phrase.Split(line), remember: true);

    /// <summary>One phrase, whose values may hold commas.</summary>
    internal static bool RunPhrase(string phrase) => Run([phrase], remember: phrase.Contains(' '));

    private static bool Run(string[] phrases, bool remember)
    {
        if (phrases.Length == 0) return false;
        try
        {
            foreach (var step in Array.ConvertAll(phrases, Read)) step();
        }
        catch (Exception refusal) when (refusal is FormatException or ArgumentException)
        {
            UIManager.Toast(refusal.Message);
            return false;
        }
        var line = string.Join(", ", phrases);
        DebugLogHelper.LogCommond(line);
        if (remember) recent.Value = [.. Recent.Prepend(line).Distinct().Take(RecentCount)];
        return true;
    }

    private static Action Read(string phrase)
    {
        // Colons may stand for the blanks, as in addcoin:500.
        if (phrase.Split(' ')[0].Contains(':', StringComparison.Ordinal) && phrase[0] != ':')
            phrase = phrase.Replace(':', ' ');
        if (Vocabulary<SituationWordAttribute>.Knows(phrase) && !Vocabulary<CommandAttribute>.Knows(phrase))
            return new Situation(phrase).ApplyNow;
        var command = Vocabulary<CommandAttribute>.Read(phrase);
        return () =>
        {
            if (command.Mark.Closes) GameEntry.UI.CloseUIForm(UIFormType.DebugDialog);
            if (command.Call(App.Current) is string answer) UIManager.Toast(answer);
        };
    }

    [Act("cheat", "runs a command of the console: addcoin 500")]
    private static void Cheat(string phrase) => Read(phrase)();
}
