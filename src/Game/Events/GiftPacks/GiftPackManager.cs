/*
 * Keeps a saved record of the packs that have started, by purchase id, and answers from it what
 * the hub and the dialog may offer. After a won level CheckStartAndShowGiftPack has StartDuePacks
 * record what is due, queues it and opens the first; each later call of CheckShowNextPop opens one
 * more. Claim and EndPacks change the records in place and save them. Records aren't removed when
 * a pack ends, because finding one is what keeps the pack from starting twice.
 */
using static LumoGame.GiftPackData;

namespace LumoGame;

/// <summary>Starts the pack that follows the new player's gift, and those that come with certain levels.</summary>
public sealed class GiftPackManager : TSingleton<GiftPackManager>
{
    private const string SaveKey = "GiftPackData", NewPacksKey = "HasAddNewPacks",
        ClaimSource = "LevelUpSupplyGiftPack";
    private const string Pages = "DialogPanel/GiftPacks/";
    private const int MostLevelUpsAtOnce = 3;

    /// <summary>
    /// Whoever bought the new player's gift is offered the next pack beyond the next of these levels.
    /// </summary>
    private static readonly int[] FollowUpLevels = [16, 23, 35];

    /// <summary>
    /// Each key has to match the id inside its pack. A null pack fails this test too.
    /// </summary>
    private readonly Saved<Dictionary<string, GiftPackData>> giftPackDatas = new(SaveKey,
        isSound: static packs => packs.All(static pair => pair.Value?.PurchaseId == pair.Key));

    private readonly List<DRShop> giftPacks = [.. GameEntry.DataTable.Rows<DRShop>()
        .Where(static row => row.Is(ShopType.new_player_gift_progression) || row.Is(ShopType.level_up_supply))];

    /// <summary>
    /// Lives only in memory. A pack whose popup never came is still on record and can be reached
    /// through the hub's entry.
    /// </summary>
    private readonly Queue<GiftPackData> waitForPopPacks = [];

    private GiftPackManager() { }

    /// <summary>The entry was tapped today, in this run.</summary>
    public bool HasClickGiftPackEntry { get; private set; }

    private static bool HasAddNewPacks
    {
        get => GameEntry.Setting.GetBool(NewPacksKey);
        set => GameEntry.Setting.SetBool(NewPacksKey, value);
    }

    /// <summary>
    /// Goes by time alone: a pack that is bought and fully claimed still counts until it ends.
    /// IsActive is the narrower test.
    /// </summary>
    private IEnumerable<GiftPackData> Running => Started.Where(static pack => !pack.IsOver);

    private IEnumerable<GiftPackData> Started => giftPackDatas.Value.Values;

    /// <summary>When the next of the running packs ends; none while none runs.</summary>
    public long? NextEnd => Running.Min(static pack => (long?)pack.EndTime);

    /// <summary>After a won level: starts what is due, and opens the first of it.</summary>
    public void CheckStartAndShowGiftPack()
    {
        // Without popups nothing is started either. The packs stay due, and a later call finds
        // them by the same tests.
        if (!OfferPopups.Allowed) return;
        waitForPopPacks.Clear();
        foreach (var pack in StartDuePacks()) waitForPopPacks.Enqueue(pack);
        CheckShowNextPop();
    }

    /// <summary>Gives the packs that it has started, in the order of their popups.</summary>
    public List<GiftPackData> StartDuePacks()
    {
        // The highest level among the level packs started so far, or 0 if there are none.
        var maxStartedLevel = Started.Where(static pack => pack.ShopType == ShopType.level_up_supply)
            .Max(static pack => pack.ShopData?.UnlockLevel) ?? 0;
        // Fresh packs have no record yet and can still be bought. The lookup holds level packs
        // under true and follow-up packs under false, and gives an empty sequence for a key
        // without rows.
        var fresh = giftPacks
            .Where(row => GetGiftPackData(row.PurchaseId) is null && ShopManager.Instance.HasUse(row))
            .ToLookup(static row => row.Is(ShopType.level_up_supply));
        // Takes the highest three. With packs for 5, 15, 25 and 35, none started and the player at
        // level 40, it takes 35, 25 and 15. The pack for 5 is passed over for good, since later
        // calls ask for more than 35.
        var levelUps = fresh[true]
            .Where(row => row.UnlockLevel > maxStartedLevel && row.UnlockLevel < PuzzleMatchManager.CurrentLevel)
            .OrderByDescending(static row => row.UnlockLevel)
            .Take(MostLevelUpsAtOnce);
        // Follow-up packs come first, then level packs from low to high, which is the order of the
        // popups. In the example above 35 starts 3 seconds ahead, 25 starts 2 and 15 starts 1, so
        // GetActiveGiftPackIds lists 35 first. Follow-up packs get NoReward, as they have nothing
        // to claim.
        List<GiftPackData> started =
        [
            .. fresh[false].Where(_ => CanUnlockNewPlayerProGift())
            .Select(static (row, index) => New(row, index, NoReward)),
            .. levelUps.Select(static (row, index) => New(row, MostLevelUpsAtOnce - index, Unclaimed)).Reverse(),
        ];
        if (started.Count == 0) return started;
        foreach (var pack in started) giftPackDatas.Value[pack.PurchaseId] = pack;
        HasAddNewPacks = true;
        giftPackDatas.Save();
        UpdateEntry();
        return started;
    }

    public void CheckShowNextPop()
    {
        while (waitForPopPacks.TryDequeue(out var next))
        {
            // A pack may have ended, or been bought and claimed, while it waited. Such packs are
            // dropped until an active one is found.
            if (!next.IsActive) continue;
            GameEntry.UI.OpenInTurn(() => GameEntry.UI.OpenUIForm(UIFormType.GiftPacksDialog, next.PurchaseId));
            return;
        }
    }

    /// <summary>The newest first.</summary>
    public List<string> GetActiveGiftPackIds() =>
    [
        .. Started.Where(static pack => pack.IsActive)
            .OrderByDescending(static pack => pack.StartTime)
            .Select(static pack => pack.PurchaseId),
    ];

    public GiftPackData? GetGiftPackData(string purchaseId) => giftPackDatas.Value.GetValueOrDefault(purchaseId);

    public DRShop? GetShopDataByPurchaseId(string purchaseId) => giftPacks.Find(row => row.PurchaseId == purchaseId);

    public Node? GetPagePrefabByPurchaseId(string purchaseId) =>
        GetShopDataByPurchaseId(purchaseId) is { } row ? GetPagePrefabByShopType((ShopType)row.Type) : null;

    public static Node? GetPagePrefabByShopType(ShopType shopType) => shopType switch
    {
        ShopType.new_player_gift_progression => AssetUtility.LoadGameobjecSync(Pages + "NewPlayerProGiftPack"),
        ShopType.level_up_supply => AssetUtility.LoadGameobjecSync(Pages + "LevelUpSupplyGiftPack"),
        _ => null,
    };

    /// <summary>The pack that follows the new player's gift, while it is for sale.</summary>
    public DRShop? CheckGetNewPlayerProGift() => Started
        .FirstOrDefault(static pack => pack is { ShopType: ShopType.new_player_gift_progression, IsActive: true })
        ?.ShopData;

    /// <summary>
    /// Decides by the state of the new player's gift. A shown gift with CurrentCd at 0 opens the
    /// way at once, and a purchase without a known level does so too. Otherwise the level at
    /// purchase counts: bought at 20, the next mark is 23, so the pack comes from level 24 on.
    /// Bought at 16, the mark is 16 itself and level 17 is enough. Beyond 35 no mark is left, and
    /// PurchaseThisLanuch has to be false.
    /// </summary>
    public bool CanUnlockNewPlayerProGift()
    {
        var gift = NewPlayerGiftManager.Instance;
        if (gift is { HasShownNewPlayerGiftEntrance: true, CurrentCd: 0 }) return true;
        if (gift.PurchaseLevel == 0) return gift.CurrentCd == NewPlayerGiftManager.Bought;
        return gift.PurchaseLevel > FollowUpLevels[^1]
            ? !gift.PurchaseThisLanuch
            : FollowUpLevels.Any(level => gift.PurchaseLevel <= level && PuzzleMatchManager.CurrentLevel > level);
    }

    /// <summary>Grants a level pack's free reward, or the one for a film, each once, and returns it.</summary>
    public List<RewardItem> Claim(GiftPackData pack, bool forAd)
    {
        // A reference to the pack's own field, so the assignment below changes the record that is
        // saved. A plain copy would lose it.
        ref var claim = ref forAd ? ref pack.AdClaim : ref pack.FreeClaim;
        if (claim != Unclaimed || pack.ShopData is not { } row) return [];
        // Marked and saved before the grant, so a repeated call gets an empty list.
        claim = Claimed;
        giftPackDatas.Save();
        UpdateEntry();
        var rewards = ShopManager.Instance.HandleRewardStr(forAd ? row.ADReward : row.FreeReward);
        return ItemManager.Instance.Grant(rewards ?? [], ClaimSource);
    }

    /// <summary>
    /// A tap on the entry clears the first two causes. An unclaimed reward, free or for an
    /// advertisement, keeps the dot until it is claimed or the pack ends.
    /// </summary>
    public bool ShowRedDot(ShopType shopType) =>
        HasAddNewPacks || !HasClickGiftPackEntry || HasFreeClaimableGift(shopType);

    public bool HasFreeClaimableGift(ShopType shopType) =>
        Started.Any(pack => pack.ShopType == shopType && pack is { HasUnclaimed: true, IsOver: false });

    public void ClearRedDot()
    {
        // This flag is saved, the one below is not, so the dot returns after a restart even
        // without new packs.
        HasAddNewPacks = false;
        HasClickGiftPackEntry = true;
    }

    /// <summary>The entry draws attention once a day.</summary>
    public void BeginDay() => HasClickGiftPackEntry = false;

    public void EndPacks()
    {
        // The loop marks the packs but doesn't change the dictionary, so the lazy query can be
        // walked meanwhile. A pack that the shop's table has lost ends as soon as its start is
        // reached.
        foreach (var pack in Running.Where(static pack => pack.EndTime <= TimeUtils.GetTimeStamp(true)))
            pack.IsOver = true;
        giftPackDatas.Save();
    }

    public void UpdateEntry()
    {
        if (GiftPackEntry.Instance is { } entry) entry.Refresh();
    }

    private static GiftPackData New(DRShop row, int secondsAhead, int claims) => new()
    {
        PurchaseId = row.PurchaseId,
        StartTime = TimeUtils.GetTimeStamp(true) + secondsAhead,
        FreeClaim = claims,
        AdClaim = claims,
    };
}
