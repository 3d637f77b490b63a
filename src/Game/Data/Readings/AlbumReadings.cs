namespace LumoGame;

/// <summary>How the album is put together from its tables.</summary>
public static class AlbumReadings
{
    /// <summary>
    /// The pages of a volume or the cards of a page: one walk down the table, which ends at an id that is missing or
    /// out of order.
    /// </summary>
    public static List<T> InOrder<T>(this DataTable<T> rows, int[] ids) where T : DataRow, new()
    {
        var found = new List<T>();
        foreach (var row in rows)
            if (found.Count < ids.Length && row.Id == ids[found.Count]) found.Add(row);
        return found;
    }

    public static DRCardNew? RuleFor(this DataTable<DRCardNew> rows, int collectedCards) =>
        rows.LastOrDefault(row => row.CardCount <= collectedCards);
}
