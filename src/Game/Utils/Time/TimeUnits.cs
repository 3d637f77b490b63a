namespace LumoGame;

/// <summary>
/// Amounts of time with their unit, as the player's language shortens it: in English "3d", "4h", "5min", "6s".
/// </summary>
public static class TimeUnits
{
    private const string TextDays = "1090212", TextHours = "1090213", TextMinutes = "1090214", TextSeconds = "1090215";

    public static string Days(long count) => TextDays.ToLocalizedString(count);

    public static string Hours(long count) => TextHours.ToLocalizedString(count);

    public static string Minutes(long count) => TextMinutes.ToLocalizedString(count);

    public static string Seconds(long count) => TextSeconds.ToLocalizedString(count);
}
