using System.Globalization;
using System.Runtime.CompilerServices;

namespace LumoGame;

/// <summary>The game's one door to the store. This part lists the products with it and knows their prices.</summary>
public sealed partial class IAPManager : MonoSingleton<IAPManager>, IStoreListener
{
    private const string TAG = "[IAP]", Dollar = "$";

    private static readonly PerGame<bool> enabled = new(static () => true);

    private readonly Dictionary<string, IAPProductData> ProductDict = [];

    /// <summary>What shows the table's prices, until the store tells its own.</summary>
    private readonly ConditionalWeakTable<Node, Action> provisional = [];

    private Dictionary<IAPPurchaseHandleCode, PurchaseHandleDelegate> purchaseHandleDict = [];
    private bool hasServiceCoreInit, isInitializing, initialized;

    /// <summary>The store has not answered since the game was started.</summary>
    private bool isOpening = true;

    /// <summary>What was paid for in the last run may still come in time.</summary>
    private bool awaitsOwed = true;

    /// <summary>While it is off, nothing is offered for money.</summary>
    public static bool IAPEnable { get => enabled.Value; set => enabled.Value = value; }

    public IStoreProvider Provider
    {
        get => field ??= Shield.Over<IStoreProvider>(new LocalStore());
        set => field = Shield.Over(value);
    }

    /// <summary>It has no shield: a purchase that it fails to check must stay with the store.</summary>
    public IReceiptVerifier Verifier { get; set; } = new LocalReceipts();

    public bool IsInitialized() => initialized;

    public void Initialize() => Run(_Initialize());

    public IEnumerator<Wait> _Initialize()
    {
        if (isInitializing) yield break;
        isInitializing = true;
        ServiceClock.After(LongestWait, () => awaitsOwed = false);
        InitializeCore();
        while (!hasServiceCoreInit) yield return Wait.Frame;
        purchaseHandleDict = PlugIns.Make<PurchaseHandleDelegate>().ToDictionary(static handler => handler.Code);
        yield return Wait.Frame;

        List<ProductDefinition> catalogue = [];
        foreach (var (index, row) in ShopManager.Instance.shopList.Index())
        {
            if (!ProductDict.TryAdd(row.PurchaseId, ProductOf(row))) continue;
            catalogue.Add(new ProductDefinition(row.PurchaseId, !CheckIfProductInApp(row), (decimal)row.Price));
            if ((index + 1) % StartUpTimes.Now.ProductsPerFrame == 0) yield return Wait.Frame;
        }
        yield return Wait.Frame;
        Provider.Initialize(this, catalogue);
    }

    public void OnInitialized()
    {
        initialized = true;
        isOpening = false;
        Log.Info($"{TAG} OnInitialized: PASS");
        foreach (var (place, show) in provisional)
            if (place.Alive()) Guarded(show);
        provisional.Clear();
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateShopInfo);
    }

    public void OnInitializeFailed(string reason)
    {
        isOpening = false;
        provisional.Clear();
        Log.Warning($"{TAG} OnInitializeFailed: {reason}");
    }

    public bool CheckIfProductInApp(DRShop row) => !row.Is(ShopType.subscribe_vip);

    public IAPOrderModel? GetServerIAPModel(string purchaseId) => ProductDict.GetValueOrDefault(purchaseId)?.orderModel;

    /// <summary>
    /// Shows at a place what follows from prices. That is done again as soon as the store has told its own.
    /// </summary>
    public void ShowPrices(Node place, Action show)
    {
        if (isOpening) provisional.AddOrUpdate(place, show);
        show();
    }

    /// <summary>
    /// The store's price, or the table's while the store has none; the former price keeps its proportion.
    /// </summary>
    public LocalPriceData GetLocalPriceInfo(string productId, double curPrice, double oldPrice)
    {
        var (currency, price, original) = (Dollar, curPrice, oldPrice);
        var text = Dollar + Number(curPrice);
        if (initialized && ABTestManager.Instance.LocalPriceExp == ExpGroup.Exp_1
            && Provider.Find(productId) is { } sold)
        {
            text = sold.PriceText;
            if (sold.Price != 0)
            {
                currency = sold.Currency;
                price = (double)sold.Price;
                if (curPrice != 0) original = price / curPrice * oldPrice;
            }
        }
        return new LocalPriceData(currency, price, price, text ?? currency + Number(price), "")
            .ReducedFrom(original);

        static string Number(double value) => value.ToString(CultureInfo.InvariantCulture);
    }

    public void RestorePurchases(Action? success)
    {
        if (!initialized)
        {
            Log.Info($"{TAG} RestorePurchases FAIL. Not initialized.");
            return;
        }
        if (!Provider.CanRestore)
        {
            var platform = Environment.OSVersion.Platform;
            Log.Info($"{TAG} RestorePurchases FAIL. Not supported on this platform. Current = {platform}");
            return;
        }
        UIManager.ShowLoading(true, LongestWait);
        Provider.RestoreTransactions(restored =>
        {
            UIManager.CloseLoading();
            Log.Info($"{TAG} RestorePurchases: {restored}");
            if (!restored) return;
            HasRestoreSuccess = true;
            success?.Invoke();
        });
    }

    private void InitializeCore()
    {
        Provider.InitializeCore(ServiceSettings.Current.Store.Environment, OnReady);

        void OnReady()
        {
            Log.Info($"{TAG} The services are ready.");
            hasServiceCoreInit = true;
        }
    }

    private IAPProductData ProductOf(DRShop row) => new(row.PurchaseId, CheckIfProductInApp(row) ? 0 : 1,
        new IAPOrderModel(row.PurchaseId, row.Price, ShopManager.Instance.HandleRewardStr(row.Reward)),
        ShopManager.Instance.GetIAPPurchaseHandleCode(row.Type));

    /// <summary>A screen that fails must not stop a purchase.</summary>
    internal static void Guarded(Action? step)
    {
        try
        {
            step?.Invoke();
        }
        catch (Exception e)
        {
            Log.Error($"{TAG} A purchase goes on without a step that has failed: {e.Message}", e);
        }
    }
}
