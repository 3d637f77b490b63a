/*
 * Checks JSON-like texts, cuts them into pairs and splits flat arrays. IsJson and Split both walk
 * the text with a CharState; when it reports a part nested in an object, GetValueLength measures
 * that part with a state of its own and the walk jumps behind it. IsJson gives up at an error the
 * state reports, while Split pays no heed to errors and takes what it can. SplitEscapeArray uses
 * no CharState: it cuts at commas and joins again what a cut inside quotes has parted.
 */
using System.Text;

namespace Common;

/// <summary>
/// Cuts JSON-like texts into pairs without building objects. It allows single quotes; nested parts stay text.
/// </summary>
[StandsReady]
public static class JsonSplit
{
    public static bool IsJson(string? json) => IsJson(json, out _);

    /// <summary>Tells where the first wrong character stands.</summary>
    public static bool IsJson(string? json, out int errIndex)
    {
        // Stays 0 as well for a text that is too short or that ends before all is closed.
        errIndex = 0;
        if (json is not { Length: >= 2 } || json[0] is not ('{' or '[') && json[^1] is not ('}' or ']')) return false;
        var state = new CharState();
        for (var i = 0; i < json.Length; i++)
        {
            if (state.SetCharState(json[i]) && state.childrenStart)
            {
                var length = GetValueLength(json.AsSpan(i), true, out var error);
                state.childrenStart = false;
                state.valueStart = 0;
                // 0 can only mean that no error was found, since the part's first character is the
                // bracket that opens it.
                if (error > 0)
                {
                    errIndex = i + error;
                    return false;
                }
                // One less than the length, because the loop itself takes the last step.
                i += length - 1;
            }
            if (!state.isError) continue;
            errIndex = i;
            return false;
        }
        return !state.arrayStart && !state.jsonStart;
    }

    /// <summary>
    /// The pairs of an object, or of each object in an array. Keys count without their case; the first of equals
    /// stays.
    /// </summary>
    public static List<Dictionary<string, string>> Split(string? json)
    {
        var result = new List<Dictionary<string, string>>();
        if (string.IsNullOrEmpty(json)) return result;
        try
        {
            // The list is filled along the way, so objects finished before a failure are still
            // returned.
            Split(json, result);
        }
        catch (Exception e)
        {
            Log.Error($"A JSON text can't be split into its pairs: {e.Message}", e);
        }
        return result;
    }

    private static void Split(string json, List<Dictionary<string, string>> result)
    {
        var (state, pairs) = (new CharState(), NewPairs());
        var (key, value) = (new StringBuilder(), new StringBuilder());
        for (var i = 0; i < json.Length; i++)
        {
            // Quotes, colons and commas that serve as structure return true and so stay out of
            // keys and values. Escapes inside a text are kept as written.
            if (state.SetCharState(json[i])) i += TakeChildren(i);
            else if (state.jsonStart) Reading()?.Append(json[i]);
            else if (!state.arrayStart) break;
            if (state.setDicValue) AddPair(i);
            // An object joins the result when it closes; {} has no pairs and leaves no dictionary.
            if (state.jsonStart || pairs.Count == 0) continue;
            result.Add(pairs);
            pairs = NewPairs();
        }

        StringBuilder? Reading() => state.keyStart >= 1 ? key : state.valueStart >= 1 ? value : null;

        // Tells how many characters it took beyond the first.
        int TakeChildren(int start)
        {
            if (!state.childrenStart) return 0;
            var length = GetValueLength(json.AsSpan(start), false, out _);
            value.Clear().Append(json, start, length);
            state.childrenStart = false;
            state.valueStart = 0;
            // Adds the pair at once. The comma or brace behind the part reports a pair again, but
            // by then the key is empty and nothing is added.
            state.setDicValue = true;
            return length - 1;
        }

        void AddPair(int end)
        {
            // In {"a":null} the brace is at 9 and the colon at 4, so the value becomes an empty
            // text. In {"a":"null"} the brace is at 11 with a letter at 6, so the word stays.
            var isBareNull = value.Equals("null") && end >= 5 && json[end - 5] == ':' && json[end] != '"';
            if (key.Length > 0) pairs.TryAdd(key.ToString(), isBareNull ? "" : value.ToString());
            state.setDicValue = false;
            key.Clear();
            value.Clear();
        }
    }

    /// <summary>The items of a flat array, without their quotes.</summary>
    public static List<string>? SplitEscapeArray(string? jsonArray)
    {
        // Null or an empty text gives null, but "[]" gives an empty list.
        if (string.IsNullOrEmpty(jsonArray)) return null;
        var (items, open) = (new List<string>(), (string?)null);
        foreach (var piece in jsonArray.Trim(' ', '[', ']').Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var item = open is null ? piece : $"{open},{piece}";
            open = null;
            // An odd count of the opening quote means that the cut fell inside a text. ["a,b",2]
            // first yields "a, which waits in open and is joined with b" in the next round.
            if (item[0] is not ('"' or '\'')) items.Add(item);
            else if (GetCharCount(item, item[0]) % 2 == 0)
                items.Add(item.Trim(item[0]).Replace($"\\{item[0]}", item[0].ToString()));
            else open = item;
        }
        return items;
    }

    private static Dictionary<string, string> NewPairs() => new(StringComparer.OrdinalIgnoreCase);

    /// <summary>How long the object or array is that starts the text.</summary>
    private static int GetValueLength(ReadOnlySpan<char> json, bool breakOnErr, out int errIndex)
    {
        errIndex = 0;
        var state = new CharState();
        for (var i = 0; i < json.Length; i++)
        {
            if (state.SetCharState(json[i]))
            {
                if (state.childrenStart)
                {
                    i += GetValueLength(json[i..], breakOnErr, out errIndex) - 1;
                    state.childrenStart = false;
                    state.valueStart = 0;
                }
            }
            else if (!state.jsonStart && !state.arrayStart) break;
            if (breakOnErr && state.isError) return errIndex = i;
            // Both flags are down only when the outermost bracket has closed; {"b":1} closes at 6
            // and gives 7.
            if (!state.jsonStart && !state.arrayStart) return i + 1;
        }
        return json.Length - 1;
    }

    private static int GetCharCount(string item, char c)
    {
        // The character after a backslash is passed over, so "a\"b" counts two quotes and not
        // three.
        var count = 0;
        for (var i = 0; i < item.Length; i++)
            if (item[i] == '\\') i++;
            else if (item[i] == c) count++;
        return count;
    }
}
