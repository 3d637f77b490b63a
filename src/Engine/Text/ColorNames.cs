/*
 * Reads a colour from a fixed name, or hands text that begins with "#" to Color.TryParse.
 */
namespace Engine;

/// <summary>The colours of tags: by name, or by digits after a "#".</summary>
public static class ColorNames
{
    public static bool TryRead(ReadOnlySpan<char> text, out Color color)
    {
        // Names match only in exactly this lower case; -1 means no match, since 0 is black.
        var rgb = text switch
        {
            "aqua" or "cyan" => 0x00FFFF,
            "black" => 0x000000,
            "blue" => 0x0000FF,
            "brown" => 0xA52A2A,
            "darkblue" => 0x0000A0,
            "fuchsia" or "magenta" => 0xFF00FF,
            "gray" or "grey" => 0x808080,
            "green" => 0x008000,
            "lightblue" => 0xADD8E6,
            "lime" => 0x00FF00,
            "maroon" => 0x800000,
            "navy" => 0x000080,
            "olive" => 0x808000,
            "orange" => 0xFFA500,
            "purple" => 0x800080,
            "red" => 0xFF0000,
            "silver" => 0xC0C0C0,
            "teal" => 0x008080,
            "white" => 0xFFFFFF,
            "yellow" => 0xFFFF00,
            _ => -1,
        };
        // For "orange", 0xFFA500 gives 1, 165/255 and 0. With all its bits set, -1 gives white,
        // which an unknown name without "#" leaves in color beside the false.
        color = new Color((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
        return rgb >= 0 || text is ['#', ..] && Color.TryParse(text, out color);
    }
}
