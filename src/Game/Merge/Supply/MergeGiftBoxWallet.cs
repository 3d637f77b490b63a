namespace Merge;

/// <summary>The gift boxes that the player has not opened yet. They are kept in the merge record.</summary>
public sealed class MergeGiftBoxWallet(Func<MergeSaveData?> dataProvider, Action saveData)
{
    /// <summary>With the new number.</summary>
    public event Action<int>? CountChanged;

    public bool IsInitialized => dataProvider() is not null;

    public int Count => Math.Max(0, dataProvider()?.giftBoxCount ?? 0);

    public bool HasGiftBox => Count > 0;

    public bool TrySetCount(int count)
    {
        if (count < 0 || dataProvider() is not { } data) return false;
        data.giftBoxCount = count;
        saveData();
        NotifyCurrentCount();
        return true;
    }

    public bool TryAddCount(int amount)
    {
        if (amount < 1 || amount > int.MaxValue - Count || !TrySetCount(Count + amount)) return false;
        TLog.dodovav_box_get(amount);
        return true;
    }

    /// <summary>
    /// Takes a box away for as long as its thing looks for a place. Nobody hears of it before it is settled.
    /// </summary>
    public bool TryReserveOne()
    {
        if (!HasGiftBox) return false;
        dataProvider()!.giftBoxCount--;
        return true;
    }

    /// <summary>The change of the board has saved the record.</summary>
    public void CommitReservation()
    {
        if (!IsInitialized) throw new InvalidOperationException(SupplyMessages.CommitWithoutRecord);
        NotifyCurrentCount();
    }

    public void RollbackReservation()
    {
        if (dataProvider() is not { giftBoxCount: < int.MaxValue } data)
            throw new InvalidOperationException(SupplyMessages.RollbackWithoutRecord);
        data.giftBoxCount++;
    }

    public void NotifyCurrentCount()
    {
        if (IsInitialized) CountChanged?.Invoke(Count);
    }
}
