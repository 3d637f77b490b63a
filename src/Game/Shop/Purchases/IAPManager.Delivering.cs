/*
 * Takes a purchase from the store through the receipt check, the ledger and the lookups of
 * product, handler and shop row, then lets the handler grant it. The answer tells the store what
 * to do: Complete settles the purchase, Pending leaves it to be delivered again. Ledger links the
 * deliveries, since it knows the finished transactions and the steps already done in unfinished
 * ones.
 */
using static LumoGame.PurchaseProcessingResult;

namespace LumoGame;

// What the store delivers is checked, and handed to the handler of its kind exactly once.
public sealed partial class IAPManager
{
    private const string TextStuck = "30023";

    private PurchaseLedger Ledger => field ??= new PurchaseLedger();

    public PurchaseProcessingResult ProcessPurchase(PurchaseEventArgs purchase)
    {
        Log.Info($"{TAG} ProcessPurchase: {purchase.productId}");
        if (!Verifier.IsGenuine(purchase))
        {
            Refuse(purchase, End(purchase.productId), nameof(PurchaseFailureReason.SignatureInvalid),
                OpenFailedDialog);
            // Unlike the refusals further down, a failed receipt check is final, so the store need
            // not bring this purchase again.
            return Complete;
        }
        // End is not called on this path, so a running purchase of the same product keeps waiting
        // for its own transaction.
        if (Ledger.IsFinished(purchase.TransactionId))
        {
            Log.Warning($"{TAG} The purchase {purchase.TransactionId} was delivered before; nothing is granted.");
            return Complete;
        }

        // What is paid but can't be handed out stays with the store, which brings it again.
        var request = End(purchase.productId);
        if (!ProductDict.TryGetValue(purchase.productId, out var product))
            Refuse(purchase, request, "ProductDictNotFound", OpenFailedDialog);
        else if (!purchaseHandleDict.TryGetValue(product.purchaseHandleCode, out var handler))
            Refuse(purchase, request, "purchaseHandleDictNofound", SayStuck);
        else if (ShopManager.Instance.GetDRShopByPurchaseId(purchase.productId) is not { } row)
            Refuse(purchase, request, handler.MissingRowReason, SayStuck);
        else
            return ProcessPurchaseDelegated(handler, new Delivery(purchase, row, request, Ledger));
        return Pending;
    }

    // A screen that gave the purchase up would sell it a second time.
    private static void TellOpenScreens()
    {
        EventManager.Instance.NotifyEvent(Constant.Event.UpdateShopInfo);
        foreach (var dialog in GameEntry.UI.GetForms<BaseDialog>()) dialog.OnBoughtLate();
    }

    private static void SayStuck() => UIManager.ToastLocalized(TextStuck);

    private static void Refuse(PurchaseEventArgs purchase, PurchaseRequest request, string reason, Action tell)
    {
        Log.Warning($"{TAG} A purchase of {purchase.productId} is refused: {reason}.");
        TLog.store_payment(purchase.productId, Failed, request.sourceType, NoCurrency, 0, reason,
            purchase.TransactionId);
        tell();
        Guarded(() => request.failAction?.Invoke(NoReason));
    }

    private PurchaseProcessingResult ProcessPurchaseDelegated(PurchaseHandleDelegate handler, Delivery delivery)
    {
        // Starts as Pending, so a handler that throws inside Guarded leaves the same answer as one
        // that refuses.
        var (answer, row) = (Pending, delivery.Row);
        Guarded(() =>
        {
            // This is the first step of each delivery, ahead of the handler's own. If the handler
            // finishes one step and refuses at its second, StepsDone is 2, and the next delivery
            // passes over this step and that one and resumes at the refused one.
            delivery.Once(() =>
            {
                Node.App.Post(() =>
                {
                    UserArpManager.Instance.RecordArp(UserArpManager.ArpType.IAP, (decimal)row.Price);
                    TLog.RecordOnUserPurchase(row.PurchaseId);
                });
                // Has its own guard, because an exception from a listener would otherwise leave
                // this step undone and keep the handler from running.
                Guarded(() => EventManager.Instance.NotifyEvent(Constant.Event.PaymentWhenSucceed, delivery.Purchase));
            });
            answer = handler.ProcessPurchaseDelegated(delivery);
        });
        if (answer == Complete)
        {
            // Noted before the screens are told, so the transaction is already finished when they
            // react.
            Ledger.Finish(delivery.Purchase.TransactionId);
            Guarded(static () => EventManager.Instance.NotifyEvent(Constant.Event.RefreshRedDot));
            if (delivery.Request.IsUnasked) Guarded(TellOpenScreens);
            return Complete;
        }
        SayStuck();
        Guarded(() => delivery.Request.failAction?.Invoke(NoReason));
        return Pending;
    }
}
