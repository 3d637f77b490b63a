namespace LumoGame;

/// <summary>All that is kept of the pass. The lists hold rows of DodOvavMergePassReward.</summary>
public sealed class MergePassData
{
    /// <summary>A floor that was begun before there were passes has got its own.</summary>
    public bool hasCheckedLegacyProgress { get; set; }

    public int version { get; set; } = 1;

    /// <summary>Over the whole game, like the next one.</summary>
    public int unlockPassCount { get; set; }

    public int purchasePremiumCount { get; set; }

    /// <summary>Whose pass runs; 0 for none.</summary>
    public int currentFloorId { get; set; }

    public bool hasPurchasePremium { get; set; }
    public long lastDailyDialogDateTicks { get; set; }
    public List<int> hasCompletedIdList { get; set; } = [];
    public List<int> hasClaimedFreeRewardIdList { get; set; } = [];
    public List<int> hasClaimedPremiumRewardIdList { get; set; } = [];

    /// <summary>The player has seen them complete.</summary>
    public List<int> hasPlayedTaskCompletionIdList { get; set; } = [];
}
