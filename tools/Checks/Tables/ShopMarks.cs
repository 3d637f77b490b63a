namespace Tools;

/// <summary>
/// What the table writes on its products follows from their prices, as the stores of every country round them.
/// </summary>
internal static class ShopMarks
{
    public const string BestValue = "459003";

    /// <summary>What a dollar is worth, and how many decimals prices have.</summary>
    private static readonly (double Rate, int Decimals)[] Countries =
        [(1, 2), (.93, 2), (.31, 3), (32, 0), (150, 0), (1400, 0)];

    public static IEnumerable<string> Errors(DesignData data) =>
    [
        .. data.Wrong<DRShop, string>(row => Keys(row).Where(key => !data.Words.ContainsKey(key)),
            "there is no text {0}"),
        .. data.Wrong<DRShop, string>(row => Discounts(row).Where(mark => mark != DiscountOf(data, row)),
            "its prices don't make {0}"),
        .. data.Wrong<DRShop>(row => Keys(row).Contains(BestValue) && !IsBestValue(data, row),
            "another product gives more for the money"),
    ];

    private static IEnumerable<string> Keys(DRShop row) =>
        new[] { row.Name2, row.Name3 }.Where(static key => key.Length > 0);

    private static IEnumerable<string> Discounts(DRShop row) => new[]
    {
        row.LeftDiscountString, row.RightDiscountString, row.DiscountStringEntrance, row.DiscountStringPopup,
    }.Where(static mark => mark.Length > 0);

    /// <summary>The least of all countries, rounded down: it never promises more than is true.</summary>
    private static string DiscountOf(DesignData data, DRShop row)
    {
        var parts = PartsOf(data, row);
        var percent = Countries.Min(country =>
        {
            var price = PriceIn(country, row.Price);
            var former = parts.Count > 0
                ? parts.Sum(part => PriceIn(country, part.Price))
                : Rounded(country, price / (decimal)row.Price * (decimal)row.OriginPrice);
            return (int)(100 - 100 * price / former);
        });
        return percent > 0 ? $"−{percent}%" : "";
    }

    /// <summary>What stands beside a bundle of all, one by one.</summary>
    private static List<DRShop> PartsOf(DesignData data, DRShop row)
    {
        var tiers = Enumerable.Range(0, ThemeOffers.TopTier + 1).Select(static tier =>
            new VibeThemData { giftType = VibeThemeManager.GiftType.AllGift, giftIndex = tier }.ShopIds(listB: false));
        var ids = tiers.FirstOrDefault(ids => ids[^1] == row.Id) ?? [row.Id];
        return [.. ids[..^1].Select(id => data.Rows<DRShop>().Find(id)!)];
    }

    /// <summary>Also for whoever has had this product's first gift, and not yet those of the others.</summary>
    private static bool IsBestValue(DesignData data, DRShop row)
    {
        var single = new SinglePrices(data.Rows<DRShop>(), data.Rows<DRItem>());
        var others = data.Rows<DRShop>().Where(other => other != row).ToList();
        return Countries.All(country => others.TrueForAll(other =>
            ValueIn(country, other, other.FirstGift) < ValueIn(country, row, firstGift: 0)));

        decimal ValueIn((double, int) country, DRShop product, int firstGift)
        {
            var goods = ItemManager.String2RewardList(product.Reward).Append(new(Constant.Item.Diamond, firstGift));
            return (decimal)single.WorthOf(goods) / PriceIn(country, product.Price);
        }
    }

    private static decimal PriceIn((double Rate, int) country, double dollars) =>
        Rounded(country, (decimal)(dollars * country.Rate));

    private static decimal Rounded((double, int Decimals) country, decimal price) =>
        Math.Round(price, country.Decimals, MidpointRounding.AwayFromZero);
}
