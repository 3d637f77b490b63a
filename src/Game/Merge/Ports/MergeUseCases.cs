namespace Merge;

public interface IMergeBubbleUseCase
{
    /// <summary>At most once a second.</summary>
    bool TickExpiration();

    void ResolveExpiredImmediately();

    bool HasBubbleAt(int rowIndex, int columnIndex);

    bool TryRemove(int rowIndex, int columnIndex);

    MergeBubblePurchaseResultType TryPurchase(int rowIndex, int columnIndex);

    MergeItemRuntimeData CreateBubbleDiamondReplacement(MergeItemRuntimeData bubbleItem);

    MergeItemRuntimeData? CreateBubbleForMerge(MergeItemRuntimeData mergedItem);
}

public interface IMergeGiftBoxUseCase
{
    MergeGiftBoxGenerateResultType TryGenerate(out int generatedItemId, out MergeCellCoordinate targetCoordinate);
}

/// <summary>A thing at the top of its chain is handed in for a reward.</summary>
public interface IMergeMaxLevelRewardUseCase
{
    bool TryConsume(int rowIndex, int columnIndex, MergeItemRuntimeData item,
        [NotNullWhen(true)] out Action? presentRewards);
}

public interface IMergeRewardGateway
{
    void ShowRewards(List<RewardItem>? rewards);
}

/// <summary>One thing may be sold when nothing else can be done.</summary>
public interface IMergeItemRecycleUseCase
{
    bool CanRecycle(int rowIndex, int columnIndex, MergeItemRuntimeData? expectedItem);

    bool TryGetRewards(int rowIndex, int columnIndex, MergeItemRuntimeData? expectedItem, out List<RewardItem> rewards);

    bool TryRecycle(int rowIndex, int columnIndex, MergeItemRuntimeData? expectedItem,
        out List<RewardItem> grantedRewards);
}

/// <summary>What a finished floor's things are worth.</summary>
public interface IMergeEndgameSettlementUseCase
{
    List<RewardItem> Calculate(IReadOnlyList<MergeItemRuntimeData> items);

    bool TryCalculateItemRewards(MergeItemRuntimeData? item, out List<RewardItem> rewards);
}
