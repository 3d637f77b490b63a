namespace LumoGame;

public static class ColorExtensions
{
    /// <summary>"[FF7F00]".</summary>
    public static string ToHexString(this Color color) => $"[{Digits(color)}]";

    /// <summary>"#FF7F00", as a tag in a text wants it.</summary>
    public static string RichTextHexString(this Color color) => $"#{Digits(color)}";

    /// <summary>From six digits without a mark.</summary>
    public static Color HexToColor(this string hex) => Color.Parse(hex[..6]);

    /// <summary>Magenta, and a line in the log, when the text is no colour.</summary>
    public static Color ToColor(this string hex)
    {
        if (Color.TryParse(hex, out var color) || ColorNames.TryRead(hex, out color)) return color;
        Log.Error("无法解析颜色: " + hex);
        return new Color(1, 0, 1);
    }

    /// <summary>From 0xRRGGBB.</summary>
    public static Color ToColor(this int hex) =>
        new((hex >> 16 & 255) / 255f, (hex >> 8 & 255) / 255f, (hex & 255) / 255f);

    private static string Digits(Color color) =>
        $"{(int)(color.R * 255):X2}{(int)(color.G * 255):X2}{(int)(color.B * 255):X2}";
}
