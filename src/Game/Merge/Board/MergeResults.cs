/*
 * Outcome codes for board operations, one enum to an operation, with 0 as Success in each so that
 * a caller can tell a refusal and its reason. The other numbers only mean something together with
 * their enum: 6 is TargetEmpty for a merge but TargetOccupied for a move.
 */
namespace Merge;

/// <summary>How a merge ended. The numbers are compared and logged elsewhere.</summary>
public enum MergeCombineResultType
{
    Success = 0, NotInShop = 1, OutOfBounds = 2, SameCell = 3, SourceEmpty = 4, SourceBlocked = 5,
    TargetEmpty = 6, TargetBlocked = 7, ItemMismatch = 8, MaxLevel = 9, HalfObstacleItemMismatch = 10,
    BubbleCannotMerge = 11,
}

public enum MergeMoveResultType
{
    Success = 0, NotInShop = 1, OutOfBounds = 2, SameCell = 3, SourceEmpty = 4, SourceBlocked = 5,
    TargetOccupied = 6, TargetBlocked = 7,
}

public enum MergeSwapResultType
{
    Success = 0, NotInShop = 1, OutOfBounds = 2, SameCell = 3, SourceEmpty = 4, SourceBlocked = 5,
    TargetEmpty = 6, TargetBlocked = 7, ItemsMatch = 8,
}

public enum MergeReserveReleaseResultType
{
    Success = 0, NotInShop = 1, InvalidReserveIndex = 2, VisibleAreaFull = 3, Busy = 4
}

public enum MergeViewportAdvanceResultType
{
    /// <summary>
    /// The numbers skip 1, so they can't be taken as a run from 0 or used to index a list of names.
    /// </summary>
    Success = 0, InvalidAdvanceRowCount = 2, ReserveNotEmpty = 3, VisibleObstacleRemaining = 4, OutOfBounds = 5,
}

public enum MergeGiftBoxGenerateResultType
{
    Success = 0, NotInitialized = 1, VisibleAreaFull = 3, ConfigUnavailable = 4, ConfigInvalid = 5,
    ItemUnavailable = 6, TargetOccupied = 7, InsufficientGiftBox = 8,
}

public enum MergeBubblePurchaseResultType
{
    Success = 0, BubbleUnavailable = 2, NotEnoughCoin = 3, CurrencyUnavailable = 4
}
