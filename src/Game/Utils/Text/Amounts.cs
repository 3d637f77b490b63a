using System.Globalization;
using static Framework.Language;

namespace LumoGame;

public static class Amounts
{
    private const char UnbrokenSpace = '\u00A0';

    // The gallery shows prices without a game.
    private static Language Chosen => GameEntry.Localization.Alive() ? GameEntry.Localization.Language : English;

    /// <summary>"12,500", "12.500" or "12 500", as the chosen language has it.</summary>
    public static string Grouped(this int amount) =>
        amount.ToString("N0", CultureInfo.InvariantCulture).Replace(',', SeparatorOf(Chosen));

    /// <summary>"2.5" or "2,5", as the chosen language has it.</summary>
    public static string Pointed(this IFormattable number) =>
        number.ToString(null, CultureInfo.InvariantCulture).Replace('.', SeparatorOf(Chosen) == ',' ? '.' : ',');

    /// <summary>"×3": so many of a thing.</summary>
    public static string Times(this int amount) => $"×{amount.Grouped()}";

    /// <summary>"+1,500": so much more of a currency.</summary>
    public static string Gained(this int amount) => $"+{amount.Grouped()}";

    /// <summary>"25%", "25 %" or "%25", as the chosen language has it.</summary>
    public static string Percent(this IFormattable number) => Chosen switch
    {
        Czech or French or German or Norwegian or Spanish or Swedish => $"{number.Pointed()}{UnbrokenSpace}%",
        Turkish => $"%{number.Pointed()}",
        _ => $"{number.Pointed()}%",
    };

    // The system's own cultures differ from device to device, and use spaces that the fonts lack.
    private static char SeparatorOf(Language language) => language switch
    {
        Dutch or German or Greek or Indonesian or Italian or PortugueseBrazil => '.',
        Romanian or Spanish or Turkish or Vietnamese => '.',
        Czech or French or Norwegian or Polish or PortuguesePortugal or Russian or Swedish or Ukrainian =>
            UnbrokenSpace,
        _ => ',',
    };
}
