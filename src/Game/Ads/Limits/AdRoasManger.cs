using static LumoGame.AdConfig;

namespace LumoGame;

/// <summary>
/// How often and to whom rewarded advertisements are offered. A placement without a rule is locked here.
/// </summary>
public sealed partial class AdRoasManger : TSingleton<AdRoasManger>
{
    /// <summary>The stage of a feature that has none.</summary>
    public const int NoStage = -1;

    private const string SaveKey = "AdRoasMangerData_Save";

    /// <summary>After so many losses of a level, help is offered also to those who are no ad players.</summary>
    private const int LossesForHelp = 3;

    private readonly Dictionary<string, AdConfig> _configCache = AdConfigList.ToDictionary(static rule => rule.tag);
    private readonly HashSet<(string Tag, int Offer)> shownRedDotTukey = [];

    private AdRoasManger() { }

    public AdRoasData Data => Record.Value;

    private Saved<AdRoasData> Record => field ??= Load();

    public bool IsAdSpaceUnlock(string tag)
    {
        if (RuleFor(tag) is not { } rule || (rule.IAPUserClose && HasBought)) return false;
        var (adPlayer, losses) = (IsAdUser, PuzzleMatchManager.CurrentLevelFailTime);
        var forOthers = rule.NonAdROASUnlockLevel > 0 ? rule.NonAdROASUnlockLevel : rule.UnlockLevel;
        if (PuzzleMatchManager.CurrentLevel <= (adPlayer ? rule.AdUserUnlockLevel : forOthers)) return false;
        if (tag == AdsTuKey.AD_level_tool_pop) return adPlayer || losses >= LossesForHelp;
        if (!tag.Contains(AdsTuKey.AD_level_get_tool)) return true;
        return adPlayer ? losses >= 1 : losses >= LossesForHelp && BoosterHelper.IsAllBoosterEmpty();
    }

    public bool CanShowAd(string tag, int stage = NoStage)
    {
        if (!IsAdSpaceUnlock(tag)) return false;
        var (state, rule) = (GetAdStateDataByTag(tag), _configCache[tag]);
        return Below(state.totalAdCount, rule.TotalLimitCount) && Below(state.CountToday, rule.DailyLimitCount)
            && SecondsUntilNext(tag) == 0
            && (stage == NoStage || Below(state.CountIn(stage), rule.StageLimitCount));
    }

    /// <summary>What is left of the pause after the placement's last advertisement.</summary>
    public long SecondsUntilNext(string tag)
    {
        if (GetAdTotalInfo(tag) is not (var state, { TimeDiff: not NoLimit } rule)) return 0;
        return Math.Max(0, state.lastTime + rule.TimeDiff - TimeUtils.GetTimeStamp(true));
    }

    /// <summary>Counts a watched advertisement, or only one of the things that it counts for.</summary>
    public void AddAdCount(string tag, int stage = NoStage, bool OnlyAddStageCount = false,
        bool OnlyAddProgress = false)
    {
        if (!IsAdSpaceUnlock(tag)) return;
        var state = GetAdStateDataByTag(tag);
        if (stage != NoStage && (OnlyAddStageCount || !OnlyAddProgress))
        {
            state.currentStageCount = state.CountIn(stage) + 1;
            state.currentStage = stage;
        }
        if (!OnlyAddStageCount && state.progressData is { isFull: false } bar && bar.progress < bar.fullNum)
            bar.progress++;
        if (!OnlyAddStageCount && !OnlyAddProgress)
        {
            state.todayAdCount = state.CountToday + 1;
            state.lastTime = TimeUtils.GetTimeStamp(true);
            state.totalAdCount++;
        }
        Record.Save();
        EventManager.Instance.NotifyEvent(Constant.Event.RefreshRedDot);
    }

    public AdStateData GetAdStateDataByTag(string tag)
    {
        if (Data.adStateDataDict.TryGetValue(tag, out var known)) return known;
        var state = new AdStateData { tag = tag };
        if (_configCache.GetValueOrDefault(tag) is { AdProgressFullCount: not NoLimit } rule)
        {
            var first = rule.FirstAdProgressFullCount;
            state.progressData = new AdProgressData { fullNum = first == NoLimit ? rule.AdProgressFullCount : first };
        }
        Record.Change(data => data.adStateDataDict[tag] = state);
        return state;
    }

    public AdTotalInfo GetAdTotalInfo(string tag) => new(GetAdStateDataByTag(tag), _configCache.GetValueOrDefault(tag));

    public AdProgressData? GetAdProgressData(string tag) => GetAdStateDataByTag(tag).progressData;

    public (int count, int limit) GetAdTotalProgress(string tag) =>
        GetAdTotalInfo(tag) is (var state, { } rule) ? (state.totalAdCount, rule.TotalLimitCount) : (0, NoLimit);

    public (int count, int limit) GetDailyAdProgress(string tag) =>
        GetAdTotalInfo(tag) is (var state, { } rule) ? (state.CountToday, rule.DailyLimitCount) : (0, NoLimit);

    public (bool reached, bool reachedToday) GetAdReachTotalLimitState(string tag)
    {
        if (RuleFor(tag) is not { } rule) return (false, false);
        var state = GetAdStateDataByTag(tag);
        return Below(state.totalAdCount, rule.TotalLimitCount) ? (false, false) : (true, state.WasToday);
    }

    /// <summary>
    /// True when the bar has just been filled. It takes nothing more until <see cref="ClearAdProgress"/>.
    /// </summary>
    public bool CheckFullAdProgress(string tag)
    {
        if (!IsAdUser || GetAdTotalInfo(tag) is not ({ progressData: { } bar }, { } rule) || bar.progress < bar.fullNum)
            return false;
        Record.Change(_ =>
        {
            bar.isFull = true;
            bar.fullNum = rule.AdProgressFullCount;
            bar.progress = 0;
        });
        return true;
    }

    public void ClearAdProgress(string tag)
    {
        if (GetAdProgressData(tag) is { } bar) Record.Change(_ => bar.isFull = false);
    }

    /// <summary>
    /// Each offer of a placement shows its dot once a run. Whether a film is there as well, its entry asks.
    /// </summary>
    public bool CanShowRedDot(string tag, int offer = NoStage) =>
        !shownRedDotTukey.Contains((tag, offer)) && !GetAdReachTotalLimitState(tag).reached;

    public void AddShownRedDotTag(string tag, int offer = NoStage) => shownRedDotTukey.Add((tag, offer));

    public void AddSuccessDialogCount(bool rewarded)
    {
        if (!IsAdUser) Record.Change(data => data.SuccessDialogCount.Add(rewarded));
    }

    private static bool Below(int count, int limit) => limit == NoLimit || count < limit;

    private AdConfig? RuleFor(string tag) =>
        _configCache.GetValueOrDefault(tag) is { } rule && (!rule.IsLimitAdUser || IsAdUser) ? rule : null;

    // A bar that a newer version has made shorter is shorter also for who has begun it.
    private Saved<AdRoasData> Load()
    {
        var saved = new Saved<AdRoasData>(SaveKey, isSound: static data =>
            data is { adStateDataDict: { } states, SuccessDialogCount: not null }
                && states.Values.All(state => state is not null));
        foreach (var (tag, state) in saved.Value.adStateDataDict)
        {
            if (state.progressData is { isFull: false } bar
                && _configCache.GetValueOrDefault(tag) is { AdProgressFullCount: > 0 } rule)
                bar.fullNum = Math.Min(bar.fullNum, rule.AdProgressFullCount);
        }
        return saved;
    }
}
