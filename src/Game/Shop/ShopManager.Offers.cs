using static LumoGame.StaticShopItemID;

namespace LumoGame;

public sealed partial class ShopManager
{
    private const int RemoveAdsLevel = 32;

    private static readonly int[] Hot_Gems = [5, 6, 8, 9, 11, 13], Hot_Coins = [7, 10, 12];

    /// <summary>What removes advertisements, at its usual and its lower price, by the tier of the country.</summary>
    private static readonly (int Origin, int Limit)[] RemoveAdsTiers =
    [
        (Remove_ADS_Offer, Remove_ADS_Offer_E),
        (Remove_ADS_Offer, Remove_ADS_Offer_B),
        (Remove_ADS_Offer_C, Remove_ADS_Offer_D),
        (Remove_ADS_Offer_A, Remove_ADS_Offer_A),
    ];

    /// <summary>Packs that are sold only after another was bought.</summary>
    private static readonly IReadOnlyDictionary<int, int> unlockLimint_Hot =
        new Dictionary<int, int> { [8] = 7, [11] = 10 };

    private static (int Origin, int Limit) RemoveAdsOffersHere => RemoveAdsTiers[AdRoasManger.Instance switch
    {
        { IsInT0Countrys: true } => 0,
        { IsInT1Countrys: true } => 1,
        { IsInT2Countrys: true } => 2,
        _ => 3,
    }];

    /// <summary>What the features sell beside the shop's own offers.</summary>
    public IReadOnlyList<IShopOffer> FeatureOffers { get; } = PlugIns.Make<IShopOffer>();

    private static bool FreeGemsEndedBeforeToday =>
        AdRoasManger.Instance.GetAdReachTotalLimitState(AdsTuKey.AD_gem_pack_free) is (true, false);

    private IEnumerable<DRShop> EndlessSpecials =>
        RowsOf(ShopType.special_offer).Where(static row => row.LimitCount == 0);

    public DRShop? NewUserPlayerGfit() => RowsOf(ShopType.new_player_gift).FirstOrDefault();

    public DRShop? DailyCoinGift() => RowsOf(ShopType.daily_coin).FirstOrDefault();

    public DRShop? ReliveGift() => RowsOf(ShopType.relive_gift).FirstOrDefault();

    public List<DRShop> SubscribevipVipShop() => [.. RowsOf(ShopType.subscribe_vip)];

    public List<DRShop> OnlySpecialCoinPacks() => SpecialItemPacks().FindAll(static row => row.Id == Coins_Offers);

    public bool PurchaseDiamonPacks() => WasBought(Gems_Offers);

    public DRShop? SpecialLivesPacks() => EndlessSpecials.FirstOrDefault();

    /// <summary>The special offers of limited number that are still to be had.</summary>
    public List<DRShop> SpecialItemPacks() => [.. RowsOf(ShopType.special_offer).Where(row =>
        row.LimitCount != 0 && !(row.Id == Gems_Offers && FreeGemsEndedBeforeToday))];

    public List<DRShop> SpecialLivesAndCoinPacks() => [.. EndlessSpecials, .. SpecialItemPacks().Take(1)];

    public List<DRShop> HotsPacks() => [.. RowsOf(ShopType.hots_gift)];

    public bool CanPurchaseHotsPacks(int id) => !unlockLimint_Hot.TryGetValue(id, out var first) || WasBought(first);

    public bool IsHotGems(int id) => Hot_Gems.Contains(id);

    public bool IsHotCoins(int id) => Hot_Coins.Contains(id);

    public List<DRShop> GemsPacks() => [.. RowsOf(ShopType.diamond_gift)];

    /// <summary>Whether the offer of lives was bought today.</summary>
    public bool PurchaseLivesPacks() => TimeUtils.IsToday(shopLifeTime);

    public DRShop? GetRemoveADSOfferInOrigin() => Useful(RemoveAdsOffersHere.Origin);

    public DRShop? GetRemoveADSOfferInLimit() => Useful(RemoveAdsOffersHere.Limit);

    /// <summary>Whoever asks if the player is free of adverts asks <see cref="AdRoasManger.CanRemoveAds"/>.</summary>
    public bool HasBuyRemoveADSOffer() =>
        RemoveAdsTiers.Any(tier => WasBought(tier.Origin) || WasBought(tier.Limit));

    /// <summary>The same product at its usual price, for those that only cost less for a time.</summary>
    public static int? UsualOf(int id) =>
        RemoveAdsTiers.Where(tier => tier.Limit == id && tier.Origin != id).Select(static tier => (int?)tier.Origin)
            .FirstOrDefault();

    public bool ShowRemoveADSOfferShopItem() =>
        PuzzleMatchManager.CurrentLevel >= RemoveAdsLevel && GetRemoveADSOfferInOrigin() is not null;

    /// <summary>What is offered to a player who turns away from a purchase.</summary>
    public List<DRShop> GetCurrentSpecialOffers()
    {
        var limited = SpecialItemPacks();
        var leading = FeatureOffers.Where(static offer => offer.Leads).Select(static offer => offer.Row);
        var first = leading.FirstOrDefault(static row => row is not null)
            ?? limited.Find(static row => row.Id == Gems_Offers)
            ?? SpecialLivesPacks();
        return [.. new[] { first, limited.Find(static row => row.Id == Coins_Offers) }.OfType<DRShop>()];
    }

    private DRShop? Useful(int id) => GetByID(id) is { } row && HasUse(row) ? row : null;

    private IEnumerable<DRShop> RowsOf(ShopType type) => shopList.Where(row => row.Is(type) && HasUse(row));
}
