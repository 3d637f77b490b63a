/*
 * Turns the words after a command's name into pairs of option and value, and reads numbers, sizes
 * and level lists from them. The constructor refuses unknown names and a missing value with a
 * Usage exception, so a later lookup that finds null means the option was not given.
 */
using System.Globalization;

namespace Tools;

/// <summary>Pairs of arguments such as "--seed 3".</summary>
internal sealed class Options
{
    private readonly Dictionary<string, string> values;

    public Options(string[] arguments, params string[] known)
    {
        var pairs = arguments.Chunk(2).ToArray();
        if (Array.Find(pairs, pair => !known.Contains(pair[0])) is [var wrong, ..])
            throw new Usage($"There is no option \"{wrong}\"{Spelling.Guess(wrong, known)}");
        // Only the last chunk can hold a single word: "--seed 3 --from" gives [--seed, 3] and
        // [--from].
        if (pairs.LastOrDefault() is [var last]) throw new Usage($"\"{last}\" lacks its value.");
        values = pairs.ToDictionary(pair => pair[0], pair => pair[1]);
    }

    public string? this[string name] => values.GetValueOrDefault(name);

    public int Number(string name, int usual) => this[name] is { } text ? Number(text) : usual;

    /// <summary>The levels that --only lists, or those from --from to --to in steps of --step.</summary>
    public IEnumerable<int> Levels(int usualEnd)
    {
        // The list wins over the range options and keeps its own order.
        if (this["--only"] is { } list) return list.Split(',').Select(static text => Number(text));
        var (from, to, step) = (Number("--from", 1), Number("--to", usualEnd), Number("--step", 1));
        // The end is included: from 1 to 9 in steps of 4 gives 1, 5, 9.
        return from >= 1 && step >= 1 && to >= from
            ? Enumerable.Sequence(from, to, step)
            : throw new Usage("All numbers count from 1, and --to is not below --from.");
    }

    public static int Number(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new Usage($"\"{text}\" is no number.");

    public static (int Width, int Height) Size(string text) =>
        text.Split('x') is [var width, var height]
            ? (Number(width), Number(height))
            : throw new Usage($"\"{text}\" is no size such as 750x1624.");
}
