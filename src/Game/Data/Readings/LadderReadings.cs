namespace LumoGame;

/// <summary>The steps of the events that lead over many days.</summary>
public static class LadderReadings
{
    /// <summary>The crowns that reach each grade; the count begins at 1.</summary>
    public static IEnumerable<int> CrownTotals(this IEnumerable<DRPassReward> rows)
    {
        var total = 1;
        foreach (var row in rows) yield return total += row.NeedCrown;
    }

    /// <summary>Where a streak falls to when a level is lost.</summary>
    public static int SafeLevel(this IEnumerable<DRStreakWinReward> rows, int streak) =>
        rows.LastOrDefault(row => row.SafeZone == 1 && row.WinCount <= streak)?.WinCount ?? 0;

    /// <summary>The gifts of one calendar; the first is round 1.</summary>
    public static IEnumerable<DRTotalDays> OfRound(this IEnumerable<DRTotalDays> rows, int round) => rows
        .Where(row => (row.TotalDays - 1) / DailyLoginManager.TOTAL_DAYS == round - 1)
        .Take(DailyLoginManager.TOTAL_REWARD_COUNT);
}
