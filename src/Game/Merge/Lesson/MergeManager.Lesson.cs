namespace Merge;

/// <summary>How far the first merges have been taught.</summary>
public sealed partial class MergeManager
{
    public int NewPlayerGuideStep => Data?.mergeNewPlayerGuideStep ?? 0;

    public bool IsMergeNewPlayerGuideCompleted => false;

    /// <summary>The board takes only the drag that is being taught.</summary>
    public bool TrySetGuideInputRestriction(int sourceRowIndex, int sourceColumnIndex, int targetRowIndex, int targetColumnIndex, Action? onSourcePressed)
    {
        session?.Presenter.SetGuideInputRestriction(new(sourceRowIndex, sourceColumnIndex), new(targetRowIndex, targetColumnIndex), onSourcePressed);
        return session is not null;
    }

    public void ClearGuideInputRestriction() => session?.Presenter.ClearGuideInputRestriction();

    public bool TryGetGuidePairScreenPositions(int sourceRowIndex, int sourceColumnIndex, int targetRowIndex, int targetColumnIndex,
        out Vector2 source, out Vector2 sourceCellSize, out Vector2 target, out Vector2 targetCellSize)
    {
        source = sourceCellSize = target = targetCellSize = default;
        return session is not null && session.Input.TryGetCellPresentation(sourceRowIndex, sourceColumnIndex, out source, out sourceCellSize)
            && session.Input.TryGetCellPresentation(targetRowIndex, targetColumnIndex, out target, out targetCellSize);
    }
}
