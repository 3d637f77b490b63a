namespace Merge;

/// <summary>The table of things, once it has been found sound.</summary>
public interface IMergeItemCatalog
{
    /// <summary>The gem that a burst bubble leaves.</summary>
    int ExpiredBubbleReplacementItemId { get; }

    bool Validate();

    bool TryCreateRuntimeItem(int itemId, [NotNullWhen(true)] out MergeItemRuntimeData? item);

    /// <summary>None at the top of its chain.</summary>
    MergeItemRuntimeData? CreateNextMergeItem(MergeItemRuntimeData currentItem);

    /// <summary>What a merge leaves beside its result.</summary>
    IReadOnlyList<MergeItemRuntimeData> CreateMergeExtraItems(MergeItemRuntimeData mergedItem);

    bool TryGetDefinition(int itemId, [NotNullWhen(true)] out DRBrioMergeItems? definition);

    MergeItemType? ResolveItemType(int itemId);

    bool IsMaxLevel(MergeItemRuntimeData item);
}
