using Merge;

namespace LumoGame;

/// <summary>
/// The mall's state: one record. Each topic is a class of its own, which the others reach through here.
/// </summary>
public sealed partial class DodOvavManager : MonoSingleton<DodOvavManager>
{
    public const string SaveKey = "DodOvavManagerData_Save";
    public const int UnlockLevel = 40, DefaultCollectingFloorId = 101, DefaultCollectingFloorLevel = 3,
        DefaultProgress = 1, ReceptionFloorId = 100;

    private MallTopics? topics;

    /// <summary>None before the first <see cref="TryInit"/>.</summary>
    public DodOvavData? Data { get; private set; }

    /// <summary>Whoever asks a topic finds its record ready.</summary>
    public MallTopics Topics
    {
        get
        {
            TryInit();
            return topics!;
        }
    }

    public bool IsEnable => PuzzleMatchManager.CurrentLevel >= UnlockLevel;

    public int CurrentFloorId => Data?.CurrentFloorId ?? DefaultCollectingFloorId;

    public int CurrentFloorLevel => Data?.CurrentFloorLevel ?? DefaultCollectingFloorLevel;

    public int CurrentProgress => Data?.CurrentProgress ?? DefaultProgress;

    /// <summary>Reads and repairs the record once. Every question about the mall begins with it.</summary>
    public void TryInit()
    {
        if (Data is not null) return;
        var isNew = !GameEntry.Setting.HasSetting(SaveKey);
        var saved = GameEntry.Setting.GetObject<DodOvavData>(SaveKey);
        Data = saved ?? new DodOvavData();
        topics = new MallTopics(this);
        var changed = saved is null | topics.Floors.FindCurrent();
        // A board that can't be read must not take the mall along.
        App.Current.Guard(this, static () => MergeManager.Instance.Init());
        if (topics.Ensure() | changed) Save();
        DodOvavMergePassManager.Instance.Init(isNew);
    }

    public void Init() => TryInit();

    /// <summary>Costs next to nothing: the record is written once, with all else of this frame.</summary>
    public void Save()
    {
        if (Data is not null) GameEntry.Setting.KeepObject(SaveKey, Data);
    }

    public bool IsDodOvavUnlocked()
    {
        if (IsEnable) TryInit();
        return IsEnable;
    }

    /// <summary>1 once the player has been in the mall. It can be asked before anything is loaded.</summary>
    public int GetAnalyticsOpenState() => MallReports.WasOpened ? 1 : 0;

    public bool TryReportGuideStep(int stepId) => Topics.Reports.TellGuideStep(stepId);

    public bool TryReportFloorStarted(DRDodOvavFloor? floor) => Topics.Reports.TellFloorStarted(floor);

    public bool TryReportFloorCompleted(DRDodOvavFloor? floor) => Topics.Reports.TellFloorCompleted(floor);

    public bool TryReportDailyActive(int floorId) => Topics.Reports.TellActiveDay(floorId);
}
