namespace LumoGame;

/// <summary>
/// When an interstitial may be loaded and shown, the notice before the first, and the offer to remove them.
/// </summary>
public static class InterAdUtils
{
    /// <summary>
    /// Seconds between the wish for the next interstitial and its load, which would slow what is on the screen.
    /// </summary>
    public const float LoadDelay = 3;

    /// <summary>Whoever has lost so often in a row is left in peace.</summary>
    private const int LosingStreak = 3;

    private sealed class RunState
    {
        public int? RecordedValidLevels;
        public int InitialValidLevels = 2, ValidFails;

        /// <summary>The placement whose notice waits for the home screen.</summary>
        public string? curAdsScene;
    }

    private static readonly PerGame<RunState> run = new(() => new());

    /// <summary>Levels that were really played since the last interstitial.</summary>
    public static int ValidLevelCount
    {
        get => run.Value.RecordedValidLevels ?? run.Value.InitialValidLevels;
        set => run.Value.RecordedValidLevels = value;
    }

    public static int ConsecutiveValidLevelFailCount
    {
        get => run.Value.ValidFails;
        set => run.Value.ValidFails = value;
    }

    public static bool ShouldShowInterAdGuide => run.Value.curAdsScene is not null;

    internal static int Chapter => ProxyManager.userProxy?.Model.ChapterID ?? 1;

    private static InterAdProxy Record => ProxyManager.InterAdProxy;

    private static InterAdModel Model => Record.Model;

    private static AdStrategyController Tiers => AdStrategyController.Instance;

    private static bool IsFreeOfAdverts => AdRoasManger.Instance.CanRemoveAds();

    /// <summary>A day begins one short of the interval, so that the offer follows its first interstitial.</summary>
    private static int CountTowardsOffer =>
        TimeUtils.IsToday(Model.interAdShowTimesDate)
            ? Model.interAdShowTimesToday
            : Model.info.intervalCountShowADSale - 1;

    /// <summary>A run's first interstitial does not wait for levels to be played.</summary>
    public static void InitializeValidLevelCount(int requiredCount) => run.Value.InitialValidLevels = requiredCount;

    public static bool InterAdWillShow() => HasReachedStart(PuzzleMatchManager.CurrentLevel, Chapter);

    public static bool CouldRequestAd()
    {
        if (!ServiceSettings.Current.Ads.Interstitials || Sleeper.Adverts.Rests() || !Tiers.IsStrategyReady)
            return false;
        Tiers.RefreshAdStrategyExperiment();
        return Model.info.ads > 0 && !IsFreeOfAdverts && !Record.IsInterAdShowTimesReachLimit();
    }

    public static bool CouldShowAd() => CouldRequestAd()
        && HasPassed(Model.info.appStartCD, AdManager.Instance.StartTime)
        && (Record.IsInterAdCooldownCleared || HasPassed(Model.info.cd, Model.lastInterAdShowTime))
        && (Record.IsRewardAdCooldownCleared || HasPassed(Model.info.afterRewardAdCD, Model.lastRewardAdShowTime))
        && HasPassed(Model.info.iapCD, Model.lastPurchaseTime)
        && ValidLevelCount >= Model.info.validLevelCountRequired
        && ConsecutiveValidLevelFailCount < LosingStreak;

    /// <summary>Loads an interstitial, from one level before the first that may show one.</summary>
    public static void CheckInterAdConfig(int level, int chapter, float delayLoad)
    {
        Tiers.TryEnterAdStrategyExperiment(PuzzleMatchManager.CurrentLevel - 1, chapter);
        if (HasReachedStart(level + 1, chapter))
            AdManager.Instance.loadInterstitialAD(AdsTuKey.AD_UNIT_INTER, delayLoad);
    }

    public static void CheckShowInterAd(int level, int chapter, string adScene)
    {
        Tiers.TryEnterAdStrategyExperiment(level, chapter);
        if (!AdManager.Instance.hasCachedAds(ADType.FullScreen) || !HasReachedStart(level, chapter) || !CouldShowAd())
            return;
        if (!CheckShowInterAdGuideDialog(adScene)) AdManager.Instance.showInterstitialAD(adScene);
    }

    /// <summary>
    /// Tells the player, once, that interstitials begin. An empty scene means the one that has waited.
    /// </summary>
    public static void ShowInterAdGuide(string adScene)
    {
        if (adScene is "") adScene = run.Value.curAdsScene ?? "";
        run.Value.curAdsScene = null;
        if (IAPManager.IAPEnable && !IsFreeOfAdverts)
        {
            GameEntry.UI.OpenUIForm(
                UIFormType.FirstInterAdGuideDialog, new FirstInterAdGuideDialog.Data(Show), answered: MarkTold);
            return;
        }
        MarkTold();
        Show();

        static void MarkTold() => Record.SetHasShownInterAdGuideDlg(true);
        void Show() => AdManager.Instance.showInterstitialAD(adScene);
    }

    public static void OnInterAdShown()
    {
        Record.SetInterAdShowTimesToday(CountTowardsOffer + 1);
        Record.SetLastInterAdShowTime(TimeUtils.Now);
        Record.ClearLevelFailTime();
        AdManager.Instance.InterAdShownTotalCount++;
    }

    public static void CheckShowADSOfferDialog()
    {
        if (IsFreeOfAdverts || !IAPManager.IAPEnable || CountTowardsOffer < Model.info.intervalCountShowADSale) return;
        GameEntry.UI.OpenUIForm(UIFormType.RemoveADSOfferDialog);
        Record.SetInterAdShowTimesToday(0);
    }

    /// <summary>A subscription alone spares nobody an interstitial.</summary>
    public static bool CheckVipSkipInterAd() => false;

    /// <summary>The moment after a finished task; by design no interstitial comes there.</summary>
    public static void ShowTaskFinishAd(int level, float delay) { }

    internal static bool HasReachedStart(int level, int chapter) =>
        ProxyManager.InterAdProxy?.Model.strategy is { } start
        && level >= start.level && chapter >= start.chapter && UserLTManager.Instance.LT >= start.active_day;

    /// <summary>
    /// Before the first interstitial comes a notice: at once, or at home for who is on the way there.
    /// </summary>
    private static bool CheckShowInterAdGuideDialog(string adScene)
    {
        if (Model.hasShownInterAdGuideDlg) return false;
        if (adScene is AdsTuKey.AD_inter_giveup or AdsTuKey.AD_inter_victory_return) run.Value.curAdsScene = adScene;
        else ShowInterAdGuide(adScene);
        return true;
    }

    // The record is in the player's wall clock, which a journey may set back by hours.
    private static bool HasPassed(int seconds, DateTime since) =>
        (TimeUtils.Now - since).Duration().TotalSeconds > seconds;
}
