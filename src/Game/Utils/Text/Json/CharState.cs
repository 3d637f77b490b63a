/*
 * Follows a JSON-like text one character at a time, so that JsonSplit can check or cut it without
 * building objects. SetCharState first asks whether a character counts at this place, then judges
 * it against the state so far, and only then lets one handler move the state on. Nothing here
 * clears setDicValue or childrenStart; the caller does so once it has acted on them. One instance
 * doesn't descend into a part nested in an object: JsonSplit measures that part with a fresh
 * instance.
 */
namespace Common;

/// <summary>Where a scan through a JSON-like text stands.</summary>
[StandsReady]
internal sealed class CharState
{
    private const int Key = 0, Value = 1;

    /// <summary>Inside an object; inside an array that is not inside an object.</summary>
    public bool jsonStart, arrayStart;

    /// <summary>A pair has just ended; a nested part starts here.</summary>
    public bool setDicValue, childrenStart;

    public bool isError;

    /// <summary>1 is open without quotes, 2 with single and 3 with double ones, -2 closed.</summary>
    public int keyStart = -1, valueStart = -1;

    private bool escapeChar;
    /// <summary>
    /// -1 until an object or an array item begins, then Key or Value.
    /// </summary>
    private int state = -1;

    private bool Unquoted => keyStart < 2 && valueStart < 2;

    /// <summary>Takes the next character; true when it belongs to the structure and not to a key or value.</summary>
    public bool SetCharState(char c)
    {
        // Between the parts of an object white space is structure and gets skipped; in an open key
        // or value it is text.
        if (c is ' ' or '\t' or '\r' or '\n') return jsonStart && keyStart <= 0 && valueStart <= 0;
        if (!Counts(c)) return false;
        // Has to run before the handlers, because it judges c against the state that c is about to
        // change.
        CheckIsError(c);
        return c switch
        {
            '{' => OpenObject(),
            '}' => CloseObject(),
            '[' => OpenArray(),
            ']' => !(arrayStart = false),
            '"' => Quote(3),
            '\'' => Quote(2),
            ':' => Colon(),
            ',' => Comma(),
            _ => Letter(c),
        };
    }

    /// <summary>
    /// Inside an object, a brace or bracket in a quoted value is text. An unquoted value has no end
    /// mark of its own, so {a:1} closes while valueStart is still 1.
    /// </summary>
    private bool Counts(char c) => c switch
    {
        '{' => keyStart <= 0 && valueStart <= 0,
        '}' => keyStart <= 0 && valueStart < 2,
        '[' => !jsonStart || state == Value && valueStart < 2,
        ']' => !jsonStart && keyStart <= 0 && valueStart <= 0 || keyStart == -1 && valueStart == 1,
        _ => true,
    };

    private bool OpenObject()
    {
        // A brace where a value is due opens a nested object for the caller to measure; otherwise
        // the keys of this object begin.
        if (jsonStart && state == Value)
        {
            valueStart = 0;
            childrenStart = true;
        }
        else state = Key;
        return jsonStart = true;
    }

    private bool CloseObject()
    {
        if (jsonStart)
        {
            jsonStart = false;
            // No comma follows the last pair, so the closing brace reports it.
            setDicValue = true;
            state = Key;
            valueStart = -1;
        }
        return true;
    }

    private bool OpenArray()
    {
        if (jsonStart) childrenStart = true;
        else arrayStart = true;
        return true;
    }

    private bool Quote(int kind)
    {
        if (!jsonStart && !arrayStart) return false;
        if (!jsonStart) state = Value;
        // A value closes only at the kind of quote that opened it, so 'a"b' keeps its double one.
        // An escaped quote is text and uses up the escape.
        if (state == Key) keyStart = keyStart <= 0 ? kind : -2;
        else if (valueStart <= 0) valueStart = kind;
        else if (valueStart != kind) return false;
        else if (escapeChar) return escapeChar = false;
        else valueStart = -2;
        return true;
    }

    private bool Colon()
    {
        // Once the value has begun, a further colon is text: {a:12:30} gives 12:30 in Split,
        // though isError is set.
        if (!jsonStart || !Unquoted || state != Key) return false;
        state = Value;
        keyStart = 0;
        return true;
    }

    private bool Comma()
    {
        if (jsonStart)
        {
            if (!Unquoted || state != Value) return false;
            state = Key;
            valueStart = 0;
            setDicValue = true;
            return true;
        }
        if (!arrayStart || !(state == -1 && valueStart == -1 || state == Value && valueStart < 2)) return false;
        valueStart = 0;
        return true;
    }

    private bool Letter(char c)
    {
        // A second backslash cancels the first, so a quote after two of them still closes the
        // value.
        escapeChar = c == '\\' && !escapeChar;
        if (jsonStart)
        {
            if (keyStart <= 0 && state <= Key) keyStart = 1;
            else if (valueStart <= 0 && state == Value) valueStart = 1;
        }
        else if (arrayStart)
        {
            state = Value;
            if (valueStart <= 0) valueStart = 1;
        }
        return false;
    }

    /// <summary>
    /// The cases are tried in order. In [1,] the comma sets valueStart to 0, which makes the
    /// bracket after it wrong. Outside objects, an unquoted array item may hold only ASCII digits.
    /// </summary>
    private void CheckIsError(char c) => isError = c switch
    {
        '"' or '\'' => !jsonStart && !arrayStart,
        '[' => arrayStart && state == Key,
        ']' => !arrayStart || state == Value && valueStart == 0,
        '{' => jsonStart && state == Key,
        '}' => !jsonStart || keyStart >= 1 && state == Key,
        ':' => jsonStart ? Unquoted && state == Value : !arrayStart,
        ',' => jsonStart ? Unquoted && state == Key : !arrayStart || state == -1,
        _ when !jsonStart && !arrayStart => true,
        _ when keyStart == 0 && valueStart == 0 && state == Key => true,
        _ when keyStart >= 2 => false,
        _ when !jsonStart => valueStart < 2 && !char.IsAsciiDigit(c),
        _ => !arrayStart && state != Value && !char.IsAsciiLetter(c),
    };
}
