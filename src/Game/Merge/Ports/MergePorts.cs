namespace Merge;

public interface IMergeTimeSource
{
    long GetUtcNowUnixSeconds();
}

public interface IMergeRandomSource
{
    /// <summary>From 0 up to but without 1.</summary>
    double NextDouble();
}

/// <summary>The player's coins.</summary>
public interface IMergeCurrencyGateway
{
    bool IsAvailable { get; }

    int CoinCount { get; }

    void AddCoin(int amount);
}

/// <summary>What the board tells the rest of the game.</summary>
public interface IMergeGameplayOutput
{
    void DiscoverCollectionItem(int shopId, int itemId);

    void PublishItemMerged(int shopId, MergeItemRuntimeData mergedItem, MergeCellCoordinate sourceCoordinate,
        MergeCellCoordinate targetCoordinate);

    void PublishBubbleClicked(int shopId, MergeCellCoordinate coordinate, Vector2 anchorWorldPosition);

    void PublishItemRecycleClicked(int shopId, MergeCellCoordinate coordinate, MergeItemRuntimeData item,
        Vector2 anchorWorldPosition);

    void RequestViewportAdvance(MergeViewportAdvanceRequest request);
}

/// <summary>The rows in sight are free; the board may move on from there.</summary>
public readonly record struct MergeViewportAdvanceRequest(int ShopId, int VisibleStartRow);

/// <summary>Which chains' top levels have been explained.</summary>
public interface IMergeMaxLevelGuideTracker
{
    bool HasShown(int shopId, MergeItemType itemType);

    bool TryMarkShown(int shopId, MergeItemType itemType);
}
