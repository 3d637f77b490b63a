namespace LumoGame;

// From a tap on a price to the store, and back if no money is paid.
public sealed partial class IAPManager
{
    public const int NoReason = -1;

    private const float Pause = 1.5f, LongestWait = 30;
    private const int Cancelled = 0, Failed = 1, Paid = 2;
    private const string NoCurrency = "null";

    private PurchaseRequest? running;

    /// <summary>Counts the changes of the wait for the store, so that only the newest can time out.</summary>
    private int waits;

    /// <summary>A purchase has begun and not yet ended.</summary>
    public bool IsBuying => running is not null;

    /// <summary>A purchase runs, or one that was paid for in the last run comes as soon as the store opens.</summary>
    public bool IsPurchaseUnderWay => IsBuying || isOpening && awaitsOwed && Provider.OwesGoods;

    /// <summary>The product's handler grants it; the caller only reacts. One purchase runs at a time.</summary>
    public void BuyProductID(string productId, Action<string>? rewarded = null, int sourceType = 0,
        Action<int>? fail = null,
        Action? purchaseSuccessDialogCloseAction = null, bool purchaseSuccessDialogEnterMutexQueue = true,
        Action<string>? doubleVertifyAction = null, bool purchaseSuccessDialogAutoRemoveHighLight = true,
        Showing? showing = null) =>
        Buy(new PurchaseRequest(productId)
        {
            sourceType = sourceType,
            rewardedAction = rewarded,
            failAction = fail,
            DoubelVertifyBlock = doubleVertifyAction,
            PurchaseSuccessDialogCloseAction = purchaseSuccessDialogCloseAction,
            PurchaseSuccessDialogEnterMutexQueue = purchaseSuccessDialogEnterMutexQueue,
            PurchaseSuccessDialogAutoRemoveHighLight = purchaseSuccessDialogAutoRemoveHighLight,
            Showing = showing,
        });

    public Action<string> CreateRewardedWithTracking(Action<string>? rewarded, int shopId, int retainId) => productId =>
    {
        rewarded?.Invoke(productId);
        TLog.Retain_Pay_Record("retain_success", shopId, "Retain", retainId: retainId);
    };

    public void OnStoreScreen(bool shown)
    {
        waits++;
        if (shown) UIManager.CloseLoading();
        else if (running is { } request) ShowVeil(request);
    }

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason, string message = "")
    {
        Log.Info($"{TAG} OnPurchaseFailed: {product.Id}, {reason} {message}");
        // The player has heard of a failure that comes again, or after the time was up.
        if (running?.ProductId != product.Id) return;
        var (request, cancelled) = (End(product.Id), reason == PurchaseFailureReason.UserCancelled);
        TLog.store_payment(product.Id, cancelled ? Cancelled : Failed, request.sourceType, NoCurrency, 0,
            $"{reason}", "");
        Guarded(() => request.failAction?.Invoke((int)reason));
        var hasUse = ShopManager.Instance.HasUse(product.Id);
        if (!hasUse) Guarded(TellOpenScreens);
        if (!hasUse || !cancelled || ShopManager.Instance.HasShownRetain(product.Id)) OpenFailedDialog();
        else if (ShopManager.Instance.GetDRShopByPurchaseId(product.Id) is { } row) AskAgain(row, request);
    }

    private static void OpenFailedDialog() => GameEntry.UI.OpenUIForm(UIFormType.PurchaseFailedDialog);

    private void Buy(PurchaseRequest request)
    {
        if (IsBuying)
        {
            request.failAction?.Invoke((int)PurchaseFailureReason.ExistingPurchasePending);
            return;
        }
        running = request;
        TLog.store_purchase(request.ProductId, request.sourceType);
        ShowVeil(request);
        Run(AskStore(request));
    }

    // Right after a start the store may still be opening. The veil's time limit ends that wait, too.
    private IEnumerator<Wait> AskStore(PurchaseRequest request)
    {
        yield return Wait.RealSeconds(Pause);
        yield return Wait.While(() => isOpening && ReferenceEquals(running, request));
        if (!ReferenceEquals(running, request)) yield break;
        var product = initialized ? Provider.Find(request.ProductId) : null;
        Log.Info(initialized
            ? $"{TAG} BuyProductID {request.ProductId}, available: {product is { Available: true }}"
            : $"{TAG} BuyProductID FAIL. Not initialized.");
        if (product is not { Available: true }) ToPurchaseFailed(request);
        else if (ShopManager.Instance.HasUse(product.Id)) Provider.InitiatePurchase(product);
        else OnPurchaseFailed(product, PurchaseFailureReason.ProductUnavailable, "It is of no use to this player.");
    }

    // A store that answers after the time is up still delivers; only the screen no longer waits for it.
    private void ShowVeil(PurchaseRequest request)
    {
        var mine = ++waits;
        UIManager.ShowLoading(true);
        ServiceClock.After(LongestWait, () =>
        {
            if (waits == mine) ToPurchaseFailed(request);
        });
    }

    private void ToPurchaseFailed(PurchaseRequest request)
    {
        if (!ReferenceEquals(running, request)) return;
        End(request.ProductId);
        OpenFailedDialog();
        Guarded(() => request.failAction?.Invoke(NoReason));
    }

    /// <summary>
    /// Ends the running purchase if it is of that product. What nobody has asked for has no callbacks.
    /// </summary>
    private PurchaseRequest End(string productId)
    {
        if (running is not { } request || request.ProductId != productId)
            return new PurchaseRequest(productId) { IsUnasked = true };
        running = null;
        UIManager.CloseLoading();
        return request;
    }

    private void AskAgain(DRShop row, PurchaseRequest request)
    {
        // Whoever has just refused a pack is not shown the same again.
        if (PurchaseRetainDialog.OffersInPlaceOf(row) is [var only] && only.Id == row.Id) return;
        GameEntry.UI.OpenUIForm(UIFormType.PurchaseRetainDialog, new PurchaseRetainDialog.Data(row, retainId =>
            Buy(request with
            {
                rewardedAction = CreateRewardedWithTracking(request.rewardedAction, row.Id, retainId)
            })));
    }
}
