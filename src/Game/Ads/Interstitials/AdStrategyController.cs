/*
 * Chooses a tier from level, purchases and watched advertisements, saves it, and writes its
 * numbers into the interstitial record and AdManager. Check is the way in: it settles the saved
 * tier, and SetStrategy writes the values when that tier is not yet the running one. An experiment
 * can lay its own values over these; what they replaced is kept in memory, so that
 * RestoreBaseAdStrategy can put it back. Until Check has run with the player's records read, the
 * refresh and entry methods do nothing.
 */
using static LumoGame.ABExperimentManager;

namespace LumoGame;

/// <summary>
/// Places the player in a tier, which says how early and how densely interstitials and the banner come.
/// </summary>
public sealed class AdStrategyController : MonoSingleton<AdStrategyController>
{
    public enum AdStrategyType { None, A, B, C, D }

    /// <param name="InterAdProtecetCD">Seconds without interstitials after a rewarded advertisement.</param>
    public sealed record AdStrategy(int InterAdStartLevel, int InterAdCD, int InterAdProtecetCD, int BannerStartLevel,
        int ValidLevelCountRequired = 2, int DailyCap = 0);

    public sealed class Data
    {
        public int DataVersion = 1;

        /// <summary>The tier is fixed.</summary>
        public bool Keeping;

        /// <summary>
        /// None means that no rule has placed the player yet; GetStrategy then gives the same
        /// values as for C.
        /// </summary>
        public AdStrategyType StrategyType;
    }

    private const string SaveKey = "AdStrategyController_SaveKey";
    private const int LastEarlyLevel = 14, LastOpenLevel = 20, CappedGroupLimit = 25;

    private static readonly Version FirstVersionWithTiers = new(1, 3, 2);

    /// <summary>
    /// The tier whose values were written in this run, as opposed to the saved one; null until the
    /// first SetStrategy.
    /// </summary>
    private AdStrategyType? m_runningBaseStrategyType;

    /// <summary>
    /// While the experiment's values are in force: what they have replaced, and what they were chosen for.
    /// </summary>
    private (AdStrategy Base, string Group, AdStrategyType Tier)? experiment;

    /// <summary>
    /// What was last in force, kept to notice a change. It is null at the start of a run, so the
    /// first record clears no cool-downs.
    /// </summary>
    private (AdStrategyType Tier, int InterAdCD, int RewardAdCD)? effective;

    public bool IsStrategyReady => m_runningBaseStrategyType is not null;

    public AdStrategyType StrategyType => m_Data.Value.StrategyType;

    private Saved<Data> m_Data => field ??= Load();

    private static InterAdProxy Record => ProxyManager.InterAdProxy;

    private static bool HasPaid => IAPManager.IsIAPPurchasedUser;

    public static AdStrategy GetStrategy(AdStrategyType type) => type switch
    {
        AdStrategyType.A => new(30, 120, 240, 31),
        AdStrategyType.B => new(14, 75, 150, 15),
        AdStrategyType.D => new(10, 60, 120, 11),
        _ => new(20, 90, 150, 21),
    };

    /// <summary>Does nothing until the player's records are read.</summary>
    public void Check()
    {
        if (ProxyManager.InterAdProxy is null) return;
        // A null result fails the pattern and leaves the saved tier as it is. Once Keeping is set,
        // the rules are not asked again.
        if (!m_Data.Value.Keeping && CheckPlayerStrategy() is var (keeping, type)) SwitchTo(m_Data, keeping, type);
        if (m_runningBaseStrategyType != StrategyType) SetStrategy(StrategyType);
        else RefreshAdStrategyExperiment();
    }

    public void RefreshAdStrategyExperiment()
    {
        if (m_runningBaseStrategyType is not { } running) return;
        var group = ABExperimentManager.Instance.GetGroup(ExperimentKeyAdStrategy);
        // In the experiment a payer counts as tier A whatever tier is saved; the saved tier itself
        // does not change.
        var (takesPart, tier) = (group is ExpGroup1 or ExpGroup2, HasPaid ? AdStrategyType.A : StrategyType);
        if (!takesPart) RestoreBaseAdStrategy();
        else if (experiment?.Group != group || experiment?.Tier != tier) ApplyAdStrategyExperiment(group, tier);
        RecordEffectiveStrategy(takesPart ? tier : running);
    }

    public void TryEnterAdStrategyExperiment(int completedLevel, int chapter)
    {
        if (!IsStrategyReady) return;
        // The refresh comes first because HasReachedStart reads the start level, which it may
        // move: for a payer saved as C, from 20 to 30.
        RefreshAdStrategyExperiment();
        if (InterAdUtils.HasReachedStart(completedLevel, chapter))
            ABExperimentManager.Instance.TryEnter(ExperimentKeyAdStrategy);
    }

    public void RestoreBaseAdStrategy()
    {
        // The base holds the four values captured before the experiment; required levels and daily
        // cap go back to their defaults, 2 and 0.
        if (experiment is not { Base: var values }) return;
        experiment = null;
        Write(values);
    }

    private static Saved<Data> Load()
    {
        var saved = new Saved<Data>(SaveKey);
        var fromBeforeTiers = saved.Value.StrategyType == AdStrategyType.None
            && PuzzleMatchManager.CurrentLevel > LastOpenLevel
            && AppDataHelper.GetActiveVersion() < FirstVersionWithTiers;
        // An ad player gets D at every load, ahead of the rule for players from before the tiers.
        // Both rules fix the tier, so Check leaves it alone.
        if (AdRoasManger.Instance.IsAdRoasUser) SwitchTo(saved, keeping: true, AdStrategyType.D);
        else if (fromBeforeTiers) SwitchTo(saved, keeping: true, HasPaid ? AdStrategyType.A : AdStrategyType.C);
        return saved;
    }

    private static void SwitchTo(Saved<Data> saved, bool keeping, AdStrategyType type) =>
        saved.Change(data =>
        {
            data.Keeping = keeping;
            data.StrategyType = type;
        });

    private (bool Keeping, AdStrategyType Type)? CheckPlayerStrategy()
    {
        // The order of the cases matters. At level 12 one watched advertisement gives C for now,
        // and at level 21 the last case fixes it. At level 17 a player who has neither paid nor
        // watched matches none and keeps the present tier, which may be None.
        var watches = AdManager.Instance.RewardAdShownTotalCount >= 1;
        return PuzzleMatchManager.CurrentLevel switch
        {
            <= LastOpenLevel when HasPaid => (true, AdStrategyType.A),
            <= LastEarlyLevel => (false, watches ? AdStrategyType.C : AdStrategyType.B),
            > LastOpenLevel when !watches => (true, AdStrategyType.B),
            var level when watches && StrategyType is not (AdStrategyType.A or AdStrategyType.B) =>
                (level > LastOpenLevel, AdStrategyType.C),
            _ => null,
        };
    }

    private void SetStrategy(AdStrategyType type)
    {
        // An experiment left in place would later restore the old tier's values over the new ones.
        RestoreBaseAdStrategy();
        Write(GetStrategy(type));
        // This must be set before the two calls below, since both give up on the experiment while
        // no strategy is running.
        m_runningBaseStrategyType = type;
        RefreshAdStrategyExperiment();
        InterAdUtils.CheckInterAdConfig(PuzzleMatchManager.CurrentLevel - 1, InterAdUtils.Chapter,
            InterAdUtils.LoadDelay);
    }

    // Longer pauses for everybody; only who has paid gets another banner level too.
    private void ApplyAdStrategyExperiment(string group, AdStrategyType tier)
    {
        // Without this the capture below would take an earlier experiment's values for the base.
        RestoreBaseAdStrategy();
        var (ads, info, values) = (AdManager.Instance, Record.Model.info, GetStrategy(tier));
        experiment =
            (new AdStrategy(Record.Limit_Level, info.cd, info.afterRewardAdCD, ads.BannerLimitLevel), group, tier);
        var (cd, afterReward, levels) = tier switch
        {
            AdStrategyType.A => (360, 480, 5),
            AdStrategyType.B => (200, 300, 4),
            AdStrategyType.D => (160, 240, 4),
            _ => (240, 300, 4),
        };
        var bannerLevel = HasPaid ? values.BannerStartLevel : ads.BannerLimitLevel;
        Write(new AdStrategy(values.InterAdStartLevel, cd, afterReward, bannerLevel, levels,
            group == ExpGroup2 ? CappedGroupLimit : 0));
        // A payer's banner level has just become 31, so a banner already on the screen may no
        // longer be due.
        if (HasPaid && !ads.ShouldShowBanner()) ads.HideBanner();
    }

    private static void Write(AdStrategy values)
    {
        Record.SetStartLevel(values.InterAdStartLevel);
        Record.SetCD(values.InterAdCD, values.InterAdProtecetCD);
        // Model.info is read again here because SetCD has just replaced it; a copy taken earlier
        // would bring the old cool-downs back.
        Record.UpdateInfo(
            Record.Model.info with { validLevelCountRequired = values.ValidLevelCountRequired, cap = values.DailyCap });
        AdManager.Instance.SetBannerStartLevel(values.BannerStartLevel);
    }

    // New cool-downs begin with the next advertisement; the old ones are not waited out.
    private void RecordEffectiveStrategy(AdStrategyType type)
    {
        var info = Record.Model.info;
        InterAdUtils.InitializeValidLevelCount(info.validLevelCountRequired);
        // None is recorded as C because their values are equal, so a move from one to the other
        // does not count as a change. Going from 90 and 150 seconds to 240 and 300 does.
        var state = (type == AdStrategyType.None ? AdStrategyType.C : type, info.cd, info.afterRewardAdCD);
        if (effective == state) return;
        if (effective is not null) Record.ClearStrategyCooldowns();
        effective = state;
        DebugLogUtils.Log($"Advertisement tier and cool-downs: {state}");
    }
}
