using static LumoGame.EndlessTreasureItemData;

namespace LumoGame;

// Steps and chests. Each is granted and marked in one frame; the callbacks only let the screen follow.
public sealed partial class EndlessTreasureManager
{
    private const string Source = "Endless Treasure", OwedKey = "EndlessTreasure_LeftChests";
    private const int PurchaseSource = 100;

    private IEnumerable<int> WaitingChests => Enumerable.Range(0, EndlessTreasureData.Chests).Where(IsChestWaiting);

    /// <summary>The step so many places after the present one.</summary>
    public EndlessTreasureItemData GetTreasureData(int index) => Config.LoopTreasureConfig[Data.GetRound(index)];

    public bool HasFreeReward() => GetTreasureData(0).TreasureID == Free;

    public bool HasUnPickUpPack() => WaitingChests.Any();

    public bool IsChestUnlocked(int index) => Data.Count >= Config.OnceTreasureNeedConfig[index];

    /// <summary>Takes the present step, if that is the one at <paramref name="round"/> of the loop.</summary>
    public void Purchase(int round, Action? successAction = null)
    {
        if (!IsActive || round != Data.GetRound(0)) return;
        var (turn, step, show) = (Data, GetTreasureData(0), UIManager.InPopup(successAction));
        if (step.TreasureID == Free) show(Take());
        else if (step.TreasureID == Advertisement)
            AdManager.Instance.ShowRewardedAD(AdsTuKey.AD_endless_free, Take, show);
        else if (step.Row is { } row)
            IAPManager.Instance.BuyProductID(row.PurchaseId,
                static _ => EventManager.Instance.NotifyEvent(Constant.Event.UpdateShopInfo),
                PurchaseSource, purchaseSuccessDialogCloseAction: successAction);

        List<RewardItem> Take()
        {
            if (turn == Data) RoundNext();
            return ItemManager.Instance.Grant(step.Rewards(), Source);
        }
    }

    public void RoundNext()
    {
        Data.Count++;
        Data.Index++;
        // The last advertisement or payment of a turn may come behind its end.
        if (Data.IsResting) OweLeftChests();
        Save();
    }

    /// <summary>Opens a chest that is unlocked and still shut.</summary>
    public void TrickGiftPack(int index, Action? shown = null)
    {
        if (!IsChestWaiting(index)) return;
        Data.PickUpState[index] = true;
        Save();
        UIManager.PopRewards("", Source, EndlessTreasureCofigData.OnceTreasureConfig[index].Rewards(), shown);
    }

    /// <summary>Hands out the chests that were earned in a turn that is over.</summary>
    public void PayLeftChests() => RewardItemGroup.GainRecordReward(OwedKey);

    private bool IsChestWaiting(int index) => IsChestUnlocked(index) && !Data.PickUpState[index];

    private void OweLeftChests()
    {
        foreach (var index in WaitingChests)
        {
            RewardItemGroup.RecordReward(OwedKey, EndlessTreasureCofigData.OnceTreasureConfig[index].Rewards());
            Data.PickUpState[index] = true;
        }
    }
}

/// <summary>A paid step is taken when the store delivers it, also in a later run.</summary>
public sealed class TreasurePurchases : IStoreProductRule
{
    public void OnGranted(DRShop row)
    {
        var treasure = EndlessTreasureManager.Instance;
        if (treasure.GetTreasureData(0).TreasureID == row.Id) treasure.RoundNext();
    }
}
