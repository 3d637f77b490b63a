/*
 * Checks the products sold for money and returns one line for each broken rule. Errors joins rules
 * on single rows with three methods that compute: Prices sets each row against the cost of its
 * goods bought otherwise, Bundles sets a bundle against its parts, and Stages sets the bundles of
 * one series against each other. SinglePrices supplies the values for Prices and Stages and is
 * built from the same rows that are being checked, so one changed price can bring up errors at
 * other products.
 */
namespace Tools;

/// <summary>What is sold for money.</summary>
internal static class ShopRules
{
    // The game asks for these rows by number.
    private static readonly int[] Asked = [1, 2, 3, 4, 28, 30, 53, 112, 113, 114, 115, 116, 117, 118, 119, 145];

    /// <summary>
    /// FirstGift is multiplied by 5 instead of dividing the diamonds, so no remainder is lost: 20
    /// fits 100 diamonds, but not 104. PurchaseId is compared with the first row that has it, so of
    /// two rows with one id the later is reported. A PayRetain of 0 is skipped as an empty place,
    /// yet a row with RecommendPack 0 needs at least one that exists.
    /// </summary>
    public static IEnumerable<string> Errors(DesignData data) =>
    [
        .. data.Unless<DRShop>(Asked.All(data.Has<DRShop>), $"the game asks for the rows {string.Join(", ", Asked)}"),
        .. data.Unless<DRShop>(data.Rows<DRShop>().Any(row => row.Type == (int)ShopType.new_player_gift)
            && data.Rows<DRShop>().Any(row => row.Type == (int)ShopType.daily_coin),
            "there is a gift for new players and one a day"),
        .. data.Wrong<DRShop>(row => !data.Words.ContainsKey(row.Name), "its Name is no text"),
        .. Prices(data),
        .. ShopMarks.Errors(data),
        .. data.Wrong<DRBooster>(row => row.ShopId != 0
            && data.Rows<DRShop>().Find(row.ShopId)?.Reward != $"{row.Id}:{BuyBoosterDialog.PackSize}",
            "its product is not a pack of it"),
        .. data.Wrong<DRShop>(row => row.Id == PiggyBankManager.highLevelShopId
            && !HoldsTwice(row, data.Rows<DRShop>().Find(PiggyBankManager.commonShopId)!),
            "it does not hold twice what the plain piggy bank does"),
        .. Bundles(data),
        .. Stages(data),
        .. data.Wrong<DRShop>(row => Rewards.HoldsPack(row.Reward, row.FreeReward, row.ADReward),
            "the shop sells no card packs"),
        .. data.Wrong<DRShop>(row => data.Rows<DRShop>().First(other => other.PurchaseId == row.PurchaseId) != row,
            "PurchaseId is that of another row"),
        .. data.Wrong<DRShop>(row => row.Type == (int)ShopType.diamond_gift
            && row.FirstGift * 5 != Rewards.Parse(row.Reward).FirstOrDefault(entry => entry.Item == 2).Count,
            "FirstGift is not a fifth of the diamonds"),
        .. data.Wrong<DRShop>(row => HoldsBothCurrencies(row) && Rewards.Parse(row.Reward).Select(entry => entry.Item)
            .Intersect([2, 3]).Count() < 2,
            "it does not hold diamonds and coins"),
        .. data.Wrong<DRShop>(
            row => row.Id is >= 112 and <= 114 && Rewards.Parse(row.Reward).FirstOrDefault().Item != 4001,
            "its reward begins with pieces of photos"),
        .. data.Wrong<DRShop>(row => row.Id == 4 && !row.PurchaseId.Contains("coin"), "PurchaseId lacks \"coin\""),
        .. data.Wrong<DRShop>(row => (row.Id is >= 150 and <= 161) != (row.Type == (int)ShopType.dodOvav_pass),
            "150 to 161 are the passes of the mall"),
        .. data.Wrong<DRShop, int>(row => row.PayRetain.Where(id => id != 0 && !data.Has<DRPayRetain>(id)),
            "there is no PayRetain {0}"),
        .. data.Wrong<DRShop>(row => row.RecommendPack == 0 && !row.PayRetain.Any(data.Has<DRPayRetain>),
            "nothing is said to whoever turns away"),
        .. data.Wrong<DRPayRetain, string>(row =>
            new[] { row.Title, row.MainText, row.ConfuseButton,
                row.AgreeButton }.Where(key => !data.Words.ContainsKey(key)),
            "there is no text {0}"),
    ];

    /// <summary>A former price is what the same goods would cost without this offer.</summary>
    private static IEnumerable<string> Prices(DesignData data)
    {
        // Prices are floating-point numbers, so the comparisons with apart leave a cent of room:
        // 9.99 still passes if the sum comes out a hair below it.
        const double cent = .01;
        var single = new SinglePrices(data.Rows<DRShop>(), data.Rows<DRItem>());
        foreach (var row in data.Rows<DRShop>())
        {
            // Such a row has no sum of item prices to go by. Unless UsualOf names another row, its
            // own price is used, so OriginPrice may exceed Price by less than a cent: beside a
            // Price of 4.99, 4.99 passes and 9.99 does not.
            var isLicence = row.Reward.Length == 0 || (ShopType)row.Type is ShopType.pass or ShopType.remove_ads_offer;
            var apart = ShopManager.UsualOf(row.Id) is { } usual ? data.Rows<DRShop>().Find(usual)!.Price
                : isLicence ? row.Price
                : single.CostOf(ItemManager.String2RewardList(row.Reward));
            if (row.OriginPrice < row.Price) yield return data.At(row, "OriginPrice is below Price");
            if (row.OriginPrice >= apart + cent)
                yield return data.At(row, $"OriginPrice is more than the {apart:0.00} that it would cost otherwise");
            if (row.Price >= apart + cent)
                yield return data.At(row, $"its goods cost only {apart:0.00} one by one");
        }
    }

    /// <summary>Whoever takes all three for less gets no less than with each alone.</summary>
    private static IEnumerable<string> Bundles(DesignData data)
    {
        for (var tier = 0; tier <= ThemeOffers.TopTier; tier++)
        {
            var offer = new VibeThemData { giftType = VibeThemeManager.GiftType.AllGift, giftIndex = tier };
            var rows = offer.ShopIds(listB: false).Select(id => data.Rows<DRShop>().Find(id)!).ToArray();
            // ShopIds has to list the parts first and the bundle of all last, as the split goes by
            // position alone.
            var (singles, all) = (rows[..^1], rows[^1]);
            if (all.Price >= singles.Sum(row => row.Price))
                yield return data.At(all, "it costs no less than its parts");
            var goods = ItemManager.String2RewardList(all.Reward);
            var parts = singles.SelectMany(row => ItemManager.String2RewardList(row.Reward)).Summed();
            // The bundle may hold more than its parts, or other things besides: 300 of a reward in
            // the parts is met by 300, but not by 299.
            if (parts.Exists(part => goods.AmountOf(part.rewardID) < part.rewardNum))
                yield return data.At(all, "it holds less than its parts");
        }
    }

    /// <summary>Of the bundles that unlock one another, each gives more for the money than the last.</summary>
    private static IEnumerable<string> Stages(DesignData data)
    {
        var single = new SinglePrices(data.Rows<DRShop>(), data.Rows<DRItem>());
        for (var tier = 0; tier <= ThemeOffers.TopTier; tier++)
        {
            var offer = new VibeThemData { giftType = VibeThemeManager.GiftType.ExpansionGift, giftIndex = tier };
            var rows = offer.ShopIds(listB: false).Select(id => data.Rows<DRShop>().Find(id)!).ToArray();
            // Each bundle is compared with the one before it, so three rows give two comparisons.
            // Equal value is reported as well: a worth of 20 for 10 and then of 40 for 20 is 2
            // both times.
            foreach (var (last, next) in rows.Zip(rows.Skip(1)))
                if (Value(next) <= Value(last)) yield return data.At(next, "it is no better than the bundle before it");
        }

        double Value(DRShop row) => single.WorthOf(ItemManager.String2RewardList(row.Reward)) / row.Price;
    }

    private static bool HoldsTwice(DRShop row, DRShop half)
    {
        var goods = ItemManager.String2RewardList(row.Reward);
        // Each reward of the plain row has to come exactly twice, so 500 asks for 1000, and 1100
        // fails too. Rewards that only the other row holds are not looked at.
        return ItemManager.String2RewardList(half.Reward)
            .TrueForAll(part => goods.AmountOf(part.rewardID) == 2 * part.rewardNum);
    }

    // The two piggy banks, and the gift packs that come with progress.
    private static bool HoldsBothCurrencies(DRShop row) =>
        row.Id is 25 or 26 || (ShopType)row.Type is ShopType.new_player_gift_progression or ShopType.level_up_supply;
}
