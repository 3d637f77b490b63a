namespace LumoGame;

/// <summary>The season pass.</summary>
[NotBuilt]
public sealed class AmorelSeasonManager : MonoSingleton<AmorelSeasonManager>
{
    public bool AfterReachGrade;

    public bool CouldGetCrownOnLevelSuccess => false;

    public bool IsEnable => false;

    public bool ShowEntrance => false;

    public void Init() { }

    public int GetCrownByLevel(int level, bool fromGoalPopup = false) => 0;

    public void CheckActivityEndAndStart() { }

    public void CheckDeluxeDailyReward() { }

    public int CurrentCrownInProgress => 0;

    public int TotalCrownInProgress => 0;

    public void AddCrownIfDataOutOfDate(int crown) { }

    public bool CheckShowAlertDialog() => false;

    public List<RewardItem>? GetVipRewardsWhichCouldClaim() => null;

    public Sprite? GetBoxSprite(string? name) => RewardBoxes.SpriteOf(name);

    /// <summary>Shows the pass climbing to the grade that the crowns of that level have reached.</summary>
    public void OpenReachedGradeDialog(int wonLevel) { }

    public int CurrentCycleCount => 0;

    public void OnPurchasePassSuccess() { }

    public void OnPurchaseDeluxePassSuccess() { }
}
