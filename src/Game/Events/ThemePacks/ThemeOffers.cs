using static LumoGame.VibeThemeManager;

namespace LumoGame;

/// <summary>The rows of the shop that each kind of offer sells, by tier.</summary>
public static class ThemeOffers
{
    public const int TopTier = 5, BothHalves = 2, ExpansionStages = 3;

    private sealed record Tier(int PackA, int PackB, int Double, string DoubleFree, int[] All, int[] Expansion);

    private static readonly Tier[] Tiers =
    [
        new(54, 55, 64, "2:1000,3:300,4:3,6:3", [70, 71, 72, 73], [94, 95, 96]),
        new(33, 56, 65, "2:1000,3:1000,4:3,6:3", [74, 75, 76, 77], [97, 98, 99]),
        new(34, 57, 66, "2:1250,3:1250,4:3,6:3", [78, 79, 80, 81], [100, 101, 102]),
        new(35, 58, 67, "2:1750,3:1250,4:3,6:3", [82, 83, 84, 85], [103, 104, 105]),
        new(36, 59, 68, "2:1500,3:1500,4:3,6:3", [86, 87, 88, 89], [106, 107, 108]),
        new(37, 60, 69, "2:1500,3:1500,4:4,6:4", [90, 91, 92, 93], [109, 110, 111]),
    ];

    /// <summary>
    /// Of an all-in-one gift the three singles, then the bundle of all; of an expansion gift its stages.
    /// </summary>
    public static int[] ShopIds(this VibeThemData phase, bool listB) => phase.giftType switch
    {
        GiftType.DoubleGift => [TierOf(phase).Double],
        GiftType.AllGift => TierOf(phase).All,
        GiftType.ExpansionGift => TierOf(phase).Expansion,
        _ => [listB ? TierOf(phase).PackB : TierOf(phase).PackA],
    };

    public static bool Sells(this VibeThemData phase, int shopId) =>
        phase.ShopIds(listB: false).Contains(shopId) || phase.ShopIds(listB: true).Contains(shopId);

    /// <summary>One purchase ends most offers; the stages of an expansion gift are sold in their order.</summary>
    public static bool CanBuy(this VibeThemData phase, int shopId) => phase.CanBuy()
        && (phase.giftType != GiftType.ExpansionGift
            || Array.IndexOf(TierOf(phase).Expansion, shopId) == phase.receiveGiftCount);

    public static List<RewardItem> FreeGift(this VibeThemData phase) =>
        ItemManager.String2RewardList(TierOf(phase).DoubleFree);

    private static Tier TierOf(VibeThemData phase) => Tiers[Math.Clamp(phase.giftIndex, 0, TopTier)];
}
