namespace LumoGame;

/// <summary>
/// Stamps and dates. A date is the player's wall clock without a zone; a stamp counts from 1970, everywhere the same.
/// </summary>
public static partial class TimeUtils
{
    private const long SecondsOfDay = 86400;

    public static DateTime Now => App.Current.Clock.LocalNow;

    public static long NowTimeStamp => ConvertDateTimeLong(Now);

    public static int DaySeconds => (int)SecondsOfDay;

    /// <summary>The seconds since 1970, or the milliseconds; a half goes to the even neighbour.</summary>
    public static long GetTimeStamp(bool bflag) => GetTimeStamp(App.Current.Clock.UtcNow, bflag);

    /// <summary>Takes the date as it reads, without a zone.</summary>
    public static long GetTimeStamp(DateTime date, bool bflag)
    {
        var passed = date - DateTime.UnixEpoch;
        return (long)Math.Round(bflag ? passed.TotalSeconds : passed.TotalMilliseconds);
    }

    public static long GetSimpleTimeStamp(bool bflag) => GetTimeStamp(GetToday(), bflag);

    public static double GetTimeStamp_Double() => (App.Current.Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    public static long ConvertDateTimeLong(DateTime time) =>
        (long)(time - DateTime.UnixEpoch - App.Current.Clock.LocalOffset(time)).TotalMilliseconds / 1000;

    public static DateTime ConvertDateTimeLong(long timeStamp) => GetDateTime(timeStamp);

    public static DateTime GetDateTime(long totalSeconds) =>
        App.Current.Clock.ToLocal(DateTime.UnixEpoch.AddSeconds(totalSeconds));

    public static DateTime GetDateTimeWithTS(long ts) =>
        App.Current.Clock.ToLocal(DateTime.UnixEpoch.AddMilliseconds(ts));

    /// <summary>Seconds since that day began.</summary>
    public static int GetPassedTime(int time) => (int)GetDateTime(time).TimeOfDay.TotalSeconds;
}
