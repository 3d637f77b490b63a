namespace Merge;

/// <summary>
/// The six rows in sight. Positions are in the board's own space, one cell a unit, its middle at the origin.
/// What begins with Try tells whether it began; a begun animation calls its completion exactly once.
/// </summary>
public interface IMergeBoardView
{
    MergeExternalSpawnAnimationSettings ExternalSpawnAnimationSettings { get; }

    int VisibleStartRow { get; }

    int VisibleRowCount { get; }

    bool Initialize(MergeBoardViewData viewData, string shopAssetPrefix, MergeItemSpriteCache itemSpriteCache);

    void Render(MergeBoardViewData viewData);

    void RenderCells(MergeCellViewData[] changedCells);

    bool TryPlayViewportAdvance(IReadOnlyList<MergeBoardViewData> rowSteps, float rowDuration, float shakeAmplitude,
        Action<int>? rowStarted, Action? completed);

    void CompleteViewportAdvanceImmediately();

    bool TryPlaySpawnedItemFromPosition(int viewId, Vector2 start, Action? completed);

    bool TryPlaySpawnedItemLandingFromPosition(int viewId, Vector2 landingStart, Action? completed);

    void CompleteSpawnedItemLanding(int viewId);

    bool TryPlayItemMotion(int targetRow, int targetColumn, Vector2 start, float duration, float startScale,
        float endScale, Action? completed);

    bool TryPlayMergeSpawnedItem(int mergeRow, int mergeColumn, int targetRow, int targetColumn, float startDelay,
        Action? completed);

    bool TryPlayBubbleBreakEffect(int row, int column);

    bool TryPlayObstacleBreakEffect(int row, int column);

    bool TryPlayMergeResultAnimation(int targetRow, int targetColumn, float duration, Action? completed);

    bool TryPlayItemAbsorption(int targetRow, int targetColumn, Vector2 start, float duration, float startScale,
        float endScale, Action? completed);

    void CompleteMergePresentationImmediately();

    bool TryShowIdleMergeGuide(int sourceRow, int sourceColumn, int targetRow, int targetColumn);

    void ClearIdleMergeGuide();

    /// <summary>The board's own picture hides while the overlay shows the thing.</summary>
    bool TrySetItemOverlayHidden(int row, int column, bool hidden);

    bool TrySetItemOverlayHidden(int viewId, bool hidden);

    bool TryShowSelection(int row, int column);

    bool IsCellSelected(int row, int column);

    bool TryPlayItemClickAnimation(int row, int column);

    void ClearSelection();

    bool TryBeginItemDrag(int row, int column, Vector2 position, float scaleMultiplier);

    void UpdateItemDrag(Vector2 position);

    bool TryGetDropCellCoordinate(Vector2 position, out int row, out int column);

    void EndItemDrag();

    void Clear();
}
