namespace LumoGame;

/// <summary>Sorts players into layers by how much they play.</summary>
public static class UserLayerRules
{
    /// <summary>The row of an active day: the one with that id, else the last day before it, else the first day.</summary>
    public static DRUserLayer? ForDay(this DataTable<DRUserLayer> rows, int day) =>
        rows.Find(day) ?? rows.Where(row => row.Day <= day).MaxBy(row => row.Day) ?? rows.MinBy(row => row.Day);

    /// <summary>1, or 2 and 3 for those who pass many levels on one day.</summary>
    public static int Layer(this DRUserLayer? row, int passedLevels) =>
        row is null ? 1 : passedLevels >= row.TycoonPassCount ? 3 : passedLevels >= row.HardcorePassCount ? 2 : 1;
}
