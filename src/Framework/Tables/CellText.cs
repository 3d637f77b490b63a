/*
 * Turns the text of a cell into a value, by the same rules on every machine for whole numbers and
 * floats, as these parse with the invariant culture. Compound cells go through Items, which splits
 * at commas and parses each part; a list pattern then checks the count and names the parts.
 * CellTypes picks the parser for a column's type.
 */
using System.Globalization;

namespace Framework;

/// <summary>Reads the cells of a text table; a wrong one throws a FormatException that says why.</summary>
public static class CellText
{
    /// <summary>What a list of numbers holds when it is empty: an empty cell is an error there.</summary>
    private const string None = "none";

    /// <summary>
    /// Spaces around the number and a leading sign are allowed, but "1.5" and "1,000" are refused.
    /// </summary>
    public static int ParseInt32(string text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is no whole number.");

    /// <summary>
    /// Parses as a double and then narrows, so digits beyond a float's precision are rounded off.
    /// </summary>
    public static float ParseSingle(string text) => (float)ParseDouble(text);

    public static double ParseDouble(string text) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is no number.");

    public static bool ParseBoolean(string text) =>
        bool.TryParse(text, out var value)
            ? value
            : throw new FormatException($"\"{text}\" is neither True nor False.");

    /// <summary>
    /// "none" gives an empty array and "3,5" gives [3, 5]. An empty cell splits into one empty
    /// part, which ParseInt32 refuses.
    /// </summary>
    public static int[] ParseInt32Array(string text) => text == None ? [] : Items(text, ParseInt32);

    /// <summary>
    /// "none" has no special meaning here, and an empty cell gives one empty string.
    /// </summary>
    public static string[] ParseStringArray(string text) => text.Split(',');

    /// <summary>
    /// The pattern matches exactly four parts: "255,0,0" ends in Miscounted, with 3 numbers instead
    /// of 4.
    /// </summary>
    public static Color32 ParseColor32(string text) =>
        Items(text, byte.Parse) is [var r, var g, var b, var a] ? new(r, g, b, a) : throw Miscounted(text, 4);

    public static Color ParseColor(string text) =>
        Items(text, ParseSingle) is [var r, var g, var b, var a] ? new(r, g, b, a) : throw Miscounted(text, 4);

    public static Vector2 ParseVector2(string text) =>
        Items(text, ParseSingle) is [var x, var y] ? new(x, y) : throw Miscounted(text, 2);

    public static Vector3 ParseVector3(string text) =>
        Items(text, ParseSingle) is [var x, var y, var z] ? new(x, y, z) : throw Miscounted(text, 3);

    public static Vector4 ParseVector4(string text) =>
        Items(text, ParseSingle) is [var x, var y, var z, var w] ? new(x, y, z, w) : throw Miscounted(text, 4);

    public static Quaternion ParseQuaternion(string text) =>
        Items(text, ParseSingle) is [var x, var y, var z, var w] ? new(x, y, z, w) : throw Miscounted(text, 4);

    public static Box ParseRect(string text) =>
        Items(text, ParseSingle) is [var x, var y, var width, var height]
            ? new(x, y, width, height)
            : throw Miscounted(text, 4);

    /// <summary>
    /// Parts are parsed before anyone counts them, so "1,x" as a Vector3 complains about "x", not
    /// about the count.
    /// </summary>
    private static T[] Items<T>(string text, Func<string, T> parse) =>
        Array.ConvertAll(text.Split(','), part => parse(part));

    private static FormatException Miscounted(string text, int count) =>
        new($"\"{text}\" holds {text.Split(',').Length} numbers instead of {count}.");
}
