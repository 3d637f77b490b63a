/*
 * Gathers what a merge makes and checks it before the board is touched. TryMergeItems calls
 * CheckNextLevel first, then builds this record and calls Check; only after that does CommitMerge
 * write. Both checks throw instead of returning a result, so a wrong product ends the merge with
 * every cell unchanged.
 */
namespace Merge;

/// <summary>All that one merge makes. Each thing has to be a record of its own.</summary>
internal sealed record MergeProducts(MergeItemRuntimeData MergedItem, MergeItemRuntimeData? BubbleItem,
    IReadOnlyList<MergeItemRuntimeData> ExtraItems)
{
    /// <summary>What looks for a free cell, in this order.</summary>
    public IEnumerable<MergeItemRuntimeData> Others => BubbleItem is null ? ExtraItems : ExtraItems.Prepend(BubbleItem);

    /// <summary>
    /// The tuples compare values, while != compares references: the same id, type and level, but in
    /// a record of its own.
    /// </summary>
    private bool IsCopyInBubble =>
        BubbleItem is { IsBubble: true, ItemType: MergeItemType.A } && BubbleItem != MergedItem
        && (BubbleItem.ItemId, BubbleItem.ItemType, BubbleItem.Level) == (MergedItem.ItemId, MergedItem.ItemType,
            MergedItem.Level);

    public static void CheckNextLevel(MergeItemRuntimeData target, MergeItemRuntimeData merged)
    {
        if (merged.ItemType != target.ItemType || merged.Level != target.Level + 1)
            throw new InvalidOperationException(BoardMessages.NotNextLevel(target, merged));
    }

    public void Check(MergeItemRuntimeData source, MergeItemRuntimeData target)
    {
        if (BubbleItem is not null && (!IsCopyInBubble || BubbleItem == source || BubbleItem == target))
            throw new InvalidOperationException(BoardMessages.WrongBubble);
        if (ExtraItems is null) throw new InvalidOperationException(BoardMessages.NoExtras);

        // Contains goes by reference: two extras of the same kind pass, but the same record twice
        // doesn't, nor does either of the two things being merged. A null bubble in the list
        // matches nothing, as extra is never null here.
        List<MergeItemRuntimeData?> known = [BubbleItem, MergedItem, source, target];
        for (var i = 0; i < ExtraItems.Count; i++)
        {
            if (ExtraItems[i] is not { } extra) throw new InvalidOperationException(BoardMessages.ExtraMissing(i));
            if (extra.IsBubble || known.Contains(extra))
                throw new InvalidOperationException(BoardMessages.ExtraNotOfItsOwn(i));
            known.Add(extra);
        }
    }
}
