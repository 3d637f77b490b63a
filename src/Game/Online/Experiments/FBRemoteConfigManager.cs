/*
 * Fetches the remote values once after the start and copies them into properties, which hold
 * built-in values until then. OnStarted checks the platform, Initialize sets defaults and fetches,
 * FetchComplete activates, and Apply copies the values and passes them on to the experiment and
 * advertisement managers. Each of these waits runs through Step, which turns a failure into
 * CompleteRemoteConfigFetch(false). That method accepts only the first outcome, sets the flags and
 * raises the event.
 */
using System.Globalization;

namespace LumoGame;

/// <summary>
/// Values that may change without a new version. They are fetched once a run; until then, built-in ones count.
/// </summary>
public sealed partial class FBRemoteConfigManager : MonoSingleton<FBRemoteConfigManager>
{
    public const string
        kPurchaseGuideLimit = "kPurchaseGuideLimit",
        kStoreGuideShouldShow = "KScoreGuideShouldShow",
        kNewVersionDialogShouldShow = "kNewVersionDialogShouldShow",
        kNewChapterStoryHasUpdate = "kNewChapterStoryHasUpdate",
        KRecordRegionFiltering = "KRecordRegionFiltering";

    private const string PushTokenKey = "FCMtoken";
    /// <summary>
    /// The first fills the property before the fetch, the second is the provider's default. After a
    /// successful fetch that brings no chapter value, the announced chapter therefore goes from 36
    /// to 20.
    /// </summary>
    private const int ChapterUntilFetched = 36, DefaultChapter = 20;

    private const string
        NoRating = """{"ios":{"version":0,"should_show":false},"android":{"version":0,"should_show":false}}""",
        NoNewVersion =
            """{"iOS":{"checkUpdate":0,"latestVersion":136},"Android":{"checkUpdate":0,"latestVersion":136}}""",
        NoRegions = """{"iOS":{"regions":[]},"Android":{"regions":[]}}""";

    /// <summary>
    /// Raised once, with the outcome. Whoever comes late asks <see cref="HasRemoteConfigFetchCompleted"/>.
    /// </summary>
    public event Action<bool>? RemoteConfigFetchCompleted;

    public bool isRemoteInitialized { get; private set; }

    public bool HasRemoteConfigFetchCompleted { get; private set; }

    /// <summary>
    /// False also while the fetch is still running, so it means a failure only once
    /// HasRemoteConfigFetchCompleted is true.
    /// </summary>
    public bool WasRemoteConfigFetchSuccessful { get; private set; }

    public int PurchaseGuideLimit { get; private set; } = 1;

    public string evaluationShouldShow { get; private set; } = NoRating;

    public string newVersionDialogShouldShow { get; private set; } = NoNewVersion;

    public ChapterNewUpdateModel ChapterUpdateModel { get; private set; } = Announcing(ChapterUntilFetched);

    public RecordRegionFilter? RecordRegionFilter { get; private set; }

    /// <summary>
    /// Kept in the settings and not among the remote values, so it outlasts the run;
    /// StartMessaging's callback writes it.
    /// </summary>
    public string FCMtoken
    {
        get => GameEntry.Setting.GetString(PushTokenKey);
        set => GameEntry.Setting.SetString(PushTokenKey, value);
    }

    private static IRemoteValuesProvider Provider => OutsideServices.Instance.RemoteValues;

    /// <summary>Asking for the instance is what starts it.</summary>
    public void Init() { }

    public bool IsRemoteInitialized() => isRemoteInitialized;

    public string GetStringValue(string key) => Provider.GetString(key);

    /// <summary>
    /// An empty text or one that is no whole number gives 0: "12" gives 12, but "1.5" gives 0.
    /// </summary>
    public long GetLongValue(string key) =>
        long.TryParse(GetStringValue(key), CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>
    /// A missing filter, a missing Android part and a missing or empty list all let every region
    /// record. Otherwise the text must match exactly: with a list of only "US", "us" is refused.
    /// </summary>
    public bool RegionCanRecord(string region) =>
        RecordRegionFilter?.Android?.regions is not { Count: > 0 } regions || regions.Contains(region);

    /// <summary>
    /// Needs a check of exactly 1 and a latest chapter beyond the last one found here: with 20
    /// announced, a last chapter of 19 gives true and 20 gives false.
    /// </summary>
    public bool NewChapterHasUpadated() =>
        ChapterUpdateModel.Android is { checkUpdate: 1 } news
            && StoryLineManager.LastChapterFileID() < news.latestChapter;

    protected override void OnStarted() =>
        Step(Provider.CheckDependencies, "The dependency check failed; the local fallback is used.",
        available =>
        {
            if (available) Initialize();
            else CompleteRemoteConfigFetch(false);
        });

    private static ChapterNewUpdateModel Announcing(int chapter) => new(new(1, chapter), new(1, chapter));

    private void Initialize()
    {
        // Set before the fetch, so that these keys have an answer even if the fetch brings none.
        // The banner and inter advertisement keys have no default and then read as empty, which
        // their models turn into null.
        Provider.SetDefaults(new Dictionary<string, string>
        {
            [kPurchaseGuideLimit] = "1",
            [kStoreGuideShouldShow] = NoRating,
            [kNewVersionDialogShouldShow] = NoNewVersion,
            [kNewChapterStoryHasUpdate] = SavedRecord.Write(Announcing(DefaultChapter)),
            [KRecordRegionFiltering] = NoRegions,
            [kSoarConfigKey] = "",
            [kSoarSwitchKey] = SwitchOpen,
        });
        Step(Provider.Fetch, "Fetch encountered an error.", FetchComplete);
        Log.Info("RemoteConfig configured and ready!");
        // Tells that the setup has run, not that values have arrived; for those, ask
        // HasRemoteConfigFetchCompleted.
        isRemoteInitialized = true;
        OutsideServices.Instance.TellAnalyticsConsent();
        Provider.ReportUncaughtAsFatal();
        Provider.StartMessaging(token => FCMtoken = token, sender => Log.Info($"Received a message from {sender}"));
    }

    private void FetchComplete(FetchStatus status)
    {
        Log.Info(status switch
        {
            FetchStatus.Success => "Fetch completed successfully!",
            FetchStatus.Pending => "Latest Fetch call still pending.",
            FetchStatus.Throttled => "Fetch throttled.",
            FetchStatus.Cancelled => "Fetch canceled.",
            _ => "Fetch failed for unknown reason",
        });
        // Pending and Throttled count as failures too, and nothing asks again in this run. The
        // value that Activate resolves with is not used; Apply runs unless the activation fails.
        if (status == FetchStatus.Success) Step(Provider.Activate, "RemoteConfig activate failed.", _ => Apply());
        else CompleteRemoteConfigFetch(false);
    }

    private void Apply()
    {
        PurchaseGuideLimit = (int)GetLongValue(kPurchaseGuideLimit);
        evaluationShouldShow = TextOr(kStoreGuideShouldShow, evaluationShouldShow);
        newVersionDialogShouldShow = TextOr(kNewVersionDialogShouldShow, newVersionDialogShouldShow);
        // Model gives null for an empty or malformed text, and then the value known so far stays,
        // as it does for the region filter.
        ChapterUpdateModel = ChapterNewUpdateModel.Model(GetStringValue(kNewChapterStoryHasUpdate))
            ?? ChapterUpdateModel;
        RecordRegionFilter = RecordRegionFilter.Model(GetStringValue(KRecordRegionFiltering)) ?? RecordRegionFilter;
        ApplyAdValues();
        // Success is told here, before the advertisement experiment is entered below;
        // CompleteRemoteConfigFetch tells this manager only of failures.
        ABExperimentManager.Instance.OnRemoteConfigFetchCompleted(true);
        // The answer may come before there is a user proxy, and then chapter 1 counts.
        var chapter = ProxyManager.userProxy?.Model.ChapterID ?? 1;
        AdStrategyController.Instance.TryEnterAdStrategyExperiment(PuzzleMatchManager.CurrentLevel - 1, chapter);
        CompleteRemoteConfigFetch(true);
    }

    private string TextOr(string key, string known) => GetStringValue(key) is { Length: > 0 } text ? text : known;

    /// <summary>However a step fails, the end is told, so that nobody waits for ever.</summary>
    private void Step<T>(Func<Promise<T>> ask, string complaint, Action<T> next)
    {
        // Three ways to fail meet in Fail: the outer guard takes an exception thrown by the asking
        // itself, the inner one an exception in the next step, and Catch a rejected promise.
        Guarded(() => ask().Then(answer => Guarded(() => next(answer))).Catch(Fail));

        void Guarded(Action work)
        {
            try
            {
                // An answer can arrive after this object is gone; the work is then dropped, and no
                // outcome is told.
                if (this.Alive()) work();
            }
            catch (Exception e)
            {
                Fail(e);
            }
        }

        void Fail(Exception e)
        {
            Log.Warning($"{complaint} {e.Message}");
            CompleteRemoteConfigFetch(false);
        }
    }

    private void CompleteRemoteConfigFetch(bool success)
    {
        // The first outcome stands. If a listener throws while success is being told, Step calls
        // this again with false, and that call ends here.
        if (HasRemoteConfigFetchCompleted) return;
        if (!success) ABExperimentManager.Instance.OnRemoteConfigFetchCompleted(false);
        // Both flags are set before the event is raised, so a listener that reads them sees the
        // final outcome.
        HasRemoteConfigFetchCompleted = true;
        WasRemoteConfigFetchSuccessful = success;
        Log.Info($"RemoteConfig startup config completed. success={success}");
        RemoteConfigFetchCompleted?.Invoke(success);
    }
}
