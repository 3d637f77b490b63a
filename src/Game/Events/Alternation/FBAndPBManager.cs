namespace LumoGame;

/// <summary>Its times are those of <see cref="FBAndPBManager.GetNowTime"/>.</summary>
public sealed class FBAndPBData
{
    public int version = 1;
    public FBAndPBManager.ActivityType currentActivity;
    public long currentActivityStartTime, currentActivityEndTime;

    /// <summary>The turn was bought, so a pause follows it.</summary>
    public bool hasCutDown;

    /// <summary>When the pause ends; 0 until that is fixed.</summary>
    public long activityIntervalTime;
}

/// <summary>Piggy bank and fortune boost take turns. There is no timer: turns change when the hub is shown.</summary>
public sealed class FBAndPBManager : MonoSingleton<FBAndPBManager>
{
    public const int STARTLEVEL = 15, IntervalTime = 43200, FBDURATION = 5, PBDURATION = 2;

    private const string SAVEKEY = "FBAndPBData", StartShownKey = "FBAndPBManagerStart";

    private readonly Saved<FBAndPBData> record = new(SAVEKEY, isSound: data => Enum.IsDefined(data.currentActivity));

    public enum ActivityType { None, FortuneBoost, PiggyBank }

    public FBAndPBData Data => record.Value;

    public bool Enable => PuzzleMatchManager.CurrentLevel >= STARTLEVEL && Data.currentActivity != ActivityType.None;

    public bool ShowPiggyBankEntry => Data.currentActivity == ActivityType.PiggyBank;

    public bool ShowFortuneBoostEntry => Data.currentActivity == ActivityType.FortuneBoost;

    public bool IsTimeUp => GetCurrentActivityRemainTime() < 1;

    public bool HasShowFirstActivityStart
    {
        get => GameEntry.Setting.GetBool(StartShownKey, false);
        set => GameEntry.Setting.SetBool(StartShownKey, value);
    }

    private static PiggyBankManager Bank => PiggyBankManager.Instance;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    private IActivity? Current => ShowPiggyBankEntry ? Bank : ShowFortuneBoostEntry ? Boost : null;

    /// <summary>Seconds of the player's wall clock since 1970.</summary>
    public static long GetNowTime() => (long)Math.Round((TimeUtils.Now - DateTime.UnixEpoch).TotalSeconds);

    public void Init() => record.Save();

    public long GetCurrentActivityRemainTime() => Data.currentActivityEndTime - GetNowTime();

    public void SetActivityEndTime(long time) => record.Change(data => data.currentActivityEndTime = time);

    /// <summary>Fixes the pause after this turn, counted from now. Only the first call of a turn counts.</summary>
    public void SetActivityIntevralTime()
    {
        if (Data.activityIntervalTime != 0 || Current is not { } offer) return;
        Data.hasCutDown = offer.WasBought;
        Data.activityIntervalTime = GetNowTime() + (offer.WasBought ? IntervalTime : 0);
        record.Save();
    }

    public void CheckAndSwitchActivity()
    {
        if (Sleeper.Alternation.Rests()) return;
        ShortenAfterClockWentBack();
        if (Enable && IsTimeUp) EndHalfUsedTurn();
        if (Current is { IsTurnOver: false } || Data.hasCutDown && GetNowTime() < Data.activityIntervalTime) return;
        GiveTurnTo(ShowPiggyBankEntry ? ActivityType.FortuneBoost : ActivityType.PiggyBank);
    }

    public void GiveTurnTo(ActivityType next)
    {
        Current?.EndActivity();
        var now = GetNowTime();
        record.Value = new() { currentActivity = next, currentActivityStartTime = now, currentActivityEndTime = now };
        record.Save();
        HasShowFirstActivityStart = false;
        if (ShowPiggyBankEntry && Bank.IsOldData()) TakeOverBank();
        else Current?.StartActivity();
    }

    public void ShowFirstActivityStart()
    {
        if (!HasShowFirstActivityStart) Current?.ShowFirstActivityStart(() => HasShowFirstActivityStart = true);
    }

    public void ShowActivityEndRewardDialog()
    {
        if (ShowFortuneBoostEntry) Boost.ShowActivityEndReward();
    }

    public void ShowActivityLastBuyChance() => Current?.ShowLastBuyChance();

    // A bank is only found open when the record of the turns was lost.
    private void TakeOverBank()
    {
        HasShowFirstActivityStart = PuzzleMatchManager.CurrentLevel > STARTLEVEL;
        SetActivityEndTime(Bank.Data.endTime);
        if (Bank.Data.hasShowLastBuyTips && IsTimeUp) GiveTurnTo(ActivityType.FortuneBoost);
    }

    private void EndHalfUsedTurn()
    {
        if (ShowPiggyBankEntry && Bank.HasPurchasePiggyBank() && !Bank.HasPurchasePiggyBankAll())
        {
            DebugLogUtils.Log("[FBAndPBManager]: 进入小猪买了一个,时间过期设置逻辑！");
            Bank.EndCurrentCycle();
        }
        if (ShowFortuneBoostEntry && !Boost.HasCollectedMaxTokens && Boost.HasGetAllRewardCanClaim())
        {
            DebugLogUtils.Log("[FBAndPBManager]: 进入一夜暴富买了收集部分且已领完奖励逻辑！");
            SetActivityIntevralTime();
        }
    }

    // A clock that was a year ahead for a while must not hold both offers up for a year.
    private void ShortenAfterClockWentBack() => record.Change(data =>
    {
        var (now, days) = (GetNowTime(), ShowPiggyBankEntry ? PBDURATION : FBDURATION);
        data.currentActivityEndTime = Math.Min(data.currentActivityEndTime, now + days * TimeUtils.DaySeconds);
        data.activityIntervalTime = Math.Min(data.activityIntervalTime, now + IntervalTime);
    });
}
