namespace LumoGame;

/// <summary>What a blow has brought. It is all booked; the screen only shows it.</summary>
/// <param name="Rewards">Those of the stage, if the blow has completed it.</param>
public sealed record HammerBlow(BabyCarePropData? Found, List<RewardItem>? Rewards);

/// <summary>Three days in which wins bring hammers for five cases. Until it has read its record no turn runs.</summary>
public sealed partial class BabyCareManager : MonoSingleton<BabyCareManager>
{
    public const string KEY_BABY_CARE_DATA = "Baby_Care_Data";

    /// <summary>The finished state.</summary>
    public const int MAX_STAGE = 6;

    private const string FirstPopKey = "CanBabyCareAutoFirstPop", TipsKey = "CanShowBabyCareTips";

    private static readonly IReadOnlyList<int> levelTohammerList = [1, 2, 3];

    private readonly BabyCareData none = new();
    private Saved<BabyCareData>? babyCareData;

    public BabyCareData Data => babyCareData?.Value ?? none;

    public bool IsEnable => Data.startTime > 0;

    public bool IsParticipate => IsEnable && Data.isParticipate;

    /// <summary>The invitation has opened by itself already.</summary>
    public bool CanBabyCareAutoFirstPop
    {
        get => Setting.GetBool(FirstPopKey, false);
        set => Setting.SetBool(FirstPopKey, value);
    }

    public bool HasShowBabyCareTips { get => Setting.GetBool(TipsKey, false); set => Setting.SetBool(TipsKey, value); }

    public bool IsOverTime => Rotation.SpecifyActivityIsOverTime(ActivityName.BabyCare);

    public double SecondsLeft => Rotation.GetSpecifyActivityRemainingTime(ActivityName.BabyCare).TotalSeconds;

    /// <summary>The hammers in hand can still finish the stage, which keeps the turn open past its time.</summary>
    public bool HasLastChance => !Data.isEarly && GetHammerCount() > 0 && CanRemainHammerGetAllReward();

    /// <summary>None unless the player has joined.</summary>
    public BabyCareStageData? CurrentStageData => GetStageData(GetCurrentStage());

    private static SettingComponent Setting => GameEntry.Setting;

    private static IEnumerable<DRBabyCare> Rows => GameEntry.DataTable.Rows<DRBabyCare>();

    private static GroupA Rotation => ActivityLoopManager.Instance.Rotation;

    public void Init()
    {
        if (babyCareData is not null) return;
        babyCareData = new(KEY_BABY_CARE_DATA, () => new() { stages = InitStagesData() }, data => data.IsSound());
        SaveData();
        if (IsParticipate) BabyCareFilms.PreloadStageVideos(Data.currentStage);
    }

    public void StartBabyCare()
    {
        Init();
        CanBabyCareAutoFirstPop = HasShowBabyCareTips = false;
        babyCareData!.Reset();
        Data.startTime = TimeUtils.Now.Ticks;
        Data.hammerCount = 1;
        SaveData();
        RefreshEntry();
    }

    public void ParticipateActivity()
    {
        if (!IsEnable || IsParticipate) return;
        Data.isParticipate = true;
        Data.currentStage = 1;
        SaveData();
        BabyCareFilms.PreloadStageVideos(Data.currentStage);
    }

    public void EndBabyCare()
    {
        TLog.Baby_Care_Finish(Data.currentStage, GetHammerCount());
        Data.startTime = 0;
        Data.isParticipate = false;
        SaveData();
        BabyCareFilms.UnloadStageVideos(Data.currentStage);
        RefreshEntry();
    }

    public static void RefreshEntry() => EventManager.Instance.NotifyEvent(Constant.Event.UpdateBabyCareEntry);

    public bool IsParticipateInBabyCare() => IsParticipate && !IsOverTime;

    public int GetHammerCount() => IsEnable ? Data.hammerCount : 0;

    public void AddHammerCount(int count) => babyCareData?.Change(data => data.hammerCount += count);

    /// <param name="position">The level's difficulty, one of <see cref="LevelPosition"/>.</param>
    public int GetLevelToHammerCount(int position) => levelTohammerList.ElementAtOrDefault(position);

    public int GetCurrentStage() => IsParticipate ? Data.currentStage : -1;

    /// <summary>The film of the baby while it waits; empty for a stage that the table lacks.</summary>
    public static string GetLoopAnimationNameByStage(int stage) => RowOf(stage)?.Loop ?? "";

    /// <summary>The film for when a thing is found.</summary>
    public static string GetInteractiveAnimationNameByStage(int stage) => RowOf(stage)?.AnimationInteractive ?? "";

    public BabyCareStageData? GetStageData(int stage) => Data.stages.ElementAtOrDefault(stage - 1);

    public bool CanRemainHammerGetAllReward() =>
        CurrentStageData is { stage: < MAX_STAGE } stage && GetHammerCount() >= stage.CountHidingCells();

    public bool CanRemainHammerBreakAllGrid() =>
        CurrentStageData?.CountLockedCells() is > 0 and var locked && GetHammerCount() >= locked;

    public bool CheckRedPointActivity() =>
        GetCurrentStage() != MAX_STAGE && (CanRemainHammerGetAllReward() || CanRemainHammerBreakAllGrid());

    /// <summary>
    /// Spends a hammer on a cover of the current stage; none when there is no hammer or no such cover.
    /// </summary>
    public HammerBlow? Strike(int index)
    {
        if (GetHammerCount() < 1 || CurrentStageData is not { stage: < MAX_STAGE } stage) return null;
        if (!stage.IsLocked(index)) return null;
        Data.hammerCount--;
        var blow = new HammerBlow(stage.Break(index), stage.CheckAllPropsCollected() ? AddStage() : null);
        SaveData();
        return blow;
    }

    /// <summary>Goes to a stage without paying for those before; it and all after it begin afresh.</summary>
    internal void SetStage(int stage)
    {
        Data.stages = [.. Data.stages.Take(stage - 1), .. InitStagesData().Skip(stage - 1)];
        Data.currentStage = stage;
        Data.isEarly = Data.isEarly && stage == MAX_STAGE;
        SaveData();
    }

    private static DRBabyCare? RowOf(int stage) => Rows.FirstOrDefault(row => row.Stage == stage);

    private void SaveData() => babyCareData?.Save();

    private static List<BabyCareStageData> InitStagesData() => [.. Rows.Select(BabyCareStageData.Create)];
}
