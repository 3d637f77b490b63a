namespace LumoGame;

public sealed class TileCollectData
{
    /// <summary>
    /// The round's number; it and <see cref="openTime"/> are 0 until the player has opened the event.
    /// </summary>
    public int phase;

    public int collectNum;
    public long openTime;
    public int stepNum, step = 1, collectRoundIndex, Version = 1;
}

/// <summary>The sweet machine: for five days one kind of piece is gathered in levels, and every step pays.</summary>
public sealed partial class TileCollectManager : Singleton<TileCollectManager>
{
    public const string RecordKey = "TileColloctKEY";
    public const int openLevel = 18;

    private const long RoundSeconds = 5 * TimeSpan.SecondsPerDay;

    private readonly Saved<TileCollectData> record = new(RecordKey, isSound: static data =>
        data is { phase: >= 0, collectNum: >= 0, collectRoundIndex: >= 0 }
        && data.collectRoundIndex < CollectKind.RoundsArray.Count);

    public TileCollectData Data => record.Value;

    public CollectKind Kind => CollectKind.RoundsArray[Data.collectRoundIndex];

    public CollectKind PreviousKind => CollectKind.RoundsArray[RoundAfter(CollectKind.RoundsArray.Count - 1)];

    public bool IsCollectEnable =>
        PuzzleMatchManager.CurrentLevel >= openLevel && !Sleeper.Collect.Rests() && !HasCollectAll;

    public bool HasCollectAll => Data.collectNum >= maxCollect;

    /// <summary>The first round's time stands still until the player has opened it.</summary>
    public long? EndTime => Data.openTime > 0 ? Data.openTime + RoundSeconds : null;

    /// <summary>A round has begun in this run of the game, and the player has not heard of it yet.</summary>
    public bool NewPhase { get; set; }

    public bool TileCollectNewGuide
    {
        get => FirstTimes.IsOver(nameof(TileCollectNewGuide));
        set => FirstTimes.Set(nameof(TileCollectNewGuide), value);
    }

    /// <summary>The closing dialog is due.</summary>
    public bool TileCollectOver
    {
        get => GameEntry.Setting.GetBool(nameof(TileCollectOver), false);
        private set => GameEntry.Setting.SetBool(nameof(TileCollectOver), value);
    }

    /// <summary>The step at which the last round that has ended stood.</summary>
    public int TileCollectOverStep
    {
        get => GameEntry.Setting.GetInt(nameof(TileCollectOverStep), 1);
        private set => GameEntry.Setting.SetInt(nameof(TileCollectOverStep), value);
    }

    /// <summary>The round whose closing dialog was shown last.</summary>
    private int TileCollectOverPhase
    {
        get => GameEntry.Setting.GetInt(nameof(TileCollectOverPhase), 0);
        set => GameEntry.Setting.SetInt(nameof(TileCollectOverPhase), value);
    }

    private static long Now => TimeUtils.GetTimeStamp(true);

    public void Init() => LoadExcelData();

    /// <summary>In seconds.</summary>
    public long HasLeftTime() => EndTime - Now ?? RoundSeconds;

    public bool HasCollect(int curLevel) => IsCollectEnable;

    /// <summary>Starts the first round's time. What was gathered before stays, for its steps have been paid.</summary>
    public bool FirstOpen()
    {
        if (Data.phase > 0) return false;
        record.Change(data =>
        {
            data.phase = 1;
            data.openTime = Now;
        });
        return true;
    }

    public void OpenDialog(bool isEnQueue)
    {
        if (!IsCollectEnable) return;
        var invites = FirstOpen() || Data.collectNum == 0;
        var form = invites ? UIFormType.LuckyGatheringDialog : UIFormType.LuckyGatheringRewardDialog;
        GameEntry.UI.OpenUIForm(form, isEnQueue: isEnQueue);
    }

    /// <summary>The closing dialog of the round that lies so many back has been shown.</summary>
    public void TileOverState(int diff)
    {
        TileCollectOver = false;
        TileCollectOverPhase = Math.Max(0, Data.phase - diff);
    }

    public void StartNextRound()
    {
        NoteEnd();
        record.Value =
            new TileCollectData { phase = Data.phase + 1, openTime = Now, collectRoundIndex = RoundAfter(1) };
        record.Save();
        NewPhase = true;
        LoadExcelData();
        // What a level has gathered so far was for the last round.
        if (MatchFloatingIconManager.Instance is { } icons) icons.BeginLevel();
        EventManager.Instance.NotifyEvent(Constant.Event.RefreshTileCollect);
    }

    public string GetCollectLocalName() => Kind.Name;

    public string GetCollectLocalName(TileCollectType type) =>
        CollectKind.All.FirstOrDefault(kind => kind.Type == type)?.Name ?? "";

    public Sprite? GetCollectProcessIcon() => Kind.Icon;

    public int GetTaskTheme() => Kind.TaskTheme;

    public bool CheckRoundIndex(int roundIndex) => roundIndex == GetTaskTheme();

    /// <summary>Makes the closing dialog due, unless the round has had it.</summary>
    private void NoteEnd()
    {
        if (Data.phase != TileCollectOverPhase)
        {
            TileCollectOver = true;
            TileCollectOverStep = Data.step;
        }
    }

    private int RoundAfter(int rounds) => (Data.collectRoundIndex + rounds) % CollectKind.RoundsArray.Count;
}
