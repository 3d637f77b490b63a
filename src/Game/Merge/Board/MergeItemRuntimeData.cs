namespace Merge;

/// <summary>What keeps a thing in its bubble: until when, and the coins that free it.</summary>
public sealed class MergeBubbleRuntimeData
{
    private MergeBubbleRuntimeData(long expireSeconds, int needCoin)
    {
        ExpireSeconds = expireSeconds;
        NeedCoin = needCoin;
    }

    /// <summary>Unix seconds.</summary>
    public long ExpireSeconds { get; }

    public int NeedCoin { get; }

    public static MergeBubbleRuntimeData? Create(long expireSeconds, int needCoin) =>
        expireSeconds >= 1 && needCoin >= 1 ? new(expireSeconds, needCoin) : null;
}

/// <summary>A thing of the board. It is itself, not its values: no two places hold the same record.</summary>
public sealed class MergeItemRuntimeData
{
    private MergeItemRuntimeData(int itemId, MergeItemType itemType, int level, MergeBubbleRuntimeData? bubble)
    {
        ItemId = itemId;
        ItemType = itemType;
        Level = level;
        BubbleState = bubble;
    }

    public int ItemId { get; }

    public MergeItemType ItemType { get; }

    public int Level { get; }

    public MergeBubbleRuntimeData? BubbleState { get; }

    public bool IsBubble => BubbleState is not null;

    public static MergeItemRuntimeData? Create(int itemId, MergeItemType itemType, int level) =>
        itemId >= 1 && level >= 1 && itemType != MergeItemType.Invalid && Enum.IsDefined(itemType)
            ? new(itemId, itemType, level, null)
            : null;

    /// <summary>A new thing of that kind.</summary>
    public static MergeItemRuntimeData? Create(DRBrioMergeItems row) =>
        Create(row.Id, (MergeItemType)row.ItemType, row.Level);

    /// <summary>Only the first chain comes in bubbles.</summary>
    public static MergeItemRuntimeData? CreateWithBubble(int itemId, MergeItemType itemType, int level,
        long expireSeconds, int needCoin) =>
        itemType == MergeItemType.A && itemId >= 1 && level >= 1
        && MergeBubbleRuntimeData.Create(expireSeconds, needCoin) is { } bubble
            ? new(itemId, itemType, level, bubble)
            : null;

    public MergeItemRuntimeData GetItemWithoutBubble() => IsBubble ? new(ItemId, ItemType, Level, null) : this;
}
