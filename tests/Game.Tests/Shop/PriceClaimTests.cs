/*
 * Reads the labels on open pages and checks discount tags, struck-out prices and currency texts
 * against each other. Prices are changed by giving the store a new sign and rate and initialising
 * its provider again, either before a page opens or while it is open. The helpers at the end find
 * a tag's prices by climbing the node tree from its label. One theory needs no page and checks
 * only how an amount is written in the store's format.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Game.Tests.Shop;

/// <summary>What a page says of its prices is held against those that stand on it, in a currency with a rate.</summary>
public sealed partial class PriceClaimTests : ShopGame
{
    private const string RemoveAds = "tap RemoveADsGiftEntry";
    private const string Veteran = "level 150, day 70, interstitials-seen 60";

    /// <summary>
    /// The two numbers are how many discount tags and how many struck-out prices the page must
    /// show. Rows with 0 check that no saving is claimed.
    /// </summary>
    [Theory]
    [InlineData("level 40", "tap BtnShop", 2, 2)]
    [InlineData("level 40, day 31", "tap BtnShop", 2, 2)]
    [InlineData("level 40, bought 3 3 3 2 4 4 4", "tap BtnShop", 0, 0)]
    [InlineData("level 40, day 4", "tap VibeGiftEntry", 1, 1)]
    [InlineData("level 40, day 10", "tap VibeGiftEntry", 0, 0)]
    [InlineData("level 40, day 13", "tap VibeGiftEntry", 1, 0)]
    [InlineData("level 22, welcome-gift", "tap NewPlayerGiftEntry", 1, 1)]
    [InlineData("level 75, gift-packs", "tap GiftPackEntry", 2, 2)]
    [InlineData("level 40, day 3, treasure 6", "tap EndlessTreasureCell", 0, 0)]
    [InlineData("level 20", "tap SalesCell", 1, 1)]
    [InlineData("level 17, piggy 20", "tap PiggyBankEntry", 2, 2)]
    [InlineData("lives 2", "tap LiveCurrentCell", 1, 1)]
    [InlineData("bought 1", "later 1d, open TaskDialog", 1, 1)]
    [InlineData($"{Veteran}, region CA", RemoveAds, 1, 0)]
    [InlineData($"{Veteran}, region JP", RemoveAds, 1, 0)]
    [InlineData($"{Veteran}, region BR", RemoveAds, 1, 0)]
    public void Each_discount_follows_from_the_prices_beside_it(string situation, string acts, int tagged,
        int struckOut)
    {
        StartAs(situation);
        SellFor("€", .93m, decimals: 2);
        game.Play($"{acts}, wait 3");
        AssertKept(tagged, struckOut);

        // The second round opens the page while the store is silent and tells the prices
        // afterwards, so tags must be worked out again on a page that is already open.
        StartAs($"{situation}, service Store Silent");
        game.Play($"{acts}, wait 3");
        TellPrices("¥", 150, decimals: 0);
        AssertKept(tagged, struckOut);
    }

    [Theory]
    [InlineData("level 40", "tap BtnShop")]
    [InlineData("level 40, day 10", "tap VibeGiftEntry")]
    [InlineData("level 40, day 16", "tap VibeGiftEntry")]
    [InlineData("level 40, day 3, treasure 6", "tap EndlessTreasureCell")]
    [InlineData("level 17, fortune 82", "tap FortuneBoostEntry")]
    [InlineData("level 40", "tap AmorelSeasonEntry, tap PurchaseButton")]
    [InlineData("level 40, pass-bought", "tap AmorelSeasonEntry")]
    [InlineData("level 40, pass-bought", "tap AmorelSeasonEntry, tap PurchaseButton")]
    [InlineData("level 14, spun 7", "tap LuckySpinEntry")]
    [InlineData("mall 104 5, mall-pass 3 2", "open DodOvavDialog, wait 1, tap Btn_Entry")]
    [InlineData("level 40, day 5", "start, lose")]
    [InlineData("level 40", "open BackgroundPackDialog")]
    [InlineData("level 33, diamonds 500", "start, lesson, tap 187 45, until BuyBoosterDialog")]
    public void An_open_page_takes_the_store_s_prices_as_soon_as_it_has_them(string situation, string acts)
    {
        StartAs($"{situation}, service Store Silent");
        game.Play($"{acts}, wait 2");
        TellPrices("¥", 150, decimals: 0);
        // These are the texts of a page that was open when the prices came. They are compared
        // below with a page opened after the prices were known.
        var followed = Prices();

        StartAs(situation);
        SellFor("¥", 150, decimals: 0);
        game.Play($"{acts}, wait 2");
        // Two empty lists would be equal, so the page must have shown at least one price.
        Assert.NotEmpty(followed);
        Assert.Equal(Prices(), followed);

        // Dollar texts are collected too, so a label that kept its table price makes the lists
        // differ.
        List<string> Prices() =>
        [
            .. Host.App.Roots.SelectMany(static root => root.FindAll<Label>())
                .Where(static label => label.Node.ActiveInTree).Select(static label => label.Text)
                .Where(static text => text.Contains('¥') || text.Contains('$')),
        ];
    }

    /// <summary>
    /// The columns are the store's text, its value, the amount to write and the expected text. The
    /// value decides how a separator is read: 1.234 worth 1.234 has three decimals, so 2.4685
    /// becomes 2.469, while 1.234 worth 1234 is grouped, so 2468 becomes 2.468. An empty store text
    /// gives an empty result.
    /// </summary>
    [Theory]
    [InlineData("$0.99", .99, 24.92, "$24.92")]
    [InlineData("€4.59", 4.59, 10.1, "€10.10")]
    [InlineData("0,99\u00A0€", .99, 24.92, "24,92\u00A0€")]
    [InlineData("R$\u00A09,90", 9.9, 24.92, "R$\u00A024,92")]
    [InlineData("¥150", 150, 24.92, "¥25")]
    [InlineData("¥1,498", 1498, 3738, "¥3,738")]
    [InlineData("1.200 ₫", 1200, 24.92, "25 ₫")]
    [InlineData("1.299,00 Kč", 1299, 2598.5, "2.598,50 Kč")]
    [InlineData("1\u202F234,50\u00A0zł", 1234.5, 1234567, "1\u202F234\u202F567,00\u00A0zł")]
    [InlineData("₹1,99,999.00", 199999, 1234567, "₹12,34,567.00")]
    [InlineData("CHF 1’234.50", 1234.5, 2469, "CHF 2’469.00")]
    [InlineData("KWD 1.234", 1.234, 2.4685, "KWD 2.469")]
    [InlineData("Rp 1.234", 1234, 2468, "Rp 2.468")]
    [InlineData("١٬٢٣٤٫٥٠", 1234.5, 6789, "٦٬٧٨٩٫٠٠")]
    [InlineData("", 4.99, 9.99, "")]
    public void A_former_price_or_a_sum_is_written_like_the_store_s_prices(string price, double worth, double amount,
        string text) =>
        Assert.Equal(text, new LocalPriceData("", worth, 0, price, "").ReducedFrom(amount).original_price_string);

    [Fact]
    public void An_open_shop_takes_the_stores_prices_as_soon_as_it_has_them()
    {
        StartAs("level 40, service Store Slow");
        ServiceSettings.Current.Store = new StoreSettings { Sign = "€", Rate = .9m };
        game.Play("tap DiamondCurrentCell, wait .5");
        Assert.Equal("$1.99", PriceOf(14));
        AwaitStore();
        // The table's 1.99 at a rate of .9 is 1.791, written as 1.79. The dialog is the one opened
        // before the store answered.
        Assert.Equal("€1.79", PriceOf(14));

        static string PriceOf(int id) => GameEntry.UI.GetForms<ShopDialog>().Single().Node.FindAll<PriceButton>()
            .Single(price => price.Product?.Id == id).Amount.Text;
    }

    private static void AssertKept(int tagged, int struckOut)
    {
        // Single throws unless exactly one dialog is open, so the labels can't come from a page
        // behind it.
        var labels = GameEntry.UI.GetForms<BaseDialog>().Single().Node.FindAll<Label>();
        var tags = labels.FindAll(static label => TagPattern().IsMatch(label.Text));
        // The count comes first because Assert.All passes on an empty list.
        Assert.Equal(tagged, tags.Count);
        Assert.All(tags, static tag => Assert.Equal(DiscountBeside(tag), tag.Text));
        Assert.Equal(struckOut, labels.Count(IsStruckOut));
    }

    private void SellFor(string sign, decimal rate, int decimals)
    {
        AwaitStore();
        TellPrices(sign, rate, decimals);
    }

    private void TellPrices(string sign, decimal rate, int decimals)
    {
        // Callers may arrive with a silent store, so it is set to work before it is asked for
        // prices.
        Apply("service Store Working");
        ServiceSettings.Current.Store = new StoreSettings { Sign = sign, Rate = rate, Decimals = decimals };
        // Initialising again with the whole shop list makes the store report each product at the
        // new rate. The short run after it gives the answer time to reach open pages.
        Purchases.Provider.Initialize(Purchases, [.. ShopManager.Instance.shopList
            .Select(static row => new ProductDefinition(row.PurchaseId, false, (decimal)row.Price))]);
        Host.Run(.2f);
    }

    /// <summary>The lowest price near the tag, compared with what else stands there.</summary>
    private static string DiscountBeside(Label tag)
    {
        // The first ancestor holding more than one price gives the prices to compare, and the
        // first holding any gives the tag's own, taken as the lowest. With 10 beside the tag and 8
        // and 12 elsewhere, the others sum to 20, so the tag must say 50%. A price of 2 beside a
        // former price of 5 gives 60%. Fractions are rounded down.
        var prices = Ancestors(tag).Select(PricesIn).First(static found => found.Count > 1);
        var own = Ancestors(tag).Select(PricesIn).First(static found => found.Count > 0).Min();
        return $"−{Math.Floor(100 * (1 - own / (prices.Sum() - own)))}%";
    }

    /// <summary>
    /// A price counts as struck out when no ancestor carries a PriceButton, that is, when it can't
    /// be tapped to buy.
    /// </summary>
    private static bool IsStruckOut(Label label) =>
        PricePattern().IsMatch(label.Text) && Ancestors(label).All(static node => node.Get<PriceButton>() is null);

    /// <summary>
    /// Goes from the parent up to the root. DiscountBeside relies on this order, as it takes the
    /// first ancestor that fits.
    /// </summary>
    private static IEnumerable<Node> Ancestors(Label label)
    {
        for (var node = label.Node.Parent; node is not null; node = node.Parent) yield return node;
    }

    /// <summary>
    /// Labels that are not a bare price are skipped, and a node without prices gives an empty list.
    /// </summary>
    private static List<decimal> PricesIn(Node node) =>
        [.. node.FindAll<Label>().Select(static label => PricePattern().Match(label.Text))
            .Where(static price => price.Success)
            .Select(static price => decimal.Parse(price.Groups[1].Value, CultureInfo.InvariantCulture))];

    /// <summary>
    /// The sign is the minus character, not a hyphen, and must be the same one that DiscountBeside
    /// writes.
    /// </summary>
    [GeneratedRegex(@"^−\d+%$")]
    private static partial Regex TagPattern();

    /// <summary>
    /// Anchored at both ends, so a price inside a sentence doesn't count. Group 1 is the number
    /// without its sign: €4.59 gives 4.59.
    /// </summary>
    [GeneratedRegex(@"^[€¥](\d+(\.\d+)?)$")]
    private static partial Regex PricePattern();
}
