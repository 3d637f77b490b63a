/*
 * Marks a chosen cell and carries a thing along with the finger. A drag runs from TryBeginItemDrag
 * through UpdateItemDrag to EndItemDrag, and dragged, set for that span, bars a second one. Each
 * move looks for a twin in the nearest cell, and Invite keeps one at most raised.
 */
namespace Merge;

/// <summary>What the finger does to things: it chooses and drags them.</summary>
public sealed partial class MergeBoardView
{
    private MergeItemView? dragged, twin;
    private MergeCellCoordinate? selected;

    public bool TryShowSelection(int row, int column)
    {
        // Comes first, so a refused cell still ends the old selection.
        ClearSelection();
        if (!IsInSight(row, column)) return false;
        selected = new MergeCellCoordinate(row, column);
        Pick.LocalPosition = PlaceOf(row, column);
        Pick.Active = true;
        return true;
    }

    public bool IsCellSelected(int row, int column) => selected == new MergeCellCoordinate(row, column);

    public void ClearSelection()
    {
        selected = null;
        Pick.Active = false;
    }

    public bool TryPlayItemClickAnimation(int row, int column)
    {
        if (!IsAtRest || !Find(row, column, out var item)) return false;
        ClearIdleMergeGuide();
        item.Tap();
        return true;
    }

    public bool TryBeginItemDrag(int row, int column, Vector2 position, float scaleMultiplier)
    {
        if (scaleMultiplier <= 0 || dragged.Alive() || !Find(row, column, out var item) || Flights.Carries(item))
            return false;
        // Kept for GlideFrom, because UpdateItemDrag puts the node under the finger at once.
        var start = item.Node.LocalPosition;
        dragged = item;
        item.Calm();
        // Set before UpdateItemDrag, whose test of IsMoving keeps the thing from being its own
        // twin.
        item.IsMoving = true;
        item.Node.SetParent(Air, keepWorld: false);
        item.Node.Scale *= scaleMultiplier;
        UpdateItemDrag(position);
        item.GlideFrom(start);
        return true;
    }

    public void UpdateItemDrag(Vector2 position)
    {
        if (!dragged.Alive()) return;
        dragged.Node.LocalPosition = position * Side;
        Invite(Layout.TryGetDropCell(position, out var row, out var column) && Find(row, column, out var item)
            && !item.IsMoving && AreTwins(item, dragged)
            ? item
            : null);
    }

    public void EndItemDrag()
    {
        if (!dragged.Alive()) return;
        var item = dragged;
        dragged = null;
        // Lowers the twin before the thing is put down, as no later move would do it.
        Invite(null);
        item.IsHidden = false;
        PutDown(item);
    }

    public bool TryGetDropCellCoordinate(Vector2 position, out int row, out int column)
    {
        (row, column) = (-1, -1);
        return shown is not null && Layout.TryGetDropCell(position, out row, out column);
    }

    /// <summary>What lies under its like rises to meet it.</summary>
    private void Invite(MergeItemView? item)
    {
        // The pointer may move many times over one cell; the twin is told only when it changes.
        if (item == twin) return;
        if (twin.Alive()) twin.Invite(false);
        twin = item;
        if (item.Alive()) item.Invite(true);
    }

    /// <summary>They would merge.</summary>
    private static bool AreTwins(MergeItemView one, MergeItemView other) =>
        one is { IsCovered: false, Data: { IsBubble: false, IsMaxLevel: false } a }
        && other.Data is { IsBubble: false } b && (a.ItemType, a.Level) == (b.ItemType, b.Level);
}
