/*
 * Turns the words of the command line into one immutable record that the program reads for its
 * whole run. Parse folds the words, in pairs of name and value, over a fresh record; With answers
 * each pair with a changed copy, so a name given twice keeps its last value. Data, IsMadeUp and
 * Saves are worked out from the stored values at each read. Words that make no sense leave as a
 * FormatException.
 */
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

    /// <summary>
    /// A folder named by the environment counts like --data, so with it even a made-up player is
    /// saved. An empty variable counts as unset, and --data replaces it.
    /// </summary>
    private string? NamedData { get; init; } =
        Environment.GetEnvironmentVariable(FolderVariable) is { Length: > 0 } named ? named : null;

    public LogLevel Log { get; private init; } = LogLevel.Warning;

    public string? Script { get; private init; }

    /// <summary>A layout to look at, or none for the game.</summary>
    public string? Show { get; private init; }

    /// <summary>Words that make no sense throw a <see cref="FormatException"/>.</summary>
    public static Options Parse(string[] words) => words.Chunk(2).Aggregate(new Options(), static (options, pair) =>
        pair is [var name, var value]
            ? options.With(name, value)
            : throw new FormatException($"\"{pair[0]}\" stands without a value; --help lists the options."));

    /// <summary>
    /// Arms are tried from the top, so the guarded --log and --script must stand before their plain
    /// twins, which only throw. Names must match in case; the level of --log need not.
    /// </summary>
    private Options With(string name, string value) => name switch
    {
        "--size" => this with { Size = ParseSize(value) },
        "--data" => this with { NamedData = value },
        "--situation" => this with { Situation = value },
        "--log" when Enum.TryParse<LogLevel>(value, true, out var level) => this with { Log = level },
        "--log" => throw new FormatException($"\"{value}\" is none of info, warning, error and off."),
        "--show" => this with { Show = value },
        "--script" when File.Exists(value) => this with { Script = value },
        "--script" => throw new FormatException($"There is no file \"{value}\"."),
        _ => throw new FormatException($"There is no option \"{name}\"; --help lists them."),
    };

    /// <summary>
    /// "375x812" splits into two parts and gives (375, 812); "375", "375X812" and "375x812x2" do
    /// not make two parts and throw.
    /// </summary>
    private static (int, int) ParseSize(string text) =>
        text.Split('x') is [var wide, var high] && int.TryParse(wide, CultureInfo.InvariantCulture, out var width)
        && int.TryParse(high, CultureInfo.InvariantCulture, out var height)
            ? (width, height)
            : throw new FormatException($"\"{text}\" is no size such as 375x812.");

    /// <summary>
    /// Without Create, a system folder that does not exist yet would come back as an empty path,
    /// and the result would be relative.
    /// </summary>
    private static string UsualFolder() => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData,
            Environment.SpecialFolderOption.Create), "ReadyByFriday");
}
