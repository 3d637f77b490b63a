namespace LumoGame;

/// <summary>The rules of orders; one row.</summary>
public sealed class DRDodOvavOrderSetting : DataRow
{
    public int UnlockStoreCount { get; private set; }

    /// <summary>Local hours of the day.</summary>
    public int[] RefreshHours { get; private set; } = [];

    public int CycleDays { get; private set; }
    public int NormalBaseWeight { get; private set; }
    public int InventoryWeightFactor { get; private set; }
    public int DailyFreeRefreshCount { get; private set; }
    public int DailyAdRefreshLimit { get; private set; }
    public int RefreshCoinCost { get; private set; }
    public int AdvancedRecentStoreCount { get; private set; }
    public int MaxCompletedPerSlotPerDay { get; private set; }
}

/// <summary>A counter at which customers order.</summary>
public sealed class DRDodOvavOrderSlot : DataRow
{
    public int UnlockStoreCount { get; private set; }
    public int OrderQuality { get; private set; }
    public int OneItemWeight { get; private set; }
    public int TwoItemWeight { get; private set; }
    public int ServicePoint { get; private set; }
    public int RefreshPolicy { get; private set; }
    public int SelectionPolicy { get; private set; }
}

/// <summary>How much is ordered, by what lies in the store room.</summary>
public sealed class DRDodOvavOrderAmountRule : DataRow
{
    public int MinOwned { get; private set; }

    /// <summary>Below 0 there is no end.</summary>
    public int MaxOwned { get; private set; }

    public int MinRequired { get; private set; }
    public int MaxRequired { get; private set; }
}

/// <summary>A gift for service points.</summary>
public sealed class DRDodOvavOrderReward : DataRow
{
    public int RequiredServicePoint { get; private set; }
    public string Reward { get; private set; } = "";
    public string Reward2 { get; private set; } = "";

    public int RewardCount => CountNumbered();

    public string GetReward(int id) => ByNumber<string>(id);

    public string GetRewardAt(int index) => ByPosition<string>(index);
}

/// <summary>A task of a floor's pass.</summary>
public sealed class DRDodOvavMergePassReward : DataRow
{
    public int FloorId { get; private set; }
    public int Unlock_Item_ID { get; private set; }
    public string FreeReward { get; private set; } = "";
    public string PremiumReward { get; private set; } = "";
}

public enum DodOvavOrderQuality { Normal = 1, Advanced = 2 }

/// <summary>Whether the hours of refreshment replace an order that was not delivered.</summary>
public enum DodOvavOrderRefreshPolicy { WaitAfterCompletion = 1, FixedNode = 2 }

public enum DodOvavOrderSelectionPolicy { StockWeighted = 1, RecentStore = 2 }
