using System.Collections.Frozen;
using System.Collections.Immutable;
using System.Reflection;

namespace LumoGame;

/// <summary>Names a static method, so that a line of text can call it.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class WordAttribute(string word, string about) : Attribute
{
    public string Word => word;

    public string About => about;
}

/// <summary>The game's static methods that bear a mark, in the order of their names.</summary>
internal static class Marked<TMark> where TMark : Attribute
{
    private const BindingFlags Statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static readonly ImmutableArray<(MethodInfo Method, TMark Mark)> Methods =
    [
        .. from type in typeof(TMark).Assembly.GetTypes()
           from method in type.GetMethods(Statics)
           where method.IsDefined(typeof(TMark), inherit: false)
           orderby type.Name, method.Name
           select (method, method.GetCustomAttribute<TMark>()!),
    ];
}

/// <summary>All words of one kind. They are found by their mark, so a feature adds its own in its own folder.</summary>
public static class Vocabulary<TMark> where TMark : WordAttribute
{
    private static readonly FrozenDictionary<string, (MethodInfo Method, TMark Mark)[]> Words =
        Marked<TMark>.Methods.GroupBy(static entry => entry.Mark.Word)
            .ToFrozenDictionary(static word => word.Key, static word => word.ToArray());

    /// <summary>How each word is written, and what it does.</summary>
    public static IEnumerable<(string Form, string About)> Help =>
        from entry in Marked<TMark>.Methods
        select (FormOf(entry.Method, entry.Mark), entry.Mark.About);

    public static IEnumerable<string> Names => Words.Keys;

    public static bool Knows(string phrase) => Words.ContainsKey(phrase.Split(' ')[0]);

    public static Phrase<TMark> Read(string phrase)
    {
        var parts = phrase.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (!Words.TryGetValue(parts[0], out var meanings))
            throw Phrase.Unknown(phrase, Names);
        if (meanings is not [var (method, mark)]) throw new FormatException($"Several methods are \"{parts[0]}\".");
        try
        {
            return new Phrase<TMark>(phrase, mark, method, Phrase.Values(method, parts[1..]));
        }
        catch (Exception e) when (e is FormatException or ArgumentException or OverflowException)
        {
            throw new FormatException($"\"{phrase}\" does not fit \"{FormOf(method, mark)}\": {e.Message}", e);
        }
    }

    internal static string FormOf(MethodInfo method, TMark mark) => string.Join(' ',
    [
        mark.Word,
        .. method.GetParameters().Where(Phrase.IsWritten)
            .Select(static value => value.IsOptional ? $"[{value.Name}]" : $"<{value.Name}>"),
    ]);
}
