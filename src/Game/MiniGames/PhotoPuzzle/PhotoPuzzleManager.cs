namespace LumoGame;

/// <summary>The photo puzzle's record and its turns: six photos from the pool, for twenty days.</summary>
public sealed partial class PhotoPuzzleManager : MonoSingleton<PhotoPuzzleManager>
{
    public const int ACTIVITY_DURATION_DAY = 20, ACTIVITY_START_LEVEL = 150, ACTIVITY_ACTIVITY_DAY = 4;
    public const int MAX_PACKAGE_BUY_COUNT = 3, PHOTO_MAX = 6, ACTIVITY_START_GIFT_FRAGMENT = 5;
    public const string PHOTO_PUZZLE_DATA_KEY = "PHOTO_PUZZLE_DATA_KEY";

    /// <summary>The hub has offered the main screen today, in this run.</summary>
    public bool hasPop;

    private readonly Dictionary<string, Sprite?> _phpotoSpritesDic = [];

    /// <summary>The day of the end has yet to begin.</summary>
    private bool hasJustEnded;

    private Saved<PhotoPuzzleActivityData>? record;

    public PhotoPuzzleActivityData Data => Record.Value;

    public ActivityState State
    {
        get;
        private set
        {
            field = value;
            DebugLogUtils.Log($"SetPhotoPuzzle {value}");
        }
    }

    /// <summary>The player's midnight at which the turn ends; none between two turns.</summary>
    public long? EndTime => !IsEnable ? null
        : TimeUtils.Midnight(new DateTime(Data.StartTimeTick).AddDays(ACTIVITY_DURATION_DAY));

    public bool IsEnable => Data.IsActivityOpen;

    public int FinishCount => Data.CollectingPhotos.Count(static photo => photo.CompleteUnlock);

    /// <summary>The collected photos, then those of this turn whose pieces are all uncovered.</summary>
    public IReadOnlyList<int> FinishedPhotoIDs =>
    [
        .. Data.CollectedPhotos.Select(static photo => photo.PhotoID),
        .. Data.CollectingPhotos.Where(static photo => photo.CompleteUnlock).Select(static photo => photo.PhotoID),
    ];

    // A purchase can be delivered before the managers have started.
    private Saved<PhotoPuzzleActivityData> Record =>
        record ??= new(PHOTO_PUZZLE_DATA_KEY, isSound: static data => data.IsSound());

    private bool CanStart => State == ActivityState.Sleep && !Sleeper.PhotoPuzzle.Rests()
        && Data.PooledPhotos.Count >= PHOTO_MAX
        && PuzzleMatchManager.CurrentLevel > ACTIVITY_START_LEVEL
        && VibeThemeManager.Instance.GetActiveDay() >= ACTIVITY_ACTIVITY_DAY;

    public static DRPhotoPool PhotoRow(int photoID) => GameEntry.DataTable.Row<DRPhotoPool>(photoID)!;

    public void Init()
    {
        State = !IsEnable ? ActivityState.Sleep : Data.StartGiftGiven ? ActivityState.InProgress : ActivityState.Start;
        FillPool();
        var photosLeft = Data.CollectingPhotos.Count - FinishCount + Data.PooledPhotos.Count;
        if (CanStart || EndTime > TimeUtils.GetTimeStamp(true) || IsEnable && photosLeft > PHOTO_MAX)
            TLog.Puzzle_unclocked();
    }

    /// <summary>The next turn may begin, also if nobody has asked how the last one ended.</summary>
    public void BeginDay()
    {
        if (!hasJustEnded) AfterShowOverTime();
        hasPop = hasJustEnded = false;
        CheckActivityStart();
    }

    public void Save() => Record.Save();

    public void CheckActivityStart()
    {
        if (!CanStart) return;
        Data.CollectingPhotos = [.. Data.PooledPhotos.Zip(GameEntry.DataTable.Rows<DRPhotoPuzzle>(),
            static (photo, puzzle) => PhotoPuzzleCollectingPhoto.Tear(photo.PhotoID, puzzle))];
        Data.PooledPhotos.RemoveRange(0, Data.CollectingPhotos.Count);
        Data.IsActivityOpen = true;
        Data.ThisTurnIsOver = false;
        Data.StartGiftGiven = false;
        Data.StartTimeTick = TimeUtils.GetToday().Ticks;
        Data.ActivityLevel = PuzzleMatchManager.CurrentLevel;
        Data.BuyGiftCount = 0;
        Data.NowCollectIndex = 0;
        Data.Turn++;
        State = ActivityState.Start;
        Save();
    }

    public void FinishStart()
    {
        if (State != ActivityState.Start) return;
        State = ActivityState.InProgress;
        Save();
    }

    public void AfterShowOverTime()
    {
        if (State != ActivityState.OverTime) return;
        State = ActivityState.Sleep;
        Save();
    }

    /// <summary>Whether a task of the town can no longer be done here.</summary>
    public bool NeedRemoveTask() => !IsEnable || Data.ThisTurnIsFullCollect;

    public float GetCutDownSeconds() => EndTime - TimeUtils.GetTimeStamp(true) ?? 0;

    public string GetCutDownTimeStr() => TimeUtils.GetEntryDateString((long)GetCutDownSeconds());

    public Sprite? GetPhotoSprite(int photoID)
    {
        var name = PhotoRow(photoID).Photo;
        return _phpotoSpritesDic.TryGetValue(name, out var known) ? known
            : _phpotoSpritesDic[name] = Film.Still($"photo/{name}");
    }

    public VideoImagePlayerAsset? GetVideoAsset(int photoID) =>
        VideoImagePlayerAsset.Load($"PhotoPuzzle/Video/{PhotoRow(photoID).Video}.asset");

    /// <summary>Offers the main screen to a player who can still finish her photo, unless it is open already.</summary>
    public void OpenDialog()
    {
        if (!IsPiecesCountCanUnlockCurrentPhoto()) return;
        if (GameEntry.UI.HasUIForm(UIFormType.PhotoPuzzleMainDialog)) return;
        CurrentPhoto!.HasClickBefore = true;
        GameEntry.UI.OpenUIForm(UIFormType.PhotoPuzzleMainDialog);
    }

    /// <summary>Finished photos join the collection, the others go back into the pool.</summary>
    public void CheckActivityOverTime()
    {
        Data.IsActivityOpen = false;
        Data.ThisTurnIsOver = true;
        Data.BuyGiftCount = 0;
        Data.PreTurnFirstPhotoID = Data.CollectingPhotos[0].PhotoID;
        foreach (var photo in Data.CollectingPhotos)
        {
            if (photo.CompleteUnlock) Data.CollectedPhotos.Add(new() { PhotoID = photo.PhotoID });
            else Data.PooledPhotos.Add(new() { PhotoID = photo.PhotoID });
        }
        TLog.Puzzle_finish_show(FinishCount, Data.PhotoPiecesCount);
        Data.CollectingPhotos.Clear();
        State = ActivityState.OverTime;
        hasJustEnded = true;
        Save();
    }

    /// <summary>Forgets all, as if the player had just arrived.</summary>
    internal void Clear()
    {
        Record.Reset();
        State = ActivityState.Sleep;
        FillPool();
    }

    private void FillPool()
    {
        var (pool, known) = (Data.PooledPhotos, Data.AllPhotoIDs().ToHashSet());
        foreach (var row in GameEntry.DataTable.Rows<DRPhotoPool>().Where(row => !known.Contains(row.Id)))
        {
            var place = pool.FindIndex(photo => PhotoRow(photo.PhotoID).SortId < row.SortId);
            pool.Insert(place < 0 ? pool.Count : place, new() { PhotoID = row.Id });
            Save();
        }
    }
}
