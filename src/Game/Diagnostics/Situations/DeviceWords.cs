/*
 * Sets the clock, random seeds, network, language and region for a situation. As a game starts,
 * Situation.Begin calls SetUsual first and then the words marked Device, so a word overrides the
 * usual value. Date and zone are the exception to a fixed start: KeepDate stores them when a
 * situation ends, and the next SetUsual reads them back, falling back to UsualDate and UTC.
 */
using static LumoGame.SituationMoment;

namespace LumoGame;

/// <summary>What a situation says of the device: its clock, its chance and its language.</summary>
public static class DeviceWords
{
    private const int UsualSeed = 1;
    private const string DateKey = "situation_date", ZoneKey = "situation_zone";

    private static App App => App.Current;

    private static Clock Clock => App.Clock;

    internal static void SetUsual()
    {
        Clock.Zone = ZoneOf(App.Store.GetFloat(ZoneKey));
        Clock.SetDate(new DateTime(App.Store.GetLong(DateKey, HeadlessHost.UsualDate.Ticks), DateTimeKind.Utc));
        Seed(UsualSeed);
        App.Connected = true;
        StandIns.Reset();
    }

    internal static void KeepDate()
    {
        App.Store.SetLong(DateKey, Clock.DeviceUtc.Ticks);
        App.Store.SetFloat(ZoneKey, (float)Clock.Zone.BaseUtcOffset.TotalHours);
        App.Store.Commit();
    }

    [SituationWord("date", "the player's wall clock: 2030-12-24 18:30", Device)]
    private static void Date(DateTime local) => Clock.SetDate(TimeZoneInfo.ConvertTimeToUtc(local, Clock.Zone));

    /// <summary>
    /// The local time is read before the zone changes and converted back with the new one, so the
    /// instant moves instead: 18:30 at zone 0 becomes 16:30 UTC after "zone 2".
    /// </summary>
    [SituationWord("zone", "hours east of Greenwich; the wall clock stays as it is", Device)]
    private static void Zone(float hours)
    {
        var local = Clock.LocalNow;
        Clock.Zone = ZoneOf(hours);
        Date(local);
    }

    [SituationWord("travel", "the player flies so many hours east, in no time; her wall clock changes", Device)]
    private static void Travel(float hours) =>
        Clock.Zone = ZoneOf((float)Clock.Zone.BaseUtcOffset.TotalHours + hours);

    /// <summary>
    /// Each span carries its own sign and is applied in turn: "-2d 3h" goes back two days, then
    /// forward three hours. Skip is called only for forward spans once a frame has run.
    /// </summary>
    [SituationWord("later", "time passes at a stroke: 2d 3h 10m 5s; with a minus the device's clock is set back",
        Device)]
    private static void Later(TimeSpan[] spans)
    {
        var isRunning = Clock.Frame > 0;
        foreach (var span in spans)
        {
            Clock.ShiftDate(span);
            if (isRunning && span > TimeSpan.Zero) Clock.Skip(span);
        }
    }

    [SituationWord("seed", "what chance begins with", Device)]
    private static void Seed(int seed)
    {
        App.Rules.Seed(seed);
        App.Looks.Seed(seed);
    }

    [SituationWord("language", "the language that the game starts in: German", Device)]
    private static void Speak(Language name) => App.Store.SetString(Constant.Setting.Language, name.ToString());

    [SituationWord("region", "the player's country: DE", Device)]
    private static void Region(string letters) => App.Region = letters;

    [SituationWord("offline", "the device has no network", Device)]
    private static void Offline() => App.Connected = false;

    [SituationWord("online", "the network is back", Device)]
    private static void Online() => App.Connected = true;

    /// <summary>
    /// Fractions work, so 5.5 gives +05:30. An offset beyond 14 hours either way makes
    /// CreateCustomTimeZone throw.
    /// </summary>
    private static TimeZoneInfo ZoneOf(float hours) =>
        hours == 0
            ? TimeZoneInfo.Utc
            : TimeZoneInfo.CreateCustomTimeZone($"{hours}", TimeSpan.FromHours(hours), null, null);
}
