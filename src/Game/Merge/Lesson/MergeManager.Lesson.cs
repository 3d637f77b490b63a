namespace Merge;

/// <summary>How far the first merges have been taught.</summary>
public sealed partial class MergeManager
{
    public int NewPlayerGuideStep => Data?.mergeNewPlayerGuideStep ?? 0;

    public bool IsMergeNewPlayerGuideCompleted => false;

    /// <summary>The board takes only the drag that is being taught.</summary>
    public bool TrySetGuideInputRestriction(int sourceRowIndex, int sourceColumnIndex, int targetRowIndex, int targetColumnIndex, Action? onSourcePressed) =>
        false;

    public void ClearGuideInputRestriction() { }

    public bool TryGetGuidePairScreenPositions(int sourceRowIndex, int sourceColumnIndex, int targetRowIndex, int targetColumnIndex,
        out Vector2 source, out Vector2 sourceCellSize, out Vector2 target, out Vector2 targetCellSize)
    {
        source = sourceCellSize = target = targetCellSize = default;
        return false;
    }
}
