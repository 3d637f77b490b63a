namespace Merge;

/// <summary>Things on their way over the whole screen. Positions and sizes are the interface's world units.</summary>
public interface IMergeItemOverlayView
{
    bool Initialize(string shopAssetPrefix, MergeItemSpriteCache itemSpriteCache);

    bool TryGetReserveTargetWorldPosition(out Vector2 position);

    bool TryShowMaxLevelClickGuide(Vector2 position, Vector2 cellSize);

    void HideMaxLevelClickGuide();

    /// <param name="from">Where the thing stood when it was taken; from there it is seen to slide under the
    /// pointer.</param>
    bool TryBeginDrag(MergeItemViewData viewData, Vector2 position, Vector2 iconSize, float scaleMultiplier,
        Vector2? from = null);

    void UpdateDrag(Vector2 position);

    void EndDrag();

    bool TryPlayItemFlight(MergeItemViewData viewData, Vector2 start, Vector2 target, Vector2 iconSize,
        Vector2 arcOffset, float duration, float startScale, float endScale, Action? completed);

    /// <param name="tryHandoffLanding">Offers the place where the board may take the thing over; then nothing
    /// completes here.</param>
    bool TryPlaySpawnedItemFlight(MergeItemViewData viewData, Vector2 start, Vector2 target, Vector2 iconSize,
        Vector2 cellSize, MergeExternalSpawnAnimationSettings animationSettings, Func<Vector2, bool>? tryHandoffLanding,
        Action? completed);

    bool TryPlayItemAbsorption(MergeItemViewData viewData, Vector2 start, Vector2 target, Vector2 iconSize,
        float duration, float startScale, float endScale, Action? completed);

    void CancelAll();
}
