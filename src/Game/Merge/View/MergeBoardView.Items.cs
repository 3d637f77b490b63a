/*
 * Answers touches and game events with motion: a press lifts a thing, a drag carries it in Air and
 * raises a twin beneath it, and flights, pops and leaning hints show what came of a move. Callers
 * name a thing by row and column of the whole board or by view id, and Find turns either into a
 * live view. Positions on the board are in cells and are multiplied by Side for the nodes. The
 * steps share dragged, lifted, hinted and selected, so a drag must run from TryBeginItemDrag
 * through UpdateItemDrag to EndItemDrag, with LetGo once the finger is gone.
 */
namespace Merge;

/// <summary>Single things: what the finger does to them, and how they come to their cells.</summary>
public sealed partial class MergeBoardView
{
    private const float Side = MergeItemView.Side;

    /// <summary>What a merge leaves beside its result springs off faster than what comes from afar.</summary>
    private const float LeftoverSpeed = 1.5f;

    /// <summary>So far, in cells, two things lean towards each other to say that they can be merged.</summary>
    private const float LeanDistance = .12f;

    /// <summary>
    /// lifted holds one thing at a time: first the one under the press, later the twin beneath a
    /// dragged thing. dragged is set from TryBeginItemDrag until EndItemDrag.
    /// </summary>
    private MergeItemView? dragged, lifted;
    private (MergeItemView One, MergeItemView Other)? hinted;
    private MergeCellCoordinate? selected;

    /// <summary>
    /// Built anew on each use, so it follows VisibleStartRow. A cell measures 1 and has no gap, so
    /// positions count in cells from the middle: with seven columns the first one's middle lies at
    /// x = (1 - 7) / 2 = -3.
    /// </summary>
    private MergeBoardLayout Layout => new(Columns, RowsInSight, VisibleStartRow, 1, 0);

    public bool TryShowSelection(int row, int column)
    {
        // Cleared first, so asking for a cell out of sight leaves nothing selected instead of the
        // old choice.
        ClearSelection();
        if (!IsInSight(row, column)) return false;
        selected = new MergeCellCoordinate(row, column);
        Pick.LocalPosition = PlaceOf(row, column);
        Pick.Active = true;
        return true;
    }

    public bool IsCellSelected(int row, int column) => selected == new MergeCellCoordinate(row, column);

    public void ClearSelection() => (selected, Pick.Active) = (null, false);

    public bool TryPlayItemClickAnimation(int row, int column)
    {
        if (!IsResting(row, column, out var item)) return false;
        ClearIdleMergeGuide();
        item.Tap();
        return true;
    }

    public void LiftItem(int row, int column)
    {
        if (!IsResting(row, column, out var item)) return;
        ClearIdleMergeGuide();
        lifted = item;
        item.Lift();
    }

    /// <summary>The finger is gone. A thing that it has neither tapped nor taken along falls back.</summary>
    public void LetGo()
    {
        if (lifted.Alive() && lifted.IsLifted) lifted.Settle();
        lifted = null;
    }

    public bool TryBeginItemDrag(int row, int column, Vector2 position, float scaleMultiplier)
    {
        if (scaleMultiplier <= 0 || dragged.Alive() || !Find(row, column, out var item) || Flights.Carries(item)) return false;
        // Read before UpdateItemDrag overwrites the position, so that GlideFrom can start at the
        // old place and not at the finger.
        var start = item.Node.LocalPosition;
        dragged = item;
        item.Calm();
        // Must be set before UpdateItemDrag below: IsResting rejects a moving thing, so the
        // dragged one cannot be taken for its own twin.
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
        // The nearest cell counts: with seven columns, x = -2.4 lies 0.6 cells past the first
        // column's middle and rounds to column 1. An empty cell, or a thing that moves or would
        // not merge, gives null.
        var twin = Layout.TryGetDropCell(position, out var row, out var column) && IsResting(row, column, out var item) && AreTwins(item, dragged) ? item : null;
        // Over the same twin nothing starts again; otherwise the former one is let go before the
        // next one rises. On the first call of a drag this also releases the thing that the press
        // had lifted.
        if (twin == lifted) return;
        LetGo();
        lifted = twin;
        if (twin.Alive()) twin.Lift();
    }

    public void EndItemDrag()
    {
        if (!dragged.Alive()) return;
        var item = dragged;
        // Forgotten before PutDown, so by then no drag counts as running. A raised twin stays in
        // lifted until LetGo.
        dragged = null;
        item.IsHidden = false;
        PutDown(item);
    }

    public bool TryGetDropCellCoordinate(Vector2 position, out int row, out int column)
    {
        (row, column) = (-1, -1);
        return shown is not null && Layout.TryGetDropCell(position, out row, out column);
    }

    /// <summary>
    /// OutQuad starts fast and slows towards the end. When Find fails, completed is not passed on,
    /// so the caller has to go on by itself.
    /// </summary>
    public bool TryPlayItemMotion(int targetRow, int targetColumn, Vector2 start, float duration, float startScale, float endScale, Action? completed) =>
        Find(targetRow, targetColumn, out var item) && Flights.Move(item, start, duration, Ease.OutQuad, startScale, endScale, completed);

    /// <summary>
    /// InQuad gathers speed towards the end, as if the thing were drawn in.
    /// </summary>
    public bool TryPlayItemAbsorption(int targetRow, int targetColumn, Vector2 start, float duration, float startScale, float endScale, Action? completed) =>
        Find(targetRow, targetColumn, out var item) && Flights.Move(item, start, duration, Ease.InQuad, startScale, endScale, completed);

    /// <summary>
    /// 0 and 1 stand where TryPlayMergeSpawnedItem passes its delay and its speed: no wait and the
    /// plain pace.
    /// </summary>
    public bool TryPlaySpawnedItemFromPosition(int viewId, Vector2 start, Action? completed) =>
        Find(viewId, out var item) && Flights.Spawn(item, start, 0, 1, completed);

    /// <summary>
    /// PlaceOf answers in node units, so dividing by Side gives the start in cells. A leftover
    /// bound for the merge's own cell is refused, as it has no way to fly.
    /// </summary>
    public bool TryPlayMergeSpawnedItem(int mergeRow, int mergeColumn, int targetRow, int targetColumn, float startDelay, Action? completed) =>
        (mergeRow, mergeColumn) != (targetRow, targetColumn) && IsInSight(mergeRow, mergeColumn) && Find(targetRow, targetColumn, out var item)
        && Flights.Spawn(item, PlaceOf(mergeRow, mergeColumn) / Side, startDelay, LeftoverSpeed, completed);

    public bool TryPlaySpawnedItemLandingFromPosition(int viewId, Vector2 landingStart, Action? completed) =>
        Find(viewId, out var item) && Flights.Land(item, landingStart, completed);

    public void CompleteSpawnedItemLanding(int viewId)
    {
        if (!Find(viewId, out var item)) return;
        item.IsHidden = false;
        Flights.Finish(viewId);
    }

    public bool TryPlayMergeResultAnimation(int targetRow, int targetColumn, float duration, Action? completed)
    {
        // Checked before the effect, so a refusal shows nothing and leaves completed uncalled.
        if (duration <= 0 || !Find(targetRow, targetColumn, out var item)) return false;
        PlayEffect(MergeEffectType.ItemMerge, PlaceOf(targetRow, targetColumn));
        pop.Play(item, duration, completed);
        return true;
    }

    public void CompleteMergePresentationImmediately()
    {
        Flights.FinishAll();
        pop.End();
    }

    public bool TryPlayBubbleBreakEffect(int row, int column) => TryPlayEffect(MergeEffectType.BubbleBreak, row, column);

    public bool TryPlayObstacleBreakEffect(int row, int column)
    {
        if (!TryPlayEffect(MergeEffectType.ObstacleBreak, row, column)) return false;
        // Shake counts rows from the lowest in sight: with VisibleStartRow 4, board row 6 becomes
        // 2.
        cells?.Shake(row - VisibleStartRow, column);
        // A cell with nothing in it is no failure, for the break itself has been shown.
        if (Find(row, column, out var freed)) freed.Settle(isNew: true);
        return true;
    }

    public bool TryShowIdleMergeGuide(int sourceRow, int sourceColumn, int targetRow, int targetColumn)
    {
        if (!IsAtRest || !Find(sourceRow, sourceColumn, out var one) || !Find(targetRow, targetColumn, out var other) || one == other) return false;
        ClearIdleMergeGuide();
        // Normalized, so the lean is as long at any distance: towards a thing three cells to the
        // right it is (.12, 0) * Side, and the other leans by the opposite. The same thing twice
        // was refused above, as it would give no direction.
        var way = Vector2.Normalize(other.Node.LocalPosition - one.Node.LocalPosition) * LeanDistance * Side;
        one.Beckon(way);
        other.Beckon(-way);
        hinted = (one, other);
        return true;
    }

    public void ClearIdleMergeGuide()
    {
        if (hinted is not var (one, other)) return;
        hinted = null;
        // Either thing may be gone since the hint began, so each is checked by itself.
        if (one.Alive()) one.Calm();
        if (other.Alive()) other.Calm();
    }

    public bool TrySetItemOverlayHidden(int row, int column, bool hidden) => Find(row, column, out var item) && Hide(item, hidden);

    public bool TrySetItemOverlayHidden(int viewId, bool hidden) => Find(viewId, out var item) && Hide(item, hidden);

    /// <summary>In the world: the upper edge of what lies in a cell.</summary>
    public bool TryGetItemTop(int row, int column, out Vector2 position)
    {
        position = Find(row, column, out var item) ? item.Top : default;
        return item.Alive();
    }

    /// <summary>In the world: the middle and the size of the square in which a thing is drawn.</summary>
    public bool TryGetItemPlace(int row, int column, out Vector2 position, out Vector2 size)
    {
        (position, size) = Find(row, column, out var item) ? (item.Node.WorldPosition, Square(item.Node.Scale)) : default;
        return item.Alive();
    }

    public bool TryGetCellPlace(int row, int column, out Vector2 position, out Vector2 size)
    {
        var found = IsInSight(row, column);
        (position, size) = found ? (Rows.ToWorld(PlaceOf(row, column)), Square(1)) : default;
        return found;
    }

    public bool TryGetCellCoordinate(Vector2 position, out int row, out int column)
    {
        (row, column) = (-1, -1);
        return shown is not null && Layout.TryGetCell(position, out row, out column);
    }

    public bool IsBubble(int row, int column) => Find(row, column, out var item) && item.Data is { IsBubble: true };

    /// <summary>From the world to the board's own space.</summary>
    public Vector2 ToBoard(Vector2 world) => Stage.ToLocal(world) / Side;

    internal void PutDown(MergeItemView item) => items.PutDown(item);

    /// <summary>
    /// contents is read by the board's row, but the place by the row in sight, hence the
    /// subtraction. The cell's obstacle has a say here, unlike in PlaceOf.
    /// </summary>
    internal (Vector2 Place, float Scale) RestIn(MergeCellCoordinate cell) =>
        MergeCells.RestIn(cell.RowIndex - VisibleStartRow, cell.ColumnIndex, contents[cell.RowIndex, cell.ColumnIndex].ObstacleType);

    /// <summary>
    /// A hint needs the whole board quiet: one flight anywhere is enough to forbid it.
    /// </summary>
    private bool IsAtRest => IsPresented && !dragged.Alive() && !advance.IsPlaying && !Flights.Any && !pop.IsPlaying;

    /// <summary>
    /// Milder than IsAtRest: it does not ask about flights, pops or drags elsewhere, so one thing
    /// can answer the finger while another is under way.
    /// </summary>
    private bool IsResting(int row, int column, [NotNullWhen(true)] out MergeItemView? item) =>
        Find(row, column, out item) && IsPresented && !item.IsMoving && !advance.IsPlaying;

    /// <summary>They would merge, so the one that lies there rises to meet the other.</summary>
    private static bool AreTwins(MergeItemView one, MergeItemView other) =>
        one is { IsCovered: false, Data: { IsBubble: false, IsMaxLevel: false } a } && other.Data is { IsBubble: false } b && (a.ItemType, a.Level) == (b.ItemType, b.Level);

    private static bool Hide(MergeItemView item, bool hidden)
    {
        // Only the step from hidden to shown settles a thing; showing one that is already visible
        // does not. The result is true either way, so callers learn just whether the thing was
        // found.
        var back = item.IsHidden && !hidden;
        item.IsHidden = hidden;
        if (back) item.Settle();
        return true;
    }

    private bool TryPlayEffect(MergeEffectType type, int row, int column)
    {
        if (!IsPresented || !IsInSight(row, column)) return false;
        PlayEffect(type, PlaceOf(row, column));
        return true;
    }

    /// <summary>
    /// Asks as if the obstacle were Normal, so the answer does not change with what covers the
    /// cell.
    /// </summary>
    private Vector2 PlaceOf(int row, int column) => MergeCells.RestIn(row - VisibleStartRow, column, MergeObstacleType.Normal).Place;

    private Vector2 Square(float scale) => Stage.VectorToWorld(new Vector2(Side * scale));

    /// <summary>
    /// Leave the column out to ask about a row alone. With VisibleStartRow 4 and six rows in sight,
    /// rows 4 to 9 pass and row 10 does not.
    /// </summary>
    private bool IsInSight(int row, int column = 0) => shown is not null && row >= VisibleStartRow && row < VisibleStartRow + RowsInSight && column is >= 0 and < Columns;

    private bool Find(int row, int column, [NotNullWhen(true)] out MergeItemView? item) => (item = items.In(row, column)).Alive();

    /// <summary>
    /// A view that has no cell counts as not found, even when its id is known.
    /// </summary>
    private bool Find(int viewId, [NotNullWhen(true)] out MergeItemView? item) => (item = items.Find(viewId)).Alive() && item.Cell is not null;
}
