/*
 * Answers questions about the table of things from lookups built once the table has passed
 * MergeItemRules. Validate must succeed first: until then the Try methods find nothing, while
 * CreateNextMergeItem, CreateMergeExtraItems and IsMaxLevel throw. The field things doubles as the
 * sign that validation succeeded. The lookups rely on what the rules guarantee, so loosening a
 * rule can break the code here.
 */
namespace Merge;

/// <param name="table">The game's own unless another is given.</param>
public sealed class MergeItemCatalog(DataTable<DRBrioMergeItems>? table = null) : IMergeItemCatalog
{
    private readonly Dictionary<MergeItemType, int> maxItemLevels = [];
    private readonly Dictionary<(MergeItemType Type, int Level), DRBrioMergeItems> byLevel = [];
    private readonly Dictionary<int, MergeExtraItemAmount[]> extraItems = [];
    private DataTable<DRBrioMergeItems>? things;

    /// <summary>0 until the table was found sound.</summary>
    public int ExpiredBubbleReplacementItemId => byLevel.GetValueOrDefault((MergeItemType.C, 1))?.Id ?? 0;

    /// <summary>A table that is refused is told in the log, and nothing can be asked of it.</summary>
    public bool Validate()
    {
        // Emptied before the check, so a refused table leaves no answers from an earlier, accepted
        // one.
        things = null;
        maxItemLevels.Clear();
        byLevel.Clear();
        extraItems.Clear();
        var rows = table ?? GameEntry.DataTable.Rows<DRBrioMergeItems>();
        // Faults is lazy, so checking ends at the first fault and only that one is logged.
        if (MergeItemRules.Faults(rows).FirstOrDefault() is { } fault)
        {
            Log.Warning($"[MergeItemCatalog] The table of things is refused: {fault}");
            return false;
        }
        foreach (var row in rows)
        {
            var type = (MergeItemType)row.ItemType;
            // Add throws on a second row with the same chain and level; for chains A to D the
            // rules have already ruled that out.
            byLevel.Add((type, row.Level), row);
            maxItemLevels[type] = Math.Max(row.Level, maxItemLevels.GetValueOrDefault(type));
            // A blank text parses to an empty array, so things without extras get an entry too.
            // That lets CreateMergeExtraItems treat a missing entry as an unknown id.
            if (MergeExtraItemAmount.TryParse(row.ExtraItem, out var amounts, out _)) extraItems.Add(row.Id, amounts);
        }
        // Set last, so that the catalog counts as ready only when its lookups are full.
        things = rows;
        return true;
    }

    public bool TryGetDefinition(int itemId, [NotNullWhen(true)] out DRBrioMergeItems? definition) =>
        (definition = things?.Find(itemId)) is not null;

    public bool TryCreateRuntimeItem(int itemId, [NotNullWhen(true)] out MergeItemRuntimeData? item) =>
        (item = TryGetDefinition(itemId, out var row) ? MergeItemRuntimeData.Create(row) : null) is not null;

    public MergeItemRuntimeData? CreateNextMergeItem(MergeItemRuntimeData currentItem)
    {
        if (things is null) throw new InvalidOperationException(ItemMessages.NextLevelTooEarly);
        // Looks for the same chain one level up: a3 gives a4, and the top thing finds no row and
        // gives null. The checked addition throws at the largest int instead of wrapping round.
        return byLevel.GetValueOrDefault((currentItem.ItemType, checked(currentItem.Level + 1))) is { } row
            ? MergeItemRuntimeData.Create(row)
            : null;
    }

    public IReadOnlyList<MergeItemRuntimeData> CreateMergeExtraItems(MergeItemRuntimeData mergedItem)
    {
        if (things is null) throw new InvalidOperationException(ItemMessages.ExtrasTooEarly);
        if (!extraItems.TryGetValue(mergedItem.ItemId, out var amounts))
            throw new InvalidOperationException(ItemMessages.NoResultToExtend(mergedItem.ItemId));
        // Counts are spelled out into single things: "701:1,801:2" gives 701, 801, 801, each
        // created separately.
        return [.. amounts.SelectMany(static amount => Enumerable.Repeat(amount.ItemId, amount.Count)).Select(id =>
            TryCreateRuntimeItem(id, out var item)
                ? item
                : throw new InvalidOperationException(ItemMessages.NoExtraItem(mergedItem.ItemId, id)))];
    }

    public MergeItemType? ResolveItemType(int itemId) =>
        TryGetDefinition(itemId, out var row) ? (MergeItemType)row.ItemType : null;

    public bool IsMaxLevel(MergeItemRuntimeData item)
    {
        if (!maxItemLevels.TryGetValue(item.ItemType, out var most))
            throw new InvalidOperationException(ItemMessages.NoTopLevel(item.ItemType));
        // With 8 as the top level, 7 is false, 8 is true and 9 throws, since such a thing can't
        // come from this table.
        return item.Level <= most
            ? item.Level == most
            : throw new InvalidOperationException(ItemMessages.AboveTopLevel(item, most));
    }
}
