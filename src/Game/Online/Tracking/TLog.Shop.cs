/*
 * Reports payments, rewards, offers and passes, and writes some shop and advertisement moments
 * only to the debug log. Events that name a product look up its shop row first; Of, When and Id
 * then turn what is missing into Omitted, which Send filters out. ErrorPath ties a purchase to its
 * payment: store_purchase sets it to 0, loading_page_show sets it to 1, and store_payment reports
 * it. So store_purchase has to come before the payment it belongs to.
 */
namespace LumoGame;

public static partial class TLog
{
    /// <summary>0 from the start of a purchase on, 1 once the game has been launched since.</summary>
    private const string ErrorPathKey = "store_error_path";

    /// <summary>
    /// A status other than 0 and 2 is reported as "fail". NoId is -1, so an id of 0 still counts as
    /// an id and is sent.
    /// </summary>
    private const int PaymentCancelled = 0, PaymentSucceeded = 2, NoId = -1;

    /// <summary>
    /// Kept in the store and not in a field, because it must outlast the process to show that the
    /// game was launched between purchase and payment.
    /// </summary>
    private static int ErrorPath
    {
        get => App.Current.Store.GetInt(ErrorPathKey);
        set => App.Current.Store.SetInt(ErrorPathKey, value);
    }

    /// <summary>
    /// Sends no event; it only starts the count of launches afresh for the payment that follows.
    /// </summary>
    public static void store_purchase(string type, int source_type) => ErrorPath = 0;

    public static void store_payment(string purchaseId, int payment_status, int source_type, string? local_currency,
        decimal local_price, string? purchase_fail, string? order_id, bool isFake = false)
    {
        // Without a row the price, type and product id are left out, and the event is still sent.
        var row = ShopManager.Instance.GetDRShopByPurchaseId(purchaseId);
        var status = payment_status switch { PaymentSucceeded => "success", PaymentCancelled => "cancel", _ => "fail" };
        // A null currency, failure reason or order id stays in the event as null, since Send drops
        // only Omitted.
        Send("store_payment", ("purchase_id", purchaseId), ("num_int", Of(row, static found => (double)found.Price)),
            ("type", Of(row, static found => IsVip(found) ? 1 : 0)),
            ("product_ID", Of(row, static found => Text(found.Id))),
            ("payment_status", status), ("source_type", Text(source_type)), ("local_currency", local_currency),
            ("local_price_int", local_price), ("purchase_fail", purchase_fail), ("order_id", order_id),
            ("error_path", Text(ErrorPath)), ("isFake", isFake));
        // Written at once, even when the event above has to wait for consent.
        Note($"store_payment, error_path={ErrorPath}, order_id={order_id}, payment_status={payment_status}");
    }

    public static void Store_reward_v2(string reward_status, string purchaseId, string? order_id)
    {
        var row = ShopManager.Instance.GetDRShopByPurchaseId(purchaseId);
        // The type is a word here, "vip" or "other", where store_payment sends 1 or 0. The
        // purchase id goes along only when the status is exactly "fail".
        Send("store_reward", ("reward_status", reward_status), ("order_id", When(order_id is not null, order_id)),
            ("type", Of(row, static found => IsVip(found) ? "vip" : "other")),
            ("product_ID", Of(row, static found => Text(found.Id))),
            ("fail_purchase_id", When(reward_status == "fail", purchaseId)));
    }

    public static void store_reward(string type, string? order_id, int reward_type)
    {
        // Without a current procedure the scene is null and shows as nothing in the note.
        var scene = GameEntry.Procedure.CurrentProcedure?.GetType().Name;
        Note($"store_reward, error_path={ErrorPath}, order_id={order_id}, scene={scene}, reward_type={reward_type}");
    }

    /// <summary>
    /// The local product's price comes first and the server's is asked for only without it. A
    /// result of 0 can also mean that neither knows the product.
    /// </summary>
    public static double getPrice(string purchaseId) =>
        IAPLocalProduct.Utils.Find(purchaseId)?.Price ?? IAPManager.Instance.GetServerIAPModel(purchaseId)?.price ?? 0;

    public static void iap_pay_finish() => SimpleRecord("iap_pay_finish");

    /// <summary>
    /// The caller's path is the event's name. Ids left at NoId are left out of the event.
    /// </summary>
    public static void Retain_Record(string path, int shop, string type, int recommendShopId = NoId,
        int recommendShopId2 = NoId, int retainId = NoId) =>
        Send(path, ("shop_id", shop), ("type", type), ("recommend_shop_id1", Id(recommendShopId)),
            ("recommend_shop_id2", Id(recommendShopId2)), ("retain_id", Id(retainId)));

    /// <summary>
    /// Sends the recommended id as text under recommend_shop_id, where Retain_Record sends numbers
    /// under recommend_shop_id1 and recommend_shop_id2.
    /// </summary>
    public static void Retain_Pay_Record(string path, int shopId, string type, int recommendShopId = NoId,
        int retainId = NoId) =>
        Send(path, ("shop_id", shopId), ("type", type),
            ("recommend_shop_id", When(recommendShopId != NoId, Text(recommendShopId))), ("retain_id", Id(retainId)));

    public static void Pass_Confirm_Show(int id) => Send("pass_confirm_show", ("pass_id", id));

    public static void Pass_Confirm_Up(int id) => Send("pass_confirm_up", ("pass_id", id));

    public static void Pass_Confirm_Close(int id) => Send("pass_confirm_close", ("pass_id", id));

    public static void Pass_Confirm_Pay_Click(int id) => Send("pass_confirm_pay_click", ("pass_id", id));

    public static void Pass_Buy_Success(int id, double price) =>
        Send("pass_buy_success", ("pass_id", id), ("pay_amount", price));

    public static void combine_pack_show(int id, int tier) => Send("combine_pack_show", ("id", id), ("tier", tier));

    public static void AddAdShowCount() => PrefsUtils.Count("kAdTotalShowCountKey");

    public static void AddAdClickCount() => PrefsUtils.Count("kAdTotalClickCountKey");

    public static void ad_tracking_guide_imp() => DebugLogHelper.LogCommond("ad_tracking_guide_imp");

    public static void ad_tracking_imp() => DebugLogHelper.LogCommond("ad_tracking_imp");

    public static void ad_tracking_action(string action) => DebugLogHelper.LogCommond("ad_tracking_action_" + action);

    private static void Note(string line) => DebugLogHelper.RawLogCommond(line, false);

    private static bool IsVip(DRShop row) => row.Type == (int)ShopType.subscribe_vip;

    /// <summary>
    /// The column is read only when there is a row, so the functions passed in needn't check for
    /// null.
    /// </summary>
    private static object Of(DRShop? row, Func<DRShop, object> column) => row is null ? Omitted : column(row);

    /// <summary>
    /// An id of 7 is sent as the number 7, and -1 gives Omitted.
    /// </summary>
    private static object? Id(int id) => When(id != NoId, id);
}
