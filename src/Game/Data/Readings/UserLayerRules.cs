namespace LumoGame;

/// <summary>The thresholds by which players are sorted into layers.</summary>
public static class UserLayerRules
{
    /// <summary>
    /// The row of an active day: the one with that id, else the last day before it, else the first day.
    /// </summary>
    public static DRUserLayer? ForDay(this DataTable<DRUserLayer> rows, int day) =>
        rows.Find(day) ?? rows.Where(row => row.Day <= day).MaxBy(row => row.Day) ?? rows.MinBy(row => row.Day);
}
