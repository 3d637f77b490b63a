/*
 * Answers for the timed events as if none were running: the yes-or-no queries return false,
 * lookups give null, amounts and rates are 0, and the other methods do nothing. Callers can thus
 * ask without a special case and take their path for an event that is off. The one method with an
 * effect is CheckShowRetryDialog, which runs its callback.
 */
namespace LumoGame;

/// <summary>Turns the timed events in rotation.</summary>
[NotBuilt]
public sealed class ActivityLoopManager : MonoSingleton<ActivityLoopManager>
{
    public void Init() { }

    public void OnAppInit() { }

    public void OnShowMainUI() { }

    public void OnHandleDialogShow() { }

    public bool TryGetGroup(string group, [NotNullWhen(true)] out object? found)
    {
        // Null goes with false here, which the attribute allows; callers may use the value only
        // after true.
        found = null;
        return false;
    }
}

/// <summary>The season pass.</summary>
[NotBuilt]
public sealed class AmorelSeasonManager : MonoSingleton<AmorelSeasonManager>
{
    public bool AfterReachGrade;

    /// <summary>
    /// With false, SeasonPassStake adds no cell and SeasonPassLevels offers no picture for a
    /// doubled gain.
    /// </summary>
    public bool CouldGetCrownOnLevelSuccess => false;

    public bool ShowEntrance => false;

    public void Init() { }

    /// <summary>
    /// Below 1, so SeasonPassLevels.BookWin returns null before it touches any progress.
    /// </summary>
    public int GetCrownByLevel(int level, bool fromGoalPopup = false) => 0;

    public void CheckActivityEndAndStart() { }

    public void CheckDeluxeDailyReward() { }

    public bool CheckShowAlertDialog() => false;

    public List<RewardItem>? GetVipRewardsWhichCouldClaim() => null;

    public Sprite? GetBoxSprite(int grade) => null;

    /// <summary>Shows the pass climbing to the grade that the crowns of that level have reached.</summary>
    public void OpenReachedGradeDialog(int wonLevel) { }
}

[NotBuilt]
public sealed class StreakWinManager : MonoSingleton<StreakWinManager>
{
    public bool Enable => false;

    public bool ShowEntrance => false;

    public bool ShowInMatchGame => false;

    public bool IsAfterFail() => false;

    public void Init() { }

    public void AddStreakWinCount(int count) { }

    public void ResetStreakWinCount() { }

    public bool CheckHasRewardCanGet() => false;

    public bool CheckShowRetryDialog(Action? checkDone, bool inMatchScene)
    {
        // Called before returning, since no dialog will appear to call it later; a caller that
        // waits for it would otherwise hang.
        checkDone?.Invoke();
        return false;
    }

    public bool CheckShowPreviewDlg() => false;

    public void CheckEndAndStart() { }
}

/// <summary>Multiplies points while levels are won without a break.</summary>
[NotBuilt]
public sealed class StreakStormManager : MonoSingleton<StreakStormManager>
{
    public const int BaseScore = 1;

    public bool isFirstWin;

    public bool IsEnable => false;

    public bool IsMatching => false;

    /// <summary>
    /// This is 0 and not BaseScore, so multiplying points by it gives 0.
    /// </summary>
    public int GetCurrentRate() => 0;

    public void UpdateRateIndex() { }

    public void ResetRateIndex() { }
}

/// <summary>A light ball waits on the board after ten wins in a row.</summary>
[NotBuilt]
public sealed class SuperLightBallManager : MonoSingleton<SuperLightBallManager>
{
    public bool Enable => false;

    public bool JustEnable => false;

    public int LastActiveLevel => 0;

    public bool HasSuperLightBall() => false;

    public void AddSuccessCount(int count = 1) { }

    public void ClearSuccessCount() { }

    public bool TryShowBuffActiveDialog() => false;
}
