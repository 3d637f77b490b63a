/*
 * Keeps the payment history in the store of preferences and reports each payment to the listeners
 * and analytics. RecordStorePaymentWhenSucceed is the way in, called as one step of a Delivery; it
 * updates the stored values first, then notifies, then logs. GetDiffDaysFromLastPurchase later
 * reads the date that it wrote. The stored total adds up table prices, while the reports carry the
 * price and currency that the store gave.
 */
using System.Globalization;
using System.Text.Json;

namespace LumoGame;

// What the game remembers of payments, and whom it tells of them.
public sealed partial class IAPManager
{
    private const string
        kIAPPurchasedUser = "kIAPPurchasedUser",
        kIAPPurchasedCast = "kIAPPurchasedCast",
        kHasRestoreSuccess = "HasRestoreSuccess",
        LastLevelKey = "KLastPurchaseLevel",
        LastDateKey = "user_last_purchase_date",
        PurchaseEvent = "purchase";

    /// <summary>
    /// The store's price is a decimal cast to double, so equal prices are compared with a little
    /// room for rounding.
    /// </summary>
    private const double PriceTolerance = .0001;

    /// <summary>Some versions noted only what was bought.</summary>
    public static bool IsIAPPurchasedUser
    {
        get => Prefs.GetBool(kIAPPurchasedUser, fallback: ShopManager.Instance.HasPurChase());
        set
        {
            // Stored before the refresh, so the ad strategy can already read the new value.
            Prefs.SetBool(kIAPPurchasedUser, value);
            if (value) AdStrategyController.Instance.RefreshAdStrategyExperiment();
        }
    }

    /// <summary>All that was ever paid, in the table's prices.</summary>
    public static float IAPPurchasedCost
    {
        get => Prefs.GetFloat(kIAPPurchasedCast);
        set => Prefs.SetFloat(kIAPPurchasedCast, value);
    }

    public static bool HasRestoreSuccess
    {
        get => Prefs.GetBool(kHasRestoreSuccess);
        set => Prefs.SetBool(kHasRestoreSuccess, value);
    }

    public static int LastPurchaseLevel
    {
        get => Prefs.GetInt(LastLevelKey);
        set => Prefs.SetInt(LastLevelKey, value);
    }

    /// <summary>The console can store it; buying takes no notice.</summary>
    public static bool ForceIAPRetain
    {
        get => false;
        set => GameEntry.Setting.SetBool(nameof(ForceIAPRetain), value);
    }

    private static Store Prefs => App.Current.Store;

    /// <summary>Whole days; 1 where no date is known.</summary>
    public int GetDiffDaysFromLastPurchase()
    {
        // The stored date is a midnight and the cast drops the fraction: a purchase yesterday,
        // asked about today at 15:00, is 39 hours or 1.625 days old and gives 1.
        if (LastPurchaseDate() is { } last) return (int)(TimeUtils.Now - last).TotalDays;
        // A payer without a readable date is given yesterday's, so the count starts at 1 today and
        // grows to 2 tomorrow. Who never paid gets no date and stays at 1.
        if (IAPPurchasedCost > 0) SetLastPurchaseDate(TimeUtils.Now.Date.AddDays(-1));
        return 1;
    }

    /// <summary>
    /// Runs inside Once, so after it has gone through, a repeated delivery does not add the price
    /// again. Listeners and the caller's block are guarded, because an exception that got out would
    /// leave the step undone.
    /// </summary>
    internal static void RecordStorePaymentWhenSucceed(Delivery delivery)
    {
        var (purchase, row, source) = (delivery.Purchase, delivery.Row, delivery.Request.sourceType);
        IsIAPPurchasedUser = true;
        RemoveAdsPurchases.OnPaid();
        Log.Info($"{TAG} Paid: {purchase.productId}, {purchase.TransactionId}, {purchase.Price} {purchase.Currency}");
        IAPPurchasedCost += (float)row.Price;
        LastPurchaseLevel = PuzzleMatchManager.CurrentLevel;
        SetLastPurchaseDate(TimeUtils.Now.Date);
        ProxyManager.InterAdProxy.SetLastPurchaseTime(TimeUtils.Now);
        Guarded(() => EventManager.Instance.NotifyEvent(Constant.Event.AllStoryReachEnd, purchase));

        // Only dollar payments can be compared, as the table's price is not converted. A table
        // price of 4.99 paid as 4.99 passes; paid as 0.99 it differs by 4 and is suspect.
        var suspect = purchase.Currency.Equals("USD", StringComparison.OrdinalIgnoreCase)
            && Math.Abs((double)purchase.Price - row.Price) > PriceTolerance;
        TLog.iap_pay_finish();
        Guarded(() => delivery.Request.DoubelVertifyBlock?.Invoke(purchase.productId));
        TLog.store_payment(purchase.productId, Paid, source, purchase.Currency, purchase.Price, null,
            purchase.TransactionId, suspect);
        // A suspect payment stays out of the revenue sent to both outside services, but
        // store_payment above has logged it with its mark.
        if (!suspect)
        {
            RecordPurchaseToAdjust(purchase);
            RecordPurchaseToFirbase(purchase);
        }
        TLog.store_payment_origin(purchase.productId, Paid, source);
    }

    private static void RecordPurchaseToAdjust(PurchaseEventArgs purchase) =>
        OutsideServices.Instance.Attribution.TrackPurchase(
            ServiceSettings.Current.Attribution.EventTokens.GetValueOrDefault(PurchaseEvent, ""),
            Revenue(purchase, amountName: "revenue", productName: "productId"));

    private static void RecordPurchaseToFirbase(PurchaseEventArgs purchase) =>
        OutsideServices.Instance.RemoteValues.LogEvent(
            PurchaseEvent, Revenue(purchase, amountName: "value", productName: "item_id"));

    /// <summary>
    /// Both services get the same four values; only the keys for amount and product differ, so the
    /// callers name them.
    /// </summary>
    private static Dictionary<string, object?> Revenue(
        PurchaseEventArgs purchase, string amountName, string productName) => new()
        {
            ["transaction_id"] = purchase.TransactionId,
            ["currency"] = purchase.Currency,
            [amountName] = (double)purchase.Price,
            [productName] = purchase.productId,
        };

    /// <summary>
    /// SetLastPurchaseDate writes JSON, so the quotes must go before parsing. The result is the
    /// clock time as written, without its offset; missing or unreadable text gives null.
    /// </summary>
    private static DateTime? LastPurchaseDate() =>
        DateTimeOffset.TryParse(Prefs.GetString(LastDateKey).Trim('"'), CultureInfo.InvariantCulture, out var date)
            ? date.DateTime
            : null;

    private static void SetLastPurchaseDate(DateTime midnight)
    {
        // The kind is cleared because DateTimeOffset throws if a UTC or local time is paired with
        // an offset that does not fit it, and the game clock's zone may differ from the device's.
        var local = DateTime.SpecifyKind(midnight, DateTimeKind.Unspecified);
        var date = new DateTimeOffset(local, App.Current.Clock.Zone.GetUtcOffset(local));
        Prefs.SetString(LastDateKey, JsonSerializer.Serialize(date));
    }
}
