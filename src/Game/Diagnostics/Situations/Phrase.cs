/*
 * Turns a line of text into typed arguments for static methods, and calls them. Split cuts the
 * line into phrases at its commas; Vocabulary finds the method by a phrase's first word and hands
 * the remaining parts to Values, which fills the parameters from left to right. The resulting
 * record keeps those values until Call runs the method for a speaker, a Script or a Situation.
 * Text that can't be read throws while the phrase is read, before its method runs.
 */
using System.Globalization;
using System.Reflection;

namespace LumoGame;

/// <summary>A word with its values, ready to be called.</summary>
public sealed record Phrase<TMark>(string Text, TMark Mark, MethodInfo Method, object?[] Values)
{
    /// <summary>A parameter that can't be written as text gets the speaker.</summary>
    public object? Call(object speaker)
    {
        // Values holds a null in each speaker's place, so both lists share one index.
        object?[] arguments =
            [.. Method.GetParameters().Select((value, i) => Phrase.IsWritten(value) ? Values[i] : speaker)];
        // Without DoNotWrapExceptions a failure would arrive as a TargetInvocationException, and
        // Situation could not tell a FormatException from other errors.
        return Method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }
}

/// <summary>
/// Reads the values after a word: numbers, names of an enumeration, spans such as <c>2d</c>, and texts.
/// </summary>
public static class Phrase
{
    private const int MostListed = 30;

    public static string[] Split(string line) =>
        line.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    internal static FormatException Unknown(string phrase, IEnumerable<string> known)
    {
        var word = phrase.Split(' ')[0];
        return new FormatException($"There is no word \"{word}\"{Spelling.Guess(word, known)}");
    }

    /// <summary>
    /// Numbers, dates, enumerations and nullables are value types; any other class or interface is
    /// left for the speaker.
    /// </summary>
    internal static bool IsWritten(ParameterInfo value) =>
        value.ParameterType is { IsValueType: true } or { IsArray: true } || value.ParameterType == typeof(string);

    /// <summary>A last parameter that is a text, a date or an array takes all that is left.</summary>
    internal static object?[] Values(MethodInfo method, string[] parts)
    {
        // Take and Rest consume this queue, so the parameters must be visited in order, and
        // whatever remains afterwards is an error.
        var (parameters, left) = (method.GetParameters(), new Queue<string>(parts));
        var values = parameters.Select(value => IsWritten(value) ? Take(value) : null).ToArray();
        return left.Count == 0 ? values : throw new FormatException("There are too many values.");

        object? Take(ParameterInfo value)
        {
            var type = value.ParameterType;
            // This comes before the check for a missing value, so an array may be empty. It
            // empties the queue wherever it stands, so a required value after it would always be
            // missing.
            if (type.GetElementType() is { } element) return ArrayOf(element, Rest());
            if (left.Count == 0)
                return value.IsOptional ? value.DefaultValue : throw new FormatException("A value is missing.");
            // Read has split "2030-12-24 18:30" at its space, and joining restores it. A text
            // followed by another parameter, even a speaker, gets one part only.
            var takesRest = value == parameters[^1] && (type == typeof(string) || type == typeof(DateTime));
            return Value(type, takesRest ? string.Join(' ', Rest()) : left.Dequeue());
        }

        string[] Rest()
        {
            string[] rest = [.. left];
            left.Clear();
            return rest;
        }
    }

    private static Array ArrayOf(Type element, string[] parts)
    {
        // The array needs the exact element type, because reflection refuses an object array for a
        // TimeSpan[] parameter.
        var values = Array.CreateInstance(element, parts.Length);
        foreach (var (index, part) in parts.Index()) values.SetValue(Value(element, part), index);
        return values;
    }

    /// <summary>
    /// Enumerations, spans and nullables are handled first, since Convert.ChangeType can't make
    /// them from a text.
    /// </summary>
    private static object Value(Type type, string text) =>
        Nullable.GetUnderlyingType(type) is { } plain ? Value(plain, text)
        : type.IsEnum ? Name(type, text)
        : type == typeof(TimeSpan) ? Span(text)
        : Plain(type, text);

    private static object Plain(Type type, string text)
    {
        try
        {
            // The invariant culture reads "1.5" alike on every machine.
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            var kind = type == typeof(DateTime) ? "date such as 2030-12-24 18:30"
                : type == typeof(int) ? "whole number"
                : "number";
            throw new FormatException($"\"{text}\" is no {kind}.", e);
        }
    }

    private static object Name(Type type, string text)
    {
        if (Enum.TryParse(type, text, ignoreCase: true, out var value)) return value;
        var names = Enum.GetNames(type);
        throw new FormatException(names.Length <= MostListed
            ? $"\"{text}\" is none of {string.Join(", ", names)}."
            : $"There is no {type.Name} \"{text}\"{Spelling.Guess(text, names)}");
    }

    /// <summary>
    /// The last letter is the unit and the rest its factor: "1.5h" is 1.5 times an hour, 90
    /// minutes. A lone "h" leaves an empty number, which Plain rejects.
    /// </summary>
    private static TimeSpan Span(string text) =>
        (double)Plain(typeof(double), text[..^1]) * text[^1] switch
        {
            'd' => TimeSpan.FromDays(1),
            'h' => TimeSpan.FromHours(1),
            'm' => TimeSpan.FromMinutes(1),
            's' => TimeSpan.FromSeconds(1),
            _ => throw new FormatException($"\"{text}\" does not end in d, h, m or s, as 2d or 90s do."),
        };
}
