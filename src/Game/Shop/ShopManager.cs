/*
 * Keeps a saved purchase count for each product and answers from it what the player owns and may
 * still be offered. Init loads the table and the records and must come first, because lookups by
 * purchase id search the list it fills. AddPurchaseCount then raises the counts, while the payment
 * event separately records what was bought last and where the player stood. Counts for the current
 * day are reset lazily, whenever they are read or raised.
 */
namespace LumoGame;

/// <summary>What the player has bought, and what the shop offers therefore.</summary>
public sealed partial class ShopManager : Singleton<ShopManager>
{
    /// <summary>
    /// Saved records are found by these names, so a changed name would leave a player's existing
    /// record unread.
    /// </summary>
    private const string InfoKey = "SHOP_INFO", AdInfoKey = "SHOP_Ad_INFO", LivesKey = "SHOP_LIVES_INFO";
    private const string LastPurchaseKey = "SHOP_LAST_PURCHASE_INFO", DayKey = "shop_today_purchase_date";

    private static readonly int[] AddTaskCostPurchaseIds = [26, 45, 46, 47, 48, 53, 54];

    private readonly Dictionary<string, DateTime> hasRetainPurchaseID = [];
    /// <summary>
    /// Keyed by row id. Ids that have left the table keep their record, so old purchases still
    /// count in PurchaseShopCount.
    /// </summary>
    private Dictionary<int, ShopInfo> shopInfos = [];

    /// <summary>Every product, in the order of the table.</summary>
    public List<DRShop> shopList { get; private set; } = [];

    /// <summary>None before <see cref="Init"/>.</summary>
    public ShopAdInfo? shopAdInfo { get; private set; }

    /// <summary>The second in which the offer of lives was last bought; 0 for never.</summary>
    public int shopLifeTime => Setting.GetInt(LivesKey);

    /// <summary>The second until which the free diamonds are locked.</summary>
    public long ctime => long.TryParse(shopAdInfo?.countdown, out var end) ? end : 0;

    public LastPurchaseInfo? LastPurchaseInfo { get; private set; }

    public int PurchaseShopCount => shopInfos.Values.Sum(static info => info.purchaseCount);

    private static SettingComponent Setting => GameEntry.Setting;

    private static long Now => TimeUtils.GetTimeStamp(true);

    public void Init()
    {
        shopList = [.. GameEntry.DataTable.Rows<DRShop>()];
        shopInfos = Setting.GetObject<Dictionary<int, ShopInfo>>(InfoKey) ?? [];
        // TryAdd leaves saved counts alone and gives only rows new to the table an empty record.
        foreach (var row in shopList) shopInfos.TryAdd(row.Id, new ShopInfo { id = row.Id });
        Setting.KeepObject(InfoKey, shopInfos);
        shopAdInfo = Setting.GetObject<ShopAdInfo>(AdInfoKey) ?? new ShopAdInfo();
        LastPurchaseInfo = Setting.GetObject<LastPurchaseInfo>(LastPurchaseKey);
        // Comes last, because the handler looks the product up in shopList.
        EventManager.Instance.AddEventListener(Constant.Event.PaymentWhenSucceed, OnPaymentWhenSucceed);
    }

    public void AddPurchaseCount(int id)
    {
        // The reset must come before lastBuyTime is renewed, since it clears only records last
        // bought on another day. With 2 from yesterday, the count goes to 0 and then to 1; the
        // other way round, the record would look like today's and reach 3.
        CheckResetTodayPurchase();
        if (!shopInfos.TryGetValue(id, out var info)) shopInfos[id] = info = new ShopInfo { id = id };
        info.purchaseCount++;
        info.todayPurchaseCount++;
        info.lastBuyTime = Now;
        Setting.KeepObject(InfoKey, shopInfos);
        // The offer of lives also keeps its time under a key of its own, which PurchaseLivesPacks
        // reads.
        if (id == StaticShopItemID.Energy_Offers) Setting.SetLong(LivesKey, Now);
        // Runs after the save, so a product kind that reacts here already sees the new count. An
        // id without a row is counted all the same, but no kind hears of it.
        if (GetByID(id) is { } row) KindOf(row)?.OnBought(row);
    }

    public int GetPurchaseCount(int id) => shopInfos.GetValueOrDefault(id)?.purchaseCount ?? 0;

    /// <summary>
    /// Resets first, so that yesterday's purchases are not reported as today's.
    /// </summary>
    public int GetTodayPurchaseCount(int id)
    {
        CheckResetTodayPurchase();
        return shopInfos.GetValueOrDefault(id)?.todayPurchaseCount ?? 0;
    }

    /// <summary>The first purchase of a product brings more.</summary>
    public bool CanAddAmount(int id) => !WasBought(id);

    /// <summary>The diamonds that this purchase adds; none once the product was bought.</summary>
    public int FirstGiftOf(DRShop row) => CanAddAmount(row.Id) ? row.FirstGift : 0;

    public bool HasPurChase() => PurchaseShopCount > 0;

    public bool AddTaskCost() => AddTaskCostPurchaseIds.Any(WasBought);

    /// <summary>Whether a product of at least that price was ever bought, and when.</summary>
    public bool HadPasureLE(float money, out long lastBuyTime)
    {
        // A record whose row has left the table has no price, and comparing null with the amount
        // is false, so it is passed over. Without a match the time is 0.
        var found = shopInfos.Values.FirstOrDefault(info =>
            info.purchaseCount > 0 && (float?)GetByID(info.id)?.Price >= money);
        lastBuyTime = found?.lastBuyTime ?? 0;
        return found is not null;
    }

    /// <summary>
    /// With 24 hours the limit is 86400 seconds: a purchase 86399 seconds ago is recent, one
    /// exactly 86400 seconds ago is not. A product never bought has time 0, which lies too far back
    /// to count.
    /// </summary>
    public bool HasPurchasedRecently(int id, int hours) =>
        shopInfos.TryGetValue(id, out var info) && Now - info.lastBuyTime < hours * TimeSpan.SecondsPerHour;

    public int GetShopType(string purchaseId) => GetDRShopByPurchaseId(purchaseId)?.Type ?? 0;

    /// <summary>The free diamonds were taken; the next ones wait until that second.</summary>
    public void AddAdTime(long time)
    {
        // Before Init there is no record to write to, and the call does nothing.
        if (shopAdInfo is null) return;
        shopAdInfo.count++;
        // Kept as text, which ctime parses back; text that is no number reads there as 0, so
        // nothing is locked.
        shopAdInfo.countdown = $"{time}";
        Setting.SetObject(AdInfoKey, shopAdInfo);
    }

    /// <summary>
    /// Stores the day rather than a flag, so an entry lapses by itself when the date changes.
    /// </summary>
    public void AddRetainPurchaseID(string purchaseId) =>
        hasRetainPurchaseID[purchaseId] = TimeUtils.GetToday();

    /// <summary>Whether the player was asked today, in this run, to think again about that product.</summary>
    public bool HasShownRetain(string purchaseId) =>
        hasRetainPurchaseID.TryGetValue(purchaseId, out var date) && TimeUtils.IsToday(date);

    /// <summary>
    /// Reads the data table itself, whereas GetDRShopByPurchaseId searches shopList and finds
    /// nothing before Init.
    /// </summary>
    public DRShop? GetByID(int id) => GameEntry.DataTable.Row<DRShop>(id);

    public DRShop? GetDRShop(int id) => GetByID(id);

    public DRShop? GetDRShopByPurchaseId(string purchaseId) => shopList.Find(row => row.PurchaseId == purchaseId);

    /// <summary>
    /// Null stands for no reward text; the Rewards extension turns it into an empty list.
    /// </summary>
    public List<RewardItem>? HandleRewardStr(string? rewardStr) =>
        string.IsNullOrEmpty(rewardStr) ? null : ItemManager.String2RewardList(rewardStr);

    public bool ContainLifeReward(string? rewardStr) =>
        HandleRewardStr(rewardStr)?.Exists(static reward => reward.rewardID == Constant.Item.Live_Limit) == true;

    /// <summary>
    /// Types without a line of their own, including the 0 that GetShopType gives for an unknown
    /// product, are handled as ordinary store products.
    /// </summary>
    public IAPPurchaseHandleCode GetIAPPurchaseHandleCode(int type) => (ShopType)type switch
    {
        ShopType.subscribe_vip => IAPPurchaseHandleCode.VipSubscribe,
        ShopType.ten_prop_product => IAPPurchaseHandleCode.PropProduct,
        ShopType.lucky_spin => IAPPurchaseHandleCode.LuckySpin,
        ShopType.fortuneBoost => IAPPurchaseHandleCode.FortuneBoost,
        ShopType.dodOvav_pass => IAPPurchaseHandleCode.DodOvavPass,
        _ => IAPPurchaseHandleCode.StoreProduct,
    };

    private bool WasBought(int id) => GetPurchaseCount(id) > 0;

    private void CheckResetTodayPurchase()
    {
        if (!TimeUtils.IsDateChange(DayKey)) return;
        // Some versions kept no date, and counted today's purchases all the same.
        foreach (var info in shopInfos.Values)
            if (!TimeUtils.IsToday(info.lastBuyTime)) info.todayPurchaseCount = 0;
        Setting.KeepObject(InfoKey, shopInfos);
    }

    private void OnPaymentWhenSucceed(object?[]? args)
    {
        // The product id is 0 unless the event carries exactly one purchase whose product is in
        // the table. The record is replaced even then, so its time, level and chapter stay
        // current.
        var id = args is [PurchaseEventArgs purchase] ? GetDRShopByPurchaseId(purchase.productId)?.Id ?? 0 : 0;
        LastPurchaseInfo = new LastPurchaseInfo(
            TimeUtils.Now.Ticks, id, PuzzleMatchManager.CurrentLevel, ProxyManager.userProxy.Model.ChapterID);
        Setting.SetObject(LastPurchaseKey, LastPurchaseInfo);
    }
}
