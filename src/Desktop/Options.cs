using System.Globalization;
using Engine;

/// <summary>What the program was told on its command line.</summary>
internal sealed record Options
{
    private const string FolderVariable = "READY_BY_FRIDAY_DATA";

    public const string Help = """
        Ready by Friday

          --size WxH        the window's size
          --data FOLDER     where progress is saved (also READY_BY_FRIDAY_DATA)
          --situation LINE  plays as that player: "level 130, coins 5000"; nothing is saved unless --data is given
          --log LEVEL       what the console gets: info, warning (as usual), error or off
          --show LAYOUT     opens a layout instead of the game; "gallery" shows all that the engine can do
          --script FILE     plays a text of taps and pictures, then ends; fails when the log had an error; saves only with --data
        """;

    public (int Width, int Height) Size { get; private init; }

    /// <summary>Where the player's progress is saved.</summary>
    public string Data => NamedData ?? UsualFolder();

    /// <summary>A script, too, plays in a situation, so that its date and seed are known.</summary>
    public bool IsMadeUp => Situation is not null || Script is not null;

    /// <summary>A made-up player never takes the place of the real one.</summary>
    public bool Saves => !IsMadeUp || NamedData is not null;

    public string? Situation { get; private init; }

    private string? NamedData { get; init; } =
        Environment.GetEnvironmentVariable(FolderVariable) is { Length: > 0 } named ? named : null;

    public LogLevel Log { get; private init; } = LogLevel.Warning;

    public string? Script { get; private init; }

    /// <summary>A layout to look at, or none for the game.</summary>
    public string? Show { get; private init; }

    /// <summary>None when the words make no sense.</summary>
    public static Options? Parse(string[] words)
    {
        var options = new Options();
        for (var i = 0; i < words.Length; i += 2)
        {
            if (i + 1 == words.Length) return null;
            switch (words[i])
            {
                case "--size" when ParseSize(words[i + 1]) is { } size: options = options with { Size = size }; break;
                case "--data": options = options with { NamedData = words[i + 1] }; break;
                case "--situation": options = options with { Situation = words[i + 1] }; break;
                case "--log" when Enum.TryParse<LogLevel>(words[i + 1], true, out var level):
                    options = options with { Log = level };
                    break;
                case "--show": options = options with { Show = words[i + 1] }; break;
                case "--script" when File.Exists(words[i + 1]): options = options with { Script = words[i + 1] }; break;
                default: return null;
            }
        }
        return options;
    }

    private static (int, int)? ParseSize(string text)
    {
        var sides = text.Split('x');
        return sides is [var wide, var high] && int.TryParse(wide, CultureInfo.InvariantCulture, out var width)
            && int.TryParse(high, CultureInfo.InvariantCulture, out var height) ? (width, height) : null;
    }

    private static string UsualFolder() => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.Create), "ReadyByFriday");
}
