namespace Merge;

/// <summary>All that one merge makes. Each thing has to be a record of its own.</summary>
internal sealed record MergeProducts(MergeItemRuntimeData Merged, MergeItemRuntimeData? Bubble, IReadOnlyList<MergeItemRuntimeData> Extras)
{
    /// <summary>What looks for a free cell, in this order.</summary>
    public IEnumerable<MergeItemRuntimeData> Others => Bubble is null ? Extras : Extras.Prepend(Bubble);

    public static void CheckNextLevel(MergeItemRuntimeData target, MergeItemRuntimeData merged)
    {
        if (merged.ItemType != target.ItemType || merged.Level != target.Level + 1)
            throw new InvalidOperationException(Messages.Board.NotNextLevel(target, merged));
    }

    public void Check(MergeItemRuntimeData source, MergeItemRuntimeData target)
    {
        if (Bubble is not null && (!Bubble.IsBubble || Merged.ItemType != MergeItemType.A || Bubble.ItemType != MergeItemType.A
            || Bubble.ItemId != Merged.ItemId || Bubble.Level != Merged.Level || Bubble == Merged || Bubble == source || Bubble == target))
            throw new InvalidOperationException(Messages.Board.WrongBubble);
        if (Extras is null) throw new InvalidOperationException(Messages.Board.NoExtras);

        List<MergeItemRuntimeData?> known = [Bubble, Merged, source, target];
        for (var i = 0; i < Extras.Count; i++)
        {
            if (Extras[i] is not { } extra) throw new InvalidOperationException(Messages.Board.ExtraMissing(i));
            if (extra.IsBubble || known.Contains(extra)) throw new InvalidOperationException(Messages.Board.ExtraNotOfItsOwn(i));
            known.Add(extra);
        }
    }
}
