namespace Merge;

/// <summary>Pays for what lies on a finished floor's board, once.</summary>
internal sealed class MergeSettlement(MergeManager manager)
{
    public const string RewardSource = "MergeEndReward";

    private MergeBoardModel? counted;

    private bool IsPaid => Record is { hasClaimedEndgameSettlementReward: true };

    private MergeBoardSaveData? Record => manager.GetBoardSaveData(manager.CurrentShopId);

    /// <summary>Until it has been paid, it may be counted as often as anybody likes.</summary>
    public List<RewardItem> Count()
    {
        if (manager.CurrentBoard is not { } board || IsPaid) return [];
        counted = board;
        var catalog = new MergeItemCatalog();
        return catalog.Validate()
            ? new MergeEndgameSettlementUseCase(catalog).Calculate(board.CollectSettleableItems())
            : [];
    }

    public void Reset() => counted = null;

    /// <summary>Tells whether the floor is settled, now or before.</summary>
    public bool TryPay(List<RewardItem> rewards)
    {
        if (manager.CurrentBoard is not { } board) return false;
        if (IsPaid) return true;
        if (board != counted) return false;
        // Whatever were left there could be handed in once more.
        board.RemoveSettledItems();
        if (Record is not { } record) return false;
        record.hasClaimedEndgameSettlementReward = true;
        manager.SaveData();
        ItemManager.Instance.GetRewards(rewards, RewardSource);
        return true;
    }
}
