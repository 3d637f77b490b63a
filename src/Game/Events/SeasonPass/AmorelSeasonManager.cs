namespace LumoGame;

/// <summary>The season pass: for twenty days wins bring crowns, and crowns climb a ladder of grades.</summary>
public sealed partial class AmorelSeasonManager : MonoSingleton<AmorelSeasonManager>
{
    public const string RecordKey = "AmorelQuorvPassStateData";

    private const int LastLevelWithoutPass = 26, Never = 99999, FirstGradeWithAd = 10;

    private Saved<PassStateData>? record;

    /// <summary>A won level has raised the grade, and the player has not seen it yet.</summary>
    public bool AfterReachGrade { get; set; }

    public List<AmorelSeasonGradeReward> passRewards { get; } = [];

    public PassStateData stateData
    {
        get
        {
            Init();
            return record!.Value;
        }
    }

    /// <summary>Rises with every change, for views that look each frame.</summary>
    public int Revision { get; private set; }

    public bool IsEnable => true;

    public int ENANBLE_LEVEL => IAPManager.IAPEnable ? LastLevelWithoutPass : Never;

    public bool ShowEntrance => PuzzleMatchManager.CurrentLevel > ENANBLE_LEVEL;

    public bool CouldGetCrownOnLevelSuccess =>
        PuzzleMatchManager.CurrentLevel > ENANBLE_LEVEL + 1 && CurrentCrown < MaxCrown;

    /// <summary>The grade, not a level of the game.</summary>
    public int CurrentLevel => stateData.grade;

    public int CurrentCrown => stateData.crown_num;

    public int MaxGrade { get; private set; }

    public int MaxCrown { get; private set; }

    public bool IsMaxGrade => CurrentLevel >= MaxGrade;

    public int CurrentCrownInProgress => GetRemainCrown(IsMaxGrade ? CurrentLevel - 1 : CurrentLevel);

    public int TotalCrownInProgress => GetNeedCrown(IsMaxGrade ? CurrentLevel : CurrentLevel + 1);

    /// <summary>As bars show it: crowns beyond the last grade don't overfill them.</summary>
    public PassProgress Progress =>
        new(CurrentLevel, Math.Clamp(CurrentCrownInProgress, 0, TotalCrownInProgress), TotalCrownInProgress);

    public bool CanUseAdGetCrown => CurrentLevel >= FirstGradeWithAd && !IsMaxGrade
        && TotalCrownInProgress >= 1 && 2 * CurrentCrownInProgress > TotalCrownInProgress;

    public void Init()
    {
        if (record is not null) return;
        record = new(RecordKey, FreshSeason, PassStateData.IsSound);
        CheckDataVersion(record.Value);
        ResetPassReward();
        SavePassStateData();
    }

    public void SavePassStateData()
    {
        record!.Save();
        Revision++;
    }

    /// <param name="fromGoalPopup">Asked before the level is played, when the first that counts is still ahead.</param>
    public int GetCrownByLevel(int level, bool fromGoalPopup = false) =>
        CouldGetCrownOnLevelSuccess || (fromGoalPopup && level == ENANBLE_LEVEL + 1)
            ? LevelConfigManager.Instance.GetPosition(LevelConfigManager.GetMapLevel(level)) + 1
            : 0;

    public void AddCrownIfDataOutOfDate(int crown) => DirectSetCrownNum(CurrentCrown + crown);

    /// <summary>The grade rises with the crowns, but never falls.</summary>
    public void DirectSetCrownNum(int num)
    {
        stateData.crown_num = Math.Max(0, num);
        var reached = passRewards.FindLast(row => row.total_crown_num <= num)?.grade ?? 0;
        stateData.grade = Math.Max(stateData.grade, reached);
        SavePassStateData();
    }

    public int GetNeedCrown(int grade) => Row(grade)?.need_crown ?? 0;

    public int GetRemainCrown(int grade) => CurrentCrown - Row(grade)?.total_crown_num ?? 0;

    /// <summary>Where the ladder opens: the highest grade at which something waits.</summary>
    public int LocateGrade() => passRewards.FindLast(static row => row.AnyWaits)?.grade ?? CurrentLevel;

    public Sprite? GetBoxSprite(string? name) => RewardBoxes.SpriteOf(name);

    private AmorelSeasonGradeReward? Row(int grade) => passRewards.Find(row => row.grade == grade);

    // The first version knew no deluxe pass.
    private static void CheckDataVersion(PassStateData data)
    {
        if (data.Version != 1) return;
        data.has_buy_deluxe_pass = false;
        data.today_login_time = 0;
        data.Version = PassStateData.CurrentVersion;
    }

    private void ResetPassReward()
    {
        passRewards.Clear();
        MaxGrade = 0;
        MaxCrown = 0;
        var rows = GameEntry.DataTable.Rows<DRPassReward>();
        foreach (var (row, total) in rows.Zip(rows.CrownTotals()))
        {
            passRewards.Add(new AmorelSeasonGradeReward(row, total, stateData));
            MaxGrade = Math.Max(MaxGrade, row.Id);
            MaxCrown = Math.Max(MaxCrown, total);
        }
    }
}
