/*
 * Imitates an advertising service without leaving the process. Load asks StandIns for an answer
 * and puts the unit in stock, IsReady looks there, and Show takes the unit out and plays it on
 * AdvertStage. Outcomes go to the callbacks given to Listen, by way of ServiceClock or StandIns.
 * The simulated state of each service is read again at every step, so changing it midway alters
 * the rest of a load or show.
 */
namespace LumoGame;

/// <summary>
/// Shows the adverts of the town's own shops. A service that is Failing loads nothing and can't display what it holds;
/// one that is Empty or Silent loses its stock too.
/// </summary>
public sealed class LocalAdProvider : IAdProvider
{
    public const int NoFill = 204, NetworkError = 1000, DisplayError = 4200;

    private const string Network = "Town Crier";
    private const float OpeningSeconds = .2f;

    /// <summary>Make-believe, so that the reports have something to count.</summary>
    private const double Revenue = .01;

    /// <summary>
    /// Every kind starts with empty callbacks, so looking one up before Listen finds an entry and
    /// simply reports to nobody.
    /// </summary>
    private readonly Dictionary<ADType, AdCallbacks> listeners =
        Enum.GetValues<ADType>().ToDictionary(static type => type, static _ => new AdCallbacks());

    /// <summary>
    /// A unit is in loading from the request to its answer, and in stock from a successful answer
    /// until it is shown or lost.
    /// </summary>
    private readonly HashSet<(ADType Type, string Unit)> stock = [], loading = [];

    public bool IsInitialized { get; private set; }

    private static AdvertStage Stage => AdvertStage.Instance;

    /// <summary>
    /// Runs through the clock even with zero delay, because the interface promises no answer inside
    /// the call. The flag is set before the callback, so the callback can already load.
    /// </summary>
    public void Initialize(string sdkKey, Action initialized) => ServiceClock.After(0, () =>
    {
        IsInitialized = true;
        initialized();
    });

    public void Listen(ADType type, AdCallbacks callbacks) => listeners[type] = callbacks;

    public void Load(ADType type, string adUnitId)
    {
        var service = ServiceOf(type);
        // A silent service gives no answer at all, and a second request for a unit still loading
        // is dropped, so neither leads to a callback.
        if (!IsInitialized || StandIns.StateOf(service) == ServiceState.Silent || !loading.Add((type, adUnitId)))
            return;
        StandIns.Answer(service, state =>
        {
            // Cleared before the callbacks, so that a listener can ask for the same unit again
            // from within LoadFailed.
            loading.Remove((type, adUnitId));
            if (state == ServiceState.Working)
            {
                stock.Add((type, adUnitId));
                listeners[type].Loaded?.Invoke(adUnitId, Describe(type, adUnitId));
            }
            else
            {
                var (code, message) = state == ServiceState.Empty
                    ? (NoFill, "no fill")
                    : (NetworkError, "network error");
                listeners[type].LoadFailed?.Invoke(adUnitId, new AdError(code, message, Network));
            }
        });
    }

    public bool IsReady(ADType type, string adUnitId)
    {
        // Asking also changes the stock: an empty or silent service loses the unit here. A failing
        // one keeps it and reports ready, which lets the failure appear at Show.
        if (StandIns.StateOf(ServiceOf(type)) is ServiceState.Empty or ServiceState.Silent)
            stock.Remove((type, adUnitId));
        return stock.Contains((type, adUnitId));
    }

    public void Show(ADType type, string adUnitId, string placement)
    {
        // The unit leaves the stock at once, so even a failed show uses it up and a new load is
        // needed. The callbacks are also fixed here, and a later Listen doesn't affect this show.
        var (tell, held) = (listeners[type], stock.Remove((type, adUnitId)));
        ServiceClock.After(OpeningSeconds, () =>
        {
            if (StandIns.StateOf(ServiceOf(type)) == ServiceState.Silent) return;
            if (!held || Stage.IsPlaying || StandIns.StateOf(ServiceOf(type)) == ServiceState.Failing)
            {
                tell.DisplayFailed?.Invoke(adUnitId, new AdError(DisplayError, NetworkName: Network));
                return;
            }
            var info = Describe(type, adUnitId) with { Placement = placement };
            Stage.Play(type == ADType.Reward, clicked: () => tell.Clicked?.Invoke(adUnitId, info), ended: watched =>
            {
                // Going silent during play suppresses both the reward and the closing report, so
                // callers can't count on Hidden arriving.
                if (StandIns.StateOf(ServiceOf(type)) == ServiceState.Silent) return;
                // The reward is reported before Hidden, and only for a rewarded advertisement
                // watched to its end.
                if (watched && type == ADType.Reward) tell.Rewarded?.Invoke(adUnitId, new AdReward(Network, 1));
                tell.Hidden?.Invoke(adUnitId, info);
            });
            tell.Displayed?.Invoke(adUnitId, info);
            tell.RevenuePaid?.Invoke(adUnitId, info);
        });
    }

    public void ShowBanner(string adUnitId) =>
        Stage.ShowBanner(() => listeners[ADType.Banner].RevenuePaid?.Invoke(adUnitId,
            Describe(ADType.Banner, adUnitId)));

    public void HideBanner(string adUnitId) => Stage.HideBanner();

    public void ShowNative(string adUnitId, int x, int y, int width, int height)
    {
        // The stage wants two corners: x 10, y 20, width 300 and height 250 become (10, 20) and
        // (310, 270).
        if (StandIns.StateOf(Service.NativeAd) is ServiceState.Working or ServiceState.Slow)
            Stage.ShowCard(new Vector2(x, y), new Vector2(x + width, y + height));
    }

    // The town's adverts are always at hand.
    public void PreloadNative(string adUnitId) { }

    public void HideNative() => Stage.HideCard();

    public void DestroyNative() => HideNative();

    public void SetExtraParameter(string name, string value) => DebugLogUtils.Log($"{Network}: {name} = {value}");

    public void ShowMediationDebugger() =>
        UIManager.Toast($"{Network}: {string.Join(", ", stock.Select(static ad => ad.Type).Order())}");

    private static AdInfo Describe(ADType type, string adUnitId) => new(adUnitId, $"{type}", Network, Revenue);

    private static Service ServiceOf(ADType type) => type switch
    {
        ADType.Reward => Service.RewardedAd,
        ADType.FullScreen => Service.Interstitial,
        _ => Service.Banner,
    };
}
