namespace LumoGame;

/// <summary>What the numbers in item rows mean.</summary>
public static class DRExcelExtend
{
    private const int UnlimitedLives = 101;

    public static ItemCollectType GetItemCollectType(this DRItemCollection row) => (ItemCollectType)row.Id;

    public static ItemWayType GetItemWayType(this DRItem row) => (ItemWayType)row.Type;

    public static ItemShowStype GetItemShowStype(this DRItem row) => (ItemShowStype)row.Style;

    /// <summary>Whether a cell marks the item as endless for a time; lives say so themselves.</summary>
    public static bool HasInfiniteTag(this DRItem row) =>
        row.GetItemWayType() == ItemWayType.Time && row.Id != UnlimitedLives;

    /// <summary>Compares two owned items by group, then by priority; one without a row equals any other.</summary>
    public static int SortServerItemData(DRItem? a, DRItem? b)
    {
        if (a is null || b is null) return 0;
        return a.Group != b.Group ? a.Group - b.Group : a.Priority - b.Priority;
    }
}
