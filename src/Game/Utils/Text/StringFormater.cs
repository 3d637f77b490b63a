/*
 * Turns lists, arrays, dictionaries and compact JSON into readable texts. The list and array
 * methods all end in the first one, which joins the items with commas, while Json_StringFormat
 * walks its text once and keeps the nesting depth for the indents.
 */
using System.Text;

namespace LumoGame;

/// <summary>Readable texts for the debug log.</summary>
[StandsReady]
public static class StringFormater
{
    public static string List_StringFormat<T>(IEnumerable<T> sourceList) => $"[{string.Join(", ", sourceList)}]";

    public static string List_StringFormat<T>(IEnumerable<T> sourceList, Func<T, string> HandleFunc) =>
        List_StringFormat(sourceList.Select(HandleFunc));

    public static string Array_StringFormat<T>(T[] sourceArray) => List_StringFormat(sourceArray);

    public static string Array_StringFormat<T>(T[] sourceArray, Func<T, string> HandleFunc) =>
        List_StringFormat(sourceArray, HandleFunc);

    public static string Dictionary_StringFormat<TKey, TValue>(IReadOnlyDictionary<TKey, TValue> sourceDictionary) =>
        $"{{\n{string.Concat(sourceDictionary.Select(static entry => $"{entry.Key}:{entry.Value}\n"))}}}";

    /// <summary>Breaks and indents a compact text; it knows nothing of quoted parts.</summary>
    public static string Json_StringFormat(string sourceJson)
    {
        // {"a":1} becomes three lines, the middle one indented by a tab, and a line break follows
        // the last bracket too.
        var (text, depth) = (new StringBuilder(), 0);
        for (var i = 0; i < sourceJson.Length; i++)
        {
            var c = sourceJson[i];
            if (c is '{' or '[')
            {
                text.Append(c);
                depth++;
                Break();
                continue;
            }
            if (c is '}' or ']')
            {
                depth--;
                Break();
            }
            text.Append(c);
            // A comma is taken along with the character before it; otherwise the break after a
            // closing bracket would push it onto the next line.
            var comma = i + 1 < sourceJson.Length && sourceJson[i + 1] == ',';
            if (comma)
            {
                text.Append(',');
                i++;
            }
            if (comma || c is '}' or ']') Break();
        }
        return text.ToString();

        // Surplus closing brackets make depth negative, and Append throws on a negative count.
        void Break() => text.Append('\n').Append('\t', Math.Max(0, depth));
    }
}
