using System.Globalization;
using static Framework.Language;

namespace LumoGame;

public static class Amounts
{
    private const char UnbrokenSpace = '\u00A0';

    // The gallery shows prices without a game.
    private static Language Chosen => GameEntry.Localization.Alive() ? GameEntry.Localization.Language : English;

    /// <summary>"2.5" or "2,5", as the chosen language has it.</summary>
    public static string Pointed(this IFormattable number) =>
        number.ToString(null, CultureInfo.InvariantCulture).Replace('.', PointOf(Chosen));

    /// <summary>"x3": so many of a thing.</summary>
    public static string Times(this int amount) => $"x{amount}";

    /// <summary>"+1500": so much more of a currency.</summary>
    public static string Gained(this int amount) => $"+{amount}";

    /// <summary>"25%", "25 %" or "%25", as the chosen language has it.</summary>
    public static string Percent(this IFormattable number) => Chosen switch
    {
        Czech or French or German or Norwegian or Spanish or Swedish => $"{number.Pointed()}{UnbrokenSpace}%",
        Turkish => $"%{number.Pointed()}",
        _ => $"{number.Pointed()}%",
    };

    // The system's own cultures differ from device to device.
    private static char PointOf(Language language) => language switch
    {
        Czech or Dutch or French or German or Greek or Indonesian or Italian or Norwegian or Polish => ',',
        PortugueseBrazil or PortuguesePortugal or Romanian or Russian or Spanish or Swedish => ',',
        Turkish or Ukrainian or Vietnamese => ',',
        _ => '.',
    };
}
