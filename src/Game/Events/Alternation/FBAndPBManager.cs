namespace LumoGame;

/// <summary>Its times are stamps.</summary>
public sealed class FBAndPBData
{
    public int version = FBAndPBManager.Version;
    public FBAndPBManager.ActivityType currentActivity;
    public long currentActivityStartTime;

    /// <summary>0 while the turn has no deadline, and again when that has passed.</summary>
    public long currentActivityEndTime;

    /// <summary>The turn was bought, so a pause follows it.</summary>
    public bool hasCutDown;

    /// <summary>When the other offer follows; 0 until this turn is over.</summary>
    public long activityIntervalTime;
}

/// <summary>Piggy bank and fortune boost take turns.</summary>
public sealed class FBAndPBManager : MonoSingleton<FBAndPBManager>
{
    public const int STARTLEVEL = 15, IntervalTime = 43200, FBDURATION = 5, PBDURATION = 2, Version = 2;

    private const string SAVEKEY = "FBAndPBData", StartShownKey = "FBAndPBManagerStart";

    private readonly Saved<FBAndPBData> record = new(SAVEKEY, isSound: data => Enum.IsDefined(data.currentActivity));

    public enum ActivityType { None, FortuneBoost, PiggyBank }

    public FBAndPBData Data => record.Value;

    public bool Enable => PuzzleMatchManager.CurrentLevel >= STARTLEVEL && Data.currentActivity != ActivityType.None;

    public bool ShowPiggyBankEntry => Data.currentActivity == ActivityType.PiggyBank;

    public bool ShowFortuneBoostEntry => Data.currentActivity == ActivityType.FortuneBoost;

    /// <summary>A bank that is not full yet has no deadline either, and doesn't ask.</summary>
    public bool IsTimeUp => Data.currentActivityEndTime == 0;

    /// <summary>The end of the turn's time, or of the pause after it; none while it waits for the player.</summary>
    public long? NextChange => Sleeper.Alternation.Rests() ? null : Data switch
    {
        { activityIntervalTime: > 0 and var next } => next,
        { currentActivityEndTime: > 0 and var end } => end,
        _ => null,
    };

    public bool HasShowFirstActivityStart
    {
        get => GameEntry.Setting.GetBool(StartShownKey, false);
        set => GameEntry.Setting.SetBool(StartShownKey, value);
    }

    private static PiggyBankManager Bank => PiggyBankManager.Instance;

    private static FortuneBoostManager Boost => FortuneBoostManager.Instance;

    private IActivity? Current => ShowPiggyBankEntry ? Bank : ShowFortuneBoostEntry ? Boost : null;

    public void Init()
    {
        if (Data.version < Version) CountInStamps();
        record.Save();
    }

    public long GetCurrentActivityRemainTime() => Data.currentActivityEndTime - TimeUtils.GetTimeStamp(true);

    public void SetActivityEndTime(long time) => record.Change(data => data.currentActivityEndTime = time);

    /// <summary>
    /// If nothing is left of this turn, the other offer follows: after a pause if it was bought, else at once. Only the
    /// first call of a turn counts.
    /// </summary>
    /// <param name="since">The stamp from which the pause counts, if that is not now.</param>
    public void SetActivityIntevralTime(long? since = null)
    {
        if (Data.activityIntervalTime != 0 || Current is not { IsTurnOver: true } offer) return;
        Data.hasCutDown = offer.WasBought;
        Data.activityIntervalTime = (since ?? TimeUtils.GetTimeStamp(true)) + (Data.hasCutDown ? IntervalTime : 1);
        record.Save();
    }

    /// <summary>The time of <see cref="NextChange"/> has come.</summary>
    public void CheckAndSwitchActivity()
    {
        if (Data.activityIntervalTime > 0)
        {
            GiveTurnTo(ShowPiggyBankEntry ? ActivityType.FortuneBoost : ActivityType.PiggyBank);
            return;
        }
        var end = Data.currentActivityEndTime;
        SetActivityEndTime(0);
        SetActivityIntevralTime(end);
    }

    public void BeginDay()
    {
        Boost.BeginDay();
        if (Sleeper.Alternation.Rests()) return;
        if (Current is null) GiveTurnTo(ActivityType.PiggyBank);
        // The last page of the turn may not have lived to see the player's answer.
        else SetActivityIntevralTime();
    }

    public void GiveTurnTo(ActivityType next)
    {
        Current?.EndActivity();
        record.Value = new() { currentActivity = next, currentActivityStartTime = TimeUtils.GetTimeStamp(true) };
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
        SetActivityIntevralTime();
    }

    /// <summary>The first version counted the seconds of the player's wall clock.</summary>
    private void CountInStamps() => record.Change(data =>
    {
        var ahead = (long)(TimeUtils.Now - App.Current.Clock.UtcNow).TotalSeconds;
        var collects = ShowPiggyBankEntry && !Bank.Data.full;
        data.version = Version;
        data.currentActivityEndTime = collects ? 0 : data.currentActivityEndTime - ahead;
        if (data.activityIntervalTime != 0) data.activityIntervalTime -= ahead;
    });
}
