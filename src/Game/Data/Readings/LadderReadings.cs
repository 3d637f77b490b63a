namespace LumoGame;

/// <summary>The steps of the events. Each ladder adds up in a way of its own.</summary>
public static class LadderReadings
{
    private const int CalendarDays = 30, GiftsInCalendar = 4;

    /// <summary>The crowns that reach each grade; the count begins at 1.</summary>
    public static List<int> CrownTotals(this DataTable<DRPassReward> rows) => [.. Sums(1, rows.Select(static row => row.NeedCrown)).Skip(1)];

    /// <summary>0, then the pieces collected in all at each level.</summary>
    public static List<int> Thresholds(this DataTable<DRCollectReward> rows, int collectType) =>
        [.. Sums(0, rows.Where(row => row.CollectType == collectType).Select(static row => row.NeedFish))];

    /// <summary>0, then each step's own score: these are no sums.</summary>
    public static List<int> Thresholds(this DataTable<DRStreakStormScoreReward> rows) => [0, .. rows.Select(static row => row.NeedScores)];

    /// <summary>Where a streak falls to when a level is lost.</summary>
    public static int SafeLevel(this DataTable<DRStreakWinReward> rows, int streak) =>
        rows.LastOrDefault(row => row.SafeZone == 1 && row.WinCount <= streak)?.WinCount ?? 0;

    /// <summary>The gifts of one calendar; the first is round 1.</summary>
    public static List<DRTotalDays> OfRound(this DataTable<DRTotalDays> rows, int round) =>
        [.. rows.Where(row => row.TotalDays > CalendarDays * (round - 1) && row.TotalDays <= CalendarDays * round).Take(GiftsInCalendar)];

    private static IEnumerable<int> Sums(int sum, IEnumerable<int> steps)
    {
        yield return sum;
        foreach (var step in steps) yield return sum += step;
    }
}
