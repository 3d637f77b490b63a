using System.Text.Json.Serialization;

namespace LumoGame;

/// <summary>All that is saved of the photo puzzle.</summary>
public sealed class PhotoPuzzleActivityData
{
    public int Version = 1;

    /// <summary>Pieces outlast their turn.</summary>
    public int PhotoPiecesCount;

    public bool IsActivityOpen, ThisTurnIsOver;

    /// <summary>The local midnight before the turn began.</summary>
    public long StartTimeTick;

    public int BuyGiftCount;

    /// <summary>The photo that is worked on, and so the number of those that this turn has finished.</summary>
    public int NowCollectIndex;

    public List<PhotoPuzzlePooledPhoto> PooledPhotos = [];
    public List<PhotoPuzzleCollectedPhoto> CollectedPhotos = [];
    public List<PhotoPuzzleCollectingPhoto> CollectingPhotos = [];
    public int Turn, PreTurnFirstPhotoID;

    /// <summary>The player's level when the turn began, and when she last finished a photo.</summary>
    public int ActivityLevel, PreFinishLevel;

    public bool StartGiftGiven;

    [JsonIgnore] public bool ThisTurnIsFullCollect => CollectingPhotos.TrueForAll(static photo => photo.CompleteUnlock);

    public IEnumerable<int> AllPhotoIDs() => PooledPhotos.Select(static photo => photo.PhotoID)
        .Concat(CollectedPhotos.Select(static photo => photo.PhotoID))
        .Concat(CollectingPhotos.Select(static photo => photo.PhotoID));

    public bool IsSound() =>
        this is { PhotoPiecesCount: >= 0, BuyGiftCount: >= 0 }
        && TimeUtils.IsDate(StartTimeTick)
        && IsWhole(PooledPhotos) && IsWhole(CollectedPhotos) && IsWhole(CollectingPhotos)
        && CollectingPhotos.TrueForAll(static photo => photo.IsSound())
        && IsActivityOpen == CollectingPhotos.Count > 0
        && (!IsActivityOpen || NowCollectIndex == CollectingPhotos.TakeWhile(static one => one.CompleteUnlock).Count())
        && AllPhotoIDs().All(static id => GameEntry.DataTable.Row<DRPhotoPool>(id) is not null);

    private static bool IsWhole<T>(List<T>? list) => list?.TrueForAll(static one => one is not null) == true;
}

public sealed class PhotoPuzzlePooledPhoto
{
    public int Version = 1, PhotoID;
}

public sealed class PhotoPuzzleCollectedPhoto
{
    public int Version = 1, PhotoID;
}

/// <summary>A photo of the running turn, with the price and the state of each cell.</summary>
public sealed class PhotoPuzzleCollectingPhoto
{
    public int Version = 1, PhotoID;

    /// <summary>The number of its <see cref="PhotoGrid"/>.</summary>
    public int UnlockID;

    public int[] UnlockCost = [], UnlockState = [];
    public RewardItem[] RewardItems = [];

    /// <summary>The player has seen its grid.</summary>
    public bool HasClickBefore;

    [JsonIgnore] public bool CompleteUnlock => !LockedCells.Any();

    [JsonIgnore] public int UnlockPiecesCount => UnlockState.Count(static state => state == 1);

    [JsonIgnore] public IEnumerable<int> LockedCells => Enumerable.Range(0, UnlockState.Length).Where(IsLocked);

    [JsonIgnore] public int CostLeft => LockedCells.Sum(cell => UnlockCost[cell]);

    public static PhotoPuzzleCollectingPhoto Tear(int photoID, DRPhotoPuzzle puzzle)
    {
        int[] costs = [.. puzzle.Pieces];
        costs.Shuffle();
        return new()
        {
            PhotoID = photoID,
            UnlockID = puzzle.Specification,
            UnlockCost = costs,
            UnlockState = new int[costs.Length],
            RewardItems = [.. ItemManager.String2RewardList(puzzle.Rewards)],
        };
    }

    public bool IsLocked(int cell) => UnlockState[cell] == 0;

    public bool IsSound() => this is { UnlockCost: not null, UnlockState: not null, RewardItems: not null }
        && UnlockCost.Length == UnlockState.Length && UnlockCost.Length == PhotoGrid.Of(UnlockID).Cells;
}
