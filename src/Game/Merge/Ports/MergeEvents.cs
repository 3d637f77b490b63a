/*
 * Carries three happenings on the board to the listeners of the event system: a merge, a tap on a
 * bubble and a tap on a thing that may be sold. Each class takes an instance from ReferencePool in
 * its Create and fills it there, since the setters are private. Clear puts the properties back to
 * their defaults, so an instance that is used again brings nothing over from its last event. A
 * property added to a class therefore has to be set in Create and reset in Clear as well.
 */
namespace Merge;

/// <summary>Two things have become one.</summary>
public sealed class MergeItemMergedEventArgs : FrameworkEventArgs<MergeItemMergedEventArgs>
{
    public int ShopId { get; private set; }

    public int ItemId { get; private set; }

    public MergeItemType ItemType { get; private set; }

    public int MergedLevel { get; private set; }

    public MergeCellCoordinate SourceCoordinate { get; private set; }

    /// <summary>Where the result lies.</summary>
    public MergeCellCoordinate TargetCoordinate { get; private set; }

    public static MergeItemMergedEventArgs Create(int shopId, MergeItemRuntimeData mergedItem,
        MergeCellCoordinate source, MergeCellCoordinate target)
    {
        var args = ReferencePool.Acquire<MergeItemMergedEventArgs>();
        args.ShopId = shopId;
        // Id, type and level are copied out of the record, so the event keeps what they were at
        // the merge even if the record changes later.
        args.ItemId = mergedItem.ItemId;
        args.ItemType = mergedItem.ItemType;
        args.MergedLevel = mergedItem.Level;
        args.SourceCoordinate = source;
        args.TargetCoordinate = target;
        return args;
    }

    public override void Clear()
    {
        ShopId = 0;
        ItemId = 0;
        ItemType = MergeItemType.Invalid;
        MergedLevel = 0;
        SourceCoordinate = TargetCoordinate = default;
    }
}

/// <summary>The player has tapped a thing in its bubble.</summary>
public sealed class MergeBubbleClickedEventArgs : FrameworkEventArgs<MergeBubbleClickedEventArgs>
{
    public int ShopId { get; private set; }

    public MergeCellCoordinate Coordinate { get; private set; }

    /// <summary>The thing's top, where the popup points.</summary>
    public Vector2 AnchorWorldPosition { get; private set; }

    public static MergeBubbleClickedEventArgs Create(int shopId, MergeCellCoordinate coordinate,
        Vector2 anchorWorldPosition)
    {
        var args = ReferencePool.Acquire<MergeBubbleClickedEventArgs>();
        args.ShopId = shopId;
        args.Coordinate = coordinate;
        args.AnchorWorldPosition = anchorWorldPosition;
        return args;
    }

    public override void Clear()
    {
        ShopId = 0;
        Coordinate = default;
        AnchorWorldPosition = default;
    }
}

/// <summary>The player has tapped a thing that may be sold.</summary>
public sealed class MergeItemRecycleClickedEventArgs : FrameworkEventArgs<MergeItemRecycleClickedEventArgs>
{
    public int ShopId { get; private set; }

    public MergeCellCoordinate Coordinate { get; private set; }

    /// <summary>The record itself, so that the sale can see whether it still lies there.</summary>
    public MergeItemRuntimeData? Item { get; private set; }

    public Vector2 AnchorWorldPosition { get; private set; }

    public static MergeItemRecycleClickedEventArgs Create(int shopId, MergeCellCoordinate coordinate,
        MergeItemRuntimeData item, Vector2 anchorWorldPosition)
    {
        var args = ReferencePool.Acquire<MergeItemRecycleClickedEventArgs>();
        args.ShopId = shopId;
        args.Coordinate = coordinate;
        // The record goes along by reference, not as a copy: the sale compares it with what lies
        // in the cell by then.
        args.Item = item;
        args.AnchorWorldPosition = anchorWorldPosition;
        return args;
    }

    public override void Clear()
    {
        ShopId = 0;
        Coordinate = default;
        // Lets go of the record, so that an instance waiting in the pool doesn't keep a sold thing
        // in memory.
        Item = null;
        AnchorWorldPosition = default;
    }
}
