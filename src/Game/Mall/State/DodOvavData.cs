namespace LumoGame;

/// <summary>All that is kept of the mall. Who writes a field stands in the topic's class.</summary>
public sealed class DodOvavData
{
    public List<int> ReportedGuideStepIds { get; set; } = [];
    public List<int> ReportedFloorStartIds { get; set; } = [];
    public List<int> ReportedFloorCompleteIds { get; set; } = [];

    /// <summary>A day is 20300304 in this record.</summary>
    public int ReportedActiveDateKey { get; set; }

    public bool CollectionInitialized { get; set; }

    /// <summary>The book knows all things of the stores that have opened.</summary>
    public bool HasEnteredOpenStores { get; set; }

    public bool MergeResultCollectionBackfilled { get; set; }

    /// <summary>"floor:thing".</summary>
    public List<string> DiscoveredCollectionItems { get; set; } = [];

    public List<string> ClaimedCollectionItemRewardKeys { get; set; } = [];
    public List<int> ClaimedCollectionRewardIds { get; set; } = [];
    public List<int> ClaimedNpcRewardIds { get; set; } = [];
    public List<int> DiscoveredSpecialNpcIds { get; set; } = [];
    public List<DodOvavNpcProgressData> NpcProgress { get; set; } = [];
    public int Version { get; set; } = 1;
    public int CurrentFloorId { get; set; } = DodOvavManager.DefaultCollectingFloorId;
    public int CurrentFloorLevel { get; set; } = DodOvavManager.DefaultCollectingFloorLevel;
    public int CurrentProgress { get; set; } = DodOvavManager.DefaultProgress;

    /// <summary>The last floor that has paid for its last step.</summary>
    public int CompletionPaidFloorId { get; set; }

    /// <summary>Its opening is booked but not yet shown; 0 for none.</summary>
    public int PendingStoreOpeningFloorId { get; set; }

    public DodOvavNewPlayerGuideStep GuideStep { get; set; }
    public List<int> CoinUnlockedFloorIds { get; set; } = [];
    public List<int> CoinUnlockGuideClickedFloorIds { get; set; } = [];
    public List<int> CustomerNpcDialogShownNpcIds { get; set; } = [];
    public List<int> MergeEntryGuideCompletedFloorIds { get; set; } = [];
    public List<DodOvavLevelNpcAssignmentData> LevelNpcAssignments { get; set; } = [];
    public List<int> EncounteredLevelNpcIds { get; set; } = [];
    public int LastSettledLevelNpcLevelId { get; set; }
    public bool FirstFloorGuideRewardClaimed { get; set; }
    public DodOvavOrderData OrderData { get; set; } = new();
    public bool ProsperityInitialized { get; set; }
    public int Prosperity { get; set; }

    /// <summary>The open stores, in the order in which they opened.</summary>
    public List<int> CompletedFloorIds { get; set; } = [];

    public int ClaimedProsperityLevel { get; set; }
    public int PendingProsperityLevel { get; set; }
    public int PendingFloorProsperityReward { get; set; }
    public bool HasShownProsperityTips { get; set; }
    public bool HasCompletedAllReleasedFloors { get; set; }
    public bool HasShownFloorComingSoonDialog { get; set; }
    public List<int> PendingNewSpecialNpcIds { get; set; } = [];
    public List<int> SpecialNpcEntryPlayedIds { get; set; } = [];
    public List<DodOvavWarehouseItemData> WarehouseItems { get; set; } = [];
    public List<DodOvavProductionStateData> ProductionStates { get; set; } = [];
    public int ProductionAccelerationDateKey { get; set; }
    public int DailyProductionAccelerationAdUsed { get; set; }
}

public sealed class DodOvavNpcProgressData
{
    public int NpcId { get; set; }
    public int Affection { get; set; }
}

public sealed class DodOvavLevelNpcAssignmentData
{
    public int LevelId { get; set; }
    public List<int> NpcIds { get; set; } = [];
}

public sealed class DodOvavProductionStateData
{
    public int FloorId { get; set; }

    /// <summary>Unix seconds.</summary>
    public long ReadyAtUnixSeconds { get; set; }
}

public sealed class DodOvavWarehouseItemData
{
    public int ProductId { get; set; }
    public int Count { get; set; }
}

/// <summary>How far the mall's first visit has come. The numbers are saved.</summary>
public enum DodOvavNewPlayerGuideStep
{
    None = 0, Record1EnteredDodOvav = 10, Record2HelpAccepted = 20, Record3FirstFloorCompleted = 30, Completed = 100,
}
