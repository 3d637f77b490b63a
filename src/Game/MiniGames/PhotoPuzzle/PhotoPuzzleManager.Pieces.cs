namespace LumoGame;

// Where pieces come from, what they uncover, and what that pays.
public sealed partial class PhotoPuzzleManager
{
    public const string PHOTO_PUZZLE_REWARDS = "8:5,6:5,2:10000,4:5,5:5";
    public const string PHOTO_PUZZLE_RECORDREWORDS_KEY = "PHOTO_PUZZLE_RECORDREWORDS_KEY";

    private const string RewardSource = "";

    public static List<RewardItem> GrandPrize => ItemManager.String2RewardList(PHOTO_PUZZLE_REWARDS);

    /// <summary>The only one that takes pieces; none when all are finished, or without a turn.</summary>
    public PhotoPuzzleCollectingPhoto? CurrentPhoto => Data.CollectingPhotos.ElementAtOrDefault(Data.NowCollectIndex);

    public int Pieces => Data.PhotoPiecesCount;

    public void AddPhotoPiecesCount(int count) => Record.Change(data => data.PhotoPiecesCount += count);

    /// <summary>Once in each turn.</summary>
    public void GiveStartGift()
    {
        if (!IsEnable || Data.StartGiftGiven) return;
        Data.StartGiftGiven = true;
        AddPhotoPiecesCount(ACTIVITY_START_GIFT_FRAGMENT);
    }

    public bool isBuyPackage() => State == ActivityState.InProgress && Data.BuyGiftCount < MAX_PACKAGE_BUY_COUNT;

    /// <summary>Whether this turn's photos take more than she has, or a later turn follows.</summary>
    public bool HasUseForPieces => NeedMorePieces() || Data.PooledPhotos.Count >= PHOTO_MAX;

    public void CountPack() => Record.Change(static data => data.BuyGiftCount++);

    public bool NeedMorePieces() => Pieces < Data.CollectingPhotos.Sum(static photo => photo.CostLeft);

    public bool CanUnlockPieces() =>
        CurrentPhoto is { } photo && photo.LockedCells.Any(cell => photo.UnlockCost[cell] <= Pieces);

    public bool IsPiecesCountCanUnlockCurrentPhoto() => CurrentPhoto is { } photo && photo.CostLeft <= Pieces;

    public bool IsCollectingAPhoto(out int photoID)
    {
        photoID = CurrentPhoto is { HasClickBefore: true } photo ? photo.PhotoID : 0;
        return photoID != 0;
    }

    /// <summary>Whether so many cells are still covered, in all photos of the turn.</summary>
    public bool IsPiecesCountCanUnlock(int PiecesCount) =>
        Data.CollectingPhotos.Sum(static photo => photo.LockedCells.Count()) >= PiecesCount;

    /// <summary>Pays for a cell of the current photo. The last one grants the photo's reward at once.</summary>
    public bool Unlock(int cell) => UnlockCells([cell]) is not [];

    /// <summary>Finishes the current photo if the pieces are enough, and tells which cells that took.</summary>
    public List<int> UnlockAll() =>
        IsPiecesCountCanUnlockCurrentPhoto() ? UnlockCells([.. CurrentPhoto!.LockedCells]) : [];

    // The town hears of them together, and shows one toast.
    private List<int> UnlockCells(List<int> cells)
    {
        var opened = cells.FindAll(Uncover);
        EventNews.Achieved(Achievement.PhotoPiece, opened.Count)?.Invoke();
        return opened;
    }

    private bool Uncover(int cell)
    {
        if (CurrentPhoto is not { } photo || !photo.IsLocked(cell) || photo.UnlockCost[cell] > Pieces) return false;
        photo.UnlockState[cell] = 1;
        AddPhotoPiecesCount(-photo.UnlockCost[cell]);
        if (photo.CompleteUnlock) Complete(photo);
        return true;
    }

    public void RecordReward(List<RewardItem> rewards) =>
        RewardItemGroup.RecordReward(PHOTO_PUZZLE_RECORDREWORDS_KEY, rewards);

    /// <summary>Pays and shows a grand prize that a closed game has left behind.</summary>
    public void TryGetRecordReward() => RewardItemGroup.GainRecordReward(PHOTO_PUZZLE_RECORDREWORDS_KEY);

    public void FinishGetReward() => RewardItemGroup.ClearReward(PHOTO_PUZZLE_RECORDREWORDS_KEY);

    /// <summary>Grants the grand prize if it is owed; the caller shows it.</summary>
    public List<RewardItem> TakeGrandPrize()
    {
        if (RewardItemGroup.GetRecord(PHOTO_PUZZLE_RECORDREWORDS_KEY) is not { } owed) return [];
        FinishGetReward();
        ItemManager.Instance.GetRewards(owed.list, RewardSource);
        return owed.list;
    }

    private void Complete(PhotoPuzzleCollectingPhoto photo)
    {
        var level = PuzzleMatchManager.CurrentLevel;
        var since = Data.NowCollectIndex == 0 ? Data.ActivityLevel : Data.PreFinishLevel;
        Data.NowCollectIndex++;
        Data.PreFinishLevel = level;
        TLog.Puzzle_completed(Data.NowCollectIndex, level - since);
        ItemManager.Instance.GetRewards([.. photo.RewardItems], RewardSource);
        if (Data.ThisTurnIsFullCollect) RecordReward(GrandPrize);
    }
}
