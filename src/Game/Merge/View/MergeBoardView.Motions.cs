/*
 * Plays what a merge, a spawn or a break looks like, and leans two things together as a hint.
 * Calls find their thing by board cell or view id and hand the motion to Flights or pop, along
 * with the caller's completed; when no thing is found, completed is not passed on. hinted keeps
 * the leaning pair until ClearIdleMergeGuide calms it.
 */
namespace Merge;

/// <summary>How things come to their cells, and what is played there.</summary>
public sealed partial class MergeBoardView
{
    /// <summary>What a merge leaves beside its result springs off faster than what comes from afar.</summary>
    private const float LeftoverSpeed = 1.5f;

    /// <summary>So far, in cells, two things lean towards each other to say that they can be merged.</summary>
    private const float LeanDistance = .12f;

    private (MergeItemView One, MergeItemView Other)? hinted;

    /// <summary>
    /// OutQuad is quick at first and slows as the motion ends.
    /// </summary>
    public bool TryPlayItemMotion(int targetRow, int targetColumn, Vector2 start, float duration, float startScale,
        float endScale, Action? completed) =>
        Find(targetRow, targetColumn, out var item)
        && Flights.Move(item, start, duration, Ease.OutQuad, startScale, endScale, completed);

    /// <summary>
    /// InQuad is slow at first and quickest at the end, the reverse of TryPlayItemMotion.
    /// </summary>
    public bool TryPlayItemAbsorption(int targetRow, int targetColumn, Vector2 start, float duration, float startScale,
        float endScale, Action? completed) =>
        Find(targetRow, targetColumn, out var item)
        && Flights.Move(item, start, duration, Ease.InQuad, startScale, endScale, completed);

    public bool TryPlaySpawnedItemFromPosition(int viewId, Vector2 start, Action? completed) =>
        Find(viewId, out var item) && Flights.Spawn(item, start, 0, 1, completed);

    /// <summary>
    /// The start is wanted in cells, hence the division by Side. Equal cells are refused, since
    /// nothing would have to fly.
    /// </summary>
    public bool TryPlayMergeSpawnedItem(int mergeRow, int mergeColumn, int targetRow, int targetColumn,
        float startDelay, Action? completed) =>
        (mergeRow, mergeColumn) != (targetRow, targetColumn) && IsInSight(mergeRow, mergeColumn)
        && Find(targetRow, targetColumn, out var item)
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
        // Tested before the effect plays, so a refusal leaves no trace on the board.
        if (duration <= 0 || !Find(targetRow, targetColumn, out var item)) return false;
        PlayEffect(MergeEffectType.ItemMerge, PlaceOf(targetRow, targetColumn));
        pop.Play(item, duration, completed);
        return true;
    }

    public void CompleteMergePresentationImmediately()
    {
        // Flights and the pop must both end, because IsAtRest refuses a hint while either runs.
        Flights.FinishAll();
        pop.End();
    }

    public bool TryPlayBubbleBreakEffect(int row, int column) =>
        TryPlayEffect(MergeEffectType.BubbleBreak, row, column);

    public bool TryPlayObstacleBreakEffect(int row, int column)
    {
        if (!TryPlayEffect(MergeEffectType.ObstacleBreak, row, column)) return false;
        // The row is counted from the lowest in sight: board row 9 with VisibleStartRow 5 is 4.
        cells?.Shake(row - VisibleStartRow, column);
        return true;
    }

    public bool TryShowIdleMergeGuide(int sourceRow, int sourceColumn, int targetRow, int targetColumn)
    {
        if (!IsAtRest || !Find(sourceRow, sourceColumn, out var one) || !Find(targetRow, targetColumn, out var other)
            || one == other) return false;
        ClearIdleMergeGuide();
        // Only the direction counts, not the distance: for a target two cells above, one leans by
        // (0, .12) * Side and the other by (0, -.12) * Side.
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
        // The things may have gone while the hint was shown.
        if (one.Alive()) one.Calm();
        if (other.Alive()) other.Calm();
    }

    public bool TrySetItemOverlayHidden(int row, int column, bool hidden) =>
        Find(row, column, out var item) && Hide(item, hidden);

    public bool TrySetItemOverlayHidden(int viewId, bool hidden) => Find(viewId, out var item) && Hide(item, hidden);

    private bool IsAtRest => IsPresented && !dragged.Alive() && !advance.IsPlaying && !Flights.Any && !pop.IsPlaying;

    /// <summary>
    /// True whichever way it is set, so the callers' answer tells only whether the thing was found.
    /// </summary>
    private static bool Hide(MergeItemView item, bool hidden)
    {
        item.IsHidden = hidden;
        return true;
    }

    private bool TryPlayEffect(MergeEffectType type, int row, int column)
    {
        if (!IsPresented || !IsInSight(row, column)) return false;
        PlayEffect(type, PlaceOf(row, column));
        return true;
    }
}
