/*
 * Converts attribute text by the type of the setting that receives it. Read picks the conversion,
 * from special types through enums and primitives down to a public static Parse method. The static
 * readers also serve LayoutReader and LayoutPlace directly. Numbers are read with the invariant
 * culture, so a layout means the same on every machine.
 */
using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>
/// Turns the text of an attribute into the value of a setting. What can't be read throws a
/// <see cref="FormatException"/>.
/// </summary>
internal sealed class LayoutValues(App app, Styles styles)
{
    public object Read(Type type, string text)
    {
        // A nullable setting is read as the type inside it; there is no way to write null.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text.Replace("\\n", "\n");
        if (type == typeof(bool)) return Bool(text);
        if (type == typeof(Color)) return Color(text);
        if (type == typeof(Vector2)) return Pair(text);
        if (type == typeof(Padding)) return Sides(text);
        if (type == typeof(Sprite)) return Sprite(text);
        if (type == typeof(FigureData))
            return app.Figures.Find(text) ?? throw new FormatException($"there is no figure \"{text}\"");
        if (type == typeof(Curve)) return Curve(text);
        // Has to come before the enum test, which would look for a member's name and not for a
        // place such as "top left".
        if (type == typeof(TextAlign)) return Align(text);
        // Blanks and case don't matter: "upper left" would match a member UpperLeft.
        if (type.IsEnum)
            return Enum.TryParse(type, text.Replace(" ", ""), true, out var found)
                ? found
                : throw Wrong(text, string.Join(", ", Enum.GetNames(type)));
        if (type.IsPrimitive) return Number(type, text);
        // Exceptions of Parse come out unwrapped, so its FormatException looks like those thrown
        // here.
        if (type.GetMethod("Parse", BindingFlags.Static | BindingFlags.Public, [typeof(string)]) is { } parse)
            return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [text], null)!;
        throw new FormatException($"{type.Name} can't be written in a layout");
    }

    /// <summary>
    /// Only these lower-case words count; "Yes" and "1" are refused.
    /// </summary>
    public static bool Bool(string text) => text switch
    {
        "yes" or "true" => true,
        "no" or "false" => false,
        _ => throw Wrong(text, "yes or no"),
    };

    /// <summary>
    /// Runs of blanks count as one, but the number of words must be among the counts: "1 2 3" fails
    /// where 1, 2 or 4 are allowed, and so does empty text.
    /// </summary>
    public static float[] Numbers(string text, params ReadOnlySpan<int> counts)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return counts.Contains(words.Length)
            ? Array.ConvertAll(words, Float)
            : throw Wrong(text, "numbers with blanks between them");
    }

    /// <summary>"x y", or one number for both.</summary>
    public static Vector2 Pair(string text) =>
        Numbers(text, 1, 2) is [var x, .. var rest] ? new Vector2(x, rest is [var y] ? y : x) : default;

    /// <summary>"all", "sides upright" or "left right top bottom".</summary>
    public static Padding Sides(string text) => Numbers(text, 1, 2, 4) switch
    {
        [var all] => new Padding(all),
        [var x, var y] => new Padding(x, x, y, y),
        var each => new Padding(each[0], each[1], each[2], each[3]),
    };

    /// <summary>
    /// ".5" and "1e3" are read, but "1,5" is refused, since the style allows no group separators.
    /// </summary>
    public static float Float(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : throw Wrong(text, "a number");

    /// <summary>Reads "top left" and the like: 0, ½ or 1 on each axis, and whether the rectangle spans it.</summary>
    public static (Vector2 Point, bool Wide, bool Tall) Place(string text)
    {
        // An axis that no word mentions stays in the middle: "top" gives (.5, 1), and empty text
        // the centre. Of two words for the same axis the last wins.
        var (point, wide, tall) = (new Vector2(.5f), false, false);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            switch (word)
            {
                case "left": point.X = 0; break;
                case "right": point.X = 1; break;
                case "bottom": point.Y = 0; break;
                case "top": point.Y = 1; break;
                case "center": break;
                case "wide": wide = true; break;
                case "tall": tall = true; break;
                case "fill": wide = tall = true; break;
                default: throw Wrong(text, "a place such as \"top left\", \"bottom wide\" or \"fill\"");
            }
        return (point, wide, tall);
    }

    /// <summary>
    /// A name from the styles is replaced by its value first; other text comes back unchanged and
    /// is parsed as it stands.
    /// </summary>
    private Color Color(string text) =>
        Engine.Color.TryParse(styles.ColorText(text), out var color) ? color : throw Wrong(text, "a colour");

    /// <summary>Pictures of the art folder go by their short names.</summary>
    private Sprite Sprite(string name)
    {
        // What follows a colon is left out of the search for the file but kept for the sprite
        // lookup: "a.png:b" checks "art/a.png" and asks for "art/a.png:b". The art folder wins
        // over a file of the same name outside it.
        var file = name.Split(':')[0];
        var full = app.Files.Has("art/" + file)
            ? "art/" + name
            : app.Files.Has(file) ? name : throw new FormatException($"there is no picture \"{file}\"");
        return app.Sprites.Find(full) ?? throw new FormatException($"the picture \"{file}\" can't be read");
    }

    private static TextAlign Align(string text)
    {
        var point = Place(text).Point;
        // Counts in rows of three from the top left: "top left" gives 0, the centre (2 - 1) * 3 +
        // 1 = 4, and "bottom right" 2 * 3 + 2 = 8. The members of TextAlign must keep this order.
        return (TextAlign)((int)(2 - point.Y * 2) * 3 + (int)(point.X * 2));
    }

    /// <summary>"0 0, .5 1.2, 1 1": a smooth line through points.</summary>
    private static Curve Curve(string text) => Engine.Curve.Smooth(Array.ConvertAll(text.Split(','), Pair));

    /// <summary>
    /// The target type sets the limits: "1.5" for an int and "300" for a byte both end as the same
    /// FormatException, which Try can note.
    /// </summary>
    private static object Number(Type type, string text)
    {
        try
        {
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            throw Wrong(text, "a number");
        }
    }

    private static FormatException Wrong(string text, string wanted) => new($"\"{text}\" is not {wanted}");
}
