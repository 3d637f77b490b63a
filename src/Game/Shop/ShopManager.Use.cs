namespace LumoGame;

// Whether a product is worth this player's money. Whoever offers or charges asks here, and nowhere else.
public sealed partial class ShopManager
{
    private readonly IReadOnlyList<IProductKind> kinds = PlugIns.Make<IProductKind>();

    public bool HasUse(DRShop row) => !SoldOut(row) && !row.Rewards().Exists(PassesUnused)
        && (KindOf(row)?.HasUse(row) ?? HoldsPlainGoods(row));

    /// <summary>The shop can't judge a product that its table doesn't know.</summary>
    public bool HasUse(string purchaseId) => GetDRShopByPurchaseId(purchaseId) is not { } row || HasUse(row);

    /// <summary>The key of the name that it has in its offer.</summary>
    public string NameOf(DRShop row) => KindOf(row)?.NameOf(row) ?? row.Name;

    /// <summary>What a purchase brings now, with the gift to a product's first buyer.</summary>
    public List<RewardItem> GoodsOf(DRShop row)
    {
        var goods = KindOf(row)?.GoodsOf(row) ?? row.Rewards();
        var gift = FirstGiftOf(row);
        return gift > 0 ? goods.Append(new RewardItem(Constant.Item.Diamond, gift)).Summed() : goods;
    }

    private static bool HoldsPlainGoods(DRShop row) =>
        row.Rewards() is { Count: > 0 } goods && goods.TrueForAll(static reward => reward.IsPlain());

    /// <summary>A booster's time runs from the purchase on, also while boosters are still locked.</summary>
    private static bool PassesUnused(RewardItem reward) => !BoosterHelper.IsUnlockBoardBooster()
        && reward.rewardID is >= Constant.Item.BoardHorizontalBomb_Limit and <= Constant.Item.limit_Step5;

    private IProductKind? KindOf(DRShop row) => kinds.FirstOrDefault(kind => kind.Includes(row));

    private bool SoldOut(DRShop row) => row.LimitCount != 0 && GetPurchaseCount(row.Id) >= row.LimitCount;
}
