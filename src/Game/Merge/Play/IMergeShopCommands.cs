/*
 * Lets a screen act on the open board without knowing how it is played. Commands report their
 * outcome as a result value, the flags tell what is locked or moving, and the events announce
 * later changes.
 */
namespace Merge;

/// <summary>What the screen may ask of the open board.</summary>
public interface IMergeShopCommands
{
    /// <summary>With the reserve; what is released next stands last.</summary>
    event Action<IReadOnlyList<MergeItemViewData>>? ReserveItemsChanged;

    /// <summary>
    /// An event tells only of later changes, so a late subscriber should read
    /// IsViewportAdvanceAnimating first.
    /// </summary>
    event Action<bool>? ViewportAdvanceAnimationStateChanged;

    event Action<bool>? PanelInteractionBlockStateChanged;

    int ReserveItemCount { get; }

    bool IsInteractionLocked { get; }

    bool IsPanelInteractionBlocked { get; }

    bool IsGiftBoxGenerationLocked { get; }

    bool IsGiftBoxItemAnimating { get; }

    bool IsViewportAdvanceAnimating { get; }

    IReadOnlyList<MergeItemViewData> GetReserveItemsViewData();

    MergeReserveReleaseResultType TryReleaseNextReserveItem(Vector2 reserveWorldPosition, out int releasedItemId,
        out MergeCellCoordinate targetCoordinate);

    MergeGiftBoxGenerateResultType TryGenerateGiftBoxItem(Vector2 giftBoxWorldPosition, out int generatedItemId,
        out MergeCellCoordinate targetCoordinate);
}
