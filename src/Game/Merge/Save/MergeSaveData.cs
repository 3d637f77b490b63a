namespace Merge;

/// <summary>What is kept of the merge board; at most one floor's board.</summary>
public sealed class MergeSaveData
{
    public int version { get; set; } = 1;
    public int giftBoxCount { get; set; }
    public MergeBoardSaveData? currentBoardData { get; set; }
    public int mergeNewPlayerGuideStep { get; set; }
    public int mergeGuideSourceRowIndex { get; set; } = -1;
    public int mergeGuideSourceColumnIndex { get; set; } = -1;

    /// <summary>A bit for each chain that all floors share, set when its top level was explained.</summary>
    public int maxLevelClickGuideShownTypeMask { get; set; }
}

public sealed class MergeBoardSaveData
{
    public int shopId { get; set; }
    public int openedGiftBoxCount { get; set; }
    public bool hasClaimedEndgameSettlementReward { get; set; }
    public int visibleStartRow { get; set; }
    public int currentViewportAdvanceStage { get; set; } = -1;

    /// <summary>The same for the floor's own chains.</summary>
    public int maxLevelClickGuideShownTypeMask { get; set; }

    public List<int> reserveItemIds { get; set; } = [];
    public List<MergeCellSaveData> allCells { get; set; } = [];
}

public sealed class MergeCellSaveData
{
    public int columnIndex { get; set; }
    public int rowIndex { get; set; }

    /// <summary>0 for none.</summary>
    public int itemId { get; set; }

    /// <summary>0 without a bubble.</summary>
    public long bubbleExpireSeconds { get; set; }

    public int obstacleType { get; set; }
}
