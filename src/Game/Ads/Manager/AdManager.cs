namespace LumoGame;

/// <summary>The game's one contact with the provider of advertisements: see docs/adverts.md.</summary>
public sealed partial class AdManager : MonoSingleton<AdManager>
{
    private const string BlockAdCacheKey = "kAdManagerBlockAdCache";
    private const float BannerCheckDelay = 1, InterCheckDelay = 3;

    /// <summary>No advertisement lasts so long: its provider has forgotten to tell the end.</summary>
    private const float LongestShowSeconds = 300;

    private bool isInitAdManager, debuggerWanted;
    private OwnedTimer? showLimit;

    /// <summary>Another one has to be set before <see cref="Init"/>.</summary>
    public IAdProvider Provider { get; set => field = Shield.Over(value); } =
        Shield.Over<IAdProvider>(new LocalAdProvider());

    public DateTime StartTime { get; } = TimeUtils.Now;

    /// <summary>A rewarded advertisement or an interstitial is on the screen.</summary>
    public bool isShowingAds { get; private set; }

    /// <summary>One is on the screen or about to come, so nothing should open by itself.</summary>
    public bool TakesScreen => isShowingAds || interstitialOpening is { Pending: true };

    /// <summary>The console's way to make every advertisement look as if it was not loaded.</summary>
    public static bool BlockAdCache
    {
        get => PrefsUtils.GetBool(BlockAdCacheKey);
        set => PrefsUtils.SetBool(BlockAdCacheKey, value);
    }

    /// <summary>Starts the provider, once a run, and never while the question of consent is open.</summary>
    public void Init()
    {
        if (isInitAdManager || !ConsentService.Instance.CanRequestAds) return;
        isInitAdManager = true;
        PrepareRewardGroup(then: InitializeMediationSdk);
    }

    public bool hasCachedAds(ADType type) =>
        hasCachedAds(type, type == ADType.Reward ? AdsTuKey.AD_UNIT_REWARD : AdsTuKey.AD_UNIT_INTER);

    public bool hasCachedAds(ADType type, string adUnitId) =>
        type is ADType.Reward or ADType.FullScreen && !BlockAdCache && Provider.IsReady(type, adUnitId);

    public void CheckLoadInterAndBannerAd()
    {
        After(BannerCheckDelay, CheckLoadBanner);
        After(InterCheckDelay, CheckLoadInterAd);
    }

    public void OpenMediationDebugger()
    {
        debuggerWanted = true;
        if (Provider.IsInitialized) Provider.ShowMediationDebugger();
        else Init();
    }

    protected override void OnUpdate()
    {
        CheckInterAdOnUpdate();
        CheckRewardedAdOnUpdate();
    }

    private void BeginShow(Action end)
    {
        isShowingAds = true;
        interstitialOpening?.Cancel();
        showLimit = After(LongestShowSeconds, end, realTime: true);
    }

    private void EndShow()
    {
        isShowingAds = false;
        showLimit?.Cancel();
    }

    private void InitializeMediationSdk()
    {
        MultiCallAdLog.Debug($"Provider starts. group={rewardGroup}, rewardUnit={AdsTuKey.AD_UNIT_REWARD}");
        Provider.Initialize(ServiceSettings.Current.Ads.SdkKey, OnProviderReady);
    }

    private void OnProviderReady()
    {
        DebugLogUtils.Log("Rewarded ad sdk init Done");
        InitMultiCallControllers();
        InitInterstitialAD();
        initRewardedAD();
        InitializeBannerAds();
        PreloadAds();
        if (debuggerWanted) Provider.ShowMediationDebugger();
        NativeAdBridge.Init();
    }

    private void PreloadAds()
    {
        DebugLogUtils.Log("Rewarded ad preload begin");
        loadRewardedAD(AdsTuKey.AD_UNIT_REWARD);
        CheckLoadInterAndBannerAd();
    }
}
