/*
 * Ends bubbles in three ways: one cell's thing is freed, one cell's bubble becomes a gem, or all
 * expired ones become gems at once. Each way finds its cells first, writes them through
 * ReplaceCellItem and then calls Tell once. Cells under an obstacle are passed over. GemsFor makes
 * the gems when many are needed, here and for the rows that TryAdvanceViewport leaves behind.
 */
namespace Merge;

/// <summary>
/// Bubbles burst into a gem, or let their thing go. When, and for how much, is the caller's business.
/// </summary>
public sealed partial class MergeBoardModel
{
    /// <summary>
    /// The expiry second itself counts: a bubble that lasts until 100 has expired at 100, but not
    /// at 99. Without an item or a bubble the comparison is with null, which gives false.
    /// </summary>
    public static bool IsBubbleExpired(MergeItemRuntimeData? item, long nowUnixSeconds) =>
        nowUnixSeconds >= item?.BubbleState?.ExpireSeconds;

    public bool TryGetBubbleCell(int row, int column, [NotNullWhen(true)] out MergeCellRuntimeData? bubbleCell) =>
        (bubbleCell = GetCell(row, column) is { HasObstacle: false, Item.IsBubble: true } cell ? cell : null)
            is not null;

    public bool TryUnlockBubbleItem(int row, int column)
    {
        if (!TryGetBubbleCell(row, column, out var cell)) return false;
        ReplaceCellItem(cell, cell.Item!.GetItemWithoutBubble());
        Tell(MergeBoardChangeSet.CreateBubbleRemoval(row, column));
        return true;
    }

    public bool TryConvertBubbleToLevelOneDiamond(int row, int column, MergeItemRuntimeData? diamondItem)
    {
        if (!IsGem(diamondItem) || !TryGetBubbleCell(row, column, out var cell)) return false;
        ReplaceCellItem(cell, diamondItem);
        Tell(MergeBoardChangeSet.CreateBubbleRemoval(row, column));
        return true;
    }

    /// <summary>All that have expired, also out of sight, or none of them.</summary>
    public bool TryResolveExpiredBubbleItems(long nowUnixSeconds,
        Func<MergeItemRuntimeData, MergeItemRuntimeData?>? replacementFactory)
    {
        if (nowUnixSeconds <= 0 || replacementFactory is null) return false;
        // ToList fixes the cells before any is rewritten; the same query run again after the
        // writes would find gems instead of bubbles.
        var expired = (from column in Enumerable.Range(0, ColumnCount)
                       from row in Enumerable.Range(0, RowCount)
                       let cell = RuntimeData.Cells[row, column]
                       where !cell.HasObstacle && IsBubbleExpired(cell.Item, nowUnixSeconds)
                       select cell).ToList();
        // All gems are made before the first write, so one bad answer from the factory leaves
        // every bubble as it was.
        if (expired.Count == 0
            || GemsFor(expired.Select(static cell => cell.Item!), replacementFactory) is not { } gems) return false;
        foreach (var (cell, gem) in expired.Zip(gems)) ReplaceCellItem(cell, gem);
        var cells = expired.ConvertAll(static cell => cell.Coordinate);
        Tell(MergeBoardChangeSet.Create(cells, reserveChanged: false, cells, null));
        return true;
    }

    private static bool IsGem([NotNullWhen(true)] MergeItemRuntimeData? item) =>
        item is { IsBubble: false, ItemType: MergeItemType.C, Level: 1 };

    /// <summary>
    /// The things themselves, with a new gem for each bubble; none if the factory gives anything else.
    /// </summary>
    private static List<MergeItemRuntimeData>? GemsFor(IEnumerable<MergeItemRuntimeData> items,
        Func<MergeItemRuntimeData, MergeItemRuntimeData?> replacementFactory)
    {
        var results = new List<MergeItemRuntimeData>();
        foreach (var item in items)
        {
            var result = item.IsBubble ? replacementFactory(item) : item;
            // Contains compares references, so a factory that gives the same gem twice is refused:
            // two bubbles need two records. Things without a bubble pass through as they are.
            if (item.IsBubble && !IsGem(result) || results.Contains(result!)) return null;
            results.Add(result!);
        }
        return results;
    }
}
