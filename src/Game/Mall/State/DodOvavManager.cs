namespace LumoGame;

/// <summary>The mall's state: one record. Each topic is a class of its own, which the others reach through here.</summary>
[NotBuilt]
public sealed partial class DodOvavManager : MonoSingleton<DodOvavManager>
{
    public const string SaveKey = "DodOvavManagerData_Save";
    public const int UnlockLevel = 40, DefaultCollectingFloorId = 101, DefaultCollectingFloorLevel = 3, DefaultProgress = 1, ReceptionFloorId = 100;

    /// <summary>None before the first <see cref="TryInit"/>.</summary>
    public DodOvavData? Data { get; private set; }

    public bool IsEnable => false;

    public int CurrentFloorId => Data?.CurrentFloorId ?? DefaultCollectingFloorId;

    public int CurrentFloorLevel => Data?.CurrentFloorLevel ?? DefaultCollectingFloorLevel;

    public int CurrentProgress => Data?.CurrentProgress ?? DefaultProgress;

    /// <summary>Reads and repairs the record once. Every question about the mall begins with it.</summary>
    public void TryInit() { }

    public void Init() => TryInit();

    public void Save() { }

    public bool IsDodOvavUnlocked() => false;

    public int GetAnalyticsOpenState() => 0;

    public bool TryReportGuideStep(int stepId) => false;

    public bool TryReportFloorStarted(DRDodOvavFloor? floor) => false;

    public bool TryReportFloorCompleted(DRDodOvavFloor? floor) => false;

    public bool TryReportDailyActive(int floorId) => false;
}
